import { localize } from '@tovu/i18n';
import { EFFECTIVE_DATED_FIELDS, type EffectiveDatedRow } from './EffectiveDatedRow';
import './texts';

export type DateField = 'date_from' | 'date_to';

const INPUTS = {
  date_from: { suffix: EFFECTIVE_DATED_FIELDS.EFFECTIVE_DATE, label: 'core.effectiveDate' },
  date_to: { suffix: EFFECTIVE_DATED_FIELDS.EFFECTIVE_DATE_TO, label: 'core.effectiveTo' },
} as const;

/** Props for the date inputs of a row, which are the same in all editors. */
export const describeDateInput = (row: EffectiveDatedRow, field: DateField, name: string) => ({
  name: `${name}_${INPUTS[field].suffix}`,
  label: localize(INPUTS[field].label),
  required: true,
  value: row[field],
});
