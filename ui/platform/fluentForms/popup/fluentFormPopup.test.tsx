/*
 * Tests in a browser what the popup shows with tabs, without them and without a form, and what
 * becomes of input when its field leaves the page. The popup keeps no tree itself: an edit goes
 * out through `onChangeFluentFormModel`, the owner stores it, and it comes back as
 * `fluentFormModel`. The tests therefore check the owner's stored tree as well as the visible
 * fields.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import { FormModel } from '../../forms/FormModel';
import type { FormNode } from '../../forms/pageModel';
import { FormRequestHelper } from '../saving/FormRequestHelper';
import { FluentFormPopup, type FluentFormPopupProps } from './FluentFormPopup';

const buildForm = (value: string) =>
  build
    .newForm()
    .setWidgets([
      build
        .newWidget()
        .setName('main')
        .setLabel('Section')
        .setFields([build.newTextInput().setName('note').setLabel('Note').setValue(value)]),
    ])
    .addMessages([{ message: 'Taken', isServerError: true }])
    .toPlainObject();

const CATEGORIES = [
  { id: 1, title: 'Job' },
  { id: 2, title: 'Pay' },
];

/** A popup in a component that stores a form for each tab. */
function Owner(props: Partial<FluentFormPopupProps>) {
  const [tab, setTab] = useState(1);
  const [forms, setForms] = useState<Record<number, FormNode>>({
    1: buildForm('one'),
    2: buildForm('two'),
  });
  const { 1: job, 2: pay } = forms;
  const read = (form?: FormNode) => String(form && new FormModel(form).toValues().note);
  // `props` are spread last so that a test can replace any default, even with an explicit
  // `undefined`.
  return (
    <>
      <FluentFormPopup
        title="Incident"
        categories={CATEGORIES}
        selectedCategoryId={tab}
        onCategoryChange={(id) => setTab(Number(id))}
        fluentFormModel={forms[tab]}
        onChangeFluentFormModel={(next) => setForms((now) => ({ ...now, [tab]: next }))}
        renderToolbar={() => <button type="button">Save</button>}
        {...props}
      />
      <output>{`${read(job)}, ${read(pay)}`}</output>
    </>
  );
}

test('each tab keeps what was typed in it, also right before another is chosen', async () => {
  await render(<Owner />);
  const note = page.getByRole('textbox', { name: 'Note' });
  await userEvent.type(note, '!');
  // The native click fires at once, whereas a locator's click is awaited and would give the typed
  // character time to settle.
  (page.getByRole('tab', { name: 'Pay' }).element() as HTMLElement).click();
  // A locator is looked up anew on each use, so `note` now finds the field of the second tab.
  await expect.element(note).toHaveValue('two');
  await userEvent.type(note, '?');
  await page.getByRole('tab', { name: 'Job' }).click();
  await expect.element(note).toHaveValue('one!');
  // An `<output>` has the implicit role `status`. Its text is read from both stored trees, so it
  // shows that neither tab's edit ended up in the other's form.
  await expect
    .element(page.getByRole('status', { name: '' }).last())
    .toHaveTextContent('one!, two?');
});

