/*
 * Describes how the cost center selectors appear outside their editors: which editor belongs to
 * them, how many filters they count as, and what their pills say and reset. The words come from
 * the options and parameters at hand, so a pill needn't wait for them. Only the name of a single
 * list takes a request, whose answer replaces the count.
 */
import { localize } from '@tovu/i18n';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import { readRecords, readText } from '../../parameterValues';
import type { PillRow, SelectorRows } from '../../SelectorRow';
import { clearChoices, listNameKeys } from './costCenterFilter';
import { readLists } from './costCenterLists';
import './texts';

/**
 * One text serves both uses: `Cost centers: 3` for a count, `Cost centers: Cranes` for a name.
 */
const toWords = (countOrName: number | string) => ({
  value: localize('reports.nCostCentersSelected', [countOrName]),
});

/** The number of selected cost center lists. The name of a single list replaces it once loaded. */
const listsPill: PillRow = {
  getWords: ({ parameters }) => toWords(readLists(parameters.costCenters).length),
  getQuestion({ parameters }) {
    const [list, ...others] = readLists(parameters.costCenters);
    const { listId } = list ?? {};
    // A name is asked for only if exactly one entry is stored and its id could be read. Two lists,
    // or text such as `?`, keep the count.
    if (!listId || others.length) return undefined;
    return {
      key: `cost center list ${listId}`,
      async ask() {
        const { nameList } = await loadPart(import('./nameList'));
        return toWords(await nameList(listId));
      },
    };
  },
  getReset: ({ parameters }) =>
    readLists(parameters.costCenters).length ? { costCenters: '' } : undefined,
};

export const costCentersRows = {
  CostCenters: {
    editor: 'CostCenterListsSelector',
    counter: ({ costCenters }) => (readText(costCenters).trim() ? 1 : 0),
    pill: listsPill,
  },
  CostCenterFilter: {
    editor: 'CostCenterSelector',
    counter: (parameters) => (listNameKeys(parameters).length ? 1 : 0),
    pill: {
      getWords({ parameters }) {
        // A tree has one name parameter, so this counts trees with a named choice, not single cost
        // centers: ids `5,6` under one name count once.
        const { length } = listNameKeys(parameters);
        return length ? toWords(length) : { value: localize('reports.costCenters') };
      },
      getReset: ({ parameters }) =>
        listNameKeys(parameters).length ? clearChoices(parameters) : undefined,
    },
  },
  AdditionalCostTree: {
    editor: 'AdditionalCostTreeSelector',
    pill: {
      getWords({ options, parameters }) {
        const items = readRecords<{ id?: unknown; label?: string }>(options.items);
        const id = readText(parameters.AdditionalCostTreeIndex);
        // Both ids are compared as text, so the number 2 matches `2`. If there are items but none
        // has the id, the pill gets no words; without items, it gets the label with no value.
        const value = id ? items.find((item) => readText(item.id) === id)?.label : undefined;
        if (items.length && !value) return undefined;
        return { icon: 'icon-schedule', label: localize('schedule.additionalCostCenter'), value };
      },
    },
  },
} satisfies SelectorRows;
