/*
 * Defines the fields in which a user chooses: checkbox, radio button, toggle, checkbox group,
 * radio button group and single select. The checkbox, the radio button and the two groups draw
 * their own read-only view, so they pass the read-only state on to their controls. The toggle and
 * the select instead supply a formatter that turns the value into text. Radio button groups also
 * place explanations beside the group label and single options, for which they use a field builder
 * without a tooltip.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps, ReactNode } from 'react';
import { isEmptyValue } from '../../../components/formControls/control/checks';
import { InputsGroup } from '../../../components/formControls/inputs/InputsGroup';
import {
  ContextInfoWithTooltip,
  type ContextInfoWithTooltipProps,
} from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { CheckBoxGroup } from '../../../components/selection/CheckBoxGroup';
import { FORM_ERROR_CLASS } from '../../../components/selection/ChoiceInput';
import { DescribedChoice } from '../../../components/selection/DescribedChoice';
import { RadioButton } from '../../../components/selection/RadioButton';
import {
  SelectUnified,
  type SelectUnifiedProps,
} from '../../../components/selection/SelectUnified';
import { Toggle2, type Toggle2Props } from '../../../components/selection/Toggle2';
import {
  buildFieldComponent,
  buildFieldComponentWithoutTooltip,
} from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { findAnswer, type ListSettings } from '../findLabel';
import './texts';
import '../../../components/selection/texts';

type Checked = boolean | null;

/** The props that a checkbox and a radio button share. */
const readChoice = ({ input, fieldModel }: RendererProps<Checked>) => ({
  name: input.name,
  label: input.label,
  required: input.required,
  disabled: input.disabled,
  readOnly: input.isReadOnly,
  error: input.error,
  errorClass: FORM_ERROR_CLASS,
  checked: input.value,
  modifiers: fieldModel._display?.modifiers,
  onChange: input.onChange,
});

/**
 * With a custom read-only view, the same checkbox is rendered in both states, and readChoice tells
 * it whether it is read-only.
 */
export const RenderCheckBoxComp = buildFieldComponent<Checked>({
  name: 'RenderCheckBoxComp',
  isCustomReadOnlyView: true,
  // The errors go to the wrapper, which shows them with the choice; the checkbox itself only gets
  // the error flag and class.
  Component: (props) => (
    <DescribedChoice errors={props.input.errors}>
      <CheckBox {...readChoice(props)} trackingId={props.fieldModel._display?.trackingId} />
    </DescribedChoice>
  ),
});

export const RenderRadioInputComp = buildFieldComponent<Checked>({
  name: 'RenderRadioInputComp',
  isCustomReadOnlyView: true,
  // The field's value is passed twice: readChoice sets it as checked, and here it is also the
  // button's value.
  Component: (props) => (
    <DescribedChoice errors={props.input.errors}>
      <RadioButton {...readChoice(props)} value={props.input.value} />
    </DescribedChoice>
  ),
});

export const RenderToggleComp = buildFieldComponent<
  Checked,
  Pick<Toggle2Props, 'labelPos' | 'size'>
>({
  name: 'RenderToggleComp',
  // A toggle without an answer stays null or undefined, so it isn't shown as "No". Only a real
  // false gives that text.
  formatReadOnlyValue: (value) =>
    value === null || value === undefined ? value : localize(value ? 'core.yes' : 'core.no'),
  // If the label is hidden, the toggle gets it as a title instead, so that its meaning can still
  // be found. The title is made from the display label with toString, since a title has to be
  // text. Without an error, aria-invalid is undefined and the attribute is left out.
  Component: ({ input, settings: { labelPos, size }, fieldModel }) => (
    <DescribedChoice errors={input.errors}>
      <Toggle2
        name={input.name}
        label={input.displayLabel ? input.label : undefined}
        title={input.displayLabel ? undefined : fieldModel._display?.label?.toString()}
        required={input.required}
        disabled={input.disabled}
        aria-invalid={input.error || undefined}
        checked={input.value}
        toggleTrackingId={fieldModel._display?.toggleTrackingId}
        labelPos={labelPos}
        size={size}
        onChange={input.onChange}
      />
    </DescribedChoice>
  ),
});

type GroupProps = ComponentProps<typeof CheckBoxGroup>;

/**
 * The value is an object with the options' names as keys, such as { early: true }, and not a list
 * of the selected names.
 */
export const RenderCheckboxGroupComp = buildFieldComponent<
  GroupProps['groupValue'],
  Partial<Pick<GroupProps, 'options' | 'isHorizontalAlignment'>>
>({
  name: 'RenderCheckboxGroupComp',
  isCustomReadOnlyView: true,
  // A missing value becomes an empty object and missing options an empty list, so the group can
  // render before the field is filled.
  Component: ({ input, settings: { options = [], isHorizontalAlignment } }) => (
    <CheckBoxGroup
      groupName={input.name}
      groupValue={input.value ?? {}}
      groupLabel={input.label}
      options={options}
      isHorizontalAlignment={isHorizontalAlignment}
      isRequired={input.required}
      isReadOnly={input.isReadOnly}
      isEnabled={!input.disabled}
      errorTexts={input.errors}
      onChange={input.onChange}
    />
  ),
});

