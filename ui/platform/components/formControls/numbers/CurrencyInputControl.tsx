import { bindToForm } from '../control/bindToForm';
import { CurrencyInput, type CurrencyInputProps } from './CurrencyInput';
import { checkCurrency } from './checkCurrency';

/** An amount of money that is bound to a form, and lies between its bounds. */
export class CurrencyInputControl extends bindToForm<number | null, CurrencyInputProps>(
  'CurrencyInputControl',
  CurrencyInput,
  checkCurrency,
) {}
