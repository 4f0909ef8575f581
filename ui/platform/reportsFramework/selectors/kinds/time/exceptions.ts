import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readText, writeFlag } from '../../parameterValues';
import './texts';

/** Which records a report contains: with or without timesheet exceptions, or with selected ones. */
const BEHAVIOR = { ALL: '0', WITH: '1', WITHOUT: '2', FILTERED: '3' } as const;

/** The ways to filter records by timesheet exceptions, in the order in which they are offered. */
export const listBehaviors = (hasChosen: boolean) =>
  hasChosen
    ? [
        { value: BEHAVIOR.WITH, label: 'reports.recordsWithExceptions' },
        { value: BEHAVIOR.WITHOUT, label: 'reports.recordsWithoutExceptions' },
        { value: BEHAVIOR.FILTERED, label: 'reports.recordsWithFilteredExceptions' },
        { value: BEHAVIOR.ALL, label: 'reports.doNotUseFilterList' },
      ]
    : [
        { value: BEHAVIOR.ALL, label: 'reports.allRecords' },
        { value: BEHAVIOR.WITH, label: 'reports.recordsWithExceptions' },
        { value: BEHAVIOR.WITHOUT, label: 'reports.recordsWithoutExceptions' },
      ];

/** Selecting the first timesheet exception applies the filter. Removing the last one turns it off. */
export function chooseExceptions(parameters: SelectorParameters, chosen: unknown) {
  const exceptionsToUse = readText(chosen);
  const hadChosen = readText(parameters.exceptionsToUse) !== '';
  const hasChosen = exceptionsToUse !== '';
  return {
    ...parameters,
    exceptionsToUse,
    optionsLastDisplayed: hasChosen ? '2' : '1',
    ...(hadChosen !== hasChosen && { filterBehavior: writeFlag(hasChosen) }),
  };
}
