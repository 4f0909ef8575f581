/*
 * Offers one object with functions that create new, empty parts of a form: fields, groups,
 * layouts, widgets, actions and the form itself. The field functions are generated from a table
 * that pairs each function name with a `UiType`; the others are written out because they need
 * another model class, fixed settings or a check. Each call builds a fresh node with the model
 * class's `getEmptyModel` and wraps it in a model, so parts don't share state through the builder.
 * The builder keeps nothing between calls, and the caller joins the parts with methods such as
 * `setFields` and `setWidgets`.
 */
import { ActionModel } from './ActionModel';
import { FieldModel } from './FieldModel';
import { FieldGroupModel, FormModel, LayoutModel, WidgetModel } from './FormModel';
import { FIELD_GROUP_TYPE, FORM_LAYOUT_TYPE } from './pageModel';
import { ReportWidgetModel } from './ReportWidgetModel';
import { ActionUiType, UiType } from './UiType';

/**
 * Props are passed on unchecked, since their shape depends on the part that is created. A misspelt
 * prop therefore isn't noticed by the type checker here.
 */
type Fields = Record<string, unknown>;

/** The type of field that each function of `FluentFormBuilder` creates, by the function's name. */
const FIELD_TYPES = {
  newSSNInput: UiType.SSN,
  newSINInput: UiType.SIN,
  newBSNInput: UiType.BSN,
  newNINInput: UiType.NIN,
  newLinkInput: UiType.LINK_INPUT,
  newTextArea: UiType.TEXT_AREA,
  newTextAreaWithTags: UiType.TEXT_AREA_WITH_TAGS,
  newCurrencyInput: UiType.CURRENCY_INPUT,
  newCheckBox: UiType.CHECK_BOX,
  newWeek: UiType.WEEK,
  newCheckBoxGroup: UiType.CHECK_BOX_GROUP,
  newRadioInput: UiType.RADIO_INPUT,
  newTextInput: UiType.TEXT_INPUT,
  newTextListItems: UiType.TEXT_LIST_ITEM,
  newTimeInput: UiType.TIME_INPUT,
  newBulkTimeInput: UiType.BULK_TIME_INPUT,
  newNumberInput: UiType.NUMBER_INPUT,
  newToggleInput: UiType.TOGGLE,
  newDecimalInput: UiType.DECIMAL_INPUT,
  newDateTimeInput: UiType.DATE_TIME_INPUT,
  newSimpleTable: UiType.SIMPLE_TABLE,
  newTable: UiType.TABLE,
  newSingleSelectInput: UiType.SINGLE_SELECT,
  newGroupSingleSelectLookup: UiType.SINGLE_SELECT_GROUP_LOOKUP,
  newDatePicker: UiType.DATEPICKER,
  newAccountLookup: UiType.ACCOUNT_LOOKUP,
  newApplicantQuestionaireLookup: UiType.APPLICANT_QUESTIONNAIRE_LOOKUP,
  newIncidentViolationLookup: UiType.INCIDENT_VIOLATION_LOOKUP,
  newHiringManagerGroupLookup: UiType.HIRING_MANAGER_GROUP_LOOKUP,
  newHiringManagerSingleSelectLookup: UiType.HIRING_MANAGER_SINGLE_SELECT_LOOKUP,
  newContactsLookup: UiType.CONTACTS_LOOKUP,
  newJobReqTemplatesLookup: UiType.JOB_REQ_TEMPLATES_LOOKUP,
  newIncidentWorkersClaimsLookup: UiType.INCIDENT_WORKERS_CLAIMS,
  newPointsCategoryLookup: UiType.POINTS_CATEGORY_LOOKUP,
  newJobReqLookup: UiType.JOB_REQ_LOOKUP,
  newOfferLetterEditorWithPlaceholders: UiType.OFFER_LETTER_EDITOR_WITH_PLACEHOLDERS,
  newIncidentResolutionsLookup: UiType.INCIDENT_RESOLUTIONS_LOOKUP,
  newText: UiType.TEXT,
  newInfoInlineAlert: UiType.INFO_INLINE_ALERT,
  newInlineMessages: UiType.INLINE_MESSAGES,
  newCostCenterLookup: UiType.COST_CENTERS,
  newMultiSelectCostCenterLookup: UiType.MULTI_SELECT_COST_CENTER_LOOKUP,
  newPositionSelectLookup: UiType.POSITION_SELECT_LOOKUP,
  newSingleSelectLookup: UiType.SINGLE_SELECT_LOOKUP,
  newVehiclesLookup: UiType.VEHICLES_LOOKUP,
  newWorkflowLookup: UiType.WORKFLOW_LOOKUP,
  newTextEditor: UiType.TEXT_EDITOR,
  newTextEditorWithTags: UiType.TEXT_EDITOR_WITH_TAGS,
  newRadioButtonGroup: UiType.RADIO_BUTTON_GROUP,
  newSimpleComboBox: UiType.SIMPLE_COMBOBOX,
  newFileInput: UiType.FILE_INPUT,
  newFileUpload: UiType.FILE_UPLOAD,
  newCustomField: UiType.CUSTOM_FIELD,
  newAssetLookup: UiType.ASSETS_LOOKUP,
  newEmployeeLookupInput: UiType.EMPLOYEE_LOOKUP_INPUT,
  newEmployeeByPermissionLookupInput: UiType.SINGLE_SELECT_EMPLOYEE_BY_PERMISSION_LOOKUP,
  newMultiSelectScheduleLookup: UiType.MULTI_SELECT_SCHEDULE_LOOKUP,
  newMultiSelectEmployeeLookup: UiType.MULTI_SELECT_EMPLOYEE_LOOKUP,
  newMultiSelectEmployeeLookupLegacy: UiType.MULTI_SELECT_EMPLOYEE_LOOKUP_LEGACY,
  newMultiSelectApplicantReportLookup: UiType.MULTI_SELECT_APPLICANT_REPORT_LOOKUP,
  newSingleSelectApplicantReportLookup: UiType.SINGLE_SELECT_APPLICANT_REPORT_LOOKUP,
  newMultiSelectApplicantLookup: UiType.MULTI_SELECT_APPLICANT_LOOKUP,
  newMultiSelectAreasOfInterestLookup: UiType.MULTI_SELECT_AREAS_OF_INTEREST_LOOKUP,
  newCarrierLookup: UiType.CARRIER_LOOKUP,
  newCarrierPolicyLookup: UiType.CARRIER_POLICY_LOOKUP,
  newAddress: UiType.ADDRESS,
  newPhoneNumber: UiType.PHONE_NUMBER,
  newNationalIdNumbers: UiType.NATIONAL_ID_NUMBERS,
  newVendorLookup: UiType.VENDOR_LOOKUP,
  newMasterVendorLookup: UiType.MASTER_VENDOR_LOOKUP,
  newPatternInput: UiType.PATTERN_INPUT,
  newCertificationLookup: UiType.CERTIFICATION_LOOKUP,
  newOfferLetterTemplatesLookup: UiType.OFFER_LETTER_TEMPLATES_LOOKUP,
  newSimpleEffectiveDatedField: UiType.SIMPLE_EFFECTIVE_DATED_FIELD,
  newSingleSelectEmployeeLookup: UiType.SINGLE_SELECT_EMPLOYEE_LOOKUP,
  newDefaultJobLookup: UiType.DEFAULT_JOB_LOOKUP,
  newDefaultShiftLookup: UiType.DEFAULT_SHIFT_LOOKUP,
  newCounterLookup: UiType.COUNTER_LOOKUP,
  newManualCounterLookup: UiType.MANUAL_COUNTER_LOOKUP,
  newWorkerCompCodeLookup: UiType.WORKER_COMP_CODE_LOOKUP,
  newUnionLookup: UiType.UNION_LOOKUP,
  newTTOCLookup: UiType.TTOC_LOOKUP,
  newEditDocumentLookup: UiType.DOCUMENT_TYPE_LOOKUP,
  newSecurityProfileLookup: UiType.SECURITY_PROFILE_LOOKUP,
  newDemographicProfileLookup: UiType.DEMOGRAPHIC_PROFILE_LOOKUP,
  newFirstScreensLookup: UiType.FIRST_SCREENS_LOOKUP,
  newBenefitProfileLookup: UiType.BENEFIT_PROFILE_LOOKUP,
  newTimezoneLookup: UiType.TIME_ZONE_LOOKUP,
  newMultiEinSingleSelect: UiType.MULTI_EIN_SINGLE_SELECT,
  newMultiSelectLookup: UiType.MULTI_SELECT_LOOKUP,
  newEffectiveDatedGroupConfigField: UiType.EFFECTIVE_DATED_GROUP_CONFIG_FIELD,
  newInvoiceGeneratorLookup: UiType.INVOICE_GENERATOR,
  newPayPeriodLookup: UiType.PAY_PERIOD_LOOKUP,
  newBenefitPlansLookup: UiType.BENEFIT_PLANS_LOOKUP,
  newBankLookup: UiType.BANK_LOOKUP,
  newAddEntry: UiType.ADD_ENTRY,
  newDeliveryPolicyLookup: UiType.DELIVERY_POLICY_LOOKUP,
  newPayGradeLookup: UiType.PAY_GRADE_LOOKUP,
  newPayGradeAutoStepLookup: UiType.PAY_GRADE_AUTO_STEP_LOOKUP,
  newWorkScheduleProfileLookup: UiType.WORK_SCHEDULE_PROFILE_LOOKUP,
  newTextBox: UiType.TEXT_BOX,
  newRateLookup: UiType.RATE_LOOKUP,
  newHCMProfileFieldLookup: UiType.HCM_PROFILE_FIELD_LOOKUP,
  newMultiSelectPersonaTypeLookup: UiType.MULTI_SELECT_PERSONA_TYPE_LOOKUP,
  newMultiSelectEventLookup: UiType.MULTI_SELECT_EVENT_LOOKUP,
  newMultiSelectCallToActionPositionsLookup: UiType.MULTI_SELECT_CALL_TO_ACTION_POSITIONS_LOOKUP,
  newInputGroupsList: UiType.INPUT_GROUP_LIST,
  newMultiSelectCompanyEinLookup: UiType.MULTI_SELECT_COMPANY_EIN_LOOKUP,
  newTimeOffSingleSelectLookup: UiType.TIME_OFF_SINGLE_SELECT_LOOKUP,
  newSchoolDistrictsLookup: UiType.SCHOOL_DISTRICTS_LOOKUP,
  newChecklistSingleSelectLookup: UiType.CHECKLIST_SINGLE_SELECT_LOOKUP,
  newCityLookup: UiType.CITY_LOOKUP,
  newCountyLookup: UiType.COUNTY_LOOKUP,
  newDaysProfileLookup: UiType.DAYS_PROFILE_LOOKUP,
  newMunicipalitiesLookup: UiType.MUNICIPALITIES_LOOKUP,
  newPayPeriodSingleSelectLookup: UiType.SINGLE_SELECT_PAY_PERIOD_LOOKUP,
  newHRSurveySingleSelectLookup: UiType.SINGLE_SELECT_HR_SURVEY_LOOKUP,
  newCompanyEINReportLookup: UiType.COMPANY_EIN_REPORT_LOOKUP,
  newSingleSelectCompaniesLookup: UiType.SINGLE_SELECT_COMPANIES_LOOKUP,
  newMultiSelectCompaniesLookup: UiType.MULTI_SELECT_COMPANIES_LOOKUP,
  newMultiSelectSubSystemsLookup: UiType.MULTI_SELECT_SUBSYSTEMS_LOOKUP,
  newMultiSelectAccountsLookup: UiType.MULTI_SELECT_ACCOUNTS_LOOKUP,
  newMultiSelectFeedbackAccountsLookup: UiType.MULTI_SELECT_FEEDBACK_ACCOUNTS_LOOKUP,
  newInternalLinkLookup: UiType.INTERNAL_LINK_LOOKUP,
  newPasswordInput: UiType.PASSWORD_INPUT,
  currentPasswordInputWithValidation: UiType.CURRENT_PASSWORD_INPUT_WITH_VALIDATION,
  newPasswordInputWithValidation: UiType.NEW_PASSWORD_INPUT_WITH_VALIDATION,
  confirmPasswordInputWithValidation: UiType.CONFIRM_PASSWORD_INPUT_WITH_VALIDATION,
  newSingleSelectProfilesLookup: UiType.SINGLE_SELECT_PROFILES_LOOKUP,
  newRiskFactorLookup: UiType.SINGLE_SELECT_RISK_FACTOR_LOOKUP,
  newMultiSelectPagesLookup: UiType.MULTI_SELECT_PAGES_LOOKUP,
  newSingleSelectTreeLookup: UiType.SINGLE_SELECT_TREE_LOOKUP,
  newSingleSelectCompanyProfilesLookup: UiType.SINGLE_SELECT_COMPANY_PROFILES_LOOKUP,
  newMultiSelectTodaysTasksLookup: UiType.MULTI_SELECT_TODAYS_TASKS_LOOKUP,
  newMultiSelectBenefitTypesLookup: UiType.MULTI_SELECT_BENEFIT_TYPES_LOOKUP,
  newMultiSelectAvailableFunctionalitiesLookup:
    UiType.MULTI_SELECT_AVAILABLE_FUNCTIONALITIES_LOOKUP,
  newSingleSelectStatusLookup: UiType.SINGLE_SELECT_STATUS_LOOKUP,
  newMultiSelectCountriesLookup: UiType.MULTI_SELECT_COUNTRIES_LOOKUP,
  newSingleSelectRelationshipTypeLookup: UiType.SINGLE_SELECT_RELATIONSHIP_TYPE_LOOKUP,
  newSingleSelectLanguageLookup: UiType.SINGLE_SELECT_LANGUAGE_LOOKUP,
  newMultiSelectLanguageLookup: UiType.MULTI_SELECT_LANGUAGE_LOOKUP,
  newMultiSelectEarningCodesLookup: UiType.MULTI_SELECT_EARNING_CODES_LOOKUP,
  newMultiSelectDeductionCodesLookup: UiType.MULTI_SELECT_DEDUCTION_CODES_LOOKUP,
  newDocumentId: UiType.DOCUMENT_ID,
  newMultiSelectCompanyContactsLookup: UiType.MULTI_SELECT_COMPANY_CONTACTS_LOOKUP,
  newSingleSelectCustomFieldLookup: UiType.SINGLE_SELECT_CUSTOM_FIELD_LOOKUP,
} as const;

