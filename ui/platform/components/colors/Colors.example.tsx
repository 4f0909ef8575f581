/*
 * Shows the colour components with sample data. The pickers and palettes get their colour from
 * state here and hand changes back to it, whereas the named select keeps its own.
 */
import { useState } from 'react';
import { TextInput } from '../formControls/inputs/TextInput';
import { LayoutColumns } from '../layout/LayoutColumns';
import { ColorBar } from './ColorBar';
import { ColorPalettePickerContainer } from './ColorPalettePickerContainer';
import { ColorPicker } from './ColorPicker';
import { ColorSelectContainer } from './ColorSelectContainer';

export function ColorPickers() {
  const [color, setColor] = useState('#188041');
  // The empty text shows the picker without a colour: the swatch gets the class `m-empty`.
  const [other, setOther] = useState('');
  return (
    <LayoutColumns isForm>
      <ColorPicker label="Bars" color={color} onChange={setColor} />
      <ColorPicker label="Line" color={other} onChange={setOther} />
      <ColorPicker label="Not for you" color={color} isDisabled />
    </LayoutColumns>
  );
}

/**
 * Holds the state of one palette, so that each can change without the others.
 */
function Palette({ title, first }: { title: string; first: string }) {
  const [color, setColor] = useState(first);
  return (
    <ColorPalettePickerContainer title={title} colorValue={color} onSetColorValue={setColor} />
  );
}

/**
 * The first colour is a shade of RED, the second belongs to no base colour, and the third is
 * empty.
 */
export const Palettes = () => (
  <LayoutColumns isForm layout={2}>
    <Palette title="Above the limit" first="#911800" />
    <Palette title="Near the limit" first="#3366CC" />
    <Palette title="Below the limit" first="" />
  </LayoutColumns>
);

export const NamedColors = () => (
  <LayoutColumns isForm>
    <ColorSelectContainer label="Risk" popoverLabel="Mark as" defaultColor="YELLOW" />
    <ColorBar color="#754199">
      <TextInput label="Department" value="Warehouse 4" />
    </ColorBar>
  </LayoutColumns>
);
