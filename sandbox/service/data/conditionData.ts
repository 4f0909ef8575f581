/*
 * Finds the choices and default values that belong to a type of filter condition. The tables are
 * built once, when the module is loaded, and keep their texts in all languages; a request looks up
 * the entry for its type and has it translated at the very end. Only the list of employers depends
 * on the company. A type that no rule covers is refused with an error.
 */
import { notFound } from '../refusals';
import { employers } from './companies';
import { type Language, speak, type Text, text } from './languages';

/** Creates the options of a filter condition, numbered from 1. */
const options = (...names: (string | Text)[]) =>
  names.map((display_name, index) => ({ value: index + 1, display_name }));

export const HIRE_DATE = text('Hire date', 'Eintritt', 'Date d’embauche');
/**
 * The position decides the value, so `dates[3]` is the option with the value 4. `data` picks its
 * defaults by index, so inserting a date in between would change both the values and these
 * defaults.
 */
const dates = options(
  HIRE_DATE,
  text('Rehire date', 'Wiedereintritt', 'Date de réembauche'),
  text('Birthday', 'Geburtstag', 'Anniversaire'),
  text('Start of seniority', 'Beginn der Betriebszugehörigkeit', 'Début de l’ancienneté'),
);
/**
 * `EmplHoursAsOfToday` adds "than" to the values below 3, which gives "more than", "less than" and
 * "exactly". The names have to remain plain strings in this order for that.
 */
const comparisons = options('more', 'less', 'exactly');
/**
 * Preselects the first operator, as `options` gives it the value 1. The operand isn't included, so
 * conditions that need one add their own `value`.
 */
const operators = (...names: (string | Text)[]) => ({
  comparison_operator_value: 1,
  comparison_operators: options(...names),
});
/**
 * Also the fallback for tax export conditions without an entry in `data`, such as
 * `TaxExportPayrollName`.
 */
const texts = { ...operators('=', '!=', 'like', 'in', 'is null', 'is not null'), value: '' };
const days = { ...operators('=', '>', '<', 'between', 'not between', 'is null'), value: '' };

const items: Record<string, ReturnType<typeof options>> = {
  AccountAccountStatus: options(
    text('Active', 'Aktiv', 'Actif'),
    text('Invited', 'Eingeladen', 'Invité'),
    text('Locked', 'Gesperrt', 'Bloqué'),
  ),
  EmplBenefitAutoEnrollmentEligibility: options(
    text('Eligible', 'Berechtigt', 'Éligible'),
    text('Not eligible', 'Nicht berechtigt', 'Non éligible'),
    text('To be checked', 'Zu prüfen', 'À vérifier'),
  ),
  EmployeeContractType: options(
    text('Permanent', 'Unbefristet', 'CDI'),
    text('Fixed term', 'Befristet', 'CDD'),
    text('Apprenticeship', 'Ausbildung', 'Apprentissage'),
  ),
  EmplEmployeeType: options(
    text('Full time', 'Vollzeit', 'Temps plein'),
    text('Part time', 'Teilzeit', 'Temps partiel'),
    text('Seasonal', 'Saisonarbeit', 'Saisonnier'),
    text('Apprentice', 'Ausbildung', 'Apprenti'),
  ),
  EmplPayType: options(
    text('Hourly', 'Stundenlohn', 'Taux horaire'),
    text('Salary', 'Gehalt', 'Salaire'),
  ),
};

/**
 * Found by position: `AccountHRCustom3` is the third entry, a whole number from 0 to 60. The order
 * has to match the names in conditionTypes.ts, where the third one is "Years abroad".
 */
const hrFields = [
  { type: 'CHAR', max_length: 30 },
  { type: 'LIST', items: ['Gluten', 'Nuts', 'Vegan & kosher'], allow_new: true },
  { type: 'INT', min: 0, max: 60 },
  { type: 'CURRENCY' },
  { type: 'DATE' },
  { type: 'TIME' },
  { type: 'ACCOUNT' },
  { type: 'LIST', items: ['Yes', 'No', 'Shared'] },
];

/**
 * The shape differs from type to type. A field that ends in `_value` holds the number of the
 * option selected at first: in `EmplDateBetween`, `period_type_value` 2 means months, so the
 * default period runs from 0 to 12 months.
 */
