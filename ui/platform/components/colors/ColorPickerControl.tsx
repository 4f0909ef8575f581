/*
 * Renders the text input in which a hexadecimal colour is typed. `readHexColor` normalizes the
 * incoming value, `hexColorMask` filters each edit, and `completeHexColor` turns the typed text
 * into the colour that `onChange` gets once the text is settled.
 */
import type { FocusEvent, KeyboardEvent } from 'react';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import type { IconsConfig } from '../formControls/baseInput/iconBuilders';
import { TextInput, type TextInputProps } from '../formControls/inputs/TextInput';
import { useMask } from '../formControls/masked/useMask';
import { useTypedValue } from '../formControls/masked/useTypedValue';
import { completeHexColor, hexColorMask, readHexColor } from './hexColorMask';

/** All further props go to the text input. */
export interface ColorPickerControlProps extends Omit<TextInputProps, 'onChange'> {
  /** Icons beside the text. */
  iconsConfig?: IconsConfig;
  onChange?: (color: string) => void;
}

/** A text field for a colour: "#" and six digits. Missing digits are added when the user leaves it. */
export function ColorPickerControl({
  value,
  iconsConfig,
  inputRef,
  onChange,
  onBlur,
  onKeyDown,
  ...others
}: ColorPickerControlProps) {
  // A stored "abc" comes in as "#AABBCC", while "red" isn't valid and comes in as an empty text.
  const typed = useTypedValue({
    value: readHexColor(value),
    write: (color) => color,
    read: completeHexColor,
    isReportedLate: true,
    report: (color) => onChange?.(color),
  });
  return (
    <TextInput
      {...others}
      componentName="ColorPickerControl"
      value={typed.text}
      placeholder="#000000"
      customIconsConfig={iconsConfig}
      inputRef={useMask(hexColorMask, typed, inputRef)}
      onChange={(text) => typed.type(text)}
      onBlur={(event: FocusEvent<FieldElement>) => {
        // Settles first, so that the caller's `onBlur` runs after the typed text was completed.
        typed.settle();
        onBlur?.(event);
      }}
      onKeyDown={(event: KeyboardEvent<FieldElement>) => {
        // While an input method is composing, Enter only confirms the composition and must not
        // complete the colour.
        if (event.key === 'Enter' && !event.nativeEvent.isComposing) typed.settle();
        onKeyDown?.(event);
      }}
    />
  );
}
ColorPickerControl.displayName = 'ColorPickerControl';
