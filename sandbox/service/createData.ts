import type { ReportChartSetting } from '../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { type Applicant, createApplicants } from './data/applicants';
import { createAssignments, type StoredAssignment } from './data/assignments';
import type { Checklist } from './data/checklists';
import { type CostCenterList, createCostCenterLists } from './data/costCenters';
import type { FilledForm } from './data/customForms';
import { createDocuments, type StoredDocument } from './data/documents';
import { createEmployees, type Employee } from './data/employees';
import { createIncidents, type Incident } from './data/incidents';
import type { DatedJob } from './data/jobHistory';
import { createLetterImages, type LetterImage } from './data/letterImages';
import { createLetters, type Letter } from './data/letters';
import type { Note } from './data/notes';
import type { ChosenPasswords } from './data/passwords';
import { createPayrollLists, type PayrollList, type PayrollListKind } from './data/payrolls';
import type { PersonalData } from './data/personalData';
import {
  type ChosenSelection,
  createSavedEmployeeLists,
  createSelections,
  type SavedEmployeeList,
  type Selection,
} from './data/selections';
import type { TimeOffRequest } from './data/timeOff';
import type { TodoItem } from './data/todo';
import type { EnteredDay, Punch } from './data/workdays';
import type {
  BackgroundExport,
  CompletedReport,
  Delivery,
  Download,
  ReportExport,
  StoredExplorer,
  StoredView,
} from './reports/reportRecords';

export interface BiometricsConfig {
  id: number;
  account_id: number;
  device_id?: string;
  enabled: boolean;
}

/** All data that requests can change. A reset creates it again. */
export interface Data {
  employees: Employee[];
  applicants: Applicant[];
  /** The account that is signed in by default. */
  defaultUserId: number;
  /** The menu's selected tab, and whether the menu is pinned, by account. */
  menuChoices: Map<number, { selected: number; pinned: boolean }>;
  /** Each user's tasks, messages and alerts, by account. Created at the first request. */
  todoItems: Map<number, TodoItem[]>;
  checklists: Map<number, Checklist[]>;
  /** Questions to the HR department, by account. */
  questions: Map<number, { id: number; text: string }[]>;
  timeOffRequests: Map<number, TimeOffRequest[]>;
  personalData: Map<number, PersonalData>;
  /** Changed passwords, by account. */
  passwords: Map<number, ChosenPasswords>;
  /** Changed job histories, by account. */
  jobHistories: Map<number, DatedJob[]>;
  /** What employees have entered in a paper form, with their signatures, by account. */
  filledForms: Map<number, FilledForm>;
  /** New signatures, by the one-time token of each. A drawn signature has a picture. */
  signatures: Map<string, { account_id: number; picture?: string }>;
  /** The id of the form field that is signed with an external service, by envelope. */
  envelopes: Map<string, number>;
  /** Notes about employees, by the employee's account. */
  notes: Map<number, Note[]>;
  /** The latest verification code that was sent to a phone, by account. */
  phoneCodes: Map<number, { phone: string; code: number; count: number }>;
  documents: StoredDocument[];
  letterImages: LetterImage[];
  letters: Letter[];
  /** The announcements that no longer pop up, by account. */
  dismissedPopups: Map<number, Set<number>>;
  /** Accounts that have closed the toast about a company document that couldn't be read. */
  closedToasts: Set<number>;
  /**
   * By account: the role at work, such as "Planner", for which the help panel shows suitable help. An empty
   * text if the user has declined all roles.
   */
  helpRoles: Map<number, string>;
  /** By account: the topics of the help panel that were read, and those not to be shown again. */
  helpSeen: Map<number, { viewed: Set<string>; hidden: Set<string> }>;
  /** By account: the requests for feedback that were answered or closed. */
  feedbackDone: Map<number, Set<string>>;
  /** Changed preferences, by account. */
  preferences: Map<number, Record<string, unknown>>;
  /** Approved hours of teams. Each key is the pay period's first day, followed by the key of the row. */
  approvedHours: Set<string>;
  /** The days that employees have entered, by account and date. */
  enteredDays: Map<number, Map<string, EnteredDay>>;
  /** The punches of each account, the oldest first. */
  punches: Map<number, Punch[]>;
  biometrics: BiometricsConfig[];
  /** Messaging tokens of phones, by account. */
  pushTokens: Map<number, string>;
  recentLinkIds: number[];
  /** Whether the user last chose the list of cost centers, not the tree, by account and kind of picker. */
  costCenterViews: Map<string, boolean>;
  /** Saved sets of cost centers, by id. */
  costCenterLists: Map<number, CostCenterList>;
  /** Selections of employees, by id. */
  selections: Map<number, Selection>;
  savedEmployeeLists: Map<number, SavedEmployeeList>;
  /** The selection of employees on each page. A page without one shows all employees. */
  chosenSelections: Map<string, ChosenSelection>;
  /** The chart type that a user has chosen, by account and chart. */
  chartTypes: Map<string, string>;
  /** The assignments of employees to projects, by id. */
  assignments: Map<string, StoredAssignment>;
  incidents: Incident[];
  /** Requisitions for new colleagues, by the ids that the client creates. */
  requisitions: Map<string, { number: string; entries: Record<string, unknown> }>;
  /** The record ids that the latest searches have found, by the id under which each result is stored. */
  keySets: Map<number, (number | string)[]>;
  /** The views of each report, by company and report. Created at the first request. */
  reportViews: Map<string, StoredView[]>;
  /** The charts of each view, by company, report and view. Created at the first request. */
  reportCharts: Map<string, ReportChartSetting[]>;
  /** Changes to the pivot tables and charts of reports, by company, report and view. */
  explorers: Map<string, StoredExplorer>;
  lastChartId: number;
  /** The charts on each account's overview. */
  overviewCharts: Map<number, ReportChartSetting[]>;
  reportExports: ReportExport[];
  backgroundExports: BackgroundExport[];
  nextScheduleId: number;
  payrollLists: Record<PayrollListKind, PayrollList[]>;
  /** The files that users can download, by their keys. */
  downloads: Map<string, Download>;
  outbox: Delivery[];
  completedReports: CompletedReport[];
  benchmarkId: number;
}

