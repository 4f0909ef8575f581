/*
 * Provides example values for the lookup kinds, with the settings that go with them in
 * `uiTypeProps`. The shape of a value follows what its kind keeps in the form: a record, a list of
 * records, a single key or a list of keys. A record brings its own name along, whereas a key needs
 * options or pages in the settings, or rows from the service, to be shown by name. `named` covers
 * the frequent case of one record with the id 1.
 */
import { buildPages } from '../../../components/treeLookups/examplePages.example';
import type { Samples } from '../Samples.example';

/**
 * North gets the id 1, Northeast 2 and South 3, so the value 2 below means Northeast, and `[2, 3]`
 * means Northeast and South. The fields are `id` and `name`, which is why some samples also have
 * to say where the label and the value are found.
 */
const options = ['North', 'Northeast', 'South'].map((name, index) => ({ id: index + 1, name }));
/**
 * Shared by both tree samples. Their values `Directory`, `Teams 1` and `Teams 2` have to match ids
 * in the tree built here, so a renamed page must be renamed in those samples too.
 */
const pages = buildPages({ People: { Directory: 1, Teams: 4 }, Pay: { Payslips: 2 } });

/** A field with a selected record, which has an id and a name as the service sends them. */
const named = (display_name: string, uiTypeProps?: Record<string, unknown>) => ({
  value: { id: 1, display_name },
  uiTypeProps,
});
/**
 * The lookup of cities sends no request without a state, so its sample needs this setting. The
 * school districts use `NJ` instead: rows from Ohio show a dash for the municipality and the
 * county, while those from other states can show both.
 */
const inOhio = { state: 'OH' };

/**
 * `named('Dental')` gives the value `{ id: 1, display_name: 'Dental' }` and leaves the settings
 * undefined. Kinds whose records use other fields are written out, such as `code` for compensation
 * codes or `company_profile_id` and `company_name` for company profiles, so these names have to be
 * kept. Among the multiple choices, the language `de` finds "German" in its `listOptions`. The
 * earning codes `[1, 2]` have no such options, so they read as "Items (2)" as long as no loaded
 * rows name them.
 */
