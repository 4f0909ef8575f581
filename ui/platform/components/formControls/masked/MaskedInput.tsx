import type { ChangeEvent, Ref } from 'react';
import { BaseInput } from '../baseInput/BaseInput';
import type { BaseInputProps, FieldElement } from '../baseInput/BaseInputProps';
import { BASES } from '../baseInput/baseInputConstants';
import { DEFAULT_INPUT_ATTRIBUTES } from '../control/inputUtils';
import { useKeypad } from '../keypad/useKeypad';
import type { Mask } from '../masks/Mask';
import { useMask } from './useMask';
import type { TypedValue } from './useTypedValue';
import './MaskedInput.css';

interface MaskedInputProps extends Omit<BaseInputProps, 'base' | 'value' | 'onChange'> {
  mask: Mask;
  typed: TypedValue;
  /** Whether the page's own keypad types into the field on phones and tablets. */
  hasKeypad?: boolean;
  inputRef?: Ref<FieldElement>;
  /** Another ref to the input, for components that pass this prop instead of `inputRef`. */
  onSetInput?: Ref<FieldElement>;
}

/**
 * A field whose text is controlled by a mask and represents a value. A field with a keypad counts as left
 * when the keypad closes, and its `onBlur` isn't called.
 */
export function MaskedInput({ mask, typed, hasKeypad, ...props }: MaskedInputProps) {
  const inputRef = useMask(mask, typed, props.inputRef, props.onSetInput);
  const { isReadOnly, isDisabled } = props;
  const keypad = useKeypad({
    mask,
    onComplete: typed.settle,
    isOff: !hasKeypad || isReadOnly || isDisabled,
  });
  return (
    <>
      <BaseInput
        {...props}
        base={BASES.INPUT_TEXT}
        value={typed.text}
        inputAttrs={{
          ...DEFAULT_INPUT_ATTRIBUTES,
          ...props.inputAttrs,
          ...(keypad.isUsed && {
            readOnly: 'readonly',
            inputMode: 'none',
            'aria-haspopup': 'dialog',
          }),
        }}
        onSetInputRef={inputRef}
        onChange={({ target, nativeEvent }: ChangeEvent<FieldElement>) =>
          typed.type(target.value, (nativeEvent as InputEvent).isComposing)
        }
        onClick={(event) => {
          keypad.open(event.currentTarget);
          props.onClick?.(event);
        }}
        onKeyDown={(event) => {
          keypad.handleKeyDown(event);
          // Reports the typed value on Enter, which may submit the form.
          if (event.key === 'Enter' && !event.nativeEvent.isComposing) typed.settle(false);
          props.onKeyDown?.(event);
        }}
        onBlur={(event) => {
          keypad.handleBlur(event);
          if (keypad.isUsed) return;
          typed.settle();
          props.onBlur?.(event);
        }}
      />
      {keypad.keypad}
    </>
  );
}
