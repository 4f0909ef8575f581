/*
 * Derives the messages above the schedule form by comparing the edited schedule with the one that
 * was opened. It keeps no state of its own, so a message comes or goes with the next render after
 * an edit. The missing recipient and the lowered row limit are decided by the caller; the others
 * are worked out here.
 */
import { localize } from '@tovu/i18n';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { EXPIRATION_TYPES, isNotBeforeToday } from '../schedule/expirationOptions';
import { type EditableEmailConfig, EMAIL_SCHEDULE_TYPES } from './emailConfigs';
import { hasExpiration } from './emailConfigTransforms';
import { isPast } from './scheduleTimes';
import './texts';

interface EmailScheduleMessagesProps {
  config: EditableEmailConfig;
  opened: EditableEmailConfig;
  /** Whether the popup edits an existing schedule. */
  isEdited: boolean;
  isRecipientMissing: boolean;
  isLimitLowered: boolean;
}

/** Errors, warnings and hints about a schedule in its current state. */
export function EmailScheduleMessages({
  config,
  opened,
  isEdited,
  isRecipientMissing,
  isLimitLowered,
}: EmailScheduleMessagesProps) {
  const { schedule } = config;
  const { RUN_ONCE, DAYS_PROFILE } = EMAIL_SCHEDULE_TYPES;
  // Warns that a one-time schedule has already run its time. The comparison is by identity, so an
  // edit has to replace the `schedule` object, and the warning goes away as soon as it does.
  const isDone =
    isEdited &&
    schedule.type === RUN_ONCE &&
    schedule === opened.schedule &&
    isPast(schedule.execute_date, schedule.time);
  const { days_profile } = schedule;
  // Only a list that is present and empty counts. If `rules` is undefined, nothing is known about
  // them and no warning appears.
  const hasNoRules = schedule.type === DAYS_PROFILE && days_profile?.rules?.length === 0;
  // One date feeds two messages that exclude each other: a warning if it lies before today,
  // otherwise a notice, which also covers today. New schedules get neither.
  const end = isEdited ? getUntouchedEnd(config, opened) : undefined;
  return (
    <InlineMessages isIncludeMargin>
      {isRecipientMissing && (
        <InlineMessages.Error>
          {localize('reports.atLeastOneRecipientIsRequired')}
        </InlineMessages.Error>
      )}
      {isDone && (
        <InlineMessages.Warning>
          {localize('reports.runOnceExecutedConfiguration', [formatDate(schedule.execute_date)])}
        </InlineMessages.Warning>
      )}
      {hasNoRules && (
        <InlineMessages.Warning>
          {localize('reports.noRulesConfiguredWarning')}
        </InlineMessages.Warning>
      )}
      {end && !isNotBeforeToday(end) && (
        <InlineMessages.Warning onDismiss={dismiss}>
          {localize('reports.expiredWarning', [formatDate(end)])}
        </InlineMessages.Warning>
      )}
      {isLimitLowered && (
        <InlineMessages.Info onDismiss={dismiss}>
          {localize('reports.emailScheduleRowLimitChangedInfoMessage', {
            rowsMaxLimit: opened.rows_max_limit,
          })}
        </InlineMessages.Info>
      )}
      {end && isNotBeforeToday(end) && (
        <InlineMessages.Info onDismiss={dismiss}>
          {localize('reports.expirationNotice', [formatDate(end)])}
        </InlineMessages.Info>
      )}
    </InlineMessages>
  );
}

/** Makes a message closable. The message itself remembers that it was closed. */
const dismiss = () => {};

/** The last day of a schedule, or `undefined` once the user has changed it. */
function getUntouchedEnd(
  { schedule: { type }, expiration_date, expiration_type }: EditableEmailConfig,
  opened: EditableEmailConfig,
) {
  // Compares with the opened values, not with a record of edits, so choosing another expiration
  // type and then the first one again brings the message back.
  const isTouched =
    expiration_date !== opened.expiration_date || expiration_type !== opened.expiration_type;
  // A date can remain in the config although it has no effect, so the schedule type and the
  // expiration type are checked too.
  const isEndless = !hasExpiration(type) || expiration_type === EXPIRATION_TYPES.NEVER_EXPIRE;
  return isTouched || isEndless ? undefined : expiration_date;
}
