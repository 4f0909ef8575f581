/*
 * Wraps the combo box as a form field and derives its read-only text from the same options that
 * the user chooses from.
 */
import type { ComponentProps } from 'react';
import { SimpleComboBox } from '../../../components/comboBoxes/SimpleComboBox';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { findLabel } from '../findLabel';

type ComboProps = ComponentProps<typeof SimpleComboBox>;
type ComboSettings = Pick<
  ComboProps,
  | 'isDisplayLabel'
  | 'maxlength'
  | 'options'
  | 'isHighlight'
  | 'labelFieldName'
  | 'valueFieldName'
  | 'renderOption'
  | 'id'
> & { allowNew?: boolean };

export const RenderSimpleComboBoxComp = buildFieldComponent<ComboProps['value'], ComboSettings>({
  name: 'RenderSimpleComboBoxComp',
  formatReadOnlyValue(value, { _display }) {
    const settings: ComboSettings = _display?.uiTypeProps ?? {};
    // Since `||` is used, an empty label counts as not found. If no option matches the value
    // "Night", the text is "Night" with `allowNew` and empty without it.
    const { options, labelFieldName, valueFieldName, allowNew } = settings;
    // A new value that the user has typed isn't part of the options.
    return findLabel(value, options, labelFieldName, valueFieldName) || (allowNew ? value : '');
  },
  // Settings are passed by name, so others in the object don't reach the combo box. `allowNew` is
  // called `isAllowNew` there.
  Component: ({ input, settings: { allowNew, isDisplayLabel, ...settings } }) => (
    <SimpleComboBox
      {...input}
      isDisplayLabel={isDisplayLabel}
      isAllowNew={allowNew}
      maxlength={settings.maxlength}
      options={settings.options}
      isHighlight={settings.isHighlight}
      labelFieldName={settings.labelFieldName}
      valueFieldName={settings.valueFieldName}
      renderOption={settings.renderOption}
      id={settings.id}
    />
  ),
});
