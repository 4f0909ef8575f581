import { hrsToMs } from '../../../core/dates/decimalHours';
import type { Candidate } from '../control/checks';
import { checkRange } from '../numbers/checkCurrency';

/** The bounds are in hours, the value in milliseconds. */
export const checkBulkTime = ({ value, props }: Candidate<{ min?: number; max?: number }>) =>
  checkRange(
    value,
    props.min === undefined ? undefined : hrsToMs(props.min),
    props.max === undefined ? undefined : hrsToMs(props.max),
  );
