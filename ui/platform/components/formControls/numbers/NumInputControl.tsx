import { bindToForm } from '../control/bindToForm';
import { NumInput, type NumInputProps } from './NumInput';

/** A number that is bound to a form. */
export class NumInputControl extends bindToForm<number | null, NumInputProps>(
  'NumInputControl',
  NumInput,
) {}
