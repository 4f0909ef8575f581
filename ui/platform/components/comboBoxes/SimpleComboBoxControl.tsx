/*
 * Wraps the combobox for use in a `FormControl`, so that it takes part in the form's validation;
 * `bindTextToForm` supplies all of the behaviour.
 */
import type { ComponentProps } from 'react';
import { bindTextToForm } from '../formControls/control/bindTextToForm';
import type { ComboValue } from './comboBoxUtils';
import { SimpleComboBox, type SimpleComboBoxProps } from './SimpleComboBox';

/** A combobox that is bound to a form. */
export class SimpleComboBoxControl extends bindTextToForm<ComboValue, SimpleComboBoxProps>(
  'SimpleComboBoxControl',
  SimpleComboBox,
) {}
export type SimpleComboBoxControlProps = ComponentProps<typeof SimpleComboBoxControl>;
