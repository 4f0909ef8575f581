import type { ComponentProps } from 'react';
import { bindToForm } from '../formControls/control/bindToForm';
import type { ComboValue } from './comboBoxUtils';
import { SimpleComboBox, type SimpleComboBoxProps } from './SimpleComboBox';

/** A combobox that is bound to a form. */
export class SimpleComboBoxControl extends bindToForm<ComboValue, SimpleComboBoxProps>(
  'SimpleComboBoxControl',
  SimpleComboBox,
) {}
export type SimpleComboBoxControlProps = ComponentProps<typeof SimpleComboBoxControl>;
