import type { ReportColumn } from '../reportRecords';

/** For tests and examples: a column of texts that a report shows. */
export const fakeColumn = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'varchar',
  format: {},
  isFixed: false,
  isVisible: true,
  ...more,
});
