import type { ReportAction } from './ReportAction';
import { getReportAction } from './reportActions';

/** The action with this id, if reports have it. */
export const findReportAction = getReportAction as (id: string) => ReportAction | undefined;
