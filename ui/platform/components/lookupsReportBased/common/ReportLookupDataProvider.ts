import { readField } from '../../table/TableColumn';

/** What narrows a lookup, by names that its owner knows. */
export type LookupFilter = object;

interface FilterEntry {
  name: string;
  value: unknown;
}
/** Turns an entry of the filter into what is sent; nothing leaves it out. */
export type MapFilterEntry = (entry: FilterEntry) => FilterEntry | null | undefined;

export interface LoadedSuggestions {
  data?: readonly object[] | null;
  totalCount?: number;
}

interface ProviderOptions {
  /** The address of the report in which one browses. */
  report: string;
  reportSubId?: string;
  filterParam: {
    /** The entries of the filter that count. */
    names?: readonly string[];
    onMapToReport?: MapFilterEntry;
    onMapToAutoSuggest?: MapFilterEntry;
  };
  /** Without it nothing is suggested. */
  loadSuggestions?: (search: {
    inputValue: string;
    filter: Record<string, unknown>;
  }) => PromiseLike<LoadedSuggestions | null | undefined>;
}

/** Where a kind of lookup finds its records: by typing, and in a report. Made once for each kind. */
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
