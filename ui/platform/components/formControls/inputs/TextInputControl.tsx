import type { ComponentProps } from 'react';
import { bindToForm } from '../control/bindToForm';
import { checkText } from '../control/checks';
import { scrollAfterFocus } from './scrollAfterFocus';
import { TextInput, type TextInputProps } from './TextInput';

/** A text input that is bound to a form, and checks email addresses. */
export class TextInputControl extends bindToForm<string, TextInputProps>(
  'TextInputControl',
  scrollAfterFocus(TextInput),
  checkText,
) {}
export type TextInputControlProps = ComponentProps<typeof TextInputControl>;

export { TextInputControl as TextInputUnifiedControl };
