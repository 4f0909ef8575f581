import { type Language, type Text, text } from '../data/languages';
import { notFound } from '../refusals';
import { detailedHoursReport } from './detailedHours/detailedHoursReport';
import { STORED_HOURS_SETTINGS } from './detailedHours/hoursSettings';
import { translate } from './engine/describeColumn';
import type { OpenReport } from './engine/reportTypes';
import { findLookupReport } from './lookups/lookupReports';
import { monthlyHoursReport } from './monthlyHours/monthlyHoursReport';
import { payrollRegisterReport } from './payrollRegister/payrollRegisterReport';
import { peopleReport } from './people/peopleReport';
import { successionReport } from './succession/successionReport';
import { timeOffReport, timeOffRequestsReport } from './timeOff/timeOffReport';
import { turnoverReport } from './turnover/turnoverReport';
import { w2Report } from './w2/w2Report';
import { whoIsInReport } from './whoIsIn/whoIsInReport';

interface Category {
  id: string;
  label: Text;
  /** By their keys. */
  reports: Record<string, OpenReport>;
}

/** The company's reports. One more needs a line here. */
const categories: Category[] = [
  {
    id: 'people',
    label: text('People', 'Personen', 'Personnes'),
    reports: {
      PEOPLE: peopleReport,
      TURNOVER: turnoverReport,
      REPORT_TIME_DOT_BOARD: whoIsInReport,
      SUCCESSION: successionReport,
    },
  },
  {
    id: 'time',
    label: text('Time & pay', 'Zeit & Lohn', 'Temps et paie'),
    reports: {
      DETAILED_HOURS: detailedHoursReport,
      MONTHLY_HOURS: monthlyHoursReport,
      TIME_OFF: timeOffReport,
      PAYROLL_REGISTER: payrollRegisterReport,
      W2: w2Report,
    },
  },
];

const reports = new Map(categories.flatMap((category) => Object.entries(category.reports)));

/** Inside a page, a report is named by its place. */
const reportsInPages: Record<string, OpenReport> = {
  ';|time|off|Requests;': timeOffRequestsReport,
  // The page says whose they are, and its section has a title.
  ';|time|hours|PersonHours;': {
    ...detailedHoursReport,
    title: '',
    standard: {
      ...detailedHoursReport.standard,
      selectors: [STORED_HOURS_SETTINGS],
      page: { number: 0, size: 10 },
    },
    listColumns: (run) =>
      detailedHoursReport
        .listColumns(run)
        .map((column) => (column.name === 'Person' ? { ...column, isExtra: true } : column)),
  },
};

/** One of them, or that of a lookup. */
export function openReport(key: string, parameters: Record<string, unknown> = {}) {
  const report =
    reports.get(key) ??
    reportsInPages[key] ??
    findLookupReport(key, 'EmployeeSelectorId' in parameters);
  if (!report) throw notFound(`The report ${key}`);
  return report;
}

/** Each report has an address of its own in the library. */
export const listCategories = (language: Language) =>
  categories.map(({ id, label, reports: own }) => ({
    id,
    label: label[language],
    reports: Object.entries(own).map(([key, { title }]) => ({
      report_id: key,
      label: translate(title, language),
      short_label: '',
      show_url: `reports/library/${key.toLowerCase()}`,
    })),
  }));
