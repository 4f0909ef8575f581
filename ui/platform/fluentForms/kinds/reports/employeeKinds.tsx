/*
 * Defines the fields that select employees. Two of them join ready-made report lookups to the form
 * through `createRecordField`. The other two call `buildFieldComponent` themselves: one learns its
 * report only from the settings, and the other wraps an input that takes its value as `selection`.
 * Both of these format their read-only value with `nameRecords`.
 */
import { localize } from '@tovu/i18n';
import { EmployeeLookupInput } from '../../../components/employeesSelector/EmployeeLookupInput';
import {
  createEmployeeSingleSelectReportLookup,
  EmployeeMultiSelectReportLookup,
  EmployeeSingleSelectReportLookup,
} from '../../../components/lookupsReportBased/catalog/EmployeeReportLookups';
import type { EmployeeSelection } from '../../../services/selectorLists/selectorTypes';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { createRecordField, nameRecords, type RecordFieldSettings } from '../createRecordField';
import './texts';

export const RenderSingleSelectEmployeeLookupComp = createRecordField(
  'RenderSingleSelectEmployeeLookupComp',
  EmployeeSingleSelectReportLookup,
);

export const RenderMultiSelectEmployeeLookupComp = createRecordField(
  'RenderMultiSelectEmployeeLookupComp',
  EmployeeMultiSelectReportLookup,
);

/** Finds an employee in the report that the field names. */
export const EmployeeLookupField = buildFieldComponent<
  object | null,
  RecordFieldSettings & { report?: string }
>({
  name: 'EmployeeLookupField',
  formatReadOnlyValue: nameRecords,
  // The report is known only once the settings arrive, so the lookup can't be created at module
  // level like those in the company fields.
  Component({ input, settings: { report, filter, popupTitle } }) {
    // Returns the same component each time for the same report.
    const Lookup = createEmployeeSingleSelectReportLookup({ report });
    // The type of `Lookup` must stay the same between renders, because React would otherwise
    // unmount the lookup and lose its state. The default title replaces only a missing one, so an
    // empty string is kept.
    return (
      <Lookup
        {...input}
        filter={filter}
        popupTitle={popupTitle ?? localize('core.employeeLookup')}
      />
    );
  },
});

export const RenderEmployeeLookupInputComp = buildFieldComponent<
  EmployeeSelection | null,
  { availableAccountsEin?: string | number }
>({
  name: 'RenderEmployeeLookupInputComp',
  additions: [],
  isReadOnlyLabelPlain: true,
  formatReadOnlyValue: nameRecords,
  // `value` is taken out of the input and passed as `selection`. `isReadOnly` is taken out too, so
  // the spread doesn't hand it to the lookup input.
  Component: ({ input: { value, isReadOnly, ...input }, settings: { availableAccountsEin } }) => (
    <EmployeeLookupInput
      {...input}
      allowEmpty
      isDisplayAllEmployeesOption={false}
      selectionType={null}
      availableAccountsEin={availableAccountsEin}
      selection={value}
    />
  ),
});
