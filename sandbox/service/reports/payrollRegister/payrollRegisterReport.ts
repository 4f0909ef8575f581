/*
 * Builds payslips from worked days and shows them as a register. Each run takes the cached
 * payslips, keeps those of the chosen people, merges them by cost center if the settings ask for
 * it, and then picks payrolls by number or by payday. A row stores nothing but the gross pay; net
 * pay and taxes are shares of it that the columns work out when they are read. The register
 * settings steer both the rows and the columns, so both read them from the same run.
 */
import type { ReportColumnFormat } from '../../../../ui/platform/services/reports/reportViewRecords';
import { getEmployer } from '../../data/companies';
import { text } from '../../data/languages';
import { getPayday, getPayroll } from '../../data/payrolls';
import { describeAllMonths } from '../detailedHours/exploredHours';
import { listWorkedDays, type WorkedDay } from '../detailedHours/workedDays';
import { groupBy } from '../engine/groupBy';
import type { ReportColumn, ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { createEmployersSelector, getCurrency, listPeople, readIds } from '../selectors/people';
import { createPeriodSelector, isInPeriod, LAST_MONTH, readPeriod } from '../selectors/periods';
import {
  createRegisterSettings,
  readRegisterSettings,
  STORED_REGISTER_SETTINGS,
} from './registerSettings';

/**
 * Stands above the report because its value is passed to createReport while the module loads.
 * Constants further down, such as TAX, are read inside functions and can come later.
 */
const CUSTOM_COLUMNS: Record<string, ReportColumnFormat> = {
  CustomColumn0: {
    label: 'Pension',
    currency_code: 'USD',
    format_string: '¤#,##0.00',
    custom_column: {
      enabled: true,
      data_type: 'zmoney',
      do_sum: true,
      expression: 'Round(Gross * 0.08, 2)',
    },
  },
  CustomColumn1: {
    label: 'Department code',
    custom_column: { enabled: true, data_type: 'char', expression: 'Upper(Left(Department, 3))' },
  },
};

/** An employee's pay for two weeks. */
interface Payslip extends Pick<WorkedDay, 'account_id' | 'person' | 'ein_id' | 'workplaces'> {
  /**
   * Undefined in rows that sum up a cost center, as their people may be from several departments.
   */
  department: string | undefined;
  payroll: number;
  /** A day: YYYY-MM-DD. */
  paidOn: string;
  /**
   * The unrounded sum of the days' cost. Rounding waits until a column reads it, so that errors of
   * single days don't add up.
   */
  gross: number;
}

const SPECIFIC_PAYROLL = '10';
const SOME_PAYROLLS = '11';
/**
 * Offered as a choice but not tested in listRows, where a payroll id other than LOOKED_UP leads to
 * the last payroll.
 */
const LAST_FINALIZED = '-1';
const LOOKED_UP = '-3';

export const payrollRegisterReport = createReport<Payslip>({
  title: text('Payroll register', 'Lohnjournal', 'Livre de paie'),
  charts: {
    standard: [
      {
        title: text('Gross pay by department', 'Brutto nach Abteilung', 'Brut par service'),
        categories: [['Department', 'NONE']],
        metrics: [['Gross_USD', 'SUM']],
      },
    ],
  },
  listSelectors: (run) => [
    createPeriodSelector(run, 'PayrollDate', [
      {
        id: SPECIFIC_PAYROLL,
        label: text('One payroll', 'Eine Abrechnung', 'Une paie')[run.language],
        payrolls: [
          {
            PayrollId: LAST_FINALIZED,
            label: text('The last one', 'Die letzte', 'La dernière')[run.language],
          },
          {
            PayrollId: LOOKED_UP,
            label: text('Another one', 'Eine andere', 'Une autre')[run.language],
          },
        ],
      },
      {
        id: SOME_PAYROLLS,
        label: text('Some payrolls', 'Einige Abrechnungen', 'Certaines paies')[run.language],
      },
    ]),
    createEmployersSelector(run),
    createRegisterSettings(run),
  ],
  standard: {
    selectors: [STORED_REGISTER_SETTINGS, LAST_MONTH],
    orders: [{ field_name: 'PaidOn', is_descending: true }],
  },
  listColumns: (run) => {
    const settings = readRegisterSettings(run);
    const isOfPeople = settings.summedLevel === undefined;
    // The employer's taxes come on top of the gross pay and don't lower the net pay. For a gross
    // of 1000, net is 730 and taxes are 270, or 350 with the employer's share, so net and taxes
    // then exceed the gross.
    const tax = TAX + (settings.hasEmployerTaxes ? EMPLOYER_TAX : 0);
    // Makes a column that shows a fixed share of the gross pay, so the amounts in a row stem from
    // one stored number.
    const money = (name: string, label: ReportColumn<Payslip>['label'], share: number) => ({
      name,
      label,
      type: 'zmoney' as const,
      getCurrency,
      isSummed: true,
      read: ({ gross }: Payslip) => round(gross * share),
    });
    return [
      {
        name: 'Person',
        label: text('Person', 'Person', 'Personne'),
        read: ({ person }) => person,
      },
      money('Gross', text('Gross', 'Brutto', 'Brut'), 1),
      money('Net', text('Net', 'Netto', 'Net'), 1 - TAX),
      money('Taxes', text('Taxes', 'Steuern', 'Impôts'), tax),
      {
        name: 'PaidOn',
        label: text('Paid on', 'Gezahlt am', 'Payé le'),
        type: 'date',
        read: ({ paidOn }) => paidOn,
      },
      {
        name: 'Department',
        label: text('Department', 'Abteilung', 'Service'),
        read: ({ department }) => department,
      },
      {
        name: 'Employer',
        label: text('Employer', 'Arbeitgeber', 'Employeur'),
        read: ({ ein_id }) => getEmployer(ein_id).display_name,
      },
      {
        name: 'CostCenter',
        label: text('Cost center', 'Kostenstelle', 'Centre de coûts'),
        read: settings.describeCostCenters,
      },
      {
        name: 'TaxNumber',
        label: text('Tax number', 'Steuernummer', 'Numéro fiscal'),
        // A summed row still carries the account id of its first payslip, whose tax number would
        // be misleading there.
        read: ({ account_id }) => (isOfPeople ? settings.showTaxNumber(account_id) : null),
      },
    ];
  },
  // The order of steps matters: people and finalized payrolls are filtered before the sums are
  // made, so a cost center's total contains just the payslips that the user asked for. The choice
  // of payrolls can wait until after, because a sum never spans two payrolls.
  listRows: (run) => {
    const people = new Set(listPeople(run).map(({ account_id }) => account_id));
    const { isFinalizedOnly, summedLevel } = readRegisterSettings(run);
    const finalized = getFinalizedDay(run);
    // Days written as YYYY-MM-DD sort as text in the order of time, so they can be compared
    // without parsing. With today at 2024-03-29, payrolls paid until 2024-03-01 are final.
    const own = listPayslips(run).filter(
      ({ account_id, paidOn }) =>
        people.has(account_id) && (!isFinalizedOnly || paidOn <= finalized),
    );
    const payslips = summedLevel === undefined ? own : sumCostCenters(own, summedLevel);
    const { RangeType, PayrollId, PayrollLookup, Payrolls } = run.chosen.Period ?? {};
    if (String(RangeType) === SPECIFIC_PAYROLL) {
      // The last payroll among the rows that are left, so it depends on the chosen people and on
      // the setting for finalized payrolls. Without rows it is 0, and the result is empty.
      const last = payslips.reduce((latest, { payroll }) => Math.max(latest, payroll), 0);
      // A lookup that isn't a number becomes NaN, which equals no payroll, so the report is then
      // empty.
      const wanted = String(PayrollId) === LOOKED_UP ? Number(PayrollLookup) : last;
      return payslips.filter(({ payroll }) => payroll === wanted);
    }
    if (String(RangeType) === SOME_PAYROLLS) {
      const wanted = readIds(Payrolls);
      // An empty choice counts as no restriction and keeps every payroll.
      return payslips.filter(({ payroll }) => !wanted.size || wanted.has(String(payroll)));
    }
    const period = readPeriod(run);
    // The payday decides, not the weeks worked: work from the end of March that is paid in April
    // belongs to April.
    return payslips.filter(({ paidOn }) => isInPeriod(paidOn, period));
  },
  // Unique for summed rows as well: a payslip belongs to one group, so no two groups can have the
  // same first payslip.
  getKey: ({ account_id, payroll }) => `${account_id}-${payroll}`,
  // Summed rows have an empty name, which is left out here so that the text doesn't begin with a
  // comma.
  describe: ({ person, paidOn }, showDay) =>
    [person, paidOn && showDay(paidOn)].filter(Boolean).join(', '),
  customColumns: CUSTOM_COLUMNS,
  explorer: {
    label: text(
      'Gross pay by employer, year and more',
      'Bruttolohn nach Arbeitgeber, Jahr und mehr',
      'Salaires bruts par employeur, année et plus encore',
    ),
    describePeriod: describeAllMonths,
    table: {
      slice: {
        rows: [{ uniqueName: 'Employer' }, { uniqueName: 'Department' }],
        columns: [{ uniqueName: 'PaidOnSplit.Year' }, { uniqueName: '[Measures]' }],
        measures: [
          { uniqueName: 'Gross_USD', aggregation: 'sum' },
          { uniqueName: 'Gross_EUR', aggregation: 'sum' },
          { uniqueName: 'Gross_INR', aggregation: 'sum' },
        ],
      },
    },
  },
  views: [
    {
      name: 'By employer and department',
      settings: {
        groups: [
          { level: 0, name: 'Employer', field_names: ['Employer'] },
          { level: 1, name: 'Department', field_names: ['Department'] },
        ],
        orders: [{ field_name: 'Person', is_descending: false }],
      },
    },
  ],
});

/** Payrolls that were paid until this day are final. Later ones can still be corrected. */
const getFinalizedDay = ({ today }: ReportRun) => today.subtract({ weeks: 4 }).toString();

/** Adds up the payslips of each cost center in a payroll. */
function sumCostCenters(payslips: readonly Payslip[], level: number): Payslip[] {
  // The payroll and the employer are part of the key, so sums never mix paydays or employers.
  // Payslips without a workplace at this level share the id undefined and form one group per
  // payroll and employer.
  const groups = groupBy(
    payslips,
    ({ workplaces, payroll, ein_id }) => `${payroll} ${ein_id} ${workplaces[level]?.id}`,
  );
  return [...groups.values()].flatMap(([first, ...others]) => {
    if (!first) return [];
    // Starts from the first payslip's gross and adds the others: 900, 1100 and 500 give 2500. The
    // result goes into a new object, because the payslips themselves are in the cache and must
    // stay as they are.
    const gross = others.reduce((sum, payslip) => sum + payslip.gross, first.gross);
    return { ...first, gross, person: '', department: undefined };
  });
}

const TAX = 0.27;
const EMPLOYER_TAX = 0.08;
/**
 * Rounds to cents: 270.0891 becomes 270.09.
 */
const round = (amount: number) => Math.round(amount * 100) / 100;

/**
 * Keyed by the array of workdays itself, so a new array leads to new payslips, and an old entry
 * can be freed along with its array.
 */
const known = new WeakMap<readonly WorkedDay[], Payslip[]>();

/** The payslips of all finished payrolls, cached until the workdays change. */
function listPayslips(run: ReportRun) {
  const days = listWorkedDays(run);
  const today = run.today.toString();
  const payslips = known.get(days) ?? createPayslips(days);
  known.set(days, payslips);
  // Today is applied after the cache, not before it. Payslips with a later payday are therefore
  // kept, and appear once their day has come without being created again.
  return payslips.filter(({ paidOn }) => paidOn <= today);
}

/**
 * Groups days by employee and payroll. The first day found for a payslip sets its employer,
 * department and workplaces; later days add nothing but their cost, even if the employee has moved
 * in between.
 */
function createPayslips(days: readonly WorkedDay[]) {
  const payslips = new Map<string, Payslip>();
  for (const { account_id, person, ein_id, department, workplaces, week, cost } of days) {
    const payroll = getPayroll(week);
    const key = `${account_id} ${payroll}`;
    const payslip = payslips.get(key) ?? {
      account_id,
      person,
      ein_id,
      department,
      workplaces,
      payroll,
      gross: 0,
      paidOn: getPayday(payroll),
    };
    payslip.gross += cost;
    payslips.set(key, payslip);
  }
  return [...payslips.values()];
}