export const samples: Samples<'lookups'> = {
  'simple-combobox': {
    value: 2,
    uiTypeProps: { options, valueFieldName: 'id', labelFieldName: 'name' },
  },
  'single-select-lookup': { value: '2', uiTypeProps: { options, popupTitle: 'Regions' } },
  time_off_single_select_lookup: { value: { id: 1, display_name: 'Vacation' } },
  'multi-select-lookup': {
    value: [2, 3],
    uiTypeProps: {
      options,
      tableRowLabelFieldName: 'name',
      tableRowValueFieldName: 'id',
      popupTitle: 'Regions',
      itemsPlaceholder: '{0} regions',
    },
  },
  single_select_tree_lookup: { value: 'Directory', uiTypeProps: { pages } },
  multi_select_pages_lookup: { value: ['Teams 1', 'Teams 2'], uiTypeProps: { pages } },
  'multi-ein-single-select': { value: '2' },

  'hiring-manager-single-select-lookup': {
    value: { account_id: 1001, display_name: 'Amélie Durand' },
  },
  'multi-select-employee-lookup-legacy': {
    value: [{ account_id: 1001, display_name: 'Amélie Durand' }],
  },
  'multi-select-applicant-lookup': { value: [{ account_id: 9, display_name: 'Jo Weiß' }] },
  'multi-select-areas_of_interest-lookup': { value: [{ id: 1, display_name: 'Driving' }] },
  'time-zone-lookup': named('Europe/Berlin'),
  'assets-lookup': { value: { id: 1, asset_name: 'Radio' } },
  'single-select-hr-survey-lookup': named('Safety week'),
  'single-select-pay-period-lookup': { value: { name: 'March 1 to 14', value: 1 } },
  single_select_profiles_lookup: named('Attendance', {
    lookupProperties: {
      properties: { popupTitle: 'Points profiles' },
      tableSettings: {
        columns: [{ name: 'display_name', label: 'Name', isSortable: true }],
        rowKey: 'id',
        highlightColumns: ['display_name'],
      },
      lookupParams: { path: '/ui/lookup/points-profiles', param: { point_type: 0 } },
    },
  }),

  benefit_plans_lookup: named('Dental'),
  'benefit-profile-lookup': named('Standard'),

  city_lookup: named('Bridgeton', inOhio),
  county_lookup: named('Bridgeton County', inOhio),
  municipalities_lookup: named('Bridgeton Township', inOhio),
  school_districts_lookup: named('Bridgeton City Schools', { state: 'NJ' }),

  bank_lookup: named('First Harbor Bank'),
  vendor_lookup: named('Cranes Newark'),
  master_vendor_lookup: named('State tax office'),
  invoice_generator: named('Monthly'),
  pay_grade_lookup: named('Grade 1'),
  pay_grade_auto_step_lookup: named('Start'),
  pay_period_lookup: named('03/01/2026 - 03/14/2026 ( Every two weeks )'),
  'rate-lookup': named('Harbor 2026'),
  worker_comp_code_lookup: { value: { id: 1, code: '7219' } },

  counter_lookup: named('Overtime'),
  manual_counter_lookup: named('Meals'),
  'days-profile-lookup': named('Weekdays'),
  default_shift_lookup: named('Holiday +100%'),
  'work-schedule-profile-lookup': named('37.5 hours'),

  'job-req-lookup': {
    value: { id: 1, job_title: 'Crane mechanic' },
    uiTypeProps: { positionId: 1 },
  },
  'job-req-templates-lookup': named('Driver'),
  'offer-letter-templates-lookup': named('Apprenticeship'),
  'workflow-lookup': named('Manager, then HR'),
  'applicant-questionnaire-lookup': named('Exit interview'),
  'hiring-manager-group-lookup': named('Cranes North 1'),
  default_job_lookup: named('Crane operator'),
  'position-select-lookup': named('Dispatcher'),

  'contacts-lookup': named('Ana Novak'),
  'certification-lookup': named('Crane operator'),
  'document-type-lookup': named('Certificate'),
  checklist_single_select_lookup: named('First week'),
  delivery_policy_lookup: named('By mail'),
  'demographic-profile-lookup': named('Standard'),
  'security-profile-lookup': named('Administrator'),
  'first-screen-lookup': named('Home'),
  'single-select-group-lookup': named('Cranes North 1'),
  union_lookup: named('Dockers 14'),
  hcm_profile_field_lookup: { value: { id: 'HCM-001', display_name: 'Office' } },

  'incident-resolutions-lookup': named('Talked through'),
  'incident-violation-lookup': named('No helmet'),
  'points-category-lookup': named('Attendance'),
  'incident-workers-claims': named('WC-2026-014'),
  'worker-claims-carrier-lookup': named('Atlantic Mutual'),
  'worker-claim-carrier-policy-lookup': named('AM-2026'),

  single_select_company_profiles_lookup: {
    value: { company_profile_id: 1, company_name: 'Harbor Freight Partners' },
  },
  single_select_risk_factor_lookup: {
    value: { factor_value_id: 100, factor_value_name: 'EU' },
    uiTypeProps: { riskFactorOptions: [{ value: '1', label: 'Country' }] },
  },
  'single-select-status-lookup': named('Active', { filterType: 'HR_STATUS' }),
  'single-select-language-lookup': { value: { id: 'de', display_name: 'German' } },
  'single-select-relationship-type-lookup': named('Client'),
  'single-select-custom-field-lookup': named('Shoe size'),
  'internal-link-lookup': { value: { id: '1017', display_name: 'My profile' } },

  'multi-select-deduction-codes-lookup': { value: [{ id: 1, name: 'Garnishment' }] },
  'multi-select-earning-codes-lookup': { value: [1, 2] },
  'multi-select-language-lookup': {
    value: ['de'],
    uiTypeProps: { listOptions: [{ value: 'de', label: 'German' }] },
  },
  'multi-select-countries-lookup': { value: [] },
  'multi-select-event-lookup': { value: [1, 2, 3] },
};
