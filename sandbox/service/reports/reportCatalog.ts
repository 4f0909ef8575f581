import { type Language, type Text, text } from '../data/languages';
import { notFound } from '../refusals';
import { detailedHoursReport } from './detailedHours/detailedHoursReport';
import { STORED_HOURS_SETTINGS } from './detailedHours/hoursSettings';
import { translate } from './engine/describeColumn';
import type { OpenReport, ReportRun } from './engine/reportTypes';
import { hasExplorerContent, listExplorerCharts } from './explorer/explorerViews';
import { findLookupReport } from './lookups/lookupReports';
import { monthlyHoursReport } from './monthlyHours/monthlyHoursReport';
import { nameView } from './nameView';
import { payrollRegisterReport } from './payrollRegister/payrollRegisterReport';
import { peopleReport } from './people/peopleReport';
import type { StoredView } from './reportRecords';
import { successionReport } from './succession/successionReport';
import { timeOffReport, timeOffRequestsReport } from './timeOff/timeOffReport';
import { turnoverReport } from './turnover/turnoverReport';
import { getView, listOwnViews, REPORT_DEFAULT } from './views';
import { w2Report } from './w2/w2Report';
import { whoIsInReport } from './whoIsIn/whoIsInReport';

interface Category {
  id: string;
  label: Text;
  /** The category's reports, by their keys. */
  reports: Record<string, OpenReport>;
}

/** The company's reports. To add a report, add a line here. */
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

/** Reports that are embedded in pages, by report key. */
const reportsInPages: Record<string, OpenReport> = {
  ';|time|off|Requests;': timeOffRequestsReport,
  // This report has no title and no names, since the employee's page already shows both.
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

/** Finds a report by its key, also the report of a lookup. */
export function openReport(key: string, parameters: Record<string, unknown> = {}) {
  const report =
    reports.get(key) ??
    reportsInPages[key] ??
    findLookupReport(key, 'EmployeeSelectorId' in parameters);
  if (!report) throw notFound(`The report ${key}`);
  return report;
}

/** The categories of the library with their reports, each of which has its own address. */
export const listCategories = (language: Language) =>
  categories.map(({ id, label, reports: own }) => ({
    id,
    label: label[language],
    reports: Object.entries(own).map(([key, { title }]) => ({
      report_id: key,
      label: translate(title, language),
      short_label: '',
      show_url: getPage(key),
    })),
  }));

const getPage = (key: string) => `reports/library/${key.toLowerCase()}`;

/** Links to the pivot explorer, for reports and for the user's views that have a table or charts there. */
export function listExplorerLinks(run: ReportRun) {
  const { language } = run;
  const links = [...reports].flatMap(([key, report]) => {
    if (!report.explorer) return [];
    const title = translate(report.title, language);
    const link = (view: StoredView, label: string) => ({
      label,
      url: `${getPage(key)}?exploreReportKey=${key}&exploreSettingsId=${view.id}`,
      charts: listExplorerCharts({ run, key, report, view }).length,
    });
    const standard = getView(run, key, report, REPORT_DEFAULT);
    return {
      report: link(standard, report.explorer.label[language]),
      views: listOwnViews(run, key, report)
        .filter((view) => hasExplorerContent({ run, key, report, view }))
        .map((view) => link(view, `${nameView(view, language)} (${title})`)),
    };
  });
  return {
    reports: links.map(({ report }) => report),
    views: links.flatMap(({ views }) => views),
  };
}
