import { readRecords } from '../../core/collections/readRecords';
import { formatToUserDate } from '../../core/dates/userDates';
import { Device } from '../../core/shell/Device';
import './texts';

type Id = string | number;

interface ServerLink {
  url?: string;
  blended_url?: string;
  blended_url_params?: Record<string, unknown>;
  type?: string;
  /** False if the linked page doesn't work in the phone app. */
  hybrid?: boolean;
}

interface ServerItem {
  id?: Id;
  key?: Id;
  type: string;
  name?: string;
  description?: string;
  checked?: boolean;
  link?: ServerLink;
}

export interface ServerChecklist {
  title?: string;
  description?: string;
  date_started?: string;
  last_updated?: string;
  is_anchor_date?: boolean;
  groups?: { id?: Id; key?: Id; name?: string; items?: ServerItem[] | null }[] | null;
}

export interface ChecklistLink {
  /** The page to which the link leads: a route of the client, or an address outside the client. */
  url?: string;
  /** The page of the classic site that corresponds to the route. */
  blendedUrl?: string;
  params?: Record<string, unknown>;
  type?: string;
}

export interface ChecklistItem {
  id: Id;
  /** Only checklist items of the type "TEXT" have a checkbox, and count towards the progress. */
  type: string;
  label?: string;
  description?: string;
  isCompleted: boolean;
  link?: ChecklistLink;
}

interface Progress {
  /** Whether the checklist or group has items with a checkbox, and so shows the progress. */
  isProgressVisible: boolean;
  /** How much of the checklist or group is completed, in percent. */
  progress: number;
}

export interface ChecklistGroup extends Progress {
  id: Id;
  title?: string;
  items: ChecklistItem[];
}

export interface ProgressStatus {
  icon: string;
  /** The key of the text that describes the checklist's status. */
  status: string;
  statusClass: string;
  progressClass: string;
}

export interface Checklist extends Progress, ProgressStatus {
  title?: string;
  description?: string;
  dateStarted?: string;
  /** Whether `dateStarted` is a reference date rather than a start, so that "Started on" isn't shown. */
  isAnchorDate: boolean;
  groups: ChecklistGroup[];
}

export const ContentChecklistMapper = {
  mapToUI({ groups: given, ...checklist }: ServerChecklist): Checklist {
    const groups = readRecords(given).map(({ id, key = '', name, items }) => {
      const mapped = readRecords(items).map(mapItem);
      return { id: id ?? key, title: name, items: mapped, ...measure(mapped) };
    });
    const whole = measure(groups.flatMap(({ items }) => items));
    return {
      title: checklist.title,
      description: checklist.description,
      dateStarted: checklist.date_started && formatToUserDate(checklist.date_started),
      isAnchorDate: checklist.is_anchor_date ?? false,
      groups,
      ...whole,
      ...ContentChecklistMapper.mapToUIProgressStatus(whole.progress),
    };
  },

  mapToUIProgressStatus(progress: number): ProgressStatus {
    if (progress === 100) {
      return {
        icon: 'icon-outlined-success',
        status: 'core.COMPLETED',
        statusClass: 'status-approved',
        progressClass: 'approved',
      };
    }
    return {
      icon: 'icon-attention-filled',
      status: 'core.Incomplete',
      statusClass: 'status-pending',
      progressClass: 'incomplete',
    };
  },

  mapToDTO: ({ eventId }: { eventId: Id }) => ({ event_id: eventId }),
};

function mapItem({ id, key = '', type, name, description, checked, link }: ServerItem) {
  const isReachable = link && !(Device.hybrid && link.hybrid === false);
  return {
    id: id ?? key,
    type,
    label: name,
    description,
    isCompleted: checked ?? false,
    link: isReachable ? mapLink(link) : undefined,
  };
}

const mapLink = ({ url, blended_url, blended_url_params, type }: ServerLink) => ({
  url,
  blendedUrl: blended_url,
  params: blended_url_params,
  type,
});

function measure(items: readonly ChecklistItem[]): Progress {
  const steps = items.filter(({ type }) => type === 'TEXT');
  const done = steps.filter(({ isCompleted }) => isCompleted);
  return {
    isProgressVisible: steps.length > 0,
    progress: steps.length ? Math.round((done.length / steps.length) * 100) : 0,
  };
}
