import { readField } from '../../table/TableColumn';

/** A lookup's filter, as passed in its props. The report can have other names for the entries. */
export type LookupFilter = object;

interface FilterEntry {
  name: string;
  value: unknown;
}
/** Converts an entry of a lookup's filter for a request. An entry without a result isn't sent. */
export type MapFilterEntry = (entry: FilterEntry) => FilterEntry | null | undefined;

export interface LoadedSuggestions {
  data?: readonly object[] | null;
  totalCount?: number;
}

interface ProviderOptions {
  /** The address of the report in the lookup's popup. */
  report: string;
  reportSubId?: string;
  filterParam: {
    /** The names of those entries of the lookup's filter that are used. */
    names?: readonly string[];
    onMapToReport?: MapFilterEntry;
    onMapToAutoSuggest?: MapFilterEntry;
  };
  /** Without this function, there are no suggestions. */
  loadSuggestions?: (search: {
    inputValue: string;
    filter: Record<string, unknown>;
  }) => PromiseLike<LoadedSuggestions | null | undefined>;
}

/** Finds the records of a lookup, as suggestions and in a report. Each kind of lookup has one instance. */
export class ReportLookupDataProvider {
  constructor(private readonly options: ProviderOptions) {}

  async loadAutoSuggestions({
    inputValue,
    filter = {},
  }: {
    inputValue: string;
    filter?: LookupFilter;
  }) {
    const { loadSuggestions, filterParam } = this.options;
    return loadSuggestions?.({
      inputValue,
      filter: this.mapFilter(filter, filterParam.onMapToAutoSuggest),
    });
  }

  getReportParams({ filter = {} }: { filter?: LookupFilter } = {}) {
    return this.mapFilter(filter, this.options.filterParam.onMapToReport);
  }

  getReportURI() {
    return this.options.report;
  }

  getReportSubId() {
    return this.options.reportSubId;
  }

  private mapFilter(filter: LookupFilter, map?: MapFilterEntry): Record<string, unknown> {
    const { names = [] } = this.options.filterParam;
    if (!map) {
      return Object.fromEntries(Object.entries(filter).filter(([name]) => names.includes(name)));
    }
    const entries = names.map((name) => map({ name, value: readField(filter, name) }));
    return Object.fromEntries(
      entries.flatMap((entry) =>
        entry?.name && entry.value !== undefined ? [[entry.name, entry.value]] : [],
      ),
    );
  }
}
