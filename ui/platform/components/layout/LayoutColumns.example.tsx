/*
 * Sample forms for `LayoutColumns`, with an automatic, a fixed and a doubled number of columns,
 * and with cells that hold more than one control.
 */
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { TextInput } from '../formControls/inputs/TextInput';
import { FormGridItemCombo } from './FormGridItemCombo';
import { LayoutColumns } from './LayoutColumns';

/**
 * Keeps its own text, so that the samples can be edited. `value` is only the initial text, and
 * later changes to it are ignored.
 */
function Field({ label, value = '' }: { label?: string; value?: string }) {
  const [text, setText] = useState(value);
  return <TextInput label={label} value={text} onChange={setText} />;
}

/**
 * Shared by several samples. The elements need keys because they are in an array.
 */
const person = [
  <Field key="first" label="First name" value="Siobhán" />,
  <Field key="last" label="Last name" value="Núñez-O’Brien" />,
  <Field key="job" label="Job title" value="Shift lead" />,
  <Field key="site" label="Site" value="Gdańsk" />,
  <Field key="email" label="Email" value="siobhan@halden-voss.example" />,
];

export const Automatic = () => <LayoutColumns isForm>{person}</LayoutColumns>;

export const OneColumn = () => (
  <LayoutColumns isForm layout={1}>
    {person.slice(0, 2)}
  </LayoutColumns>
);

/**
 * Five fields in two columns leave the last one alone in the third row, where `lastFieldGreedy`
 * lets it take the rest.
 */
export const TwoColumns = () => (
  <LayoutColumns isForm layout={2} lastFieldGreedy>
    {person}
  </LayoutColumns>
);

export const ThreeColumns = () => (
  <LayoutColumns isForm layout={3}>
    {person}
  </LayoutColumns>
);

export const DoubleColumn = () => (
  <LayoutColumns isForm isDoubleColumn>
    <Field label="From" value="04/05/2027" />
    <Field label="To" value="08/05/2027" />
  </LayoutColumns>
);

/**
 * Each combination counts as one child, so both sit in a single cell.
 */
export const SideBySide = () => (
  <LayoutColumns isForm layout={2}>
    <FormGridItemCombo.InputInlineAction>
      <Field label="Cost center" value="4410 Warehouse" />
      <StyledButton label="Browse" />
    </FormGridItemCombo.InputInlineAction>
    <FormGridItemCombo modifiers="m-same-size-strict">
      <Field label="Hours" value="38" />
      <Field label="Minutes" value="30" />
    </FormGridItemCombo>
  </LayoutColumns>
);
