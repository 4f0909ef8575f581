import type { PivotChartRecord } from '../../../ui/platform/orvantis/contract/chartRecords';
import type { ExploreHeader } from '../../../ui/platform/orvantis/contract/explorerRecords';
import type { SavedTableView } from '../../../ui/platform/orvantis/contract/tableRecords';
import type { EmailConfig } from '../../../ui/platform/reportsFramework/popups/emailSchedules/emailConfigs';
import type { DeliverWithPayrollRecord } from '../../../ui/platform/reportsFramework/popups/payroll/DeliverWithPayrollService';
import type {
  ReportAccessRights,
  ReportSaveRequest,
  ReportViewSettings,
} from '../../../ui/platform/services/reports/reportViewRecords';
import type { ReportSheet, SheetSettings } from './files/ReportSheet';
import type { ReportFile } from './files/writeFile';

/** A view as it is kept: what was sent comes back whole, whether anybody here knows it or not. */
export interface StoredView extends Partial<Omit<ReportSaveRequest, 'settings'>> {
  id: number;
  name: string;
  settings: ReportViewSettings;
  access: ReportAccessRights;
  /** Its owner's. Missing for those that the service brings along. */
  account_id?: number;
  /** What is sent to people's mailboxes. */
  emailSchedules?: EmailConfig[];
  deliver_with_payroll?: PayrollDelivery;
  /** The accounts that open the report with it. */
  defaultOf: number[];
  created: string;
  modified: string;
}

/** What is stored of a view that comes along with payrolls. */
export type PayrollDelivery = Omit<
  DeliverWithPayrollRecord,
  'available_delivery_policies' | 'available_report_formats'
>;

/** What is kept of the explorer with a view. */
export interface StoredExplorer {
  table?: SavedTableView;
  charts: PivotChartRecord[];
  header?: ExploreHeader;
}

/** A view with all that files are made of. */
export interface ExportedView {
  title: string;
  settings: SheetSettings;
  /** Made when a file is asked for, as many exports are never fetched. */
  listSheet: () => ReportSheet;
}

/** A report that is being written into a file. */
export interface ReportExport extends ExportedView {
  id: number;
  account_id: number;
  /** In ms. */
  startedAt: number;
  countRows: () => number;
}

/** One that people needn't wait for. */
export interface BackgroundExport {
  /** Whose, and of which report. */
  place: string;
  name: string;
  settings_id: number;
  startedAt: number;
}

/** A file for whoever has its key, as the window that opens it has no session. */
export interface Download {
  write: () => Promise<ReportFile>;
  /** Somebody's folder in the drive, where it goes instead. */
  folder?: string;
  /** Others make room for newer ones. */
  isKept?: boolean;
}

/** A report that was made while nobody waited for it, for whoever had it made. */
export interface CompletedReport {
  id: number;
  account_id: number;
  title: string;
  /** A moment in UTC; reports that are still at work have a later one. */
  completed_at: string;
  /** The last day on which it is there. */
  available_until?: string;
  /** The keys of its downloads. */
  files: { label: string; key: string }[];
}

/** What has left the company's reports: who got which rows, and the file. */
export interface Delivery {
  id: number;
  /** A moment in UTC. */
  sent_at: string;
  /** "mail", "printer", "folder", "drive". */
  kind: string;
  /** An address, or the name of a destination. */
  to: string;
  subject: string;
  text?: string;
  /** Whose rights have decided on the rows, by account. */
  run_as?: number;
  copies?: number;
  files: ReportFile[];
}
