/*
 * Turns existing lookups for employees, applicants, pay periods and the like into form fields
 * whose value is a record or a list of records. Most go through `createRecordField`, where
 * `readProps` derives additional props from the field's input and settings. Assets and profiles
 * use `buildFieldComponent` directly, because one has to convert its value in both directions and
 * the other can render only with certain settings. Both of them leave the read-only text to
 * `nameRecords`.
 */
import { localize } from '@tovu/i18n';
import {
  ApplicantMultiSelectLookup,
  AreasOfInterestMultiSelectLookup,
  EmployeeMultiSelectLookup,
  EmployeeSingleSelectLookup,
  TimezoneSingleSelectLookup,
} from '../../../components/lookups/entities/EntityLookups';
import {
  AssetSingleSelectReportLookup,
  HRSurveySingleSelectLookup,
  OpenPayPeriodSingleSelectReportLookup,
} from '../../../components/lookupsReportBased/catalog/ReportBasedLookups';
import { localizeCount } from '../../../core/text/countText';
import { isEmptyValue } from '../../../runtime/objects/objectUtils';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { createRecordField, nameRecords } from '../createRecordField';
import { readAllErrors } from '../readAllErrors';
import { type ProfileLookupConfig, SingleSelectProfileLookup } from './SingleSelectProfileLookup';
import './texts';

export const HiringManagerSingleSelectLookup = createRecordField(
  'HiringManagerSingleSelectLookup',
  EmployeeSingleSelectLookup,
  {
    readProps: ({ input: { value }, settings: { popupTitle } }) => ({
      popupTitle,
      // Passes `null` in place of an empty list, with which some forms start.
      value: isEmptyValue(value) ? null : value,
    }),
  },
);

export const RenderMultiSelectEmployeeLookupCompLegacy = createRecordField(
  'RenderMultiSelectEmployeeLookupCompLegacy',
  EmployeeMultiSelectLookup,
  {
    // Without this setting, the lookup receives `undefined` for `getEmployees`.
    readProps: ({ settings }) => ({
      getEmployees: (settings as { getEmployees?: unknown }).getEmployees,
    }),
  },
);

export const RenderMultiSelectApplicantLookupComp = createRecordField(
  'RenderMultiSelectApplicantLookupComp',
  ApplicantMultiSelectLookup,
  { readProps: () => ({ itemsPlaceholder: localizeCount('core.applicantsPlaceholder') }) },
);

export const RenderMultiSelectAreasOfInterestLookupComp = createRecordField(
  'RenderMultiSelectAreasOfInterestLookupComp',
  AreasOfInterestMultiSelectLookup,
  { readProps: () => ({ itemsPlaceholder: localizeCount('core.interestPlaceholder') }) },
);

export const RenderPayPeriodSingleSelectLookupComp = createRecordField(
  'RenderPayPeriodSingleSelectLookupComp',
  OpenPayPeriodSingleSelectReportLookup,
);

export const RenderHRSurveySingleSelectLookupComp = createRecordField(
  'RenderHRSurveySingleSelectLookupComp',
  HRSurveySingleSelectLookup,
);

export const RenderTimeZoneLookupComp = createRecordField(
  'RenderTimeZoneLookupComp',
  TimezoneSingleSelectLookup,
  { readProps: ({ settings: { popupTitle, placeholder } }) => ({ popupTitle, placeholder }) },
);

/**
 * The form keeps an asset in this shape, while the lookup works with `name` and `value`.
 */
interface Asset {
  id?: string | number;
  asset_name?: string;
}

/**
 * Converts on the way in and on the way out: `{ id: 1, asset_name: 'Radio' }` is shown as `{ name:
 * 'Radio', value: 1 }`, and a chosen option is turned back before it reaches the form.
 */
export const RenderAssetsLookupComp = buildFieldComponent<Asset | null>({
  name: 'RenderAssetsLookupComp',
  formatReadOnlyValue: nameRecords,
  // `input` has to be spread first, because the label, the value and `onChange` below replace its
  // own. An empty value is passed on as it is, not as an option without a name.
  Component: ({ input, fieldModel }) => (
    <AssetSingleSelectReportLookup
      {...input}
      {...readAllErrors({ fieldModel })}
      label={input.label || localize('employee.asset')}
      value={input.value && { name: input.value.asset_name, value: input.value.id }}
      onChange={(option) => {
        // The empty object only allows `null` to be taken apart when the choice is cleared.
        const { name, value }: { name?: string; value?: Asset['id'] } = option ?? {};
        // A cleared choice is reported as `null`, not as a record whose fields are undefined.
        input.onChange(option && { id: value, asset_name: name });
      }}
    />
  ),
});

interface ProfileSettings {
  lookupProperties?: ProfileLookupConfig;
  /**
   * These two names are handed to the lookup unchanged, and are `undefined` if the settings lack
   * them.
   */
  listLabelFieldName?: string;
  listValueFieldName?: string;
}

export const RenderSingleSelectProfilesLookupComponent = buildFieldComponent<
  object | null,
  ProfileSettings
>({
  name: 'RenderSingleSelectProfilesLookupComponent',
  formatReadOnlyValue: nameRecords,
  // The tracking ids come from the field model's `_display`, not from the settings like the rest.
  Component: ({ input, settings, fieldModel: { _display } }) =>
    // Renders nothing without these settings, since they contain the path of the list.
    settings.lookupProperties && (
      <SingleSelectProfileLookup
        {...input}
        config={settings.lookupProperties}
        listLabelFieldName={settings.listLabelFieldName}
        listValueFieldName={settings.listValueFieldName}
        labelTrackingId={_display?.labelTrackingId}
        browseIconTrackingId={_display?.browseIconTrackingId}
        clearIconTrackingId={_display?.clearIconTrackingId}
      />
    ),
});
