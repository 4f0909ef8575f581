import { resolveDefaultDate } from '../../../model/reportDates';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { readDay } from '../dates/dayChecks';

/** The selected day, or the default one. */
export const resolveDay = ({ date }: SelectorParameters, options: SelectorProps['options']) =>
  resolveDefaultDate({
    date: readDay(date),
    defaultDate: readText(options.default_date),
    bounds: options,
  }) ?? '';
