/*
 * Keeps the schedules by which a view of a report is emailed. Each function finds the user's own
 * view through its place and works on the list stored there, so a change takes effect without a
 * separate step for saving. Adding and changing pass through the same check, which refuses a
 * schedule with its reasons in the user's language. What goes back to the client is a copy with
 * links, which aren't stored.
 */
import type {
  EmailConfig,
  EmailConfigsResponse,
} from '../../../../ui/platform/reportsFramework/popups/emailSchedules/emailConfigs';
import { now } from '../../clock';
import { type Text, text } from '../../data/languages';
import { getLocalTime } from '../../people';
import { notFound, refuse } from '../../refusals';
import type { OpenReport, ReportRun } from '../engine/reportTypes';
import { getOwnView } from '../views';
import { isOver } from './isDue';

/** The most rows that go out in one email. */
export const EMAILED_ROWS = 12_000;
const MOST_NAME_LETTERS = 75;

const describe = (config: EmailConfig): EmailConfig => ({
  ...config,
  _links: { days_block_profiles: '/ta/days-profiles' },
});

/** A view of a report, and the user who requests it. */
export type ViewPlace = [run: ReportRun, key: string, report: OpenReport, viewId: unknown];

/**
 * Gives the view an empty list at the first use and returns that list itself, not a copy. Adding
 * and deleting rely on this, as they change it in place.
 */
function getSchedules(place: ViewPlace) {
  const view = getOwnView(...place);
  view.emailSchedules ??= [];
  return view.emailSchedules;
}

export const listEmailSchedules = (place: ViewPlace): EmailConfigsResponse => ({
  email_configs: getSchedules(place).map(describe),
  show_never_expire_option: true,
});

export function getEmailSchedule(place: ViewPlace, id: unknown) {
  // The id may arrive as text, so "7" finds schedule 7. The stored schedule itself is returned,
  // and changeEmailSchedule writes into it.
  const found = getSchedules(place).find((schedule) => schedule.id === Number(id));
  if (!found) throw notFound(`The schedule ${id}`);
  return found;
}

export function addEmailSchedule(place: ViewPlace, sent: EmailConfig) {
  const [run] = place;
  // Checked before an id is taken, so a refused schedule uses up no number. The id and the time of
  // creation come after the spread and win over any that the client has sent.
  check(run, sent);
  const id = run.service.data.nextScheduleId++;
  const added = { ...sent, id, created: now().toString({ smallestUnit: 'second' }) };
  getSchedules(place).push(added);
  return describe(added);
}

export function changeEmailSchedule(place: ViewPlace, id: unknown, sent: EmailConfig) {
  const schedule = getEmailSchedule(place, id);
  check(place[0], sent);
  // Fields that the client leaves out keep their stored values, but the check sees only what was
  // sent, so a name, a time and recipients are needed each time. The id and the time of creation
  // can't be changed.
  return describe(Object.assign(schedule, sent, { id: schedule.id, created: schedule.created }));
}

export function deleteEmailSchedule(place: ViewPlace, id: unknown) {
  const schedule = getEmailSchedule(place, id);
  const schedules = getSchedules(place);
  schedules.splice(schedules.indexOf(schedule), 1);
}

function check({ service, request, language }: ReportRun, sent: EmailConfig) {
  const { name, schedule, recipients, rows_max_limit } = sent;
  const { me, account, group, emails = [] } = recipients ?? {};
  // Gathers every reason, so that the user learns of all mistakes in one refusal. A name may have
  // exactly 75 letters and a limit exactly 12,000 rows. A missing limit passes, since NaN isn't
  // greater than anything. An address needs text on both sides of a single @, without spaces.
  const reasons = [
    !name?.trim() && TEXTS.noName,
    name?.length > MOST_NAME_LETTERS && TEXTS.longName,
    !schedule?.time && TEXTS.noTime,
    schedule && isOver(schedule, getLocalTime(service, request)) && TEXTS.over,
    !(me || account || group || emails.length) && TEXTS.nobody,
    emails.some((email) => !/^[^\s@]+@[^\s@]+$/.test(email)) && TEXTS.noAddress,
    Number(rows_max_limit) > EMAILED_ROWS && TEXTS.rows,
  ].filter((reason) => reason !== false);
  if (reasons.length) throw refuse(...reasons.map((reason) => reason[language]));
}

const TEXTS = {
  noName: text(
    'Give the schedule a name.',
    'Geben Sie dem Zeitplan einen Namen.',
    'Donnez un nom à la planification.',
  ),
  longName: text('The name is too long.', 'Der Name ist zu lang.', 'Le nom est trop long.'),
  noTime: text('Choose a time.', 'Wählen Sie eine Uhrzeit.', 'Choisissez une heure.'),
  over: text(
    'This time has passed. Choose a later one.',
    'Dieser Zeitpunkt ist vorbei. Wählen Sie einen späteren.',
    'Cette heure est passée. Choisissez-en une autre.',
  ),
  nobody: text(
    'Choose who gets the email.',
    'Wählen Sie, wer die E-Mail bekommt.',
    'Choisissez qui reçoit l’e-mail.',
  ),
  noAddress: text(
    'One of these isn’t an email address.',
    'Eine der Adressen ist keine E-Mail-Adresse.',
    'Une des adresses n’est pas une adresse e-mail.',
  ),
  rows: text(
    'That’s too many rows to send by email.',
    'So viele Zeilen gehen nicht per E-Mail.',
    'Tant de lignes ne peuvent pas partir par e-mail.',
  ),
} satisfies Record<string, Text>;
