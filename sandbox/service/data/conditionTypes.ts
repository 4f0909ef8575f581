/*
 * Lists the types of conditions that a filter can offer, each with its code and its name in the
 * user's language. There are separate tables for employees, companies and tax exports, and the
 * number in the request decides between the first one and the other two together. The codes are
 * also the keys by which conditionData.ts finds the choices for a condition, so both files have to
 * spell them alike.
 */
import { type Language, speak, type Text, text } from './languages';

/** The names of the types of filter conditions, by the types' codes. */
type Names = Record<string, string | Text>;

/**
 * Serves as the name of `EmplDateBetween` below, and is exported so that the same wording can be
 * used elsewhere.
 */
export const TIME_SINCE_DATE = text(
  'Time since a date',
  'Zeit seit einem Datum',
  'Temps écoulé depuis une date',
);

/**
 * The list keeps the order of these keys, so moving an entry moves it in the filter too. The
 * numbers in `AccountHRCustom1` to `AccountHRCustom8` refer to positions in `hrFields` in
 * conditionData.ts: number 6, the usual start of work, is a time there, and number 7, the mentor,
 * is an account. Renaming or renumbering one side alone would give a condition the wrong kind of
 * input. Conditions such as `EmplIsMale` are complete with their name and have no entry in that
 * file.
 */
const ofEmployees: Names = {
  EmplIsMale: text('Is male', 'Ist männlich', 'Est un homme'),
  EmplIsFemale: text('Is female', 'Ist weiblich', 'Est une femme'),
  EmplIsSmoker: text('Smokes', 'Raucht', 'Fume'),
  EmplIsTerminated: text('Has left', 'Ist ausgeschieden', 'A quitté l’entreprise'),
  EmplIsNotTerminated: text('Works here', 'Arbeitet hier', 'Travaille ici'),
  AccountIsLocked: text('Account is locked', 'Konto ist gesperrt', 'Compte bloqué'),
  NoMatch: text('Nobody', 'Niemand', 'Personne'),
  EmplFilter: text(
    'Meets the company’s own filter',
    'Erfüllt den Filter des Unternehmens',
    'Répond au filtre de l’entreprise',
  ),
  AccountCountyName: text('County', 'Landkreis', 'Département'),
  AccountState: text('State', 'Bundesland', 'Région'),
  AccountZipCode: text('Postal code', 'Postleitzahl', 'Code postal'),
  AccountAccountStatus: text('Account status', 'Kontostatus', 'État du compte'),
  EmplBenefitAutoEnrollmentEligibility: text(
    'Automatic enrollment',
    'Automatische Anmeldung',
    'Inscription automatique',
  ),
  EmployeeContractType: text('Contract', 'Vertrag', 'Contrat'),
  EmplEIN: text('Employer', 'Arbeitgeber', 'Employeur'),
  EmplEmployeeType: text('Employment type', 'Art der Beschäftigung', 'Type d’emploi'),
  EmplPayType: text('Pay type', 'Art der Bezahlung', 'Type de rémunération'),
  SpecificAccount: text('Employee', 'Person', 'Personne en particulier'),
  EmplManager1: text('First manager', 'Erste Führungskraft', 'Premier responsable'),
  EmplManager2: text('Second manager', 'Zweite Führungskraft', 'Deuxième responsable'),
  AccountGroups: text('Group', 'Gruppe', 'Groupe'),
  EmplPointsProfile: text('Points profile', 'Punkteprofil', 'Profil de points'),
  EmplUnion: text('Union', 'Gewerkschaft', 'Syndicat'),
  EmplHolidayProfile: text('Holiday profile', 'Feiertagsprofil', 'Profil de jours fériés'),
  EmplTimesheetProfile: text(
    'Timesheet profile',
    'Stundenzettelprofil',
    'Profil de feuille de temps',
  ),
  EmplWorkSchedule: text('Work schedule', 'Arbeitszeitplan', 'Horaire de travail'),
  AccountSecurityProfile: text('Security profile', 'Sicherheitsprofil', 'Profil de sécurité'),
  EmplBenefitPlan: text('Benefit plan', 'Leistungsplan', 'Plan d’avantages'),
  EmplDefCC1: text('Location', 'Standort', 'Site'),
  EmplDefCC2: text('Department', 'Abteilung', 'Service'),
  EmplDefCC3: text('Project', 'Projekt', 'Projet'),
  EmplDefCC1RateTable: text(
    'Location in the rate table',
    'Standort in der Satztabelle',
    'Site dans la table des taux',
  ),
  EmplDefCC_UserContext: text(
    'Cost center of your own',
    'Eigene Kostenstelle',
    'Votre centre de coûts',
  ),
  AccountCustom1: text('Shoe size', 'Schuhgröße', 'Pointure'),
  AccountCustom2: text('Parking lot', 'Parkplatz', 'Parking'),
  AccountHRCustom1: text('Locker', 'Spind', 'Casier'),
  AccountHRCustom2: text('Allergies & diets', 'Allergien & Ernährung', 'Allergies & régimes'),
  AccountHRCustom3: text('Years abroad', 'Jahre im Ausland', 'Années à l’étranger'),
  AccountHRCustom4: text('Allowance', 'Zulage', 'Indemnité'),
  AccountHRCustom5: text('First aid course', 'Erste-Hilfe-Kurs', 'Formation aux premiers secours'),
  AccountHRCustom6: text(
    'Usual start of work',
    'Üblicher Arbeitsbeginn',
    'Début habituel du travail',
  ),
  AccountHRCustom7: text('Mentor', 'Mentorin oder Mentor', 'Mentor'),
  AccountHRCustom8: text(
    'Drives a company car',
    'Fährt einen Dienstwagen',
    'Conduit une voiture de fonction',
  ),
  EmplBenefitAutoEnrollmentEligibilityLastUpdate: text(
    'Last change of the automatic enrollment',
    'Letzte Änderung der automatischen Anmeldung',
    'Dernière modification de l’inscription automatique',
  ),
  EmplDateBetween: TIME_SINCE_DATE,
  EmplManager_UserContext: text('Manager', 'Führungskraft', 'Responsable'),
  EmplSignedOptOut: text('Opt-out document', 'Verzichtserklärung', 'Document de renonciation'),
  EmplHoursAsOfToday: text(
    'Hours worked until today',
    'Bis heute gearbeitete Stunden',
    'Heures travaillées à ce jour',
  ),
  EmplYearsAsOfToday: text('Years until today', 'Jahre bis heute', 'Années à ce jour'),
  // A type of filter condition that this client doesn't know.
  EmplAccruals2BankProfile: text('Accrual bank', 'Ansparkonto', 'Compte d’acquisition'),
};

