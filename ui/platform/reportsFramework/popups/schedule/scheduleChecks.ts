import { localize } from '@tovu/i18n';
import { SCHEDULE_FILE_NAME_LIMITS } from './scheduleConstants';
import './texts';

/** Checks the length of a file's name, without the spaces around it. */
export function checkFileName(name?: string | null) {
  const { FILE_NAME_FIELD_MIN_LENGTH: least } = SCHEDULE_FILE_NAME_LIMITS;
  const isLongEnough = (name ?? '').trim().length >= least;
  return isLongEnough ? null : [localize('reports.fileNameTooShort', [least])];
}
