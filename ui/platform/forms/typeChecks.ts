/*
 * Maps a field's type to the function that checks its value, so that callers can check by type
 * alone. Each entry adapts the common call of value and field to the arguments of one checker and
 * returns that checker's errors. The entries differ in what they pass on: some give only the
 * settings, others add whether the field is required, its name or its label. The table is partial,
 * so looking up a type without an entry gives `undefined`, which callers have to handle.
 */
import { checkAddress } from '../components/contactData/checkAddress';
import { checkPhoneNumbers } from '../components/contactData/checkPhoneNumbers';
import { checkCustomField } from '../components/customFields/checkCustomField';
import type { CustomFieldConfig } from '../components/customFields/customFieldConfig';
import type { EffectiveDatedRow } from '../components/datedRows/EffectiveDatedRow';
import {
  type DatedFieldConfig,
  type RowsRules,
  validateEffectiveDatedRows,
  validateSimpleEffectiveDatedRows,
} from '../components/datedRows/validateEffectiveDatedRows';
import { checkFile } from '../components/files/checkFile';
import { checkLink, checkText } from '../components/formControls/control/checks';
import type { FieldErrors } from '../components/formControls/control/fieldErrors';
import { checkDate } from '../components/formControls/dates/dateRangeValidators';
import { checkCurrency } from '../components/formControls/numbers/checkCurrency';
import { checkBulkTime } from '../components/formControls/time/checkBulkTime';
import { checkStandardNationalId } from '../components/nationalIds/checkNationalId';
import { checkNationalIdNumbers } from '../components/nationalIds/checkNationalIdNumbers';
import type { StandardNationalIdKind } from '../components/nationalIds/nationalIdConstants';
import type { AddEntryItem } from './addEntry/addEntryTypes';
import { validateAddEntryItems } from './addEntry/checkAddEntry';
import { UiType } from './UiType';

/**
 * What a check can learn about a field besides its value. `name` may be missing, so the entries
 * that read it have to cope with that.
 */
interface CheckedField {
  name?: string;
  label: string;
  /** The field's `uiTypeProps`, which are settings for its type, such as the earliest date. */
  props: Record<string, unknown>;
  isRequired: boolean;
}
type Check = (value: unknown, field: CheckedField) => FieldErrors;

/**
 * Fixes the kind when the table is built and takes value and field at each check. `required`
 * follows the spread, so `isRequired` wins over a `required` in the settings. The other entries
 * that pass this on call it `isRequired`.
 */
const checkId =
  (kind: StandardNationalIdKind): Check =>
  (value, { props, isRequired }) =>
    checkStandardNationalId(kind, { value, props: { ...props, required: isRequired } });

/** The check of a value by the field's type. It also applies to fields that aren't rendered. */
export const TYPE_CHECKS: Partial<Record<UiType, Check>> = {
  // This entry and the next four pass only the value and the settings, so `isRequired` of the
  // field doesn't reach their checkers.
  [UiType.CURRENCY_INPUT]: (value, { props }) => checkCurrency({ value, props }),
  [UiType.TEXT_INPUT]: (value, { props }) => checkText({ value, props }),
  [UiType.LINK_INPUT]: (value, { props }) => checkLink({ value, props }),
  [UiType.DATEPICKER]: (value, { props }) => checkDate({ value, props }),
  [UiType.BULK_TIME_INPUT]: (value, { props }) => checkBulkTime({ value, props }),
  [UiType.SSN]: checkId('SSN'),
  [UiType.SIN]: checkId('SIN'),
  [UiType.BSN]: checkId('BSN'),
  [UiType.NIN]: checkId('NIN'),
  [UiType.NATIONAL_ID_NUMBERS]: (value, { props, isRequired }) =>
    checkNationalIdNumbers({ value, props: { ...props, isRequired } }),
  [UiType.ADDRESS]: (value, { props, isRequired }) =>
    checkAddress({ value, props: { ...props, isRequired } }),
  [UiType.PHONE_NUMBER]: (value, { props, isRequired }) =>
    checkPhoneNumbers({ value, props: { ...props, isRequired } }),
  // The settings aren't spread here but passed whole under `customFiledCfg`, the spelling that the
  // checker's props use.
  [UiType.CUSTOM_FIELD]: (value, { props }) =>
    checkCustomField({ value, props: { customFiledCfg: props as unknown as CustomFieldConfig } }),
  [UiType.FILE_INPUT]: (value, { props, isRequired }) =>
    checkFile({ value, props: { ...props, isRequired } }),
  [UiType.ADD_ENTRY]: (value, { props, name = '' }) =>
    validateAddEntryItems({
      items: value as readonly AddEntryItem[] | undefined,
      props: { ...props, name },
    }),
  [UiType.SIMPLE_EFFECTIVE_DATED_FIELD]: (value, { props, isRequired, name, label }) => {
    // The order decides who wins: `dateFieldName` and `label` are defaults that the settings can
    // replace, while `isRequired` can't be replaced. With the label "Pay" and the settings `{
    // label: 'Salary' }`, the check gets "Salary".
    const config = { dateFieldName: name, label, ...props, isRequired };
    return validateSimpleEffectiveDatedRows({
      items: value as readonly EffectiveDatedRow[],
      props: { customFiledCfg: config as unknown as DatedFieldConfig },
    });
  },
  [UiType.EFFECTIVE_DATED_GROUP_CONFIG_FIELD]: (value, { props, isRequired }) =>
    // Without `renderConfig`, the field's rows aren't rendered, so they aren't checked, either.
    props.renderConfig
      ? validateEffectiveDatedRows({
          value: value as readonly EffectiveDatedRow[],
          props: { ...(props as unknown as RowsRules), isRequired },
        })
      : null,
};
