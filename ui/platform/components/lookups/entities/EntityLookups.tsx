/*
 * Defines the lookups and selects for each kind of record by passing a name, a kind and optional
 * texts to shared factories. A kind can serve several components, so a change to it affects all of
 * these. Texts are localized inside callbacks, not while the module loads. Time off needs more
 * than the factories offer: a wrapper loads a default type and reports it like a selection by the
 * user.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { localizeCount } from '../../../core/text/countText';
import { type TimeOffRecord, TimeOffService } from '../../../services/lookups/timeLookups';
import {
  bindLookup,
  createLookup,
  createMultiLookup,
  type EntityLookupProps,
} from './createLookup';
import { bindLookupSelect, createLookupSelect } from './createLookupSelect';
import { employeeLookupKind } from './employeeLookupKind';
import type { DescribeLookup } from './LookupKind';
import {
  directDepositLookupKind,
  receivingBankLookupKind,
  vendorLookupKind,
} from './paymentLookupKinds';
import { applicantLookupKind, areaOfInterestLookupKind } from './recruitmentLookupKinds';
import {
  payCategoryLookupKind,
  shiftPremiumLookupKind,
  type TimeOffScope,
  taListLookupKind,
  timeOffLookupKind,
  timeZoneLookupKind,
} from './timeLookupKinds';
import '../texts';

/* A lookup for employees. The lookups and selects below are for other kinds of record. */

export const EmployeeSingleSelectLookup = createLookup(
  'EmployeeSingleSelectLookup',
  employeeLookupKind,
  ({ popupTitle }) => ({
    placeholder: localize('core.chooseEmployeePlaceholder'),
    popupTitle: popupTitle ?? localize('core.browseAndSelectEmployee'),
  }),
);
export const EmployeeMultiSelectLookup = createMultiLookup(
  'EmployeeMultiSelectLookup',
  employeeLookupKind,
  () => ({
    placeholder: localize('core.chooseEmployees'),
    browseLabel: localize('core.browseMultipleEmployees'),
    itemsPlaceholder: localizeCount('core.employeesPlaceholder'),
    popupTitle: localize('core.browseAndSelectEmployees'),
  }),
);

export const ApplicantSingleSelectLookup = createLookup(
  'ApplicantSingleSelectLookup',
  applicantLookupKind,
  () => ({
    placeholder: localize('core.chooseApplicantPlaceholder'),
    popupTitle: localize('core.browseAndSelectApplicant'),
  }),
);
export const ApplicantMultiSelectLookup = createMultiLookup(
  'ApplicantMultiSelectLookup',
  applicantLookupKind,
  () => ({
    placeholder: localize('core.chooseApplicantsPlaceholder'),
    popupTitle: localize('core.browseAndSelectApplicants'),
  }),
);
/**
 * A caller can replace `itemsPlaceholder`, while this callback ignores any other text it is given.
 */
export const AreasOfInterestMultiSelectLookup = createMultiLookup(
  'AreasOfInterestMultiSelectLookup',
  areaOfInterestLookupKind,
  ({ itemsPlaceholder }) => ({
    itemsPlaceholder: itemsPlaceholder ?? localizeCount('core.interestPlaceholder'),
    placeholder: localize('core.areasOfInterest'),
    popupTitle: localize('core.areasOfInterest'),
  }),
  () => [],
);

export const DirectDepositBankAccountLookup = createLookup(
  'DirectDepositBankAccountLookup',
  directDepositLookupKind,
  () => ({ popupTitle: localize('core.browseAndSelectDirectDeposit') }),
);
export const ReceivingBankSingleSelectLookup = createLookup(
  'ReceivingBankSingleSelectLookup',
  receivingBankLookupKind,
  () => ({ popupTitle: localize('core.browseAndSelectBank') }),
);
/**
 * `??` falls back only on null or undefined, so an empty title from the caller is kept.
 */
export const VendorSingleSelectLookup = createLookup(
  'VendorSingleSelectLookup',
  vendorLookupKind,
  ({ popupTitle }) => ({ popupTitle: popupTitle ?? localize('core.browseAndSelectVendor') }),
);

export const PayCategorySingleSelectLookup = createLookup(
  'PayCategorySingleSelectLookup',
  payCategoryLookupKind,
);
/**
 * Form versions of lookups are made with `bindLookup`, those of selects with `bindLookupSelect`.
 */
export const PayCategorySingleSelectLookupControl = bindLookup(PayCategorySingleSelectLookup);
/**
 * Built on the same kind as the lookup above, but with recently used records and sorting by name.
 */
