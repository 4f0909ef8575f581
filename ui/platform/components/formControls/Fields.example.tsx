/*
 * Shows the form's inputs in their states, with help beside them, in less common kinds, and with
 * the messages for a password. Most examples go through `Field`, which keeps the typed text, and
 * stand in a `Grid`, which arranges them in columns.
 */
import { type ReactNode, useState } from 'react';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';
import { BaseInput } from './baseInput/BaseInput';
import { LinkInput } from './inputs/LinkInput';
import { TextAreaUnified } from './inputs/TextAreaUnified';
import { TextInput, type TextInputProps } from './inputs/TextInput';
import { PasswordMessages } from './password/PasswordMessages';

/**
 * The keys are the values of the options, and the names are what the user reads.
 */
const SITES: Record<string, string> = { gdansk: 'Gdańsk', lodz: 'Łódź', malmo: 'Malmö' };

/**
 * Fits as many columns of at least 260px as there is room for. At 800px there are two, since three
 * would need 3 × 260 + 2 × 16 = 812px. `min(100%, 260px)` lets the column shrink in a narrower
 * container, where a fixed minimum would overflow.
 */
const Grid = ({ children }: { children: ReactNode }) => (
  <div
    style={{
      display: 'grid',
      gridTemplateColumns: 'repeat(auto-fill, minmax(min(100%, 260px), 1fr))',
      gap: '24px 16px',
    }}
  >
    {children}
  </div>
);

/**
 * Keeps the text in state, so that a controlled input can be edited. `value` is only the initial
 * text, and a later change of the prop has no effect. An `onChange` among the props is replaced,
 * because the one set here comes after the spread.
 */
function Field({ value = '', ...props }: TextInputProps) {
  const [text, setText] = useState(value);
  return <TextInput {...props} value={text} onChange={setText} />;
}

/**
 * Errors and warnings are fixed props, not the result of a check: after the hourly rate is changed
 * to 13, `Field` still passes "Enter at least 12.50".
 */
export const States = () => (
  <Grid>
    <Field label="Job title" value="Shift lead" />
    <Field label="Start date" required value="03/15/2027" modifiers="m-focus" />
    <Field
      label="Cost center"
      placeholder="Search or browse"
      underneathText="Recently used first"
    />
    <Field
      label="Hourly rate"
      required
      value="1,20"
      error
      errors={['Enter at least 12.50']}
      isErrorIconShown
    />
    <Field
      label="Badge number"
      value="48 112"
      error
      errors={['This badge belongs to Bram Ødegård']}
    />
    <Field
      label="Weekly hours"
      value="46"
      hasWarning
      isWarningIconShown
      warnings={['More than the 40 hours agreed']}
    />
    <Field label="Employee number" value="10482" disabled />
    <Field label="Manager" value="Ioana Pătrașcu" readonly />
    <Field label="Nickname" value="Amélie" isClearable />
    <Field label="Contract" value="Full-time 2027.pdf" leftIcon />
  </Grid>
);

/**
 * Puts help next to a labeled field, a field without a visible label, and plain text. `hasLabel`
 * is set just for the first. The door code hides its label and repeats the words as its
 * placeholder.
 */
export const WithHelp = () => (
  <Grid>
    <ContextInfoWithTooltip
      text="As it stands in the contract"
      styleModifications={{ hasLabel: true }}
    >
      <Field
        label="Legal name"
        value="Amélie Novák"
        error
        errors={['Enter a first and a last name']}
        isErrorIconShown
      />
    </ContextInfoWithTooltip>
    <ContextInfoWithTooltip text="Four digits">
      <Field label="Door code" displayLabel={false} placeholder="Door code" />
    </ContextInfoWithTooltip>
    <ContextInfoWithTooltip
      text="Where the hours are charged"
      styleModifications={{ isControlFullWidth: true, isCenterAlignItems: true }}
    >
      <span>Cost center 4410</span>
    </ContextInfoWithTooltip>
  </Grid>
);

export const OtherKinds = () => {
  // Has to be a key of `SITES`, so that `valueText` finds a name. Choosing "lodz" stores that id,
  // and the text becomes "Łódź".
  const [site, setSite] = useState('gdansk');
  return (
    <Grid>
      <BaseInput
        componentName="Example"
        base="SELECT"
        labelProps={{ label: 'Site' }}
        value={site}
        valueText={SITES[site]}
        onChange={({ target }) => setSite(target.value)}
      >
        {Object.entries(SITES).map(([id, name]) => (
          <option key={id} value={id}>
            {name}
          </option>
        ))}
      </BaseInput>
      <Field label="Password" type="password" value="correct horse" />
      <LinkInput label="Website" value="halden-voss.example" savedValue="halden-voss.example" />
      <LinkInput label="Private email" inputType="EMAIL" value="" />
      <TextAreaUnified label="Handover" value="Door 3 sticks. Please lift it a little." />
      <TextAreaUnified
        label="Note to payroll"
        value="Paid twice in February."
        backgroundColor="CAPE_HONEY"
        isClearable
      />
      <Field label="Hours" value="7.5" widthSettings="BYCONTENT_SMALL_LIMIT_BYCONTAINER" />
      <Field label="Team" value="Warehouse 4" isLeftLabel />
      <Field label="View" value="My view" inputStyle="minimized" />
    </Grid>
  );
};

/**
 * The messages are given ready-made, one of each type; no password is checked here.
 */
export const Password = () => (
  <PasswordMessages
    messages={[
      { type: 'success', text: 'At least 12 characters' },
      { type: 'error', text: 'At least one digit' },
    ]}
  />
);
