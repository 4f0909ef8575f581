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
  /** On phones the page's own keypad types into the field. */
  hasKeypad?: boolean;
  inputRef?: Ref<FieldElement>;
  /** The same, for owners that know it by this name. */
  onSetInput?: Ref<FieldElement>;
}

/**
 * A field whose text passes a mask and stands for a value. One with a keypad is left when that closes,
 * and its owner hears of no blur then.
 */
export function MaskedInput({ mask, typed, hasKeypad, ...props }: MaskedInputProps) {
  const inputRef = useMask(mask, typed.type, props.inputRef, props.onSetInput);
  const { isReadOnly, isDisabled } = props;
  const keypad = useKeypad({
    mask,
    isTyping: typed.isTyping,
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
          // A form that is submitted must not miss the value.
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
