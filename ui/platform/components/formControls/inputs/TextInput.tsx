import { localize } from '@tovu/i18n';
import { type ChangeEvent, type FormEvent, memo, type ReactElement } from 'react';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { Device } from '../../../core/shell/Device';
import { BaseInput } from '../baseInput/BaseInput';
import { BASES, type Base } from '../baseInput/baseInputConstants';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { buildEyeIcon } from '../baseInput/buildEyeIcon';
import { buildClearIcon } from '../baseInput/ClearIcon';
import {
  type IconItem,
  type IconsConfig,
  mergeIconsConfig,
  SimpleIconBuilder,
} from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { getLabelText } from '../control/getLabelText';
import { callOnChange, DEFAULT_INPUT_ATTRIBUTES } from '../control/inputUtils';
import { limitText } from './limitText';
import '../texts';

const BASE_OF_TYPE = {
  text: BASES.INPUT_TEXT,
  email: BASES.INPUT_EMAIL,
  tel: BASES.INPUT_TEL,
  search: BASES.INPUT_SEARCH,
  password: BASES.INPUT_PASSWORD,
} as const satisfies Record<string, Base>;

export interface TextInputProps extends InputProps<string>, TextInputIconProps {
  type?: keyof typeof BASE_OF_TYPE;
  placeholder?: string;
  readonly?: boolean;
  /** Whether only the input element is read-only, while the field looks and acts like an editable one. */
  isReadOnlyActive?: boolean;
  maxlength?: number;
  /** What the browser may fill in. By default nothing, or a new password. */
  autoComplete?: string;
  disablePaste?: boolean;
}

function TextInputView(props: TextInputProps) {
  const { type = 'text', name = '', maxlength, isReadOnlyActive } = props;
  const value = props.value ?? '';
  const [input, setInput] = useSharedRef(props.inputRef);
  const base = BASE_OF_TYPE[type];
  if (!base) throw new Error('TextInput: unknown input type');

  const report = (text: string) => callOnChange(text, { onChange: props.onChange, name });
  const clear = () => {
    report('');
    input.current?.focus();
  };
  const isReadOnly = props.isReadOnly || props.readonly;

  return (
    <BaseInput
      componentName="TextInputControl"
      {...toFieldProps(props)}
      base={base}
      name={name}
      value={value}
      placeHolder={props.placeholder}
      isReadOnly={isReadOnly && !isReadOnlyActive}
      inputAttrs={{
        ...DEFAULT_INPUT_ATTRIBUTES,
        ...(type === 'password' && { autoComplete: 'new-password' }),
        ...(props.autoComplete && { autoComplete: props.autoComplete }),
        ...(maxlength && { maxLength: maxlength }),
        ...((isReadOnly || isReadOnlyActive) && { readOnly: 'readonly' }),
      }}
      iconsConfig={mergeIconsConfig({
        customConfig: props.customIconsConfig,
        componentConfig: buildTextInputIcons(props, clear),
      })}
      onSetInputRef={setInput}
      onChange={({ target }: ChangeEvent<HTMLInputElement>) => {
        if (target.value !== value) report(target.value);
      }}
      onInput={(event: FormEvent<HTMLInputElement>) => {
        const { currentTarget } = event;
        // Limits the text here, since some Android keyboards ignore the element's `maxlength`.
        if (maxlength && Device.mobile && Device.droid) {
          const allowed = limitText(value, currentTarget.value, maxlength);
          if (allowed !== currentTarget.value) currentTarget.value = allowed;
        }
        props.onInput?.(event);
      }}
      onPaste={(event) => {
        if (props.disablePaste) event.preventDefault();
        else props.onPaste?.(event);
      }}
    />
  );
}
TextInputView.displayName = 'TextInput';

/** A text input with a single line. It has no state, but shows the `value` of its props. */
export const TextInput = Object.assign(memo(TextInputView), baseInputStatics);

interface TextInputIconProps {
  /** Whether the field has a button that clears it while it contains text. */
  isClearable?: boolean;
  /** Whether there is a document icon before the text. */
  leftIcon?: boolean;
  /** Whether the parent component masks the value. `renderEyeIcon` returns a wrapped button to show it. */
  isMaskedControl?: boolean;
  renderEyeIcon?: () => ReactElement<{ children: ReactElement<object> }>;
}
type OwnerProps = TextInputIconProps & InputProps<string>;

/** The icons that a text input brings itself. */
function buildTextInputIcons(props: OwnerProps, clear: () => void): IconsConfig {
  const right: IconItem[] = [];
  if (props.isMaskedControl) {
    const ariaLabel = localize('core.icons.showAriaLabel', { name: getLabelText(props.label) });
    right.push(buildEyeIcon({ ...props.renderEyeIcon?.().props.children.props, ariaLabel }));
  } else if (props.isClearable && props.value && !props.isReadOnly) {
    right.push(buildClearIcon({ onClick: clear, isDisabled: props.disabled }));
  }
  const document = new SimpleIconBuilder().setId('leftIcon').setIconName('icon-document');
  return {
    ...(right.length && { right: { icons: right } }),
    ...(props.leftIcon && { left: { icons: [document.build()] } }),
  };
}
