import { bindToForm } from '../control/bindToForm';
import { MaskType } from '../masks/MaskType';
import { TimeInput2, type TimeInputProps } from './TimeInput2';

/** A time of day that is bound to a form. */
export class TimeInputControl2 extends bindToForm<string, TimeInputProps>(
  'TimeInputControl2',
  TimeInput2,
) {
  static readonly FORMATTER_TYPE = MaskType;
}
export { TimeInputControl2 as TimeInputControl };
