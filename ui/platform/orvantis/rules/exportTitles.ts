import { localize } from '@tovu/i18n';
import { getUserDatePattern, getUserTimePattern } from '../../core/dates/dateFormatUtils';
import { now } from '../../core/dates/userDates';
import './texts';

/** A date such as 12/31/2024 would be a path. */
export const sanitizeFileName = (text: string) =>
  text.replace(/[\\/*?"<>|]/g, '').replaceAll(':', '-');

interface TitleRequest {
  isChart?: boolean;
  /** For the name of a file. */
  isEscapeSpecialChart?: boolean;
}

/** What a table or a chart is called until somebody gives it a name. */
export function getDefaultExportTitle({ isChart, isEscapeSpecialChart }: TitleRequest = {}) {
  const moment = now(`${getUserDatePattern()}, ${getUserTimePattern('A')}`);
  const datetime = isEscapeSpecialChart ? sanitizeFileName(moment) : moment;
  return localize(isChart ? 'reports.pivotChart' : 'reports.pivotTable', { datetime });
}
