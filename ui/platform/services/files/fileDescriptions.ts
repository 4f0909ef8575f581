import { formatNumber } from '../../core/numbers/numberFormatUtils';

const UNITS = ['B', 'KB', 'MB', 'GB'];

/** "1.5 KB", with the user's decimal sign. */
export function formatFileSize(bytes: number) {
  if (!bytes) return '0B';
  const unit = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), UNITS.length - 1);
  return `${formatNumber(Math.round((bytes / 1024 ** unit) * 10) / 10)} ${UNITS[unit]}`;
}

export function getFileExtension(name: string) {
  return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : '';
}
