import { readText } from '../../parameterValues';
import type { SelectorRow, SelectorRows } from '../../SelectorRow';

/** The two differ in what an empty choice means, which their options tell. */
const timeOffsRow: SelectorRow = {
  editor: 'TimeOffSelector',
  counter: ({ timeoffs }) => (readText(timeoffs) ? 1 : 0),
};

export const timeRows = {
  TACounterList: { editor: 'CountersSelector' },
  CompanyExceptions: { editor: 'ExceptionsSelector' },
  TimeOffs: timeOffsRow,
  NoTimeOffs: timeOffsRow,
} satisfies SelectorRows;
