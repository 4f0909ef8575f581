import { type FocusEvent, type KeyboardEvent, useEffect } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { useLazyRef } from '../../core/react/hooks/commonHooks';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import type { IconsConfig } from '../formControls/baseInput/iconBuilders';
import { InputCaret } from '../formControls/inputs/InputCaret';
import { TextInput, type TextInputProps } from '../formControls/inputs/TextInput';
import { addHexMark, completeHexColor, HEX_COLOR_LENGTH, isHexStart } from './hexColor';
import './ColorPicker.css';

/** All further props go to the text input. */
export interface ColorPickerControlProps extends Omit<TextInputProps, 'onChange'> {
  /** Icons beside the text. */
  iconsConfig?: IconsConfig;
  onChange?: (color: string) => void;
}

/** A colour as text: "#" and six digits, of which it fills in what is missing. */
export function ColorPickerControl({
  value,
  iconsConfig,
  inputRef,
  modifiers,
  onChange,
  onBlur,
  onKeyDown,
  ...others
}: ColorPickerControlProps) {
  const color = value ? completeHexColor(value) : '';
  const [text, setText] = useFollowedValue(color);
  const [input, setInput] = useSharedRef(inputRef);
  const caret = useLazyRef(() => new InputCaret());
  useEffect(() => () => caret.current.dispose(), [caret]);

  useEffect(() => {
    const element = input.current;
    // Refused before it is there, so that the caret and the browser's undo stay as they are.
    const refuse = (event: InputEvent) => {
      if (!(element instanceof HTMLInputElement) || !event.data) return;
      const { value: old, selectionStart, selectionEnd } = element;
      const next = old.slice(0, selectionStart ?? 0) + event.data + old.slice(selectionEnd ?? 0);
      if (!isHexStart(addHexMark(next))) event.preventDefault();
    };
    element?.addEventListener('beforeinput', refuse as EventListener);
    return () => element?.removeEventListener('beforeinput', refuse as EventListener);
  }, [input]);

  const change = (typed: string) => {
    const next = addHexMark(typed);
    if (!isHexStart(next)) return;
    const element = input.current;
    if (next !== typed && element instanceof HTMLInputElement) {
      const position = (element.selectionEnd ?? 0) + next.length - typed.length;
      element.value = next;
      caret.current.setCaret(element, position);
    }
    setText(next);
  };
  const complete = () => {
    if (text === color) return;
    const completed = completeHexColor(text);
    setText(completed);
    if (completed !== color) onChange?.(completed);
  };

  return (
    <TextInput
      {...others}
      componentName="ColorPickerControl"
      value={text}
      maxlength={HEX_COLOR_LENGTH}
      placeholder="#000000"
      modifiers={joinClassNames('c-color-text', modifiers)}
      customIconsConfig={iconsConfig}
      inputRef={setInput}
      onChange={change}
      onBlur={(event: FocusEvent<FieldElement>) => {
        complete();
        onBlur?.(event);
      }}
      onKeyDown={(event: KeyboardEvent<FieldElement>) => {
        if (event.key === 'Enter') complete();
        onKeyDown?.(event);
      }}
    />
  );
}
ColorPickerControl.displayName = 'ColorPickerControl';
