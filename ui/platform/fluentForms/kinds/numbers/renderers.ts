/*
 * Maps the type ids of number, currency and time fields to the components that render them, so
 * that a form can name a field's type as text.
 */
import type { Renderers } from '../Renderers';
import {
  RenderCurrencyInputComp,
  RenderDecimalInputComp,
  RenderNumberInputComp,
} from './numberKinds';
import { RenderBulkTimeInputComp, RenderDateTimeInputComp, RenderTimeInputComp } from './timeKinds';

export const renderers: Renderers<'numbers'> = {
  'currency-input': RenderCurrencyInputComp,
  'decimal-input': RenderDecimalInputComp,
  'number-input': RenderNumberInputComp,

  'bulktime-input': RenderBulkTimeInputComp,
  'date-time-input': RenderDateTimeInputComp,
  'time-input': RenderTimeInputComp,
};
