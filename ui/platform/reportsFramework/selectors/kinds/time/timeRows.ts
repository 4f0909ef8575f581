import { localize } from '@tovu/i18n';
import { readText } from '../../parameterValues';
import { listPill } from '../../pills/pillShapes';
import type { PillRow, SelectorRow, SelectorRows } from '../../SelectorRow';
import './texts';

type Options = Record<string, unknown>;

/** The text if no counters of employees' time are selected: some reports then show all, others none. */
export const getEmptyCountersText = ({ unselected_behavior }: Options) =>
  localize(unselected_behavior === 'NO_COUNTERS' ? 'reports.noCounters' : 'reports.allCounters');
export const getEmptyTimeOffsText = ({ name }: Options) =>
  localize(name === 'NoTimeOffs' ? 'reports.noTimeOffs' : 'reports.allTimeOffs');

const countersPill = listPill({
  parameter: 'taCounters',
  allText: ({ options }) => getEmptyCountersText(options),
  chosenText: (count) => localize('reports.nCountersSelected', [count]),
});

const prefixedCountersPill: PillRow = {
  ...countersPill,
  getWords: (source) => ({
    ...countersPill.getWords(source),
    label: readText(source.options.display_prefix),
    trackingId: `4d1b309c-c131-4bdf-872f-bc4f6682aadd_${source.name}`,
  }),
  resetTrackingId: ({ name }) => `a8ae5648-5926-45b5-9562-e818458e14ef_${name}`,
};

const timeOffsRow: SelectorRow = {
  editor: 'TimeOffSelector',
  counter: ({ timeoffs }) => (readText(timeoffs) ? 1 : 0),
  pill: listPill({
    parameter: 'timeoffs',
    allText: ({ options }) => getEmptyTimeOffsText(options),
    chosenText: (count) => localize('reports.nTimeOffsSelected', [count]),
  }),
};

export const timeRows = {
  TACounterList: { editor: 'CountersSelector', pill: prefixedCountersPill },
  CompanyExceptions: {
    editor: 'ExceptionsSelector',
    pill: listPill({
      parameter: 'exceptionsToUse',
      allText: () => localize('reports.allExceptions'),
      chosenText: (count) => localize('reports.nExceptionsSelected', [count]),
    }),
  },
  TimeOffs: timeOffsRow,
  NoTimeOffs: timeOffsRow,
} satisfies SelectorRows;
