import { localize } from '@tovu/i18n';
import './texts';

/** Whether the report becomes a file to download, or is sent to a delivery destination of the company. */
export const EXPORT_TYPE_RADIO_VALUES = { EXPORT: 'export', DELIVER: 'deliver' } as const;
export type ExportOrDeliver =
  (typeof EXPORT_TYPE_RADIO_VALUES)[keyof typeof EXPORT_TYPE_RADIO_VALUES];

export const NUMBER_OF_COPIES_OPTIONS = [1, 2, 3].map((value) => ({ label: value, value }));

export const EXPORT_TYPES = {
  CSV: 'CSV',
  CSV_WITHOUT_QUOTES: 'CSV_NoQuoteMarks',
  /** A spreadsheet that only exists in the user's cloud drive. */
  DRIVE_SHEET: 'GoogleSheets',
} as const;

/** Whether the file is plain text, which loses characters of other scripts unless it uses Unicode. */
export const isTextFile = (type = '') => /^(csv|txt)/i.test(type);

/** No page break, or one before each group of a level; the outermost level is 1. */
export const buildPageBreakOptions = (groupsCount: number) => [
  { label: localize('reports.noPageBreak'), value: 0 },
  ...Array.from({ length: groupsCount }, (_, index) => ({
    label: localize('reports.groupOfLevel', [index + 1]),
    value: index + 1,
  })),
];
