/*
 * Mounts forms in a real browser, works them by keyboard and mouse, and checks both what is on
 * screen and what the host is told. A test builds a plain form and hands it to `renderForm`, whose
 * host closes the loop: a change goes to the shared `onChange` mock, then through the test's own
 * rules, and comes back as the form to render. By replacing `store`, a test can hold back that
 * last step and see how the form behaves while its host still has an older state.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import { FormModel } from '../../forms/FormModel';
import type { FluentFormChangeDiff, FormNode } from '../../forms/pageModel';
import type { FluentFormHandle } from '../view/useScrollToWidget';
import { FluentForm, type FluentFormProps } from './FluentForm';
import { VALIDATION_RULES } from './VALIDATION_RULES';

/**
 * The label repeats the name, so `getInput` finds a field by the name that the test gave it.
 */
const text = (name: string) => build.newTextInput().setName(name).setLabel(name);
/**
 * All nodes end up in the single widget 'main', which is the `widgetName` that the tests expect in
 * diffs and pass when jumping to a group.
 */
const buildForm = (...nodes: Parameters<FormModel['setWidgets']>[0]) =>
  build
    .newForm()
    .setWidgets([build.newWidget().setName('main').setLabel('job').setFields(nodes)])
    .toPlainObject();

const onChange = vi.fn<(model: FormNode, diff: FluentFormChangeDiff) => void>();
// `void` matters: `mockClear` returns the mock, and Vitest would call a function returned from
// `beforeEach` as a cleanup, which would count as one more change.
beforeEach(() => void onChange.mockClear());

/** Renders a form in a host with inline callbacks, and with rules of its own that run at each change. */
async function renderForm(
  initialModel: FormNode,
  {
    applyRules = (form) => form,
    store = (set) => set(),
    ...props
  }: Partial<Omit<FluentFormProps, 'fluentFormModel'>> & {
    applyRules?: (form: FormModel) => FormModel;
    store?: (set: () => void) => void;
  } = {},
) {
  // Does nothing until `Host` has rendered and put its state setter here.
  let setModel = (_model: FormNode) => {};
  function Host() {
    // `initialModel` counts for the first render only. Later forms arrive through the setter, from
    // a change or from the test.
    const [fluentFormModel, setFluentFormModel] = useState(initialModel);
    setModel = setFluentFormModel;
    return (
      <FluentForm
        {...props}
        fluentFormModel={fluentFormModel}
        onChangeFluentFormModel={(model, diff) => {
          onChange(model, diff);
          // The mock has already received the form as the user's change left it, so `lastValues`
          // shows values from before these rules.
          const next = applyRules(new FormModel(model)).toPlainObject();
          // `next` is fixed when the change happens. A setter that a test runs later therefore
          // stores the form of its own change, not the newest one.
          store(() => setFluentFormModel(next));
        }}
      />
    );
  }
  const screen = await render(<Host />);
  // The arrow function reads the variable when it is called, so it reaches the setter that `Host`
  // assigned.
  return { ...screen, setModel: (model: FormNode) => setModel(model) };
}
/**
 * Without `exact`, a name would also match as a part of a longer label, and in any letter case.
 */
