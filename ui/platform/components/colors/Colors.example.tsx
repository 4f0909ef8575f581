import { useState } from 'react';
import { TextInput } from '../formControls/inputs/TextInput';
import { ColorBar } from './ColorBar';
import { ColorPalettePickerContainer } from './ColorPalettePickerContainer';
import { ColorPicker } from './ColorPicker';
import { ColorSelectContainer } from './ColorSelectContainer';

const row = {
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(100%, 260px), 1fr))',
  gap: '24px 16px',
} as const;

export function ColorPickers() {
  const [color, setColor] = useState('#188041');
  const [other, setOther] = useState('');
  return (
    <div style={row}>
      <ColorPicker label="Bars" color={color} onChange={setColor} />
      <ColorPicker label="Line" color={other} onChange={setOther} />
      <ColorPicker label="Not for you" color={color} isDisabled />
    </div>
  );
}

function Palette({ title, first }: { title: string; first: string }) {
  const [color, setColor] = useState(first);
  return (
    <ColorPalettePickerContainer title={title} colorValue={color} onSetColorValue={setColor} />
  );
}

export const Palettes = () => (
  <div style={{ ...row, gridTemplateColumns: 'repeat(auto-fit, minmax(min(100%, 440px), 1fr))' }}>
    <Palette title="Above the limit" first="#911800" />
    <Palette title="Near the limit" first="#3366CC" />
    <Palette title="Below the limit" first="" />
  </div>
);

export const NamedColors = () => (
  <div style={row}>
    <ColorSelectContainer label="Risk" popoverLabel="Mark as" defaultColor="YELLOW" />
    <ColorBar color="#754199">
      <TextInput label="Department" value="Warehouse 4" />
    </ColorBar>
  </div>
);