/**
 * Takes its keys from the table, so a new entry there gives a typed function without any change
 * here. All generated functions have the same signature: optional props in, a field model out.
 */
type FieldBuilders = Record<keyof typeof FIELD_TYPES, (uiTypeProps?: Fields) => FieldModel>;

/**
 * The single place where fields are built, for the generated functions as well as for hidden and
 * custom ones. Omitted props become an empty object through the default in `getEmptyModel`, which
 * also throws if the type is empty. A table entry that refers to a missing `UiType` would thus
 * fail when its function is called, not when this module loads.
 */
const newField = (uiType: UiType, uiTypeProps?: Fields) =>
  new FieldModel(FieldModel.getEmptyModel(uiType, uiTypeProps));

/**
 * Turns each pair of the table into a function that remembers its type: `newCheckBox(props)` ends
 * up as `newField(UiType.CHECK_BOX, props)`. The model is created inside the inner function, so
 * two calls give two independent fields. The cast is needed because `Object.fromEntries` loses the
 * names of the keys; it holds as long as the object is built from `FIELD_TYPES` alone.
 */
const fieldBuilders = Object.fromEntries(
  Object.entries(FIELD_TYPES).map(([name, uiType]) => [
    name,
    (uiTypeProps?: Fields) => newField(uiType, uiTypeProps),
  ]),
) as FieldBuilders;