const getInput = (name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Gives undefined as long as no change was reported, so `vi.waitFor` can simply try again.
 */
const lastValues = () => onChange.mock.lastCall?.[1].newValues;

test('a section without a list of fields, and a field of a kind that isn’t known, leave the others in place', async () => {
  const form = buildForm(text('odd').setValue('x'), text('job'));
  // A string pattern replaces its first match only, so one text field changes its kind and the
  // other stays usable. 'constructor' is a hard case for a kind, since plain objects inherit a
  // property of that name and a careless lookup would find it. `isValidateOnChange` makes the
  // typing below validate this damaged tree too.
  const fromService = JSON.stringify({ ...form, isValidateOnChange: true })
    .replace('"text-input"', '"constructor"')
    .replace(
      '"children":[',
      '"children":[{"type":"widget","name":"empty","_display":{"isVisible":true},"children":null},',
    );
  await renderForm(JSON.parse(fromService));
  await userEvent.fill(getInput('job'), 'Crane');
  await vi.waitFor(() => expect(lastValues()).toMatchObject({ job: 'Crane' }));
});

test('fields come and go between others, and no letter, caret or value is lost', async () => {
  // With more than two characters the hidden parts appear: 'Coo' shows them, 'Co' hides them
  // again.
  const hasReason = (form: FormModel) => String(form.getField('job')?.getValue() ?? '').length > 2;
  await renderForm(
    buildForm(
      text('before'),
      text('reason').setIsWide(true).setIsVisible(false),
      build
        .newSection()
        .setName('more')
        .setFields([text('inner')])
        .setIsVisible(false),
      text('job'),
      text('after'),
    ),
    {
      applyRules: (form) => {
        // Runs after each change, so the field 'reason' and the section 'more', both placed before
        // 'job', come and go while the user types in 'job'.
        const isShown = hasReason(form);
        return form
          .updateField('reason', (field) => field.setIsVisible(isShown))
          .setChild(
            (form.getChild('more') ?? form).setProp('_display.isVisible', isShown) as never,
          );
      },
    },
  );
  await userEvent.type(getInput('after'), 'stays');
  // Keeps the DOM node from before the other fields appear. If React mounted the input again, the
  // comparison with the focused element would fail.
  const input = getInput('job').element() as HTMLInputElement;
  await userEvent.type(getInput('job'), 'Coo');
  await expect.element(getInput('reason')).toBeVisible();
  await expect.element(getInput('inner')).toBeVisible();
  // The caret moves from 3 to 2, 'k' makes 'Coko' with the caret at 3, and Backspace restores
  // 'Coo' with the caret at 2. A caret that had jumped to the end would delete the wrong letter.
  await userEvent.keyboard('{ArrowLeft}k{Backspace}');
  expect(document.activeElement).toBe(input);
  expect([input.value, input.selectionStart]).toEqual(['Coo', 2]);

  // Deletes the letter before the caret, which leaves 'Co' and so hides the added parts.
  await userEvent.keyboard('{Backspace}');
  await expect.element(getInput('reason')).not.toBeInTheDocument();
  expect(document.activeElement).toBe(input);
  await expect.element(getInput('after')).toHaveValue('stays');
  expect(lastValues()).toMatchObject({ job: 'Co', after: 'stays' });
});

test('a host that stores late loses nothing, of one field or of several', async () => {
  // Holds the host's setters in the order of the changes, so nothing is stored until the test runs
  // them.
  const waiting: (() => void)[] = [];
  await renderForm(buildForm(text('a'), text('b')), { store: (set) => waiting.push(set) });
  await userEvent.type(getInput('a'), 'one');
  await userEvent.type(getInput('b'), 'two');
  while (waiting.length) {
    // Oldest first: the first setter brings back a form from the start of the typing, and the
    // inputs must still show the full words.
    waiting.shift()?.();
    // Gives React time to render the stored form. Without the pause, the checks could pass on what
    // was on screen before.
    await new Promise((resolve) => setTimeout(resolve, 20));
    await expect.element(getInput('a')).toHaveValue('one');
    await expect.element(getInput('b')).toHaveValue('two');
  }
  expect(lastValues()).toEqual({ a: 'one', b: 'two' });
});

test('what a page has just hidden stays hidden, with what was typed in it', async () => {
  const waiting: (() => void)[] = [];
  const form = buildForm(text('a'), text('b'));
  const { setModel } = await renderForm(form, { store: (set) => waiting.push(set) });
  await userEvent.type(getInput('a'), 'one');
  // Starts from the form as it was before the typing, so 'one' isn't in it and has to be added
  // from the user's pending changes.
  const hidden = new FormModel(form).updateField('a', (field) => field.setIsVisible(false));
  setModel(hidden.toPlainObject());
  await expect.element(getInput('a')).not.toBeInTheDocument();
  await vi.waitFor(() => expect(lastValues()).toMatchObject({ a: 'one' }));
  // Stores the last queued form after the page has hidden the field, which must not bring the
  // field back.
  waiting.at(-1)?.();
  await expect.element(getInput('b')).toBeVisible();
  expect(getInput('a').elements()).toEqual([]);
});

test('a change checks the form, and redraws only the field it belongs to', async () => {
  const rendered: (string | undefined)[] = [];
  const custom = (name: string) =>
    build
      .newCustomComponent({
        component: ({ input }: { input: { name: string; onChange: (value: string) => void } }) => {
          // Runs at each drawing of the component, so the list tells which fields were drawn and
          // how often.
          rendered.push(input.name);
          return (
            <button type="button" onClick={() => input.onChange('x')}>
              {input.name}
            </button>
          );
        },
      })
      .setName(name)
      .setIsRequired(true);
  await renderForm(buildForm(custom('a'), custom('b'), custom('c')));
  await page.getByRole('button', { name: 'a' }).click();
  // Drops the drawings of the mounting and of the first click, so that only the second click
  // counts.
  rendered.length = 0;
  await page.getByRole('button', { name: 'b' }).click();
  expect(rendered).toEqual(['b']);
  const [model, diff] = onChange.mock.lastCall ?? [];
  expect(diff).toMatchObject({ modifiedFields: ['b'], widgetName: 'main' });
  // Both clicked fields hold 'x' by now, so only 'c' lacks its required value. Its error shows
  // that a change checks the whole form, not just the changed field.
  expect(model && new FormModel(model).getErrors().map(({ fieldName }) => fieldName)).toEqual([
    'c',
  ]);
});

test('messages stand on top; closing one takes no other along', async () => {
  const form = new FormModel(buildForm(text('a').setIsRequired(true)))
    .addMessages([{ message: 'Address taken', isServerError: true }])
    .addMessages([{ message: 'Draft kept', type: 'info', canDismiss: true }])
    .updateField('a', (field) =>
      field.addValidation(VALIDATION_RULES.CUSTOM(() => [{ message: 'Not on Sundays' }])),
    )
    .setIsErrorVisible();
  // The empty field 'a' breaks the required rule, and the custom rule fails for any value. Its
  // error names no field, so `completeError` gives it the name and label of 'a'.
  form.validate();
  form.addMessages([{ message: 'Address taken', isServerError: true }]);
  await renderForm(form.toPlainObject());
  // This text was added before and after `validate`. The locator fails on two matches, so it must
  // be shown just once.
  await expect.element(page.getByText('Address taken')).toBeVisible();
  await expect.element(page.getByRole('status').getByText('Not on Sundays')).toBeVisible();
  await expect.element(page.getByRole('status').getByText('a is required.')).toBeVisible();
  await page.getByRole('status').getByRole('button', { name: 'Close' }).click();
  // Closing goes through a state and a layout effect, which runs again when the state is emptied.
  // The host must still hear of it only once.
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
  await vi.waitFor(() => expect(page.getByText('Draft kept').elements()).toEqual([]));
  await expect.element(page.getByText('Address taken')).toBeVisible();
});

test('a host jumps to a group once it is open, and draws parts itself', async () => {
  const handle: { current: FluentFormHandle | null } = { current: null };
  const group = (name: string) =>
    build
      .newSection()
      .setName(name)
      .setLabel(name)
      .setIsExpandable(true)
      .setFields([text(`in ${name}`)]);
  await renderForm(buildForm(group('Pay').setIsExpanded(false), group('Place')), {
    anchorLinksLayoutRef: handle,
    children: (
      <FluentForm.CustomSection name="Place">
        <p>A map</p>
      </FluentForm.CustomSection>
    ),
  });
  await expect.element(page.getByText('A map')).toBeVisible();
  const onArrival = vi.fn();
  // Asks for the jump while 'Pay' is still closed. Awaiting it here would block the click below,
  // which opens the group.
  handle.current?.scrollToWidget({ widgetName: 'main', groupName: 'Pay' }).then(onArrival);
  await page.getByRole('button', { name: 'Pay' }).click();
  expect(onChange.mock.lastCall?.[1].expandCollapseDiff).toEqual({
    group: { widgetName: 'main', groupName: 'Pay', isExpanded: true },
  });
  await vi.waitFor(() => expect(onArrival).toHaveBeenCalled());
});

test('the title of a section switches it on, by its field', async () => {
  // The checkbox itself is hidden, so the one that the test clicks is the title of the section.
  const isRemote = build.newCheckBox().setName('remote').setValue(false).setIsVisible(false);
  await renderForm(
    buildForm(
      build
        .newSection()
        .setLabel('Remote work')
        .setSelectionFieldName('remote')
        .setFields([isRemote, text('days')]),
    ),
  );
  // The field 'remote' is false at first, so the content of the section isn't drawn.
  expect(getInput('days').elements()).toEqual([]);
  await page.getByRole('checkbox', { name: 'Remote work' }).click();
  await expect.element(getInput('days')).toBeVisible();
  expect(lastValues()).toMatchObject({ remote: true });
});

test('who can only read a form can’t switch its sections', async () => {
  // Starts switched on, so the content has to be visible although nobody can switch it.
  const isRemote = build.newCheckBox().setName('remote').setValue(true).setIsVisible(false);
  const section = build.newSection().setLabel('Remote work').setSelectionFieldName('remote');
  const form = new FormModel(buildForm(section.setFields([isRemote, text('days')])));
  await renderForm(form.setIsEditable(false).toPlainObject());
  await expect.element(getInput('days')).toBeVisible();
  await expect.element(page.getByRole('checkbox', { name: 'Remote work' })).toBeDisabled();
});