type Explanation = Pick<
  ContextInfoWithTooltipProps,
  'textTitle' | 'text' | 'iconType' | 'isDisabled' | 'trackingId'
>;

/**
 * The settings of a radio button group. Values can have any type, since isChosen compares them as
 * texts if they aren't identical.
 */
interface RadioSettings {
  options?: readonly {
    label?: ReactNode;
    value?: unknown;
    /**
     * Explains this option alone. It is off while the field is read-only, unless it sets
     * isDisabled itself.
     */
    tooltip?: Explanation;
    trackingId?: string;
  }[];
  isHorizontalAlignment?: boolean;
  /**
   * Explains the whole group, beside its label. A plain text is short for an explanation with only
   * that text.
   */
  contextInfoTooltip?: string | Explanation;
}

/** Whether an option is selected. Ids can be numbers or texts; an empty value has to be identical. */
const isChosen = (option: unknown, value: unknown) =>
  option === value || (!isEmptyValue(value) && String(option) === String(value));

/** Shows an explanation beside the content, if there is one. */
function explain(content: ReactNode, info?: string | Explanation, isOff?: boolean) {
  // Without an explanation, the content is returned unwrapped.
  if (!info) return content;
  // The isOff argument is only the default for isDisabled: an explanation that sets isDisabled to
  // false stays on even if isOff is true. A plain text can't set it, so isOff decides there.
  const {
    textTitle,
    text,
    iconType,
    trackingId,
    isDisabled = isOff,
  } = typeof info === 'string' ? ({ text: info } as Explanation) : info;
  return (
    <ContextInfoWithTooltip
      textTitle={textTitle}
      text={text}
      iconType={iconType}
      trackingId={trackingId}
      isDisabled={isDisabled}
    >
      {content}
    </ContextInfoWithTooltip>
  );
}

/**
 * The builder without a tooltip is used because the component places contextInfoTooltip itself,
 * beside the group label.
 */
export const RenderRadioButtonGroupComp = buildFieldComponentWithoutTooltip<unknown, RadioSettings>(
  {
    name: 'RenderRadioButtonGroupComp',
    isCustomReadOnlyView: true,
    // This function gets the field model and not the settings, so it reads the alignment from
    // uiTypeProps. The component below sets the same class on the group of inputs.
    getClassModificator: ({ _display }) =>
      _display?.uiTypeProps?.isHorizontalAlignment ? 'm-row' : undefined,
    // The group's explanation needs a label to stand beside, so without a label it isn't shown.
    // The option values need distinct texts, as these are the React keys: 1 and "1" in one list
    // would clash, and isChosen would select both. A stored "1" selects the option 1, and choosing
    // an option stores its value in the option's own type.
    Component: ({ input, settings }) => (
      <InputsGroup
        groupLabel={input.label && explain(input.label, settings.contextInfoTooltip)}
        errors={input.errors}
        modifiers={{ 'm-required': input.required, 'm-row': settings.isHorizontalAlignment }}
      >
        {settings.options?.map(({ label, value, tooltip, trackingId }) => (
          <div key={String(value)}>
            {explain(
              <RadioButton
                name={input.name}
                label={label}
                value={value}
                checked={isChosen(value, input.value)}
                disabled={input.disabled}
                readOnly={input.isReadOnly}
                error={input.error}
                errorClass={FORM_ERROR_CLASS}
                trackingId={trackingId}
                onChange={() => input.onChange(value)}
              />,
              tooltip,
              input.isReadOnly,
            )}
          </div>
        ))}
      </InputsGroup>
    ),
  },
);

/**
 * Here the settings value and label are the names of the fields to read from each option, not a
 * value or a label themselves.
 */
type SelectSettings = ListSettings &
  Pick<SelectUnifiedProps, 'hideEmpty' | 'isAscending' | 'isLabelWrap'>;

export const RenderSingleSelectInputComp = buildFieldComponent<unknown, SelectSettings>({
  name: 'RenderSingleSelectInputComp',
  // The read-only view shows the answer that findAnswer gets from the same settings that fill the
  // list, or from none if the field has no settings.
  formatReadOnlyValue: (value, { _display }) => findAnswer(value, _display?.uiTypeProps ?? {}),
  // The list's own settings are renamed for the component: value becomes valueFieldName and label
  // becomes labelFieldName.
  Component: ({ input, settings }) => (
    <SelectUnified
      {...input}
      valueFieldName={settings.value}
      labelFieldName={settings.label}
      hideEmpty={settings.hideEmpty}
      allowEmpty={settings.allowEmpty}
      emptyLabel={settings.emptyLabel}
      emptyValue={settings.emptyValue}
      unansweredLabel={localize('core.notAnswered')}
      options={settings.options}
      isAscending={settings.isAscending}
      isLabelWrap={settings.isLabelWrap}
    />
  ),
});