export const PayCategoryMruSelect = createLookupSelect(
  'PayCategoryMruSelect',
  payCategoryLookupKind,
  { mru: 'PayCategory', sorting: [{ name: 'name' }] },
);
export const PayCategoryMruSelectControl = bindLookupSelect(PayCategoryMruSelect);

export const ShiftPremiumSingleSelectLookup = createLookup(
  'ShiftPremiumSingleSelectLookup',
  shiftPremiumLookupKind,
);
export const ShiftPremiumSingleSelectLookupControl = bindLookup(ShiftPremiumSingleSelectLookup);
export const ShiftPremiumMruSelect = createLookupSelect(
  'ShiftPremiumMruSelect',
  shiftPremiumLookupKind,
  { mru: 'ShiftPremium' },
);
export const ShiftPremiumMruSelectControl = bindLookupSelect(ShiftPremiumMruSelect);

/**
 * Shared by the lookup and the select, so that both have the same default texts.
 */
const describeTimeZones: DescribeLookup = ({ placeholder, popupTitle }) => ({
  placeholder: placeholder ?? localize('core.chooseTimezone'),
  popupTitle: popupTitle ?? localize('core.searchTimeZone'),
});
export const TimezoneSingleSelectLookup = createLookup(
  'TimezoneSingleSelectLookup',
  timeZoneLookupKind,
  describeTimeZones,
);
export const TimezoneSelect = createLookupSelect('TimezoneSelect', timeZoneLookupKind, {
  describe: describeTimeZones,
});

export const TaListSingleSelectLookup = createLookup('TaListSingleSelectLookup', taListLookupKind);
export const TaListSelect = createLookupSelect('TaListSelect', taListLookupKind);

/**
 * Carries the name of the exported wrapper below, since this inner component isn't exported.
 */
const TimeOffLookup = createLookup('TimeOffSingleSelectLookup', timeOffLookupKind);

/** A lookup for a type of time off. If there is no value, `defaultTimeOffId` is selected. */
export function TimeOffSingleSelectLookup({
  defaultTimeOffId,
  ...props
}: EntityLookupProps<TimeOffRecord, TimeOffScope> & { defaultTimeOffId?: number | string | null }) {
  // Set by the first report, whether it comes from the user or from the default. The default is
  // therefore suggested at most once and doesn't return after the user clears the field. A ref
  // suffices, since nothing rendered depends on it.
  const isTouched = useRef(false);
  const report: typeof props.onChange = (value, name) => {
    isTouched.current = true;
    props.onChange?.(value, name);
  };
  // Checks when the response arrives, not when the request starts, so a selection made in the
  // meantime isn't overwritten. The whole record is reported, not only its id.
  const suggest = useEvent((record?: TimeOffRecord) => {
    if (record && !isTouched.current && !props.value) report(record, props.name);
  });
  const load = useEvent(async () => {
    // The service knows the column's flag under another name, so it is taken out of the scope and
    // passed as `isIncludeFullPath`.
    const { isShowFullPathColumn: isIncludeFullPath, ...scope } = props;
    const all = await TimeOffService.getTimeOffs({ ...scope, isIncludeFullPath });
    // Comparing as numbers lets the default `'2'` match the id 2. Without a match the result is
    // undefined, and `suggest` does nothing.
    return all.find(({ id }) => Number(id) === Number(defaultTimeOffId));
  });
  // A default of null, 0 or an empty string loads nothing. The error handler is the second
  // argument of `then`, so it covers a failed load but not an error thrown by `suggest`.
  useEffect(() => {
    // Suggests the default type. If it can't be loaded, the user selects a type without it.
    if (defaultTimeOffId) load().then(suggest, (error) => console.error(error));
  }, [defaultTimeOffId, load, suggest]);

  // `onChange` has to follow the spread props. Otherwise the owner's callback would be called
  // directly and `isTouched` would miss the user's selections.
  return <TimeOffLookup {...props} onChange={report} />;
}

export const TimeOffMruSelect = createLookupSelect('TimeOffMruSelect', timeOffLookupKind, {
  mru: 'TimeOff',
  defaults: { isRequestable: false, isShowFullPathColumn: true },
  // Finds the full record for an id by loading the list for the current scope. Ids are compared as
  // numbers, so `'4'` finds 4, and an id outside the scope gives undefined.
  complete: async (id, { accountId, isRequestable, isTimesheetTab }) => {
    const all = await TimeOffService.getTimeOffs({ accountId, isRequestable, isTimesheetTab });
    return all.find((record) => Number(record.id) === Number(id));
  },
  // Reduces a record to these three fields, so code that needs another field of the value has to
  // add it here.
  toValue: ({ id, display_name, available_dynamic_durations }) => ({
    id,
    display_name,
    available_dynamic_durations,
  }),
});
