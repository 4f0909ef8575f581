import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { ReportRun } from '../engine/reportTypes';

const NAME = 'TextSearch';

/** The field in a report's header that finds words in any column. */
export const createSearchSelector = (): ReportSelector => ({
  name: NAME,
  type: 'TextSearch',
  is_visible: true,
  parameters: {},
  options: {},
});

export const readSearch = ({ chosen }: ReportRun) => String(chosen[NAME]?.SearchText ?? '');