test('half a date that was left on another tab is still there, until it is finished or discarded', async () => {
  // The value equals the initial value, so the form starts unchanged and a discard has a date to
  // return to.
  const date = build.newDatePicker().setName('day').setLabel('Day').setValue('2026-12-20');
  const form = build
    .newForm()
    .setWidgets([
      build
        .newWidget()
        .setName('main')
        .setFields([date.setInitialValue('2026-12-20')]),
    ])
    .toPlainObject();
  // The owner refreshes both variables on each render, so the test can read the current tree and
  // discard changes from outside the component.
  let newest = form;
  let discard = () => {};
  function DateOwner() {
    const [tree, setTree] = useState(form);
    newest = tree;
    discard = () => setTree(new FormModel(tree).revertAllChanges().toPlainObject());
    // Both tabs share one tree here. The widget filter empties the second tab, so the date field
    // leaves the page while its node stays in the tree.
    const [tab, setTab] = useState<number | string>(1);
    return (
      <FluentFormPopup
        categories={CATEGORIES}
        selectedCategoryId={tab}
        onCategoryChange={setTab}
        onFilterWidgets={() => tab === 1}
        fluentFormModel={tree}
        onChangeFluentFormModel={setTree}
      />
    );
  }
  // Only the flag is used, and the validated tree isn't stored, so asking doesn't change what the
  // popup shows.
  const hasErrors = () => FormRequestHelper.validate({ fluentFormModel: newest }).hasErrors;
  await render(<DateOwner />);
  const day = page.getByRole('combobox', { name: 'Day' });
  const leaveHalf = async () => {
    await userEvent.fill(day, '2027-03');
    // The typed text reaches `newest` only with a later render, hence the wait.
    await vi.waitFor(() => expect(hasErrors()).toBe(true));
    // Read before the tab changes, because the input is gone afterwards.
    const { value } = day.element() as HTMLInputElement;
    await page.getByRole('tab', { name: 'Pay' }).click();
    // Once the field is gone, an error that remains can't depend on a mounted input.
    await expect.element(day).not.toBeInTheDocument();
    expect(hasErrors()).toBe(true);
    return value;
  };
  const comeBack = () => page.getByRole('tab', { name: 'Job' }).click();

  const text = await leaveHalf();
  expect(text).toContain('2027-03');
  await comeBack();
  await expect.element(day).toHaveValue(text);
  await expect.element(day).toHaveAttribute('aria-invalid', 'true');
  expect(hasErrors()).toBe(true);
  await userEvent.fill(day, '2027-03-15');
  await vi.waitFor(() => expect(hasErrors()).toBe(false));
  expect(new FormModel(newest).toValues()).toEqual({ day: '2027-03-15' });

  // The second round discards while the field is off the page, so no mounted input can clear its
  // own text.
  await leaveHalf();
  discard();
  await comeBack();
  await vi.waitFor(() => expect(hasErrors()).toBe(false));
  await expect.element(day).toHaveAttribute('aria-invalid', 'false');
  // The initial date is back, not 2027-03-15, which the first round had stored.
  expect(new FormModel(newest).toValues()).toEqual({ day: '2026-12-20' });
});

test('a plain popup has messages and fields, and no frames of sections', async () => {
  // An empty list turns the tabs off even though `onCategoryChange` is set, so the form is
  // rendered without the layout that has the header.
  await render(<Owner categories={[]} />);
  await expect.element(page.getByText('Taken')).toBeVisible();
  await expect.element(page.getByRole('textbox', { name: 'Note' })).toBeVisible();
  // These checks don't wait, so they come after the visible content. On a page that was still
  // empty, they would pass without proving anything.
  expect(page.getByText('Section').elements()).toEqual([]);
  expect(page.getByRole('tab').elements()).toEqual([]);
});

test('until there is a form, the popup shows its title and its buttons', async () => {
  const screen = await render(<Owner fluentFormModel={undefined} />);
  await expect.element(page.getByRole('dialog', { name: 'Incident' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Save' })).toBeVisible();
  expect(page.getByRole('textbox').elements()).toEqual([]);
  // A notice takes precedence over the spinner, which a missing form would otherwise bring up.
  await screen.rerender(<Owner notice="Not found" fluentFormModel={undefined} />);
  await expect.element(page.getByText('Not found')).toBeVisible();
});

test('nothing is said of unfinished input in a field that has gone', async () => {
  const form = new FormModel(
    build
      .newForm()
      .setWidgets([
        build
          .newWidget()
          .setName('main')
          .setFields([
            build.newDatePicker().setName('first').setLabel('First day'),
            build.newDatePicker().setName('last').setLabel('Last day'),
          ]),
      ])
      .setIsErrorVisible()
      .toPlainObject(),
  );
  for (const name of ['first', 'last']) {
    form.updateField(name, (field) => field.setInternalErrors([{ message: `Half a ${name} day` }]));
  }
  // The first render still needs `last` to be visible, so it is hidden through a separate model.
  const hidden = new FormModel(form.toPlainObject())
    .updateField('last', (field) => field.setIsVisible(false))
    .toPlainObject();
  // Changes are ignored, so the tree differs only when the test passes another one.
  const popup = (tree: FormNode) => (
    <FluentFormPopup fluentFormModel={tree} onChangeFluentFormModel={() => {}} />
  );
  const screen = await render(popup(form.toPlainObject()));
  await expect.element(page.getByText('Half a last day')).toBeVisible();
  await screen.rerender(popup(hidden));
  await expect.element(page.getByText('Half a last day')).not.toBeInTheDocument();
  // The message of the field that stays must survive, or dropping all messages would pass too.
  await expect.element(page.getByText('Half a first day')).toBeVisible();
});
