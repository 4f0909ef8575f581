/*
 * Defines, for each company or employer parameter, its editor, its pill and, in some cases, how
 * its selection is counted. The pills resolve stored ids to names with the same helpers that the
 * editors use, so both agree on what is selected. Nothing is cached: the words are worked out from
 * the current options and parameters at each call.
 */
import { localize } from '@tovu/i18n';
import { getParameters } from '../../getters';
import { readRecords, readText } from '../../parameterValues';
import { choicePill, listPill } from '../../pills/pillShapes';
import type { SelectorRows } from '../../SelectorRow';
import { type EINItem, listTicked } from './eins';
import './texts';

/**
 * A rate table as the report's options list it. The id may be a number or text, so it is compared
 * as text.
 */
export interface RateTable {
  id?: unknown;
  name?: string;
  description?: string;
}

/**
 * The stored "8" matches a table with the id 8. An empty id ends the search early, so it can't
 * match a table that has no id.
 */
export const findRateTable = (items: unknown, id: unknown) =>
  readText(id)
    ? readRecords<RateTable>(items).find((table) => readText(table.id) === readText(id))
    : undefined;

/**
 * `satisfies` checks the rows but keeps their exact keys, which the tests use as a type.
 */
export const companiesRows = {
  CompanyXRF: {
    editor: 'CompaniesXRFSelector',
    // All three values must be present. After choosing all companies, a name is stored but the ids
    // are empty, so the count is 0.
    counter: ({ EnvId, CompId, CompName }) => ([EnvId, CompId, CompName].every(readText) ? 1 : 0),
    sort: 100,
    pill: {
      getWords: ({ parameters }) => ({
        value: readText(parameters.CompName),
        icon: 'icon-cc',
        trackingId: 'ebe0afcc-b641-4fb4-b114-bb5e13abc9c5',
      }),
      // Empties the same three parameters as the editor does when no entry is chosen.
      getReset: () => ({ EnvId: '', CompId: '', CompName: '' }),
      resetTrackingId: () => '251bd0d9-d89c-41ad-9d82-30cb357dd311',
    },
  },
  CompanyEIN: {
    editor: 'EINSelector',
    // An empty `EIN` counts as selected, too.
    counter: (parameters) => ('EIN' in parameters ? 1 : 0),
    selectorParamsGetter: getParameters,
    pill: choicePill({
      findLabel: ({ options, parameters }) =>
        readRecords<EINItem>(options.items).find(
          ({ id }) => readText(id) === readText(parameters.EIN),
        )?.label,
    }),
  },
  CompanyEINMultiSelect: {
    editor: 'MultiEINSelector',
    pill: listPill({
      parameter: 'CompanyEINMultiSelect',
      icon: 'icon-eye',
      allText: () => localize('reports.allEINs'),
      chosenText: (count) => localize('reports.nEINsSelected', [count]),
    }),
  },
  CompanyRateTables: {
    editor: 'CompanyRateTablesSelector',
    pill: {
      // An id that matches no table leaves the value undefined, while the label stays.
      getWords: ({ options, parameters }) => ({
        icon: 'icon-schedule',
        label: localize('reports.scheduledRateTables'),
        value: findRateTable(options.items, parameters.rate_table_id)?.name,
      }),
    },
  },
  MultiEIN: {
    editor: 'EINCheckboxesSelector',
    pill: {
      // With only 3 ticked, the pill shows that employer's label; with 2 and 3, it shows
      // "Employers: 2".
      getWords(source) {
        const ticked = listTicked(source);
        if (!ticked.length) return undefined;
        // The default covers an empty list for the type checker; the line above has already
        // returned in that case.
        const [{ label } = {}] = ticked;
        const count = localize('reports.nEINsSelected', [ticked.length]);
        // A single employer without a label falls back to the count.
        return { icon: 'icon-schedule', value: (ticked.length === 1 && label) || count };
      },
      getReset: () => ({ Prm: '' }),
    },
  },
} satisfies SelectorRows;
