/*
 * Connects an `InputGroupsList` to a form field: the rows are the field's value, and the settings
 * supply the inputs of a row and the limits of the list. Errors take a detour through
 * `readRowErrors`, which renames them to the keys by which the list finds a row and an input.
 */
import type { ComponentProps } from 'react';
import { getLabelText } from '../../../components/formControls/control/getLabelText';
import { InputGroupsList } from '../../../components/formControls/inputs/InputGroupsList';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { readRowErrors } from './readRowErrors';

/**
 * Taken from the component, so the value and settings types below follow the props of the list.
 */
type ListProps = ComponentProps<typeof InputGroupsList>;

/** A field for rows that all have the same inputs, which the page defines. */
export const RenderInputGroupsListComp = buildFieldComponent<
  ListProps['rows'],
  Partial<Pick<ListProps, 'configItems' | 'maxRows' | 'isRemoveLastRowOnClear'>>
>({
  name: 'RenderInputGroupsListComp',
  isCustomReadOnlyView: true,
  // The title is left out unless `displayLabel` is set. Errors are read only while `input.error`
  // is set, otherwise the list gets null.
  Component: ({ input, settings, fieldModel }) => (
    <FieldParts fieldModel={fieldModel} isToldInFull>
      <InputGroupsList
        title={input.displayLabel ? getLabelText(input.label) : undefined}
        rows={input.value}
        configItems={settings.configItems ?? []}
        maxRows={settings.maxRows}
        isRemoveLastRowOnClear={settings.isRemoveLastRowOnClear}
        isDisabled={input.disabled}
        isReadOnly={input.isReadOnly}
        errors={input.error ? readRowErrors(fieldModel) : null}
        onChange={input.onChange}
      />
    </FieldParts>
  ),
});
