import type { PivotChartRecord } from './chartRecords';
import type { PromptRecord } from './promptRecords';
import type { SavedTableView } from './tableRecords';

/** The question and its answer above a table that the guided analysis has made. */
export interface ExploreHeader {
  title?: { value?: string };
  /** "{name}" in `value` stands for a parameter. */
  subtitle?: { value?: string; parameters?: Record<string, string> };
  info?: {
    tooltip?: { label?: string; link?: { externalUrl?: string; label?: string } };
    /** Shown in place of the pivot explorer's table. */
    message?: { type: 'ERROR' | 'INFO' | 'WARN' | 'SUCCESS'; label: string };
  };
}

/** What the pivot explorer has stored with a saved view of a report: its table and charts. */
export interface InsightExplorerView {
  /** `undefined` until a table has been saved. */
  table?: SavedTableView | null;
  charts?: PivotChartRecord[];
  explore?: { header?: ExploreHeader } | null;
  /** Users can only change the report's saved view if the service sends this link. */
  _links?: { edit_insight_explorer?: unknown };
}

export interface ExplorerExportSettings {
  exportable: boolean;
  /** The file types in the order of the export menu. */
  export_types: { type: string; display_name: string }[];
}

/** Which charts are shown, and in which order. */
export interface ChartsViewSettings {
  chartsViewSettings: { id: number; orderIndex: number; visible: boolean }[];
}

/** A question about a report that the guided analysis can answer. */
export interface GuidedAnalysisTemplate {
  name: string;
  title: string;
  input_parameters?: PromptRecord[] | null;
}

export interface GuidedAnalysisTemplates {
  templates?: GuidedAnalysisTemplate[] | null;
  isShowMessage?: boolean;
}