const data: Record<string, object> = {
  AccountCustom1: { is_list: false, items: [] },
  AccountCustom2: { is_list: true, items: ['North', 'South', 'Harbor, east'] },
  EmplBenefitAutoEnrollmentEligibilityLastUpdate: {
    operator_value: 1,
    operator_list: options('more', 'less'),
    last_update_number: 30,
    last_update_number_type_value: 1,
    last_update_number_type_list: options('days ago', 'months ago'),
  },
  EmplDateBetween: {
    period_type_value: 2,
    period_type_list: options(
      text('Days', 'Tage', 'Jours'),
      text('Months', 'Monate', 'Mois'),
      text('Years', 'Jahre', 'Années'),
    ),
    date_type: dates[0],
    date_type_list: dates,
    period_from: 0,
    period_to: 12,
  },
  EmplManager_UserContext: {
    account_manager_value: 1,
    account_manager_list: options('the first manager', 'the second manager'),
    user_type_value: 1,
    user_type_list: options('you', 'your own manager'),
  },
  EmplSignedOptOut: {
    has_type_value: 1,
    has_type_list: options('has', 'has not'),
    opt_out_type_list: options('Health plan', 'Retirement plan'),
  },
  EmplHoursAsOfToday: {
    date_type: dates[0],
    backup_date_type: dates[1],
    date_type_list: dates,
    operator_value: 1,
    operator_list: comparisons.map(({ value, display_name }) => ({
      value,
      display_name: value < 3 ? `${display_name} than` : display_name,
    })),
    pay_category: { value: 7, display_name: 'Base pay' },
    hours_as_of_today: 1000,
  },
  EmplYearsAsOfToday: {
    date_type: dates[0],
    backup_date_type: dates[3],
    date_type_list: dates,
    operator_value: 1,
    operator_list: options('more than', 'less than', 'exactly'),
    years_as_of_today: 5,
    on_missing_date_value: 2,
    on_missing_date_list: options('it fits', 'it doesn’t fit'),
  },
  TaxExportPayrollCompanyPRActiveDate: days,
  TaxExportPayrollCompanyPREndDate: days,
  TaxExportPayrollMasterTaxStartDate: operators('=', '>', '<'),
  TaxExportPayrollMasterTaxEndDate: operators('is null', 'is not null'),
  TaxExportPayrollTaxPayment: operators('Yes', 'No', 'All'),
  TaxExportPayrollFinalizedOnDate: {
    comparison_operator_value: 1,
    comparison_operators: [
      { value: 1, display_name: 'Day', available_values: options('today', 'yesterday') },
      { value: 2, display_name: 'Month', available_values: options('this month', 'last month') },
    ],
    value: 1,
  },
  TaxExportPayrollTotalTax: { ...operators('>', '<', '=', 'is null'), value: 0 },
  TaxExportPayrollMasterTaxFiles: { ...operators('=', 'in', 'between'), value: '1' },
};

/** The options of a type of condition, and those that are selected by default. */
export function getConditionData(type: string, company_id: number, language: Language) {
  return speak(findConditionData(type, company_id), language);
}

function findConditionData(type: string, company_id: number) {
  if (type === 'EmplEIN') {
    // Limits the choice to the company's own employers. For `HALDEN` these are 1 to 5 and 7.
    const own = employers.filter((employer) => employer.company_id === company_id);
    // The value is the employer's id and not a position, so `options` can't be used here.
    return { items: own.map(({ id, display_name }) => ({ value: id, display_name })) };
  }
  // Without a match, the number is NaN and the lookup gives undefined, so the search goes on
  // below. `AccountHRCustom2` reads index 1, while the numbers 0 and 9 lie outside the array and
  // end in the error.
  const hrField = hrFields[Number(/^AccountHRCustom(\d+)$/.exec(type)?.[1]) - 1];
  if (hrField) return { properties: hrField };
  // The check for own properties keeps a type such as `constructor` from finding what every object
  // inherits.
  const own = Object.hasOwn(data, type) ? data[type] : undefined;
  const choices = Object.hasOwn(items, type) ? { items: items[type] } : undefined;
  // An entry in `data` goes before one in `items`, and the general text operators come last.
  const answer = own ?? choices ?? (type.startsWith('TaxExport') ? texts : undefined);
  if (!answer) throw notFound(`The condition ${type}`);
  return answer;
}
