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
  /** All but the last four characters can be hidden, and an eye shows them. */
  enabled?: boolean;
  /** The eye works. */
  canMask?: boolean;
  /** It works in a disabled field, too. */
  canUnmaskDisabled?: boolean;
  /** Hides the text when the field is left, instead of when the text is complete. */
  isMaskingEnabledOnBlur?: boolean;
  /** There is no eye. */
  isEyeHidden?: boolean;
}

/** A mask that knows whole texts, too. */
export interface TextMask extends Mask {
  readonly length: number;
  readonly isNumeric: boolean;
  /** How a field shows a value. */
  format(value: string): string;
}

export interface HideableInputProps extends InputProps<string> {
  /** The value comes hidden. One with a "*" in it always does. */
  mask?: boolean;
  masking?: Masking;
  placeholder?: string;
  /** Names the eye. */
  buttonAriaLabel?: string;
}

/** Draws a text that can be hidden from others. Any change to a hidden one begins another. */
export function HideableInput({
  textMask: mask,
  hide = getMaskedValue,
  ...props
}: HideableInputProps & { textMask: TextMask; hide?: (text: string) => string }) {
  const { name = '', masking = {} } = props;
  const { enabled, isMaskingEnabledOnBlur: isHiddenOnLeaving } = masking;
  const [isEyeClosed, setIsEyeClosed] = useState(true);
  const [isForeign, setIsForeign] = useFollowedValue(props.mask);
  /** What was typed over last. An undo brings the stars back, and means the number behind them. */
  const [covered, setCovered] = useState({ stars: '', value: '' });
  const typed = useTypedValue({
    // Some records have digits as a number.
    value: String(props.value ?? ''),
    write: (value) => (value.includes('*') ? value : mask.format(value)),
    read(text, before) {
      // Stars are part of no number.
      if (!text.includes('*')) return text;
      return text === covered.stars ? covered.value : before;
    },
    report: (value) => callOnChange(value, { onChange: props.onChange, name }),
  });

  const [given, setGiven] = useState(props.value);
  if (given !== props.value) {
    setGiven(props.value);
    // It may be another person's.
    if (!typed.isTyping) setIsEyeClosed(true);
  }

  const { text } = typed;
  const isSecret = isForeign || text.includes('*');
  const isWhole = isHiddenOnLeaving || text.length >= mask.length;
  const isHidden = enabled && isEyeClosed && isWhole && !isSecret;
  const shown = isHidden ? hide(text) : text;
  const ownMask: Mask = {
    edit(change) {
      // What was copied from a hidden number is only the end of it.
      if (change.inserted.includes('*')) return null;
      // A text that can't be read can only be replaced.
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

/** It is off for a number that isn't known here, too. */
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