/**
 * These names are plain strings, with no translations to choose from, unlike those for employees.
 * `Names` allows both, so a single entry can be changed to a `text` without touching the others.
 */
const ofCompanies: Names = {
  CompanyCountries: 'Countries',
  AvailableFunctionality: 'Functions',
  CompanySubsystems: 'Modules',
  AccountResponsibilities: 'Responsibilities',
  CompanyLanguage: 'Language',
  CompanyType: 'Type of company',
  CompanyPayrollStatus: 'Payroll status',
  CompanyTLMStatus: 'Time tracking status',
  CompanyHRStatus: 'HR status',
  CompanyRelationshipType: 'Relationship',
  CompanyRelationshipTypeGeneral: 'Relationship in general',
  CompanyVisibleBy: 'Can be seen by',
};

/**
 * The common beginning of these codes matters: conditionData.ts answers any type that starts with
 * `TaxExport`, and uses general text operators if there is no entry of its own. That is how the
 * short name, the country and the payroll get theirs, while the total tax has its own operators
 * and starts at 0. A code without this beginning would need its own entry there.
 */
const ofTaxExports: Names = {
  TaxExportPayrollCompanyPRActiveDate: 'Active since',
  TaxExportPayrollCompanyPREndDate: 'Active until',
  TaxExportPayrollCompanyShortName: 'Short name',
  TaxExportPayrollCompanyCountry: 'Country',
  TaxExportPayrollName: 'Payroll',
  TaxExportPayrollMasterTaxStartDate: 'Tax start date',
  TaxExportPayrollMasterTaxEndDate: 'Tax end date',
  TaxExportPayrollTaxPayment: 'Tax payment',
  TaxExportPayrollFinalizedOnDate: 'Finalized',
  TaxExportPayrollTotalTax: 'Total tax',
  TaxExportPayrollMasterTaxFiles: 'Tax files',
};

/** The number that a request for condition types contains if the filter is for employees. */
const EMPLOYEES = 200;

/** The types of conditions that a filter offers. `place` is a number that says what the filter is for. */
export function listConditionTypes(place: unknown, language: Language) {
  // The place comes unchecked from the request, so it is converted first: 200 and "200" both
  // select the conditions for employees. Anything else, including a missing place, which becomes
  // NaN, leads to the conditions for companies followed by those for tax exports. The two tables
  // have no code in common, so merging them loses nothing; a code added to both would keep only
  // the name from the tax exports.
  const types = Number(place) === EMPLOYEES ? ofEmployees : { ...ofCompanies, ...ofTaxExports };
  // The name is translated here, on each call, so the tables can serve users of all languages.
  // `EmplPayType` becomes an entry with this code as its `type` and, for a German user, "Art der
  // Bezahlung" as its `type_name`.
  return Object.entries(types).map(([type, name]) => ({ type, type_name: speak(name, language) }));
}
