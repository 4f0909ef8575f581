import { localize } from '@tovu/i18n';
import type { FieldOf } from '../settingsFields';

/** Creates a checkbox for each parameter in `labelKeys`, whose values are the keys of the labels. */
export const createFlags = (labelKeys: Record<string, string>): FieldOf<'flag'>[] =>
  Object.entries(labelKeys).map(([key, labelKey]) => ({
    kind: 'flag',
    key,
    label: localize(labelKey),
  }));

/** The accessible name of a field whose label occurs in several rows. */
export const nameByRow = (label: string, row: string) =>
  [label.trim(), row].filter(Boolean).join(', ');