/**
 * The form starts without widgets or messages, and with validation on change turned on. It is a
 * named constant because both the constructor function and the `newForm` property below use it.
 */
const newForm = () => new FormModel(FormModel.getEmptyModel());
/**
 * Sections start visible, enabled and expanded, but the user can't collapse them until
 * `setIsExpandable(true)` is called. The same function is also offered as `newFieldGroup`, so a
 * change here affects callers of both names.
 */
const newSection = (props?: Fields) =>
  new FieldGroupModel(FieldGroupModel.getEmptyModel(FIELD_GROUP_TYPE.SECTION_GROUP, props));

/**
 * Creates the parts of forms, as in `FluentFormBuilder.newTextInput().setName('city')`. Fields go into
 * layouts and groups, these into widgets, and the widgets into a form.
 */
export const FluentFormBuilder = Object.assign(
  // This is a function, since callers may write `new FluentFormBuilder()`.
  function FluentFormBuilder() {
    // When a function called with `new` returns an object, JavaScript yields that object instead
    // of the new instance. So `new FluentFormBuilder()` and `FluentFormBuilder()` both give a
    // `FormModel`, on which `instanceof FluentFormBuilder` is false. An arrow function wouldn't do
    // here, since it can't be called with `new`.
    return newForm();
  },
  {
    ...fieldBuilders,
    newForm,
    // Takes no props, unlike its neighbours: the title, size and other settings are set on the
    // returned model, as in `newWidget().setLabel('Contact')`. Set a name as well if the form has
    // to find the widget again, because `getWidget` and `setWidget` go by name.
    newWidget: () => new WidgetModel(WidgetModel.getEmptyModel()),
    // Report widgets have a model class of their own, so the methods of `WidgetModel` can't be
    // assumed on the result.
    newReportWidget: (props?: Fields) =>
      new ReportWidgetModel(ReportWidgetModel.getEmptyModel(props)),

    newSection,
    newFieldGroup: newSection,
    // Differs from a section only in its group type. That matters to `getSections`, where a
    // section group returns itself but a simple group doesn't.
    newSimpleGroup: (props?: Fields) =>
      new FieldGroupModel(FieldGroupModel.getEmptyModel(FIELD_GROUP_TYPE.SIMPLE_GROUP, props)),

    // The given props are spread after the default, so they win: `newColumnLayout({ isForm: false
    // })` turns the flag off, and other props are added beside it. An explicit `isForm: undefined`
    // also replaces the default.
    newColumnLayout: (props?: Fields) =>
      new LayoutModel(
        LayoutModel.getEmptyModel(FORM_LAYOUT_TYPE.COLUMN, { isForm: true, ...props }),
      ),
    // Gets no `isForm` default, unlike the column layout, so a caller who needs that flag has to
    // pass it.
    newFormGridItemComboLayout: (props?: Fields) =>
      new LayoutModel(LayoutModel.getEmptyModel(FORM_LAYOUT_TYPE.FORM_GRID_ITEM_COMBO, props)),

    // Leaves the type open, so `ActionModel.getEmptyModel` determines what kind of action this is.
    // The `undefined` has to stay, because the props are the second argument.
    newBasicAction: (props?: Fields) =>
      new ActionModel(ActionModel.getEmptyModel(undefined, props)),
    // Fixes the type to `CUSTOM`, but doesn't check the props, in contrast to `newCustomComponent`
    // below.
    newCustomAction: (props?: Fields) =>
      new ActionModel(ActionModel.getEmptyModel(ActionUiType.CUSTOM, props)),

    /** A hidden field isn't rendered, but its value is sent and its rules are checked. */
    newHidden: (props?: Fields) => newField(UiType.HIDDEN, props).setIsVisible(false),
    /** A field that renders the component in `props.component`. */
    newCustomComponent(props?: Fields) {
      // Fails where the field is created, which is easier to trace than a failure during
      // rendering. Calling the function without any props throws the same error.
      if (!props?.component) throw new Error('Please specify the custom component');
      // The component stays among the `uiTypeProps`, together with the other props that were
      // passed.
      return newField(UiType.CUSTOM, props);
    },
  },
);
