/*
 * Shows the selection controls side by side in their usual states: on, off, disabled, read-only,
 * required and wrong. Each exported component takes no props and brings its own data. Where a
 * press should have a visible effect, the state sits in the example or in the small wrappers `Box`
 * and `Toggle`, or in the form controls themselves; the other samples just show fixed props.
 */
import { useState } from 'react';
import { FormControl } from '../formControls/control/FormControl';
import { CheckBox, type CheckBoxProps } from './CheckBox';
import { CheckBoxControl } from './CheckBoxControl';
import { CheckBoxGroup } from './CheckBoxGroup';
import { Pill } from './Pill';
import { RadioButton } from './RadioButton';
import { RadioButtonGroup } from './RadioButtonGroup';
import { RadioButtonGroupControl } from './RadioButtonGroupControl';
import { SelectAllCheckbox } from './SelectAllCheckbox';
import { Toggle2, type Toggle2Props } from './Toggle2';
import { ToggleControl } from './ToggleControl';
import { Week } from './Week';

/**
 * Examples with wider gaps spread this first and then set `gap: 56`, which wins because it comes
 * later.
 */
const row = { display: 'flex', flexWrap: 'wrap', gap: 20 } as const;
/**
 * Each name serves as key, label and value of a card, so no name may occur twice.
 */
const REGIONS = ['Australia', 'Europe', 'North America (excl. Canada)', 'Canada', 'Other'];

/**
 * `checked` sets just the first state; a later change of the prop has no effect. The state is
 * passed after the other props, and `setChecked` takes the new value and ignores the name that
 * follows it.
 */
function Box({ checked: first, ...props }: CheckBoxProps) {
  const [checked, setChecked] = useState(first);
  return <CheckBox {...props} checked={checked} onChange={setChecked} />;
}

/**
 * Works like `Box`: the prop gives the starting state, and presses change it from there.
 */
function Toggle({ checked: first, ...props }: Toggle2Props) {
  const [checked, setChecked] = useState(first);
  return <Toggle2 {...props} checked={checked} onChange={setChecked} />;
}

export const CheckBoxes = () => (
  <div style={row}>
    <Box label="Include managers" checked />
    <Box label="Archived" />
    <Box label="Not for you" disabled />
    <Box label="Chosen for you" checked disabled />
    <Box label="Only to read" checked readOnly />
    <Box label="I have read the travel policy" required error />
    <Box ariaLabel="Select the row" modifiers="m-box" checked />
    <Box label="Round" modifiers="m-circle" checked />
  </div>
);

/**
 * Each option sets `isVisible` and `isEnabled` because the group hides or disables an option that
 * lacks them. The option names have to match the keys of `days`: "Monday" is cut to "Mon" and
 * lowercased to "mon", which is on at first.
 */
export function CheckBoxGroups() {
  // Days that are missing here count as off. Pressing Tuesday adds its key: `{ mon: true, wed:
  // true, tue: true }`.
  const [days, setDays] = useState<Readonly<Record<string, boolean>>>({ mon: true, wed: true });
  // Starts at 12 of 48, which is neither none nor all. A press reports true and sets 48, and the
  // next one reports false and sets 0.
  const [selected, setSelected] = useState(12);
  return (
    <div style={{ ...row, gap: 56 }}>
      <CheckBoxGroup
        groupLabel="Days that you can work"
        groupValue={days}
        onChange={setDays}
        options={['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'].map((label) => ({
          name: label.slice(0, 3).toLowerCase(),
          label,
          isVisible: true,
          isEnabled: label !== 'Thursday',
        }))}
      />
      <SelectAllCheckbox
        selectedCount={selected}
        itemsCount={48}
        onSelectAll={(isSelected) => setSelected(isSelected ? 48 : 0)}
      />
    </div>
  );
}

export const Toggles = () => (
  <div style={{ ...row, alignItems: 'end' }}>
    <Toggle title="Notifications" checked />
    <Toggle title="Notifications" />
    <Toggle label="Remind me by email" labelPos="right" checked />
    <Toggle label="Show weekends" labelPos="right" size="small" />
    <Toggle label="Frozen column" checked />
    <Toggle label="Not for you" labelPos="right" disabled />
    <Toggle label="Always on" labelPos="right" checked disabled />
  </div>
);

