/*
 * Shows the editors for rows with dates in their various states. `Grades` holds the rows in state
 * and feeds them to the editor that is driven by a `renderConfig`, and most examples only vary its
 * rows or flags. `OwnInputs` covers the editors that take a render function instead, all working
 * on one shared list of rows.
 */
import { type ComponentProps, useState } from 'react';
import { FormControl } from '../formControls/control/FormControl';
import { TextInput } from '../formControls/inputs/TextInput';
import { SelectUnified } from '../selection/SelectUnified';
import { EffectiveDatedGroup } from './EffectiveDatedGroup';
import { EffectiveDatedGroup2Control } from './EffectiveDatedGroup2';
import { EffectiveDatedGroup3Control } from './EffectiveDatedGroup3';
import { EffectiveDatedGroupConfigFieldControl } from './EffectiveDatedGroupConfigFieldControl';
import { EffectiveDatedGroupField } from './EffectiveDatedGroupField';
import type { EffectiveDatedRenderConfig } from './EffectiveDatedRenderConfig';
import type { EffectiveDatedRow } from './EffectiveDatedRow';

/**
 * Label and value are the same text, so the `id` of a row, such as 'Grade 2', directly matches an
 * option.
 */
const GRADES = ['Grade 1', 'Grade 2', 'Grade 3'].map((label) => ({ label, value: label }));

const renderConfig: EffectiveDatedRenderConfig = {
  Component: SelectUnified,
  // The row's value goes into the select, followed by the state and then the error props. On a
  // shared name the later spread wins, so errors override state.
  ComponentPropsBuilder: ({ value }, errorProps, state) => ({
    fieldName: 'grade',
    fieldLabel: 'Pay grade',
    label: 'Pay grade',
    options: GRADES,
    allowEmpty: true,
    hideEmpty: true,
    value,
    ...state,
    ...errorProps,
  }),
  // The only rule for a grade is that it isn't missing, and that is left to the `checkRequired`
  // that is passed in.
  ComponentValidator: (value, _props, checkRequired, inputProps) =>
    checkRequired({ value, props: inputProps }),
  Converters: {
    // Ignores the errors it is given: whatever failed, the select shows this one message.
    convertErrorsToProps: () => ({
      error: true,
      errors: ['Choose a pay grade.'],
      isErrorIconShown: true,
    }),
  },
};

/**
 * The first row is disabled on its own, which shows a locked row among editable ones.
 */
const ROWS: readonly EffectiveDatedRow[] = [
  { id: 'Grade 1', date_from: '2019-10-01', isDisabled: true },
  { id: 'Grade 2', date_from: '2022-03-15' },
  { id: 'Grade 3', date_from: '2027-01-01' },
];

/**
 * `rows` only sets the initial state. The other props are spread before `renderConfig`, `value`
 * and `onChange`, so an example can replace the title or `isRequired` but can't detach the editor
 * from the state.
 */
function Grades({
  rows: first = ROWS,
  ...props
}: Partial<ComponentProps<typeof EffectiveDatedGroupConfigFieldControl>> & {
  rows?: readonly EffectiveDatedRow[];
}) {
  const [rows, setRows] = useState(first);
  return (
    <FormControl displayErrors>
      <EffectiveDatedGroupConfigFieldControl
        name="grades"
        title="Pay grade"
        errorsShape="MAP"
        isRequired
        {...props}
        renderConfig={renderConfig}
        value={rows}
        onChange={setRows}
      />
    </FormControl>
  );
}

export const Dated = () => <Grades />;
/**
 * `toReversed` returns a copy, so `ROWS` keeps its order for the other examples.
 */
export const NewestFirst = () => <Grades rows={ROWS.toReversed()} isDescending />;
export const Empty = () => <Grades rows={[]} />;
export const ReadOnly = () => <Grades isReadOnly />;
/**
 * Combines three mistakes: two rows share the date 2022-03-15, one of them has no grade, and the
 * last row has no date.
 */
export const Wrong = () => (
  <Grades
    rows={[
      { id: 'Grade 1', date_from: '2022-03-15' },
      { id: '', date_from: '2022-03-15' },
      { id: 'Grade 2', date_from: '' },
    ]}
  />
);

/**
 * The first range ends the day before the second starts. The second is wrong on purpose: it starts
 * on 2022-03-15 but ends on 2021-12-31.
 */
export const DateRanges = () => (
  <Grades
    effectiveDatedType="DATE_RANGE"
    isDateRange
    rows={[
      { id: 'Grade 1', date_from: '2019-10-01', date_to: '2022-03-14' },
      { id: 'Grade 2', date_from: '2022-03-15', date_to: '2021-12-31' },
    ]}
  />
);

/** Older editors for rows with dates, to which the page passes the inputs of the rows. */
export function OwnInputs() {
  // All four editors share this state, so a change in one appears in the others.
  const [rows, setRows] = useState(ROWS);
  // Copies only the row at `index`; the other rows stay the same objects. The two editors with
  // `renderItem` need this, while the first two pass a `select` to the render function.
  const setValue = (index: number, id: string) =>
    setRows(rows.map((row, place) => (place === index ? { ...row, id } : row)));
  const props = { name: 'desk', items: rows, onChange: setRows };
  const renderInput = (
    row: EffectiveDatedRow,
    isDisabled: boolean,
    select: (id: string) => void,
  ) => (
    <TextInput
      label="Desk"
      value={String(row.id)}
      disabled={isDisabled || row.isDisabled}
      onChange={select}
    />
  );
  return (
    <FormControl displayErrors>
      <EffectiveDatedGroup title="In a form" {...props} renderComponent={renderInput} />
      <EffectiveDatedGroupField
        title="Checked by its owner"
        {...props}
        renderComponent={renderInput}
      />
      <EffectiveDatedGroup2Control
        title="With own cells"
        {...props}
        renderItem={({ item, index, isDisabled }) => (
          <EffectiveDatedGroup2Control.WideItem>
            {renderInput(item, isDisabled, (id) => setValue(index, id))}
          </EffectiveDatedGroup2Control.WideItem>
        )}
      />
      <EffectiveDatedGroup3Control
        title="With cells that wrap"
        {...props}
        renderItem={({ item, index, isDisabled }) => (
          <EffectiveDatedGroup3Control.WideItem>
            {renderInput(item, isDisabled, (id) => setValue(index, id))}
          </EffectiveDatedGroup3Control.WideItem>
        )}
      />
    </FormControl>
  );
}
