import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { ReportRun } from '../engine/reportTypes';

const NAME = 'TextSearch';

/** The field in the head of a report that finds words in any of its columns. */
export const createSearchSelector = (): ReportSelector => ({
  name: NAME,
  type: 'TextSearch',
  is_visible: true,
  parameters: {},
  options: {},
});

export const readSearch = ({ chosen }: ReportRun) => String(chosen[NAME]?.SearchText ?? '');
