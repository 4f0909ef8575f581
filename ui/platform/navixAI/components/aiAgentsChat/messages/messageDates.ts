import { User } from '@tovu/runtime';
import { getUserTimePattern } from '../../../../core/dates/dateFormatUtils';
import { formatPattern, getDateLocale } from '../../../../core/dates/datePatterns';
import { getUserTimeZone, readDateValue } from '../../../../core/dates/dateValues';
import { localizePattern } from '../../../../core/dates/localizePattern';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';

/** A message's id is its time. A message with any other id counts as new. */
function getMoment(id: string) {
  const value = readDateValue(id);
  return value instanceof Temporal.Instant ? value : Temporal.Now.instant();
}

const getUserMoment = (id: string) =>
  getMoment(id).toZonedDateTimeISO(User.timezone?.name ? getUserTimeZone() : 'UTC');

/** The day of a message, "YYYY-MM-DD". */
export const getMessageDateKey = (id: string) => getUserMoment(id).toPlainDate().toString();

/** The day as "MAR 05", or as "2026 MAR 05" if it is in another year. */
export function formatMessageDateLabel(id: string) {
  const moment = getUserMoment(id);
  const { year } = Temporal.Now.zonedDateTimeISO(moment.timeZoneId);
  const pattern = localizePattern(moment.year === year ? 'MMM DD' : 'YYYY MMM DD');
  return formatPattern(moment, pattern).toLocaleUpperCase(getDateLocale());
}

export const formatMessageTime = ({ id }: Pick<AiAgentMessage, 'id'>) =>
  formatPattern(getUserMoment(id), getUserTimePattern('A'));

/** The message's time in UTC, for the `datetime` attribute. */
export const getMessageDateTimeISO = ({ id }: Pick<AiAgentMessage, 'id'>) =>
  getMoment(id).toString({ fractionalSecondDigits: 3 });
