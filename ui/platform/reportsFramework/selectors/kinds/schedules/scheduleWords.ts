import { localize } from '@tovu/i18n';
import { readIds, readRecords, readText } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';
import './texts';

export interface Schedule {
  id: string | number;
  name?: string;
  /** The schedule's first day in the user's date format, like `end_date`. */
  start_date?: string;
  end_date?: string;
}

/** Describes the selected schedules, whose ids are joined by ",". */
export function buildSchedulesSummary(items: readonly Schedule[], scheduleIds: unknown) {
  const [first, ...others] = readIds(scheduleIds);
  if (!first) return localize('reports.allSchedules');
  if (others.length) return localize('reports.nSchedules', [others.length + 1]);
  return items.find(({ id }) => readText(id) === first)?.name ?? localize('reports.notFound');
}

interface ScheduleOption {
  id: string | number;
  label?: string;
}

/** The label of the selected schedule, or of the first one. */
export function findScheduleLabel({ options, parameters }: PillSource) {
  const items = readRecords<ScheduleOption>(options.items);
  const chosen = readText(parameters.schedule_id);
  const item = chosen ? items.find(({ id }) => readText(id) === chosen) : items[0];
  return item?.label ?? localize('reports.notFound');
}
