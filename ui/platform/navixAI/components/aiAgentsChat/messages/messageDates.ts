import { User } from '@tovu/runtime';
import { getUserTimePattern } from '../../../../core/dates/dateFormatUtils';
import { formatPattern, getDateLocale } from '../../../../core/dates/datePatterns';
import { getUserTimeZone, readDateValue } from '../../../../core/dates/dateValues';
import { localizePattern } from '../../../../core/dates/localizePattern';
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
  const { year } = Temporal.Now.zonedDateTimeISO(moment.timeZoneId);
  const pattern = localizePattern(moment.year === year ? 'MMM DD' : 'YYYY MMM DD');
  return formatPattern(moment, pattern).toLocaleUpperCase(getDateLocale());
}

export const formatMessageTime = ({ id }: Pick<AiAgentMessage, 'id'>) =>
  formatPattern(getUserMoment(id), getUserTimePattern('A'));

/** For machines: the moment in UTC. */
export const getMessageDateTimeISO = ({ id }: Pick<AiAgentMessage, 'id'>) =>
  getMoment(id).toString({ fractionalSecondDigits: 3 });
