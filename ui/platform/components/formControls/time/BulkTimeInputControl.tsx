import { bindToForm } from '../control/bindToForm';
import { type BulkTimeInputProps, BulkTimeInputUnified } from './BulkTimeInputUnified';
import { checkBulkTime } from './checkBulkTime';

/** An amount of hours that is bound to a form, and lies between its bounds. */
export class BulkTimeInputControl extends bindToForm<
  BulkTimeInputProps['value'],
  BulkTimeInputProps
>('BulkTimeInputControl', BulkTimeInputUnified, checkBulkTime) {}
