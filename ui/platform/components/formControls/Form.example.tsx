/*
 * Shows a form that is validated on saving, both on a page and in a popup. `EmployeeForm` holds
 * the values, the errors and two flags; most fields send their changes to one handler, while
 * `FormControl` reports errors and whether anything was changed. Saving goes through the form's
 * handle, and its result decides between focusing the form and showing success. Nothing is stored
 * outside the component's state.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { FormActions } from '../buttonRows/FormActions';
import { StyledButton } from '../buttons/StyledButton';
import { LayoutColumns } from '../layout/LayoutColumns';
import type { FormError } from '../messages/FormError';
import { InlineMessages } from '../messages/InlineMessages';
import { PopupWrapper } from '../popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../popups/ViewPopupService';
import { RadioButton } from '../selection/RadioButton';
import { RadioButtonGroupControl } from '../selection/RadioButtonGroupControl';
import { SelectControl } from '../selection/SelectUnifiedControl';
import { FormControl, type FormControlHandle } from './control/FormControl';
import { LinkInputControl } from './inputs/LinkInputControl';
import { TextAreaUnifiedControl } from './inputs/TextAreaUnifiedControl';
import { TextInputControl } from './inputs/TextInputControl';

/**
 * The keys double as the names of the fields. Some required values start empty, so that the first
 * attempt to save has errors to show.
 */
const EMPLOYEE = {
  firstName: 'Amélie',
  lastName: 'Novák',
  email: '',
  jobTitle: '',
  phone: '+31 20 555 0142',
  profile: 'people.example.com/amelie',
  note: 'Prefers early shifts.',
  place: '',
};
const PLACES = ['Head office', 'Warehouse 3', 'Warehouse 4'].map((name) => ({
  label: name,
  value: name,
}));

/** An employee's values, and one change handler for all fields. */
function useEmployee() {
  const [employee, setEmployee] = useState(EMPLOYEE);
  // Works from the latest values, so that several changes before the next render all count. The
  // name must be a key of `EMPLOYEE`: `change('Ann', 'firstName')` replaces the first name and
  // keeps the rest. Without a name, the value would land under an empty key.
  const change = (value: string, name = '') => setEmployee((old) => ({ ...old, [name]: value }));
  return [employee, change] as const;
}

function EmployeeForm({ children }: { children?: ReactNode }) {
  const [employee, change] = useEmployee();
  // Kept apart from `employee`, whose handler takes only strings. Undefined until a contract is
  // chosen.
  const [contract, setContract] = useState<unknown>();
  const [errors, setErrors] = useState<FormError[]>([]);
  // Set by the first attempt to save and not reset, so errors stay hidden until then and are shown
  // from then on.
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [isSaved, setIsSaved] = useState(false);
  const form = useRef<FormControlHandle>(null);

  const save = () => {
    setIsSubmitted(true);
    // The result arrives in a callback, so whatever depends on it has to happen there. An invalid
    // form returns early and is never marked as clean.
    form.current?.validate(({ valid }) => {
      if (!valid) return form.current?.focus(true);
      setIsSaved(true);
      return form.current?.markAsClean();
    });
  };
  // Ties a control to the value of the same name: `field('phone')` gives that name, the current
  // number and the shared handler. The type rejects names that aren't in `EMPLOYEE`.
  const field = (name: keyof typeof EMPLOYEE) => ({
    name,
    value: employee[name],
    onChange: change,
  });

  return (
    <FormControl
      ref={form}
      displayErrors={isSubmitted}
      onSubmit={save}
      onChange={(_valid, isDirty, newErrors) => {
        // A call can come without errors; the previous list then stays.
        if (newErrors) setErrors(newErrors);
        // The next edit takes the success message away. A call that reports no changes leaves it
        // in place.
        if (isDirty) setIsSaved(false);
      }}
    >
      <InlineMessages isIncludeMargin>
        {isSubmitted && <InlineMessages.Validation errors={errors} />}
        {isSaved && <InlineMessages.Success>Your changes are saved.</InlineMessages.Success>}
      </InlineMessages>
      <LayoutColumns isForm layout={2}>
        <TextInputControl {...field('firstName')} label="First name" required />
        <TextInputControl {...field('lastName')} label="Last name" required />
        <TextInputControl {...field('email')} label="Work email" type="email" required />
        <TextInputControl {...field('jobTitle')} label="Job title" required />
        <SelectControl
          {...field('place')}
          label="Place of work"
          options={PLACES}
          allowEmpty
          emptyLabel="Not chosen"
          required
        />
        <RadioButtonGroupControl
          name="contract"
          label="Contract"
          value={contract}
          isHorizontalAlignment
          isRequired
          onChange={setContract}
        >
          <RadioButton label="Full-time" value="full" />
          <RadioButton label="Part-time" value="part" />
        </RadioButtonGroupControl>
        <TextInputControl {...field('phone')} label="Phone" type="tel" isClearable />
        <LinkInputControl {...field('profile')} label="Profile" savedValue={EMPLOYEE.profile} />
        <TextAreaUnifiedControl {...field('note')} label="Note" maxlength={200} isClearable />
      </LayoutColumns>
      <FormActions>
        <StyledButton label="Save" primary onClick={save} />
        {children}
      </FormActions>
    </FormControl>
  );
}

export const Employee = () => <EmployeeForm />;

/**
 * `close` is optional, since `InPopup` creates the element without it. The handle's
 * `componentClose` leaves the decision to `LeaveGuard`, whereas Cancel and the wrapper's `onClose`
 * call `close` directly.
 */
function EmployeePopup({ close, ref }: ShownInPopup & { ref?: Ref<object> }) {
  useImperativeHandle(ref, () => ({ componentClose: () => LeaveGuard.leavePopup() }));
  return (
    <PopupWrapper onClose={() => close?.()}>
      <PopupWrapper.Header title="Amélie Novák" />
      <PopupWrapper.Body>
        <EmployeeForm>
          <StyledButton label="Cancel" onClick={() => close?.()} />
        </EmployeeForm>
      </PopupWrapper.Body>
    </PopupWrapper>
  );
}

export const InPopup = () => (
  <StyledButton
    label="Edit employee"
    onClick={() => ViewPopupService.showPopup({ componentElement: <EmployeePopup /> })}
  />
);
