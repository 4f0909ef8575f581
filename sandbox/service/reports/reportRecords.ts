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

/** A stored view of a report, with all that the client has sent, also fields unknown to the service. */
export interface StoredView extends Partial<Omit<ReportSaveRequest, 'settings'>> {
  id: number;
  name: string;
  settings: ReportViewSettings;
  access: ReportAccessRights;
  /** The account of the user who saved the view. Missing for views that the report comes with. */
  account_id?: number;
  /** Schedules by which the view is sent as an email. */
  emailSchedules?: EmailConfig[];
  deliver_with_payroll?: PayrollDelivery;
  /** The accounts for which the report opens with this view. */
  defaultOf: number[];
  created: string;
  modified: string;
}

/** Settings for sending a report's view with payrolls, such as to the payroll office or a printer. */
export type PayrollDelivery = Omit<
  DeliverWithPayrollRecord,
  'available_delivery_policies' | 'available_report_formats'
>;

/** The pivot explorer's table and charts, as they are stored with a view of a report. */
export interface StoredExplorer {
  table?: SavedTableView;
  charts: PivotChartRecord[];
  header?: ExploreHeader;
}

/** A report's view that is ready to be written into a file. */
export interface ExportedView {
  title: string;
  settings: SheetSettings;
  /** Called when a file is downloaded, since many exports never are. */
  listSheet: () => ReportSheet;
}

/** A report that is being written into a file. */
export interface ReportExport extends ExportedView {
  id: number;
  account_id: number;
  /** When the export began, in ms since 1970. */
  startedAt: number;
  countRows: () => number;
}

/** An export that runs in the background. */
export interface BackgroundExport {
  /** Whose export it is and of which report: the account and the report's key. */
  place: string;
  name: string;
  settings_id: number;
  startedAt: number;
}

/** A file for everybody who has its key, since the window that opens the file has no session. */
export interface Download {
  write: () => Promise<ReportFile>;
  /** The folder of a cloud drive in which the file is stored instead of being downloaded. */
  folder?: string;
  /** Whether the file is never deleted. Other files are, once there are too many. */
  isKept?: boolean;
}

/** A report that has run in the background, for the user who started it. */
export interface CompletedReport {
  id: number;
  account_id: number;
  title: string;
  /** In UTC. Reports that are still running have a time in the future. */
  completed_at: string;
  /** The last day on which the report is available. */
  available_until?: string;
  /** The report's files, with the keys for downloading them. */
  files: { label: string; key: string }[];
}

/** A report that the service has sent to a user or a device, with its files. */
export interface Delivery {
  id: number;
  /** A moment in UTC. */
  sent_at: string;
  /** How the report was sent: by "mail", or to a "printer", a "folder" or a "drive". */
  kind: string;
  /** The email address, or the name of the destination, to which the report was sent. */
  to: string;
  subject: string;
  text?: string;
  /** The account whose rights have decided which rows the report contains. */
  run_as?: number;
  copies?: number;
  files: ReportFile[];
}
