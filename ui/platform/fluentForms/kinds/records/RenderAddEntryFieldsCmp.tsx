/*
 * Connects the add-entry group to the form. `buildFieldComponent` supplies the input, the settings
 * and the field model, and the component hands them to `AddEntryGroupContainer` inside
 * `FieldParts`. The container gets the whole field model in place of a separate value, and its
 * changes go back through `input.onChange`.
 */
import { AddEntryGroupContainer } from '../../../forms/addEntry/AddEntryGroupContainer';
import type { AddEntryItem } from '../../../forms/addEntry/addEntryTypes';
import type { AddEntryCheckProps, AddEntryFieldModel } from '../../../forms/addEntry/checkAddEntry';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';

/** A field for payments, each with the bank account that it goes to. */
export const RenderAddEntryFieldsCmp = buildFieldComponent<
  readonly AddEntryItem[],
  Omit<AddEntryCheckProps, 'name'>
>({
  name: 'RenderAddEntryFieldsCmp',
  isCustomReadOnlyView: true,
  // Disabled and read-only are merged into `isDisabled`, because the container is given no
  // separate read-only flag.
  Component: ({ input, settings, fieldModel }) => (
    <FieldParts fieldModel={fieldModel} isToldInFull>
      <AddEntryGroupContainer
        name={input.name ?? ''}
        fieldModel={fieldModel as AddEntryFieldModel}
        countryId={settings.countryId}
        isDebitCreditBalanced={settings.isDebitCreditBalanced}
        isDisabled={input.disabled || input.isReadOnly}
        onChange={input.onChange}
      />
    </FieldParts>
  ),
});
