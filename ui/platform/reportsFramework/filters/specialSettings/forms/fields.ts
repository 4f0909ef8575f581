import { localize } from '@tovu/i18n';
import type { FieldOf } from '../settingsFields';

/** A box for each text, by the parameter that it sets. */
export const createFlags = (labelKeys: Record<string, string>): FieldOf<'flag'>[] =>
  Object.entries(labelKeys).map(([key, labelKey]) => ({
    kind: 'flag',
    key,
    label: localize(labelKey),
  }));

/** A field that repeats is named by its row, too. */
export const nameByRow = (label: string, row: string) =>
  [label.trim(), row].filter(Boolean).join(', ');
