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

/** All that requests can change. A reset makes it anew. */
export interface Data {
  employees: Employee[];
  applicants: Applicant[];
  /** Whom the sandbox signs in when nobody says who they are. */
  defaultUserId: number;
  /** The menu's chosen tab and pin, by account. */
  menuChoices: Map<number, { selected: number; pinned: boolean }>;
  /** By account; they are made when they are first asked for. */
  todoItems: Map<number, TodoItem[]>;
  checklists: Map<number, Checklist[]>;
  /** What people have asked the HR department, by account. */
  questions: Map<number, { id: number; text: string }[]>;
  timeOffRequests: Map<number, TimeOffRequest[]>;
  personalData: Map<number, PersonalData>;
  /** Changed ones, by account. */
  passwords: Map<number, ChosenPasswords>;
  /** Changed ones, by account. */
  jobHistories: Map<number, DatedJob[]>;
  /** Scanned forms, by account. */
  filledForms: Map<number, FilledForm>;
  /** Fresh signatures by their tokens; a drawn one with its picture. */
  signatures: Map<string, { account_id: number; picture?: string }>;
  /** What is signed outside, by envelope: the id of its field. */
  envelopes: Map<string, number>;
  /** By account. */
  notes: Map<number, Note[]>;
  /** The newest code that was sent to a phone, by account. */
  phoneCodes: Map<number, { phone: string; code: number; count: number }>;
  documents: StoredDocument[];
  letterImages: LetterImage[];
  letters: Letter[];
  /** The announcements that no longer pop up, by account. */
  dismissedPopups: Map<number, Set<number>>;
  /** Who has seen that a company document couldn't be read. */
  closedToasts: Set<number>;
  /** By account: the role that shapes the help, or an empty text for none. */
  helpRoles: Map<number, string>;
  /** By account: the topics of the help panel that were read, and those not to be shown again. */
  helpSeen: Map<number, { viewed: Set<string>; hidden: Set<string> }>;
  /** By account: the requests for feedback that were answered or closed. */
  feedbackDone: Map<number, Set<string>>;
  /** Changed ones, by account. */
  preferences: Map<number, Record<string, unknown>>;
  /** The rows of the team's hours that are approved, each with its first day in front. */
  approvedHours: Set<string>;
  /** By account and date. */
  enteredDays: Map<number, Map<string, EnteredDay>>;
  /** By account, the oldest first. */
  punches: Map<number, Punch[]>;
  biometrics: BiometricsConfig[];
  /** Messaging tokens of phones, by account. */
  pushTokens: Map<number, string>;
  recentLinkIds: number[];
  /** Whether somebody last looked at the list of cost centers, by account and kind of picker. */
  costCenterViews: Map<string, boolean>;
  /** Saved sets of cost centers, by id. */
  costCenterLists: Map<number, CostCenterList>;
  /** Selections of employees, by id. */
  selections: Map<number, Selection>;
  savedEmployeeLists: Map<number, SavedEmployeeList>;
  /** By page; without one it is for everybody. */
  chosenSelections: Map<string, ChosenSelection>;
  /** How people want to see a chart, by account and chart. */
  chartTypes: Map<string, string>;
  /** By id. */
  assignments: Map<string, StoredAssignment>;
  incidents: Incident[];
  /** What is asked for in them, by the ids that the client gives them. */
  requisitions: Map<string, { number: string; entries: Record<string, unknown> }>;
  /** What the newest searches have found, by the id of the key set. */
  keySets: Map<number, (number | string)[]>;
  /** By company and report; they are made when they are first asked for. */
  reportViews: Map<string, StoredView[]>;
  /** By company, report and view, in the same way. */
  reportCharts: Map<string, ReportChartSetting[]>;
  /** What people have made of their data, by company, report and view. */
  explorers: Map<string, StoredExplorer>;
  lastChartId: number;
  /** On the overview, by person. */
  overviewCharts: Map<number, ReportChartSetting[]>;
  reportExports: ReportExport[];
  backgroundExports: BackgroundExport[];
  nextScheduleId: number;
  payrollLists: Record<PayrollListKind, PayrollList[]>;
  /** By their keys. */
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
    closedToasts: new Set(),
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
