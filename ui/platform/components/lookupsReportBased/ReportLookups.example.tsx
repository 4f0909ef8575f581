/*
 * Shows the report based lookups as examples, grouped by what they select. `Held` gives a lookup a
 * value that changes when the user selects something. The single and multiple lookups are listed
 * in two objects, from which the fields are generated, so a new entry there is enough to show
 * another lookup.
 */
import { type ComponentType, useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl } from '../formControls/control/FormControl';
import { LayoutColumns } from '../layout/LayoutColumns';
import { ViewPopupService } from '../popups/ViewPopupService';
import { StartHrActionEmployeeSingleSelectReportLookup } from './catalog/EmployeeReportLookups';
import { ProfileSingleSelectLookup } from './catalog/ProfileSingleSelectLookup';
import { PROFILE_LOOKUP_TYPES, type ProfileType } from './catalog/profileLookupTypes';
import * as lookups from './catalog/ReportBasedLookups';
import { ReportPopup } from './ReportPopup';

/**
 * The props that `Held` passes on. They are all optional, and the value is `unknown`, because one
 * record, a list and no value at all go through the same type.
 */
type Lookup = ComponentType<{
  label?: string;
  name?: string;
  value?: unknown;
  onChange?: (value: unknown) => void;
  isSelectAllPagesAllowed?: boolean;
}>;

/** Stores the selected records, as a form does. */
function Held({
  Lookup,
  label,
  value: first,
  ...props
}: {
  /**
   * Accepts any component. The cast to `Lookup` in the body means that the compiler doesn't check
   * whether the component takes these props.
   */
  Lookup: unknown;
  label: string;
  value?: unknown;
  isSelectAllPagesAllowed?: boolean;
}) {
  // The `value` prop only sets the initial state. If it changes later, the field keeps what it
  // holds.
  const [value, setValue] = useState(first);
  const Field = Lookup as Lookup;
  return <Field {...props} label={label} value={value} onChange={setValue} />;
}

/**
 * Used both as a single value and as an item of a list, to show that the two kinds of lookup take
 * records of the same shape.
 */
const AMELIE = { account_id: 1001, display_name: 'Amélie Novak' };

export const Employees = () => (
  <LayoutColumns isForm>
    <Held Lookup={lookups.EmployeeSingleSelectReportLookup} label="Mentor" value={AMELIE} />
    <Held
      Lookup={lookups.EmployeeMultiSelectReportLookup}
      label="Who goes along"
      value={[AMELIE, { account_id: 1002, display_name: 'Jörg Weißmüller' }]}
    />
    <Held
      Lookup={lookups.EmployeeMultiSelectReportLookup}
      label="Some people, or all"
      isSelectAllPagesAllowed
    />
    <Held Lookup={StartHrActionEmployeeSingleSelectReportLookup} label="Whose job changes" />
    <FormControl displayErrors>
      <lookups.EmployeeSingleSelectReportLookupControl label="Substitute" isRequired />
    </FormControl>
  </LayoutColumns>
);

/**
 * Each key is the label of the field and also its React key, so it has to be unique within the
 * object.
 */
const SINGLE = {
  Applicant: lookups.ApplicantSingleSelectReportLookup,
  Company: lookups.CompaniesSingleSelectReportLookup,
  Employer: lookups.CompanyEinsSingleSelectReportLookup,
  'List of employers': lookups.CompanyEinListReportLookup,
  'List of pay categories': lookups.PayCategoryListReportLookup,
  'Account group': lookups.AccountGroupsReportLookup,
  'Kind of filter': lookups.UiFiltersReportLookup,
  'Benefit plan': lookups.BenefitPlanReportLookup,
  Payroll: lookups.PayrollSingleSelectReportLookup,
  'Open pay period': lookups.OpenPayPeriodSingleSelectReportLookup,
  Job: lookups.CostCenterJobSingleSelectReportLookup,
  'Job requisition': lookups.JobRequisitionSingleSelectReportLookup,
  Asset: lookups.AssetSingleSelectReportLookup,
  Vehicle: lookups.VehicleSingleSelectReportLookup,
  Survey: lookups.HRSurveySingleSelectLookup,
};
const MULTI = {
  Applicants: lookups.ApplicantMultiSelectReportLookup,
  Companies: lookups.CompaniesMultiSelectReportLookup,
  Employers: lookups.CompanyEinsMultiSelectReportLookup,
  Groups: lookups.GroupsMultiSelectReportLookup,
  'Pay periods': lookups.PayPeriodsMultiSelectReportLookup,
  Schedules: lookups.SchedulesMultiSelectReportLookup,
};

export const OneRecord = () => (
  <LayoutColumns isForm>
    {Object.entries(SINGLE).map(([label, Lookup]) => (
      <Held key={label} label={label} Lookup={Lookup} />
    ))}
  </LayoutColumns>
);

/**
 * "Groups" is compared with the key in `MULTI`. If that key is renamed, this condition has to
 * change too, or no field here allows selecting all pages.
 */
export const SeveralRecords = () => (
  <LayoutColumns isForm>
    {Object.entries(MULTI).map(([label, Lookup]) => (
      <Held
        key={label}
        label={label}
        Lookup={Lookup}
        isSelectAllPagesAllowed={label === 'Groups'}
      />
    ))}
  </LayoutColumns>
);

/**
 * These fields aren't wrapped in `Held`, so they get neither a value nor a change handler here.
 * `Object.keys` returns plain strings, which is why the type is cast before its label is read.
 */
export const Profiles = () => (
  <LayoutColumns isForm>
    {Object.keys(PROFILE_LOOKUP_TYPES).map((type) => (
      <ProfileSingleSelectLookup
        key={type}
        type={type}
        label={PROFILE_LOOKUP_TYPES[type as ProfileType].label}
      />
    ))}
  </LayoutColumns>
);

/**
 * The popup's element is created on each click, not together with the button.
 */
export const ToRead = () => (
  <StyledButton
    label="Show the people"
    onClick={() =>
      ViewPopupService.showPopup({
        id: 'report-to-read',
        componentElement: <ReportPopup title="People" reportURI="/lookup/EmployeeLookup" />,
      })
    }
  />
);
