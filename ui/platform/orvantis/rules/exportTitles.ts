import { localize } from '@tovu/i18n';
import { getUserDatePattern, getUserTimePattern } from '../../core/dates/dateFormatUtils';
import { now } from '../../core/dates/userDates';
import './texts';

/** Removes characters that file names can't contain, such as the slashes in 12/31/2024. */
export const sanitizeFileName = (text: string) =>
  text.replace(/[\\/*?"<>|]/g, '').replaceAll(':', '-');

interface TitleRequest {
  isChart?: boolean;
  /** Whether the title is used as a file name. */
  isEscapeSpecialChart?: boolean;
}

/** The default title of a table or chart, which contains the current date and time. */
export function getDefaultExportTitle({ isChart, isEscapeSpecialChart }: TitleRequest = {}) {
  const moment = now(`${getUserDatePattern()}, ${getUserTimePattern('A')}`);
  const datetime = isEscapeSpecialChart ? sanitizeFileName(moment) : moment;
  return localize(isChart ? 'reports.pivotChart' : 'reports.pivotTable', { datetime });
}
