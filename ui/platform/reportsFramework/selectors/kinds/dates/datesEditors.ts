/*
 * Offers `DateSelector` under its own name in a map of editors.
 */
import type { Editors } from '../../editors/editorChunks';
import { DateSelector } from './DateSelector';

export const datesEditors: Editors = { DateSelector };