/**
 * These buttons have no handlers and show fixed props. `states` and `states2` are different names,
 * so the two don't form one group in which selecting one clears the other.
 */
export const RadioButtons = () => (
  <div style={row}>
    <RadioButton label="Weekly" name="states" />
    <RadioButton label="Monthly" name="states2" checked />
    <RadioButton label="Not for you" disabled />
    <RadioButton label="Chosen for you" checked disabled />
    <RadioButton label="Only to read" checked readOnly />
    <RadioButton label="Wrong" error />
    <RadioButton label="Needs approval" required />
    <RadioButton label="Another day" asExtra />
  </div>
);

/**
 * The groups hold the selected button's `value`, not its label: 2 stands for "Every two weeks" at
 * first. `days` starts undefined, so the second group shows its error until a choice makes
 * `errors` null.
 */
export function RadioButtonGroups() {
  const [pay, setPay] = useState<unknown>(2);
  const [days, setDays] = useState<unknown>();
  return (
    <div style={{ ...row, gap: 56 }}>
      <RadioButtonGroup label="Pay schedule" name="pay" value={pay} onChange={setPay}>
        <RadioButton label="Every week" value={1} />
        <RadioButton label="Every two weeks" value={2} />
        <RadioButton label="At the end of the month" value={3} />
      </RadioButtonGroup>
      <RadioButtonGroup
        label="Send the report"
        name="days"
        value={days}
        onChange={setDays}
        errors={days ? null : ['field required']}
        isRequired
        isHorizontalAlignment
        isLeftAlignment
      >
        <RadioButton label="On workdays" value="workdays" />
        <RadioButton label="On Mondays" value="mondays" />
      </RadioButtonGroup>
    </div>
  );
}

/**
 * Nothing is selected and everything is required, so `displayErrors` brings up the errors without
 * a press. No state is needed here, since controls in a form hold their own values.
 */
export const MissingAnswers = () => (
  <FormControl displayErrors>
    <div style={{ ...row, gap: 56 }}>
      <div>
        <CheckBoxControl label="I have read the travel policy" required />
      </div>
      <RadioButtonGroupControl label="Contract" isHorizontalAlignment isRequired>
        <RadioButton label="Full-time" value="full" />
        <RadioButton label="Part-time" value="part" />
      </RadioButtonGroupControl>
      <div>
        <ToggleControl label="Two steps to sign in" labelPos="right" required />
      </div>
    </div>
  </FormControl>
);

/**
 * The first and the last week share `days`, so a change in the first also shows in the disabled
 * one.
 */
export function WeekDays() {
  const [days, setDays] = useState(['MONDAY', 'THURSDAY']);
  return (
    <div style={{ ...row, gap: 56 }}>
      <Week label="Send the report on" days={days} onWeekDayChange={setDays} />
      <Week label="Nothing chosen" error />
      <Week label="Not for you" days={days} disabled />
    </div>
  );
}

/**
 * One name is the whole state. Each card compares its own name with it, so exactly one is on as
 * long as `region` is one of `REGIONS`.
 */
export function Cards() {
  const [region, setRegion] = useState('Europe');
  return (
    <div className="c-choice-cards" style={{ display: 'grid', gap: 8, maxWidth: 342 }}>
      {REGIONS.map((name) => (
        <RadioButton
          key={name}
          name="region"
          label={name}
          checked={name === region}
          onChange={() => setRegion(name)}
        />
      ))}
    </div>
  );
}

/**
 * The empty `onClose` gives that pill a handler, but pressing it removes nothing.
 */
export const Pills = () => (
  <div style={row}>
    <Pill value="Nights" isSelected />
    <Pill value="Weekends" />
    <Pill value="Holidays" isDisabled />
    <Pill value="Europe" modifiers="m-blue" onClose={() => {}} />
    <Pill value="First aid" modifiers="m-medium" isPlainText />
  </div>
);
