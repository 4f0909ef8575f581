import { isObject } from '../../runtime/objects/objectUtils';
import type { ReportFooter } from '../../services/reports/reportExecutionRecords';

export const SUMMARY_TYPES = { TURNOVER: 'TURNOVER' } as const;

export interface TurnoverSummaryItem {
  /** Its place in its own list. */
  id: number;
  label?: string;
  /** As the service writes them; "--" without one. */
  count?: string;
  percent?: string;
  averageLength?: string;
  /** Of a group. */
  subItems?: TurnoverSummaryItem[];
}

/** What a report tells of itself as a whole. */
export interface ReportSummary {
  type: keyof typeof SUMMARY_TYPES;
  config: { items: TurnoverSummaryItem[] };
}

interface WireTurnover {
  label?: string;
  count?: string | null;
  percent?: string | null;
  avg_length?: string | null;
  items?: WireTurnover[];
}

/** The summary in the footer of an answer, or nothing. */
export function convertSummaryData({ turnover_summary }: ReportFooter): ReportSummary | null {
  if (!Array.isArray(turnover_summary)) return null;
  const items = convertTurnover(turnover_summary.filter(isObject));
  return { type: SUMMARY_TYPES.TURNOVER, config: { items } };
}

const convertTurnover = (list: readonly WireTurnover[]): TurnoverSummaryItem[] =>
  list.map(({ label, items, ...metrics }, id) =>
    items
      ? { id, label, subItems: convertTurnover(items) }
      : {
          id,
          label,
          count: metrics.count ?? '--',
          percent: metrics.percent ?? '--',
          averageLength: metrics.avg_length ?? '--',
        },
  );
