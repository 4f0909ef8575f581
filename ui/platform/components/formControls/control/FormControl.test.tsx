/*
 * Checks in a real browser how a form gathers the state of its fields: validity, unsaved changes,
 * errors, focus and submission. Most tests mount fields through `renderForm`, then drive the form
 * by typing, by new props or by its handle. The form reports some changes with a delay, so many
 * expectations wait for them. The service for unsaved changes is shared by the whole page, so
 * tests also check that a form leaves nothing behind in it.
 */
import { type Ref, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import { CheckBox } from '../../selection/CheckBox';
import { CheckBoxControl } from '../../selection/CheckBoxControl';
import { TextAreaUnifiedControl } from '../inputs/TextAreaUnifiedControl';
import { TextInputControl, type TextInputControlProps } from '../inputs/TextInputControl';
import { checkRequired } from './checks';
import { FormControl, type FormControlHandle, type FormControlProps } from './FormControl';
import type { FieldErrors } from './fieldErrors';

const onFormChange = vi.fn();
const onFieldChange = vi.fn();
// The two mocks are shared by the tests, so their calls must not carry over.
afterEach(() => void vi.clearAllMocks());

/** A form that stores the values of its fields, as a page does. */
function TestForm({
  fields,
  ...props
}: FormControlProps & { fields: (TextInputControlProps & { name: string })[] }) {
  // Keyed by field name, so names within a form must differ. Until a field is changed, its own
  // `value` is shown.
  const [values, setValues] = useState<Record<string, string>>({});
  return (
    <FormControl onChange={onFormChange} {...props}>
      {fields.map((field) => (
        <TextInputControl
          key={field.name}
          {...field}
          value={values[field.name] ?? field.value}
          onChange={(value, name = '') => {
            onFieldChange(value, name);
            // Builds on the latest values, so changes to two fields before the next render don't
            // overwrite each other.
            setValues((old) => ({ ...old, [name]: value }));
          }}
        />
      ))}
    </FormControl>
  );
}

async function renderForm(...fields: (TextInputControlProps & { name: string })[]) {
  // A plain object serves as the ref, since this function is no component and can't call hooks.
  const ref: { current: FormControlHandle | null } = { current: null };
  const mount = (props: FormControlProps = {}) => (
    <TestForm fields={fields} ref={ref as Ref<FormControlHandle>} {...props} />
  );
  const screen = await render(mount());
  return {
    ...screen,
    // The props replace those of the last call rather than adding to them: a prop that is left out
    // is gone. The fields stay the same.
    update: (props: FormControlProps) => screen.rerender(mount(props)),
    getForm: () => screen.container.querySelector('form') as HTMLFormElement,
    // Read at each call, so that a test gets the current handle even after the form has rendered
    // again.
    getHandle: () => ref.current as FormControlHandle,
  };
}

const NAME = { name: 'name', label: 'First name', value: 'Zoë' };
/**
 * `as const` keeps the type as the literal "email" instead of any string.
 */
const EMAIL = { name: 'email', label: 'Email', type: 'email' } as const;

test('a form tells of its state at the start, and then only when that changes', async () => {
  // A single space counts as empty, so the required field is invalid from the start.
  const screen = await renderForm({ ...NAME, value: ' ', required: true });
  const error = {
    key: '0.0_field required',
    errorCode: 'field required',
    fieldName: 'name',
    fieldLabel: 'First name',
    template: '{fieldLabel} is required.',
    parameters: [{ value: 'First name', isFieldLabel: true }],
    message: '{fieldLabel} is required.',
  };
  // The arguments are whether the form is valid, whether it has changes, and its errors.
  await vi.waitFor(() => expect(onFormChange.mock.calls).toEqual([[false, false, [error]]]));
  // A new class draws the form again but leaves its state as it was, so there is nothing to
  // report.
  await screen.update({ className: 'x' });
  expect(onFormChange).toHaveBeenCalledTimes(1);

  await userEvent.type(page.getByLabelText('First name'), 'A');
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
  expect(onFieldChange.mock.calls).toEqual([[' A', 'name']]);
  // Takes the field's first call and the form's second, since the form's first was the report at
  // the start. The order numbers are shared by all mocks, so they can be compared.
  const [[fieldOrder], [, formOrder]] = [onFieldChange, onFormChange].map(
    (handler) => handler.mock.invocationCallOrder,
  ) as [number[], number[]];
  // The owner must have the new value before it hears of the form's new state.
  expect(fieldOrder).toBeLessThan(Number(formOrder));
});

test('a field that got its old text back is still a change, until the form is saved', async () => {
  const screen = await renderForm(NAME);
  const field = page.getByLabelText('First name');
  await userEvent.type(field, 'x');
  await userEvent.keyboard('{Backspace}');
  await expect.element(field).toHaveValue('Zoë');
  // The form goes by the fact that something was edited, not by comparing texts.
  expect(DirtyStateService.isDirty).toBe(true);
  expect(screen.getForm().className).toBe('component-form dirty');

  await screen.getHandle().markAsClean();
  // After saving, the report has just two arguments, without a list of errors.
  expect(onFormChange.mock.lastCall).toEqual([true, false]);
  expect(DirtyStateService.isDirty).toBe(false);
  await vi.waitFor(() => expect(screen.getForm().className).toBe('component-form pristine'));

  await userEvent.type(field, 'x');
  await vi.waitFor(() => expect(DirtyStateService.isDirty).toBe(true));
  // Cleaning through the service, without the form's handle, must reach the form as well.
  DirtyStateService.forceCleanLatestScope();
  await vi.waitFor(() => expect(screen.getForm().className).toBe('component-form pristine'));
  await userEvent.type(field, 'x');
  await vi.waitFor(() => expect(DirtyStateService.isDirty).toBe(true));
  // The form goes with an unsaved change in it. If it stayed registered as changed, the page would
  // seem to have unsaved changes for good.
  await screen.unmount();
  expect(DirtyStateService.isDirty).toBe(false);
});

test('a change that is saved in the same moment leaves nothing to save', async () => {
  const ref: { current: FormControlHandle | null } = { current: null };
  await render(
    <FormControl ref={ref as Ref<FormControlHandle>}>
      <CheckBoxControl name="agree" label="Agree" />
    </FormControl>,
  );
  const box = page.getByRole('checkbox', { name: 'Agree' }).element() as HTMLElement;
  // A direct click on the element rather than `userEvent`, which is asynchronous: the second click
  // and the saving below must follow each other without a pause.
  box.click();
  await vi.waitFor(() => expect(DirtyStateService.isDirty).toBe(true));
  box.click();
  // Saving starts before the form has had time to process the click. That late change must not
  // mark the form as changed again.
  await ref.current?.markAsClean();
  await vi.waitFor(() => expect(DirtyStateService.isDirty).toBe(false));
});

test('errors show after a try to submit, and the first bad field gets the focus', async () => {
  // The first field is valid, the address is incomplete, and the required job is empty. So the
  // first bad field isn't the first field of the form.
  const fields = [NAME, { ...EMAIL, value: 'zoe@' }, { name: 'job', label: 'Job', required: true }];
  const screen = await renderForm(...fields);
  const email = page.getByLabelText('Email');
  await expect.element(email).toHaveAttribute('aria-invalid', 'false');

  // The errors exist before this, but neither the form's class nor `aria-invalid` shows them.
  await screen.update({ displayErrors: true });
  expect(screen.getForm().className).toBe('component-form invalid pristine');
  await expect.element(email).toHaveAttribute('aria-invalid', 'true');
  await expect.element(page.getByText('Job is required.')).toBeVisible();
  const onValidated = vi.fn();
  await screen.getHandle().validate(onValidated);
  const [{ valid, errors }] = onValidated.mock.lastCall as [{ valid: boolean; errors: object[] }];
  expect(valid).toBe(false);
  // The errors come in the order of the fields, and the valid name adds none.
  expect(errors).toMatchObject([{ errorCode: 'EMAIL_VIOLATION' }, { errorCode: 'field required' }]);

  // With `true` the form looks for a field with an error, here the email, and passes over the
  // valid name.
  screen.getHandle().focus(true);
  await expect.element(email).toHaveFocus();
  await userEvent.fill(email, 'zoe@example.com');
  await userEvent.fill(page.getByLabelText('Job'), 'Picker');
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
  // Nothing is wrong any more, so the focus stays on the job, which was filled in last.
  screen.getHandle().focus(true);
  await expect.element(page.getByLabelText('Job')).toHaveFocus();
});

test('Enter in a field sends the form, once, whatever buttons it has', async () => {
  const onSubmit = vi.fn();
  // Two fields are needed: a browser submits a form with a single text field on Enter by itself,
  // but with several it does so only if there is a submit button.
  const fields = [NAME, { name: 'job', label: 'Job' }];
  const screen = await renderForm(...fields);
  const press = () => userEvent.type(page.getByLabelText('Job'), '{Enter}');
  // Without `onSubmit`, Enter must do no harm. This press isn't counted below.
  await press();
  await screen.update({ onSubmit });
  await press();
  expect(onSubmit).toHaveBeenCalledTimes(1);
  // The form must work without a button that assistive technology could find.
  expect(page.getByRole('button').elements()).toEqual([]);
});

test('Enter at the tick of a table’s row doesn’t send the form around it', async () => {
  const onSubmit = vi.fn();
  await render(
    <FormControl onSubmit={onSubmit}>
      <CheckBox label="Agree" />
      <table>
        <tbody>
          <tr>
            <td>
              <CheckBox label="Row" />
            </td>
          </tr>
        </tbody>
      </table>
    </FormControl>,
  );
  // The row comes first, so a submission from it would show as a call before "Agree" sends the
  // form once.
  for (const label of ['Row', 'Agree']) {
    // Focused by script, since a click would also change the tick.
    (page.getByRole('checkbox', { name: label }).element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    expect(onSubmit).toHaveBeenCalledTimes(label === 'Row' ? 0 : 1);
  }
});

test('each kind of text field says what is wrong with it', async () => {
  await render(
    <FormControl displayErrors>
      <TextInputControl label="Job" required />
      <TextAreaUnifiedControl label="Reason" required />
    </FormControl>,
  );
  for (const label of ['Job', 'Reason']) {
    const field = page.getByLabelText(label);
    // The description is what a screen reader reads with the field, so this also proves that the
    // text is linked to it and not just near it.
    await expect.element(field).toHaveAccessibleDescription(`${label} is required.`);
  }
});

// `null` alone means valid. An empty list makes the field invalid without any message, a repeated
// code counts once, and an object gives the errors of named parts, each with its own label.
test.each<[string, FieldErrors, boolean, object[]]>([
  ['nothing', null, true, []],
  ['an empty list', [], false, []],
  ['a repeated code', ['a', 'a', 'b'], false, [{ template: 'a' }, { template: 'b' }]],
  [
    'errors of parts',
    { country: { errorCodes: ['field required'], fieldLabel: 'Country' } },
    false,
    [{ fieldName: 'country', fieldLabel: 'Country', key: '0.0_field required' }],
  ],
])('a validator may give %s', async (_, result, isValid, errors) => {
  const screen = await renderForm({ ...NAME, validate: () => result });
  const onValidated = vi.fn();
  await screen.getHandle().validate(onValidated);
  expect(onValidated.mock.lastCall).toMatchObject([{ valid: isValid, errors }]);
  expect(onValidated.mock.lastCall?.[0].errors).toHaveLength(errors.length);
});

// Blank text, `false` and `NaN` count as missing, but 0 and an empty list count as given. A
// disabled field is valid even when empty, unless `shouldValidateDisabled` is set.
test.each([
  ['', { required: true }, false],
  ['  ', { isRequired: true }, false],
  [false, { required: true }, false],
  [Number.NaN, { required: true }, false],
  [0, { required: true }, true],
  [[], { required: true }, true],
  ['', {}, true],
  ['', { required: true, isDisabled: true }, true],
  ['', { required: true, disabled: true, shouldValidateDisabled: true }, false],
])('the value %j with %j is valid: %s', (value, props, isValid) => {
  const errors = TextInputControl.ERROR_CODE.REQUIRED;
  // The check gives `null` for a valid value, otherwise a list with the one code.
  expect(checkRequired({ value, props })).toEqual(isValid ? null : [errors]);
});

test('an owner keeps its plugin when the form goes, and loses it when it gives another', async () => {
  // The plugins belong to the test, which acts as the owner and hands them to the form.
  const [first, second] = [DirtyStateService.registerPlugin(), DirtyStateService.registerPlugin()];
  const screen = await renderForm(NAME);
  // Unregistering a plugin that is no longer registered gives a warning, so the number of warnings
  // tells who has unregistered it.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  await screen.update({ dirtyStatePlugin: first });
  await userEvent.type(page.getByLabelText('First name'), 'x');
  await vi.waitFor(() => expect(first.isDirty()).toBe(true));

  // The unsaved change must move to the new plugin, though nothing is typed after the switch.
  await screen.update({ dirtyStatePlugin: second });
  await vi.waitFor(() => expect(second.isDirty()).toBe(true));
  expect(warn).not.toHaveBeenCalled();
  // The form has already unregistered the first plugin at the switch, so doing it again warns.
  first.unRegister();
  expect(warn).toHaveBeenCalledTimes(1);

  await screen.unmount();
  expect(second.isDirty()).toBe(false);
  // No second warning: when the form went, it cleared the change but left the plugin registered
  // for its owner.
  second.unRegister();
  expect(warn).toHaveBeenCalledTimes(1);
  // Clearing the mocks after the test wouldn't bring the real `console.warn` back.
  warn.mockRestore();
});

test('a field that goes while the form validates holds nobody up', async () => {
  const ref: { current: FormControlHandle | null } = { current: null };
  const mount = (isShown: boolean) => (
    <FormControl ref={ref as Ref<FormControlHandle>}>
      {isShown && <TextInputControl name="job" label="Job" required />}
    </FormControl>
  );
  const screen = await render(mount(true));
  // Not awaited, so that the field can go while its validation is still under way.
  const validation = ref.current?.validate(onFormChange);
  await screen.rerender(mount(false));
  // Would hang if the form went on waiting for an answer from the field that is gone.
  await validation;
  // Here the mock is the callback of `validate`; the form itself has no `onChange`.
  expect(onFormChange).toHaveBeenCalledTimes(1);
});

test('a key redraws its field and no other', async () => {
  // The field is a class, so a spy on its prototype sees the renders of all instances, and `this`
  // tells them apart.
  const mount = vi.spyOn(TextInputControl.prototype, 'render');
  function Fields() {
    const [values, setValues] = useState<Record<string, string>>({});
    // Kept in state so that the function stays the same between renders. A new one each time would
    // be a changed prop for all three fields, and they would all draw again.
    const [handleChange] = useState(() => (value: string, name = '') => {
      setValues((old) => ({ ...old, [name]: value }));
    });
    return ['a', 'b', 'c'].map((name) => (
      <TextInputControl
        key={name}
        name={name}
        label={`Field ${name}`}
        required
        value={values[name]}
        onChange={handleChange}
      />
    ));
  }
  await render(
    <FormControl>
      <Fields />
    </FormControl>,
  );
  await userEvent.click(page.getByLabelText('Field b'));
  // Forgets the renders from mounting and from the click that gave the focus.
  mount.mockClear();
  await userEvent.keyboard('xy');
  await expect.element(page.getByLabelText('Field b')).toHaveValue('xy');
  const rendered = mount.mock.contexts as TextInputControl[];
  // Two keys make two renders of field b. The values of a and c haven't changed, so they must not
  // appear here.
  expect(rendered.map(({ props }) => props.name)).toEqual(['b', 'b']);
  mount.mockRestore();
});
