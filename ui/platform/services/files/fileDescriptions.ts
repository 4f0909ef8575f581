/*
 * Formats byte counts as localized sizes and reads extensions from file names.
 */
import { localize } from '@tovu/i18n';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import './texts';

const UNITS = ['core.sizeB', 'core.sizeKB', 'core.sizeMB', 'core.sizeGB', 'core.sizeTB'] as const;

/** Returns a text such as "1.5 KB", with the user's decimal separator. */
export function formatFileSize(bytes: number) {
  if (!bytes) return '0B';
  // Each step of ten in the logarithm is one unit: 1536 gives 1, so KB. The cap keeps larger sizes
  // in TB.
  const exponent = Math.min(Math.floor(Math.log2(bytes) / 10), UNITS.length - 1);
  const amount = Math.round((bytes / 1024 ** exponent) * 10) / 10;
  return `${formatNumber(amount)} ${localize(UNITS[exponent] ?? UNITS[0])}`;
}

export function getFileExtension(name: string) {
  return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : '';
}
