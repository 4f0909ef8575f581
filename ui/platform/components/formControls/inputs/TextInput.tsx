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
  /** Only the element is read-only; the field looks and acts like one that can be changed. */
  isReadOnlyActive?: boolean;
  maxlength?: number;
  /** What the browser may fill in. Without it that is nothing, or a new password. */
  autoComplete?: string;
  disablePaste?: boolean;
}

function DrawnTextInput(props: TextInputProps) {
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
        // Some keyboards of Android don't know of the element's limit.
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
DrawnTextInput.displayName = 'TextInput';

/** One line of text. It keeps none itself: what its owner gives is what it shows. */
export const TextInput = Object.assign(memo(DrawnTextInput), baseInputStatics);

interface TextInputIconProps {
  /** Offers to empty the field while it holds text. */
  isClearable?: boolean;
  /** A document before the text. */
  leftIcon?: boolean;
  /** The owner shows the value masked; `renderEyeIcon` gives an element around its eye button. */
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