export function createData(): Data {
  return {
    employees: createEmployees(),
    applicants: createApplicants(),
    defaultUserId: 1001,
    menuChoices: new Map(),
    todoItems: new Map(),
    checklists: new Map(),
    questions: new Map(),
    timeOffRequests: new Map(),
    personalData: new Map(),
    passwords: new Map(),
    jobHistories: new Map(),
    filledForms: new Map(),
    signatures: new Map(),
    envelopes: new Map(),
    notes: new Map(),
    phoneCodes: new Map(),
    documents: createDocuments(),
    letterImages: createLetterImages(),
    letters: createLetters(),
    dismissedPopups: new Map(),
    // The toast doesn't interrupt account 1001, with which most people try out the client.
    closedToasts: new Set([1001]),
    helpRoles: new Map(),
    helpSeen: new Map(),
    feedbackDone: new Map(),
    preferences: new Map(),
    approvedHours: new Set(),
    enteredDays: new Map(),
    punches: new Map(),
    biometrics: [],
    pushTokens: new Map(),
    recentLinkIds: [],
    costCenterViews: new Map(),
    costCenterLists: createCostCenterLists(),
    selections: createSelections(),
    chosenSelections: new Map([['recalculation', { id: 1 }]]),
    chartTypes: new Map(),
    savedEmployeeLists: createSavedEmployeeLists(),
    assignments: createAssignments(),
    incidents: createIncidents(),
    requisitions: new Map(),
    keySets: new Map(),
    reportViews: new Map(),
    reportCharts: new Map(),
    explorers: new Map(),
    lastChartId: 0,
    overviewCharts: new Map(),
    reportExports: [],
    backgroundExports: [],
    nextScheduleId: 501,
    payrollLists: createPayrollLists(),
    downloads: new Map(),
    outbox: [],
    completedReports: [],
    benchmarkId: 1,
  };
}
