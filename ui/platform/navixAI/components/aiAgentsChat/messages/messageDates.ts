import { User } from '@tovu/runtime';
import { formatPattern, getDateLocale } from '../../../../core/dates/datePatterns';
import { getUserTimeZone, readDateValue } from '../../../../core/dates/dateValues';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';

/** The id of a message is its moment; what names none has just been written. */
function getMoment(id: string) {
  const value = readDateValue(id);
  return value instanceof Temporal.Instant ? value : Temporal.Now.instant();
}

const getUserMoment = (id: string) =>
  getMoment(id).toZonedDateTimeISO(User.timezone?.name ? getUserTimeZone() : 'UTC');

/** The day of a message, "YYYY-MM-DD". */
export const getMessageDateKey = (id: string) => getUserMoment(id).toPlainDate().toString();

/** "MAR 05", with the year before it unless that is this one. */
export function formatMessageDateLabel(id: string) {
  const moment = getUserMoment(id);
  const month = formatPattern(moment, 'MMM').toLocaleUpperCase(getDateLocale());
  const day = `${month} ${formatPattern(moment, 'DD')}`;
  const { year } = Temporal.Now.zonedDateTimeISO(moment.timeZoneId);
  return moment.year === year ? day : `${moment.year} ${day}`;
}

export const formatMessageTime = ({ id }: Pick<AiAgentMessage, 'id'>) =>
  formatPattern(getUserMoment(id), User.locale?.time_of_day_am_pm ? 'hh:mm A' : 'HH:mm');

/** For machines: the moment in UTC. */
export const getMessageDateTimeISO = ({ id }: Pick<AiAgentMessage, 'id'>) =>
  getMoment(id).toString({ fractionalSecondDigits: 3 });
