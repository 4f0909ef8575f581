/*
 * Shows the entity lookups and selects in groups, each inside a `Field` that holds its value in
 * local state. The selects with recently used records also get a provider that keeps its list in
 * memory and tells its listeners about each addition.
 */
import { type ComponentType, useMemo, useState } from 'react';
import { LayoutColumns } from '../../layout/LayoutColumns';
import type { LookupMruProvider, MruEntry, MruListener } from '../LookupMruProvider';
import * as lookups from './EntityLookups';

/** Stores the lookup's value. */
function Field({ lookup, ...props }: { lookup: unknown; label: string; [name: string]: unknown }) {
  // `props.value` only sets the initial state. Later the state wins, because `value` follows the
  // spread props below.
  const [value, setValue] = useState<unknown>(props.value ?? null);
  // The cast lets one component render lookups with different props, so the compiler doesn't check
  // the props given to a `Field`.
  const Lookup = lookup as ComponentType<Record<string, unknown>>;
  return <Lookup {...props} value={value} onChange={(next: unknown) => setValue(next ?? null)} />;
}

const OF_PERSON = { accountId: 1, startDate: '2027-03-01' };
const REASONS = { employeeId: 1, tsLookupDate: '2027-03-01', tsListType: 'REASON' };
/**
 * The employee field starts with this whole record as its value, not with a bare id.
 */
const CHOSEN = { account_id: 1001, display_name: 'Amélie Novak' };

export const People = () => (
  <LayoutColumns isForm>
    <Field lookup={lookups.EmployeeSingleSelectLookup} label="Employee" value={CHOSEN} />
    <Field lookup={lookups.EmployeeMultiSelectLookup} label="Employees" />
    <Field lookup={lookups.ApplicantSingleSelectLookup} label="Applicant" />
    <Field lookup={lookups.ApplicantMultiSelectLookup} label="Applicants" />
    <Field lookup={lookups.AreasOfInterestMultiSelectLookup} label="Areas of interest" />
  </LayoutColumns>
);

export const Money = () => (
  <LayoutColumns isForm>
    <Field lookup={lookups.DirectDepositBankAccountLookup} label="Direct deposit account" />
    <Field lookup={lookups.ReceivingBankSingleSelectLookup} label="Receiving bank" />
    <Field lookup={lookups.VendorSingleSelectLookup} label="Vendor" />
    <Field {...OF_PERSON} lookup={lookups.PayCategorySingleSelectLookup} label="Pay category" />
    <Field lookup={lookups.ShiftPremiumSingleSelectLookup} label="Shift premium" />
  </LayoutColumns>
);

/**
 * Two fields share a lookup here. The second starts without a value, so its `defaultTimeOffId` of
 * 2 is loaded and selected if such a record exists.
 */
export const Time = () => (
  <LayoutColumns isForm>
    <Field {...OF_PERSON} lookup={lookups.TimeOffSingleSelectLookup} label="Time off" />
    <Field
      {...OF_PERSON}
      lookup={lookups.TimeOffSingleSelectLookup}
      label="Time off with its path"
      isShowFullPathColumn
      defaultTimeOffId={2}
    />
    <Field lookup={lookups.TimezoneSingleSelectLookup} label="Time zone" />
    <Field {...REASONS} lookup={lookups.TaListSingleSelectLookup} label="Reason" />
  </LayoutColumns>
);

/** Stores the recently used records for as long as the page is open. */
function createMruProvider(...kinds: string[]): LookupMruProvider {
  const listeners = new Set<MruListener>();
  let list: MruEntry[] = [];
  // Builds the subscription methods from the kind: `TimeOff` gives `onTimeOffMruUpdated` and
  // `offTimeOffMruUpdated`.
  const names = kinds.flatMap((kind) => [
    [`on${kind}MruUpdated`, (listener: MruListener) => listeners.add(listener)],
    [`off${kind}MruUpdated`, (listener: MruListener) => listeners.delete(listener)],
  ]);
  return {
    getMru: async () => list,
    addMruValue(entry) {
      // The newest entry comes first and a sixth one pushes out the oldest. Each addition creates
      // a new array, so lists that were handed out earlier stay unchanged.
      list = [entry, ...list].slice(0, 5);
      for (const tell of listeners) tell(list);
    },
    ...Object.fromEntries(names),
  };
}

export function SelectsWithTheLastChoices() {
  // Creates the providers once per mounted component. Without the memo, each render would start
  // with empty lists and lose the listeners. The names on the left have to follow the order of the
  // kinds.
  const [payCategories, shiftPremiums, timeOffs] = useMemo(
    () => ['PayCategory', 'ShiftPremium', 'TimeOff'].map((kind) => createMruProvider(kind)),
    [],
  );
  // The selects for time zones and reasons get no provider.
  return (
    <LayoutColumns isForm>
      <Field
        {...OF_PERSON}
        lookup={lookups.PayCategoryMruSelect}
        label="Pay category"
        payCategoryMruProvider={payCategories}
        allowEmpty
      />
      <Field
        lookup={lookups.ShiftPremiumMruSelect}
        label="Shift premium"
        shiftPremiumMruProvider={shiftPremiums}
        allowEmpty
      />
      <Field
        {...OF_PERSON}
        lookup={lookups.TimeOffMruSelect}
        label="Time off"
        timeOffMruProvider={timeOffs}
        allowEmpty
      />
      <Field lookup={lookups.TimezoneSelect} label="Time zone" allowEmpty />
      <Field {...REASONS} lookup={lookups.TaListSelect} label="Reason" allowEmpty />
    </LayoutColumns>
  );
}
