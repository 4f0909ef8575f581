/*
 * Builds the password fields: a plain one, and those for the current, the new and the confirmed
 * password. All of them turn field state and settings into `PasswordInput` props through
 * `readPassword`, and differ in where their errors come from. The current and the new password
 * also report their state to `PasswordValidationContext` from effects, so the screen around them
 * can react. The new password is checked against its configured rules on each render, and nothing
 * but the visibility of the rules is kept as state.
 */
import { use, useEffect, useMemo, useRef } from 'react';
import {
  PasswordInput,
  type PasswordInputProps,
} from '../../../components/formControls/password/PasswordInput';
import { PasswordValidationContext } from '../../../components/formControls/password/PasswordValidationContext';
import { PasswordMessageStatus } from '../../../components/formControls/password/passwordMessageStatus';
import { useConfirmPasswordField } from '../../../components/formControls/password/useConfirmPasswordField';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { applyPasswordRules, createPasswordRules, type PasswordRulesConfig } from './passwordRules';
import { useMessageListVisibility } from './useMessageListVisibility';

interface PasswordSettings {
  /** Makes the input read-only even if the field can be edited. */
  readonly?: boolean;
  /**
   * Settings spell this in lower case; `readPassword` passes it on as `maxLength`.
   */
  maxlength?: number;
  placeholder?: string;
}

/** The props that all password fields share. */
const readPassword = ({
  input,
  settings,
}: RendererProps<string, PasswordSettings>): PasswordInputProps => ({
  name: input.name,
  value: input.value,
  label: input.label,
  isDisplayLabel: input.displayLabel,
  isDisabled: input.disabled,
  isReadOnly: input.isReadOnly || settings.readonly,
  isRequired: input.required,
  underneathText: input.underneathText,
  maxLength: settings.maxlength,
  placeholder: settings.placeholder,
  onChange: input.onChange,
});

/**
 * Kept apart from `readPassword` because the new and the confirmed password work out their errors
 * differently.
 */
const readErrors = ({ input }: RendererProps<string, PasswordSettings>) => ({
  isHasError: input.error,
  errors: input.errors,
  isErrorIconShown: input.isErrorIconShown,
});

export const RenderPasswordInputComp = buildFieldComponent<string, PasswordSettings>({
  name: 'RenderPasswordInputComp',
  isCustomReadOnlyView: true,
  Component: (props) => <PasswordInput {...readErrors(props)} {...readPassword(props)} />,
});

export const RenderCurrentPasswordInputWithValidationComp = buildFieldComponent<
  string,
  PasswordSettings
>({
  name: 'RenderCurrentPasswordInputWithValidationComp',
  isCustomReadOnlyView: true,
  Component: function CurrentPassword(props) {
    const { updateCurrentPasswordEmptyStatus: tellIsEmpty } = use(PasswordValidationContext);
    // Null, undefined and an empty text all count as empty.
    const isEmpty = !props.input.value;
    // Reports after rendering, since a component must not update another one while it renders.
    // Typing `a` and then `ab` reports `false` once, as `isEmpty` changes only at the first
    // letter.
    useEffect(() => tellIsEmpty(isEmpty), [isEmpty, tellIsEmpty]);
    return <PasswordInput isCurrent {...readErrors(props)} {...readPassword(props)} />;
  },
});

export const RenderConfirmPasswordInputWithValidationComp = buildFieldComponent<
  string,
  PasswordSettings
>({
  name: 'RenderConfirmPasswordInputWithValidationComp',
  isCustomReadOnlyView: true,
  Component: function ConfirmPassword(props) {
    // `readPassword` is spread last below, so it wins wherever the hook returns a prop of the same
    // name.
    const { confirmFieldProps } = useConfirmPasswordField(props);
    return <PasswordInput {...confirmFieldProps} {...readPassword(props)} />;
  },
});

/**
 * `messages` holds the configuration of the rules, not texts. The error flags let a form mark the
 * password as wrong even if it meets its rules.
 */
type NewPasswordSettings = PasswordSettings &
  Pick<
    PasswordInputProps,
    'isHasError' | 'isErrorIconShown' | 'isInformationHidden' | 'lastUsedPasswordsCount'
  > & { messages?: PasswordRulesConfig };

/**
 * Runs the rules on the current value, tells the context whether the password can be used, and
 * shows unmet rules either as a list or as errors.
 */
function NewPassword(props: RendererProps<string, NewPasswordSettings>) {
  const { input, settings } = props;
  const value = input.value ?? '';
  const isFixed = input.disabled || input.isReadOnly || settings.readonly;
  // Rules are rebuilt only when `messages` is another object, so a form that creates it anew for
  // each render loses this saving.
  const validationRules = useMemo(
    () => createPasswordRules(settings.messages),
    [settings.messages],
  );
  const { messages, isHasError, isErrorIconShown } = applyPasswordRules({
    // The user can't correct a read-only password, so it isn't checked.
    validationRules: isFixed ? [] : validationRules,
    value,
    isHasError: settings.isHasError || input.error,
    isErrorIconShown: settings.isErrorIconShown || input.isErrorIconShown,
  });
  const { updateNewPasswordErrorStatus: tellHasError } = use(PasswordValidationContext);
  // Emptiness is tested separately because `applyPasswordRules` doesn't mark an empty password as
  // wrong. With 3 to 9 characters required, an empty text is unfit and `four` is fit.
  const isUnfit = !value || isHasError;
  useEffect(() => tellHasError(isUnfit), [isUnfit, tellHasError]);

  // Must be attached to the input below: the blur handler of `useMessageListVisibility` throws if
  // the ref is empty.
  const ref = useRef<HTMLDivElement>(null);
  const visibility = useMessageListVisibility({ ref });
  // An empty password fails every configured rule, so without the test of `value` an untouched
  // field would list them all as errors.
  const unmet = messages.filter(({ type }) => value && type === PasswordMessageStatus.ERROR);
  return (
    <PasswordInput
      {...readPassword(props)}
      {...visibility}
      ref={ref}
      messages={messages}
      isHasError={isHasError}
      isErrorIconShown={isErrorIconShown}
      // While the list of rules is hidden, the rules that aren't met are shown as errors.
      errors={
        visibility.isMessageListVisible
          ? input.errors
          : [...input.errors, ...unmet.map(({ text }) => text)]
      }
      isInformationHidden={settings.isInformationHidden}
      lastUsedPasswordsCount={settings.lastUsedPasswordsCount}
    />
  );
}

export const RenderNewPasswordInputWithValidationComp = buildFieldComponent<
  string,
  NewPasswordSettings
>({
  name: 'RenderNewPasswordInputWithValidationComp',
  isCustomReadOnlyView: true,
  Component: NewPassword,
});
