import { UiType } from '../../forms/UiType';

/**
 * The kinds of fields, by the part of the code that renders them. Each part is loaded when a form first needs
 * it, so kinds with the same dependencies are in the same part. The renderers are in `renderers.ts` in the
 * folder with the part's name.
 */
export const FIELD_KINDS = {
  /** The fields that most forms need, such as text inputs. */
  plain: [
    UiType.LINK_INPUT,
    UiType.PATTERN_INPUT,
    UiType.TEXT_AREA,
    UiType.TEXT_BOX,
    UiType.TEXT_INPUT,
    UiType.DATEPICKER,
    UiType.WEEK,
    UiType.CHECK_BOX,
    UiType.CHECK_BOX_GROUP,
    UiType.RADIO_BUTTON_GROUP,
    UiType.RADIO_INPUT,
    UiType.SINGLE_SELECT,
    UiType.TOGGLE,
    UiType.CUSTOM,
    UiType.INFO_INLINE_ALERT,
    UiType.INLINE_MESSAGES,
    UiType.TEXT,
    UiType.TEXT_LIST_ITEM,
  ],
  /** Fields for numbers, amounts and times of day. */
  numbers: [
    UiType.CURRENCY_INPUT,
    UiType.DECIMAL_INPUT,
    UiType.NUMBER_INPUT,
    UiType.BULK_TIME_INPUT,
    UiType.DATE_TIME_INPUT,
    UiType.TIME_INPUT,
  ],
  /** Fields for identity numbers and passwords. */
  identity: [
    UiType.CONFIRM_PASSWORD_INPUT_WITH_VALIDATION,
    UiType.CURRENT_PASSWORD_INPUT_WITH_VALIDATION,
    UiType.NEW_PASSWORD_INPUT_WITH_VALIDATION,
    UiType.PASSWORD_INPUT,
    UiType.BSN,
    UiType.DOCUMENT_ID,
    UiType.NATIONAL_ID_NUMBERS,
    UiType.NIN,
    UiType.SIN,
    UiType.SSN,
  ],
  /** Fields for values of several parts, for files, and for tables. */
  records: [
    UiType.ADD_ENTRY,
    UiType.ADDRESS,
    UiType.FILE_INPUT,
    UiType.FILE_UPLOAD,
    UiType.INPUT_GROUP_LIST,
    UiType.PHONE_NUMBER,
    UiType.SIMPLE_TABLE,
    UiType.TABLE,
  ],
  /** Fields with lists that the user searches by typing or in a table. */
  lookups: [
    UiType.SIMPLE_COMBOBOX,
    UiType.TIME_OFF_SINGLE_SELECT_LOOKUP,
    UiType.ASSETS_LOOKUP,
    UiType.HIRING_MANAGER_SINGLE_SELECT_LOOKUP,
    UiType.MULTI_SELECT_APPLICANT_LOOKUP,
    UiType.MULTI_SELECT_AREAS_OF_INTEREST_LOOKUP,
    UiType.MULTI_SELECT_EMPLOYEE_LOOKUP_LEGACY,
    UiType.MULTI_SELECT_LOOKUP,
    UiType.MULTI_SELECT_PAGES_LOOKUP,
    UiType.SINGLE_SELECT_HR_SURVEY_LOOKUP,
    UiType.SINGLE_SELECT_LOOKUP,
    UiType.SINGLE_SELECT_PAY_PERIOD_LOOKUP,
    UiType.SINGLE_SELECT_PROFILES_LOOKUP,
    UiType.SINGLE_SELECT_TREE_LOOKUP,
    UiType.TIME_ZONE_LOOKUP,
    UiType.APPLICANT_QUESTIONNAIRE_LOOKUP,
    UiType.BANK_LOOKUP,
    UiType.BENEFIT_PROFILE_LOOKUP,
    UiType.BENEFIT_PLANS_LOOKUP,
    UiType.CERTIFICATION_LOOKUP,
    UiType.CHECKLIST_SINGLE_SELECT_LOOKUP,
    UiType.CITY_LOOKUP,
    UiType.CONTACTS_LOOKUP,
    UiType.COUNTER_LOOKUP,
    UiType.COUNTY_LOOKUP,
    UiType.DAYS_PROFILE_LOOKUP,
    UiType.DEFAULT_JOB_LOOKUP,
    UiType.DEFAULT_SHIFT_LOOKUP,
    UiType.DELIVERY_POLICY_LOOKUP,
    UiType.DEMOGRAPHIC_PROFILE_LOOKUP,
    UiType.DOCUMENT_TYPE_LOOKUP,
    UiType.FIRST_SCREENS_LOOKUP,
    UiType.HCM_PROFILE_FIELD_LOOKUP,
    UiType.MANUAL_COUNTER_LOOKUP,
    UiType.MULTI_SELECT_COUNTRIES_LOOKUP,
    UiType.MULTI_SELECT_EVENT_LOOKUP,
    UiType.SINGLE_SELECT_CUSTOM_FIELD_LOOKUP,
    UiType.SINGLE_SELECT_GROUP_LOOKUP,
    UiType.SINGLE_SELECT_COMPANY_PROFILES_LOOKUP,
    UiType.CARRIER_POLICY_LOOKUP,
    UiType.CARRIER_LOOKUP,
    UiType.HIRING_MANAGER_GROUP_LOOKUP,
    UiType.INCIDENT_RESOLUTIONS_LOOKUP,
    UiType.INCIDENT_VIOLATION_LOOKUP,
    UiType.INCIDENT_WORKERS_CLAIMS,
    UiType.INTERNAL_LINK_LOOKUP,
    UiType.INVOICE_GENERATOR,
    UiType.JOB_REQ_LOOKUP,
    UiType.JOB_REQ_TEMPLATES_LOOKUP,
    UiType.MASTER_VENDOR_LOOKUP,
    UiType.MUNICIPALITIES_LOOKUP,
    UiType.OFFER_LETTER_TEMPLATES_LOOKUP,
    UiType.PAY_GRADE_AUTO_STEP_LOOKUP,
    UiType.PAY_GRADE_LOOKUP,
    UiType.PAY_PERIOD_LOOKUP,
    UiType.POINTS_CATEGORY_LOOKUP,
    UiType.POSITION_SELECT_LOOKUP,
    UiType.RATE_LOOKUP,
    UiType.SCHOOL_DISTRICTS_LOOKUP,
    UiType.SECURITY_PROFILE_LOOKUP,
    UiType.SINGLE_SELECT_LANGUAGE_LOOKUP,
    UiType.SINGLE_SELECT_RELATIONSHIP_TYPE_LOOKUP,
    UiType.SINGLE_SELECT_STATUS_LOOKUP,
    UiType.SINGLE_SELECT_RISK_FACTOR_LOOKUP,
    UiType.UNION_LOOKUP,
    UiType.VENDOR_LOOKUP,
    UiType.WORK_SCHEDULE_PROFILE_LOOKUP,
    UiType.WORKER_COMP_CODE_LOOKUP,
    UiType.WORKFLOW_LOOKUP,
    UiType.MULTI_SELECT_DEDUCTION_CODES_LOOKUP,
    UiType.MULTI_SELECT_EARNING_CODES_LOOKUP,
    UiType.MULTI_SELECT_LANGUAGE_LOOKUP,
    UiType.MULTI_EIN_SINGLE_SELECT,
  ],
  /** Lookups based on reports, and fields for cost centers and employees. */
  reports: [
    UiType.CUSTOM_FIELD,
    UiType.COST_CENTERS,
    UiType.MULTI_SELECT_COST_CENTER_LOOKUP,
    UiType.ACCOUNT_LOOKUP,
    UiType.COMPANY_EIN_REPORT_LOOKUP,
    UiType.EMPLOYEE_LOOKUP_INPUT,
    UiType.MULTI_SELECT_ACCOUNTS_LOOKUP,
    UiType.MULTI_SELECT_APPLICANT_REPORT_LOOKUP,
    UiType.MULTI_SELECT_COMPANIES_LOOKUP,
    UiType.MULTI_SELECT_COMPANY_EIN_LOOKUP,
    UiType.MULTI_SELECT_EMPLOYEE_LOOKUP,
    UiType.MULTI_SELECT_FEEDBACK_ACCOUNTS_LOOKUP,
    UiType.SINGLE_SELECT_APPLICANT_REPORT_LOOKUP,
    UiType.SINGLE_SELECT_COMPANIES_LOOKUP,
    UiType.SINGLE_SELECT_EMPLOYEE_BY_PERMISSION_LOOKUP,
    UiType.SINGLE_SELECT_EMPLOYEE_LOOKUP,
    UiType.VEHICLES_LOOKUP,
  ],
  /** Fields for values with effective dates. */
  dated: [
    UiType.EFFECTIVE_DATED_GROUP_CONFIG_FIELD,
    UiType.SIMPLE_EFFECTIVE_DATED_FIELD,
    UiType.TTOC_LOOKUP,
  ],
  /** Fields for formatted texts. */
  richText: [
    UiType.OFFER_LETTER_EDITOR_WITH_PLACEHOLDERS,
    UiType.TEXT_AREA_WITH_TAGS,
    UiType.TEXT_EDITOR,
    UiType.TEXT_EDITOR_WITH_TAGS,
  ],
} as const satisfies Record<string, readonly UiType[]>;

export type KindsPart = keyof typeof FIELD_KINDS;
export type KindsOf<Part extends KindsPart> = (typeof FIELD_KINDS)[Part][number];

const PART_OF_KIND = new Map<string | undefined, KindsPart>(
  Object.entries(FIELD_KINDS).flatMap(([part, kinds]) =>
    kinds.map((kind) => [kind, part as KindsPart] as const),
  ),
);

/** The part of the code that renders this kind of field; `undefined` for unknown kinds. */
export const getPartOfKind = (uiType?: string) => PART_OF_KIND.get(uiType);

/** For kinds of fields with several parts: how many plain fields roughly take the same space. */
const ROOM = new Map<string | undefined, number>([
  [UiType.ADDRESS, 6],
  [UiType.PHONE_NUMBER, 6],
  [UiType.NATIONAL_ID_NUMBERS, 9],
  [UiType.SIMPLE_EFFECTIVE_DATED_FIELD, 4],
]);

export const getRoomOfKind = (uiType?: string) => ROOM.get(uiType) ?? 1;
