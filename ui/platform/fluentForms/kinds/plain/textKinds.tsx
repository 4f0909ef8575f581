/*
 * Defines the fields for text: a line, an area, a link, a pattern and a read-only box. The line
 * and the area share readText, which decides whether the input is read-only and which text it then
 * shows. The link input gets a placeholder for a missing value instead, and the pattern field
 * leaves its read-only view to buildFieldComponent.
 */
import type { ReactNode } from 'react';
import { TextBox } from '../../../components/display/TextBox';
import { LinkInput, type LinkInputProps } from '../../../components/formControls/inputs/LinkInput';
import { TextAreaUnified } from '../../../components/formControls/inputs/TextAreaUnified';
import { TextInput, type TextInputProps } from '../../../components/formControls/inputs/TextInput';
import { PatternInput } from '../../../components/formControls/patterns/PatternInput';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { InputSettings } from '../../frame/fieldContract';
import { EMPTY_VALUE, getReadOnlyDisplayValue } from '../../frame/ReadOnlyField';

interface TextSettings {
  /** Makes the input read-only even if the field can be edited. */
  readonly?: boolean;
  maxlength?: number;
}

/** In a read-only input, a missing text is shown as "--". */
function readText(input: InputSettings<string>, { readonly }: TextSettings) {
  // Either source is enough to lock the input. A readonly setting of false can't unlock a field
  // that is already read-only.
  const isReadOnly = input.isReadOnly || Boolean(readonly);
  // Only a read-only input gets the display text. In an input that can be edited, "--" would look
  // like text the user had entered.
  return { isReadOnly, value: isReadOnly ? getReadOnlyDisplayValue(input.value) : input.value };
}

interface TextInputSettings
  extends TextSettings,
    Pick<
      TextInputProps,
      'type' | 'placeholder' | 'warnings' | 'isWarningIconShown' | 'isLabelWrap' | 'id'
    > {
  /**
   * Passed to the input as hasWarning; the warnings themselves are a separate setting.
   */
  hasWarnings?: boolean;
}

export const RenderTextInputComp = buildFieldComponent<string, TextInputSettings>({
  name: 'RenderTextInputComp',
  isCustomReadOnlyView: true,
  // The result of readText has to follow the input's props, because it replaces their value and
  // isReadOnly. In the other order the readonly setting would have no effect.
  Component: ({ input, settings }) => (
    <TextInput
      {...input}
      {...readText(input, settings)}
      type={settings.type}
      maxlength={settings.maxlength}
      placeholder={settings.placeholder}
      hasWarning={settings.hasWarnings}
      warnings={settings.warnings}
      isWarningIconShown={settings.isWarningIconShown}
      isLabelWrap={settings.isLabelWrap}
      id={settings.id}
    />
  ),
});

export const RenderTextAreaComp = buildFieldComponent<string, TextSettings>({
  name: 'RenderTextAreaComp',
  isCustomReadOnlyView: true,
  // As in the text input, readText comes after the input's props to override them.
  Component: ({ input, settings }) => (
    <TextAreaUnified {...input} {...readText(input, settings)} maxlength={settings.maxlength} />
  ),
});

export const RenderLinkInputComp = buildFieldComponent<
  string,
  Pick<LinkInputProps, 'inputType' | 'isActionEnabled' | 'maxlength'>
>({
  name: 'RenderLinkInputComp',
  isCustomReadOnlyView: true,
  // The component handles a missing value itself through placeholderReadOnly, so the value is
  // passed unchanged and readText isn't needed.
  Component: ({ input, settings: { inputType, isActionEnabled, maxlength } }) => (
    <LinkInput
      {...input}
      inputType={inputType}
      isActionEnabled={isActionEnabled}
      maxlength={maxlength}
      savedValue={input.value}
      placeholderReadOnly={EMPTY_VALUE}
    />
  ),
});

export const RenderPatternInputComp = buildFieldComponent<string, { pattern?: string }>({
  name: 'RenderPatternInputComp',
  // A field without a pattern setting passes an empty pattern, so PatternInput always gets a
  // string.
  Component: ({ input, settings: { pattern = '' } }) => (
    <PatternInput {...input} pattern={pattern} />
  ),
});

/** A text that the user can only read, without a label. */
export const RenderTextBoxComp = buildFieldComponent<
  string,
  { highlight?: string; isAllowCollapse?: boolean }
>({
  name: 'RenderTextBoxComp',
  isCustomReadOnlyView: true,
  additions: [],
  // A missing value is passed as an empty text. The box has no editing handler, so the value can't
  // change here.
  Component: ({ input, settings: { highlight, isAllowCollapse } }): ReactNode => (
    <TextBox value={input.value ?? ''} highlight={highlight} isAllowCollapse={isAllowCollapse} />
  ),
});
