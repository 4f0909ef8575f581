import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { getMaskedValue } from '../../../core/text/stringUtils';
import { buildEyeIcon } from '../baseInput/buildEyeIcon';
import { type IconsConfig, mergeIconsConfig } from '../baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { getLabelText } from '../control/getLabelText';
import { callOnChange } from '../control/inputUtils';
import { MaskedInput } from '../masked/MaskedInput';
import { useTypedValue } from '../masked/useTypedValue';
import type { Mask } from '../masks/Mask';
import '../texts';

export interface Masking {
  /** Whether all but the last four characters can be hidden. A button with an eye shows them. */
  enabled?: boolean;
  /** Whether the button with an eye, which shows the hidden text, is enabled. */
  canMask?: boolean;
  /** Whether the button that shows the hidden text also works in a disabled field. */
  canUnmaskDisabled?: boolean;
  /** Whether the text is hidden when the field is left, instead of when the text is complete. */
  isMaskingEnabledOnBlur?: boolean;
  /** Whether the field lacks the button with an eye, which shows the hidden text. */
  isEyeHidden?: boolean;
}

/** A mask that can also format whole values. */
export interface TextMask extends Mask {
  readonly length: number;
  readonly isNumeric: boolean;
  /** Formats a value as the field shows it. */
  format(value: string): string;
}

export interface HideableInputProps extends InputProps<string> {
  /** Whether the service sends the value hidden. A value that contains "*" always counts as hidden. */
  mask?: boolean;
  masking?: Masking;
  placeholder?: string;
  /** The accessible name of the button that shows the hidden text. */
  buttonAriaLabel?: string;
}

/** An input whose text can be hidden. Any change to a hidden text begins a new text. */
export function HideableInput({
  textMask: mask,
  hide = getMaskedValue,
  ...props
}: HideableInputProps & { textMask: TextMask; hide?: (text: string) => string }) {
  const { name = '', masking = {} } = props;
  const { enabled, isMaskingEnabledOnBlur: isHiddenOnLeaving } = masking;
  const [isEyeClosed, setIsEyeClosed] = useState(true);
  const [isForeign, setIsForeign] = useFollowedValue(props.mask);
  /** The hidden text that was last typed over, and its value. An undo restores both. */
  const [covered, setCovered] = useState({ stars: '', value: '' });
  const typed = useTypedValue({
    // Converts the value to text, since some records have a number.
    value: String(props.value ?? ''),
    write: (value) => (value.includes('*') ? value : mask.format(value)),
    read(text, before) {
      // A text without stars is the value itself, since stars stand only for hidden characters.
      if (!text.includes('*')) return text;
      return text === covered.stars ? covered.value : before;
    },
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  const [given, setGiven] = useState(props.value);
  if (given !== props.value) {
    setGiven(props.value);
    // Hides a value that the user hasn't typed, since it may belong to another employee.
    if (!typed.isTyping) setIsEyeClosed(true);
  }

  const { text } = typed;
  const isSecret = isForeign || text.includes('*');
  const isWhole = isHiddenOnLeaving || text.length >= mask.length;
  const isHidden = enabled && isEyeClosed && isWhole && !isSecret;
  const shown = isHidden ? hide(text) : text;
  const ownMask: Mask = {
    edit(change) {
      // Refuses a pasted text with stars, which was copied from a hidden number.
      if (change.inserted.includes('*')) return null;
      // A hidden text can only be replaced as a whole.
      return mask.edit(isHidden || isSecret ? { ...change, text: '', start: 0, end: 0 } : change);
    },
    complete: mask.complete,
  };

  return (
    <MaskedInput
      componentName="PatternInput"
      {...toFieldProps(props)}
      name={name}
      mask={ownMask}
      typed={{
        ...typed,
        text: shown,
        type(next, isComposing) {
          if (shown.includes('*')) setCovered({ stars: shown, value: typed.value });
          if (isHiddenOnLeaving) setIsEyeClosed(false);
          setIsForeign(false);
          typed.type(next, isComposing);
        },
      }}
      placeHolder={props.placeholder}
      inputAttrs={{ inputMode: mask.isNumeric ? 'numeric' : undefined }}
      iconsConfig={mergeIconsConfig({
        customConfig: props.customIconsConfig,
        componentConfig:
          enabled && !masking.isEyeHidden
            ? buildEye(props, { isClosed: isEyeClosed, isSecret }, () =>
                setIsEyeClosed(!isEyeClosed),
              )
            : null,
      })}
      onBlur={(event) => {
        if (isHiddenOnLeaving) setIsEyeClosed(true);
        props.onBlur?.(event);
      }}
    />
  );
}

/** Builds the button that shows a hidden text. It is disabled if the service has hidden the value. */
function buildEye(
  props: HideableInputProps,
  { isClosed, isSecret }: { isClosed: boolean; isSecret?: boolean },
  onClick: () => void,
): IconsConfig {
  const { masking = {}, disabled, isDisabled, label } = props;
  const isReachable = masking.canUnmaskDisabled || !(disabled || isDisabled);
  const eye = buildEyeIcon({
    isCanMask: masking.canMask && isReachable && !isSecret,
    isMaskIconToggle: isClosed,
    ariaLabel:
      props.buttonAriaLabel || localize('core.icons.showAriaLabel', { name: getLabelText(label) }),
    onClick,
  });
  return { right: { icons: [eye] } };
}
