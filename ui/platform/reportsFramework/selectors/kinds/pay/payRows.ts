/*
 * Describes the pay-related selectors for the report's pills: the editor to open, the words for
 * the current choice and, for some, how to count it. The helper functions look up the stored id in
 * the options and return its name. They differ in how they treat an id that isn't found: a rate
 * falls back to the first, a cycle is logged and left unnamed, and a carrier is named by its id.
 */
import { localize } from '@tovu/i18n';
import { readNumber, readRecords, readText } from '../../parameterValues';
import { choicePill, listPill } from '../../pills/pillShapes';
import type { PillSource, SelectorRows } from '../../SelectorRow';
import './texts';

/**
 * The counter treats a cycle with this id as no selection.
 */
const NO_CYCLE = '0';

/**
 * An index may arrive as a number or a text, so `findRate` compares both sides as numbers.
 */
export interface Rate {
  index: number | string;
  display_name?: string;
}

/** The selected pay rate. By default, this is the rate with the index 0, or else the first one. */
export const findRate = (rates: readonly Rate[], chosen: unknown) =>
  rates.find(({ index }) => readNumber(index) === (readNumber(chosen) ?? 0)) ?? rates[0];

interface Cycle {
  id: string;
  display_name?: string;
}

function findCycle({ options, parameters }: PillSource) {
  const cycles = readRecords<Cycle>(options.cycles);
  const id = readText(parameters.Cycle);
  const found = cycles.find((cycle) => readText(cycle.id) === id);
  // An empty id is a normal state and isn't logged; only a stored id without a matching cycle is.
  if (!found && id) {
    console.error(`Unable to find selected Cycle by id=${id}. Available cycles:`, cycles);
  }
  return found?.display_name;
}

interface Carrier {
  id: string;
  label?: string;
}

function findCarrier({ options, parameters }: PillSource) {
  const id = readText(parameters.Carrier);
  const carrier = readRecords<Carrier>(options.items).find((item) => readText(item.id) === id);
  // An empty id is returned as it is, so no carrier is reported as unknown. For a stored "9" that
  // isn't offered, or has no label, the result is "Unknown carrier, ID: 9".
  return id && (carrier?.label ?? localize('reports.unknownCarrier', [id]));
}

export const payRows = {
  PayCategories: {
    editor: 'PayCategoriesSelector',
    pill: listPill({
      parameter: 'PayCategories',
      allText: () => localize('reports.allPayCategories'),
      chosenText: (count) => localize('reports.nPayCategoriesSelected', [count]),
    }),
  },
  CompanyRate: {
    editor: 'RatesSelector',
    pill: {
      getWords({ options, parameters }) {
        // With the sample's rates, no stored index gives "Base rate" and "1" gives "Night rate".
        // Only an empty list or a rate without a name leaves the pill without words.
        const value = findRate(
          readRecords<Rate>(options.rates),
          parameters.RateIndex,
        )?.display_name;
        return value ? { value } : undefined;
      },
    },
  },
  CompensationCycle: {
    editor: 'CompensationCycle',
    // In the sample, "7" counts as 1 and "0" as 0, although both are offered as cycles.
    counter: ({ Cycle }) => (readText(Cycle) === NO_CYCLE ? 0 : 1),
    pill: {
      getWords(source) {
        const value = findCycle(source);
        return value ? { label: localize('reports.cycle'), value } : undefined;
      },
    },
  },
  PaymentFileEventType: {
    editor: 'EventTypeSelector',
    pill: listPill({
      parameter: 'eventType',
      allText: () => localize('reports.allEventTypes'),
      chosenText: (count) => localize('reports.nEventTypesSelected', [count]),
    }),
  },
  PlanSourceOrganizationId: {
    editor: 'PlanSourceOrganizationId',
    counter: ({ planSourceOrgId }) => (readText(planSourceOrgId) ? 1 : 0),
    pill: {
      getWords: ({ parameters }) => ({
        label: localize('core.planSourceOrgId'),
        value: readText(parameters.planSourceOrgId),
      }),
    },
  },
  WorkersCompCarrier: { editor: 'Carrier', pill: choicePill({ findLabel: findCarrier }) },
} satisfies SelectorRows;
