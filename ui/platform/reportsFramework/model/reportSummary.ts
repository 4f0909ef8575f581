import { isObject } from '../../runtime/objects/objectUtils';
import type { ReportFooter } from '../../services/reports/reportExecutionRecords';

export const SUMMARY_TYPES = { TURNOVER: 'TURNOVER' } as const;

export interface TurnoverSummaryItem {
  /** The figure's index in the list of figures about employee turnover. */
  id: number;
  label?: string;
  /** The figure's value, formatted by the service, or "--" if there is no value. */
  count?: string;
  percent?: string;
  averageLength?: string;
  /** Set only for a figure that stands for a group of figures. */
  subItems?: TurnoverSummaryItem[];
}

/** Figures about the report as a whole. */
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

/** Reads the figures about employee turnover from a response's footer, or null if there are none. */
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
