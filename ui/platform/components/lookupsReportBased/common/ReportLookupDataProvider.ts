import { readField } from '../../table/TableColumn';

/** The `filter` prop of a lookup, which limits its suggestions and the rows of the report in its popup. */
export type LookupFilter = object;

interface FilterEntry {
  name: string;
  value: unknown;
}
/** Converts a value of a lookup's `filter` prop for a request. Values without a result aren't sent. */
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
    /** The names of those values in the lookup's `filter` prop that are sent to the service. */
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
