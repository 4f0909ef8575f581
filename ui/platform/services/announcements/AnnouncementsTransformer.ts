import { localize } from '@tovu/i18n';
import { companyNow, companyToday } from '../../core/dates/companyNow';
import { formatDate } from '../../core/dates/dateFormatUtils';
import { getUserTimeZone, readDateValue, toMoment } from '../../core/dates/dateValues';
import { parseText } from '../../core/text/messages';
import './texts';

type Id = string | number;
type Unit = 'day' | 'hour' | 'minute';

export interface ServerAnnouncement {
  id: Id;
  headline: string;
  body?: string | null;
  created_by?: { _links?: { photo_href?: string }; [field: string]: unknown };
  available_from?: string | null;
  available_to?: string | null;
  created_at?: string | null;
  countdown?: { interval: string; to?: string | null } | null;
  show_as_popup?: boolean;
  /** How dashboards show the announcement: as "INFORMATION", "WARNING" or "ERROR". */
  show_on_dashboard_as?: string;
  documents?: unknown[];
  display_type?: string;
  _links?: { image_href?: string };
}

export interface AnnouncementsAnswer {
  announcements: ServerAnnouncement[];
  has_announcement_permission?: boolean;
  announcements_link?: string;
}

/** An announcement as screens show it. */
export interface AnnouncementItem {
  /** The class of the announcement's icon: "info", "warning" or "danger". */
  iconclass: string;
  author: ServerAnnouncement['created_by'];
  id: Id;
  headline: string;
  authorPhoto?: string;
  /** The announcement's last day in the user's format, or empty, like `available_from` and `created_at`. */
  available_to: string;
  available_from: string;
  created_at: string;
  body: string;
  /** The remaining time until an event, such as "3 hours left". */
  counter: string;
  /** Whether the announcement pops up when the user signs in. */
  asModal?: boolean;
  /** Whether the user has read the announcement on this page. */
  checked: boolean;
  documents?: unknown[];
  linkPicture?: string;
  isExpanded: boolean;
  displayType?: string;
}

export interface AnnouncementsResult {
  announcements: AnnouncementItem[];
  /** Whether the user may write announcements; `confLink` leads to the page for that. */
  perms?: boolean;
  confLink?: string;
}

const ICONS = new Map([
  ['INFORMATION', 'info'],
  ['WARNING', 'warning'],
  ['ERROR', 'danger'],
]);

const UNITS = new Map<string, Unit>([
  ['DAY', 'day'],
  ['HOUR', 'hour'],
  ['MINUTE', 'minute'],
]);

export const AnnouncementsTransformer = {
  announcements(answer: AnnouncementsAnswer): AnnouncementsResult {
    return {
      announcements: answer.announcements.filter(Boolean).map(toItem),
      perms: answer.has_announcement_permission,
      confLink: answer.announcements_link,
    };
  },

  /** Describes the time that remains until the announced event. Empty if the event has passed. */
  getCounter({ countdown }: Pick<ServerAnnouncement, 'countdown'>) {
    const unit = UNITS.get(countdown?.interval ?? '');
    const distance = unit && countdown?.to ? measure(countdown.to, unit) : undefined;
    if (!unit || distance === undefined || distance < 0) return '';
    if (distance === 0) return localize('dashboard.happeningNow');
    const count = Math.ceil(distance);
    return localize('dashboard.left', [count, AnnouncementsTransformer.getIntUnit(distance, unit)]);
  },

  getIntUnit(distance: number, unit: Unit) {
    const count = Math.ceil(Math.abs(distance));
    return localize(`dashboard.${unit}${count > 1 ? 's' : ''}`, [count]);
  },

  getLoginAnnouncements: (items: readonly AnnouncementItem[]) =>
    items.filter(({ asModal }) => asModal),
};

/** The time that remains until `to`, in whole calendar days, or in hours or minutes with fractions. */
function measure(to: string, unit: Unit) {
  const value = readDateValue(to);
  if (!value) return undefined;
  const moment = toMoment(value, getUserTimeZone());
  if (unit === 'day') return companyToday().until(moment.toPlainDate()).days;
  return companyNow().until(moment).total(unit);
}

function toItem(announcement: ServerAnnouncement): AnnouncementItem {
  // Sets a missing text in the service's record itself, since the caller renders that record, too.
  announcement.body ??= '';
  const { created_by, countdown } = announcement;
  return {
    iconclass: ICONS.get(announcement.show_on_dashboard_as ?? '') ?? '',
    author: created_by,
    id: announcement.id,
    headline: parseText(announcement.headline),
    authorPhoto: created_by?._links?.photo_href,
    available_to: formatDate(announcement.available_to) ?? '',
    available_from: formatDate(announcement.available_from) ?? '',
    created_at: formatDate(announcement.created_at) ?? '',
    body: announcement.body,
    counter: countdown ? AnnouncementsTransformer.getCounter(announcement) : '',
    asModal: announcement.show_as_popup,
    checked: false,
    documents: announcement.documents,
    linkPicture: announcement._links?.image_href,
    isExpanded: true,
    displayType: announcement.display_type,
  };
}
