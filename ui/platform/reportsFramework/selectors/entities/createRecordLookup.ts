/*
 * Adapts a list that can only be loaded whole to the paged requests of the lookup that
 * `createLookup` builds. Suggestions and table pages both go through `find`, which loads the
 * records and lets `findRows` narrow them in memory. The loader arrives with the source of each
 * request, so it isn't fixed when the lookup is created.
 */
import { createLookup } from '../../../components/lookups/entities/createLookup';
import type { DescribeLookup } from '../../../components/lookups/entities/LookupKind';
import type { LookupTableSettings } from '../../../components/lookups/lookupTable';
import { findRows } from './findRows';

interface RecordSource<Row> {
  loadRecords: () => Promise<readonly Row[]>;
}

interface RecordLookup<Row> {
  /** The field of the records that suggestions show and search. */
  labelField: keyof Row & string;
  getTable: () => LookupTableSettings;
  describe: DescribeLookup;
}

/** Creates a lookup for one record of a list that is loaded as a whole. All columns are searched. */
export function createRecordLookup<Row extends { id?: unknown }>(
  name: string,
  { labelField, getTable, describe }: RecordLookup<Row>,
) {
  // Loads on each call and keeps no result here, so any caching is up to `loadRecords`.
  const find = async (
    { loadRecords }: RecordSource<Row>,
    fields: LookupTableSettings['columns'],
    request: Parameters<typeof findRows>[2],
  ) => findRows(await loadRecords(), fields, request);

  return createLookup<Row, Row, RecordSource<Row>>(
    name,
    {
      valueField: 'id',
      labelField,
      toRow: (record) => record,
      toValue: (record) => record,
      scope: [],
      describeTable: getTable,
      // Requests a single page as long as the wanted list: a `count` of 5 asks for page 1 with 5
      // rows, matched by the label alone.
      async findSuggestions(q, count, source) {
        const page = { q, pagination: { pageNumber: 1, rowsOnPage: count } };
        const { data, pagination } = await find(source, [{ name: labelField }], page);
        return { options: data, total: pagination.totalRows };
      },
      findPage: (request, source) => find(source, getTable().columns, request),
    },
    describe,
  );
}
