import { localize } from '@tovu/i18n';
import './texts';

const UNITS = ['core.sizeB', 'core.sizeKB', 'core.sizeMB', 'core.sizeGB', 'core.sizeTB'] as const;

/** A number of bytes such as "1.5 KB"; empty without any. */
export function formatFileSize(bytes?: number | null) {
  if (!bytes) return '';
  const exponent = Math.min(Math.floor(Math.log2(bytes) / 10), UNITS.length - 1);
  const amount = Math.round((bytes / 1024 ** exponent) * 10) / 10;
  return `${amount} ${localize(UNITS[exponent] ?? UNITS[0])}`;
}
