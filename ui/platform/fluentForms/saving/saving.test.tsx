/*
 * Checks how a form is saved, from the values that are typed to the messages and questions the
 * user gets. The first tests call the mappers and helpers directly with plain values. The others
 * mount a component that uses the hook, call its operations and then read the rendered tree. Since
 * an operation reaches that tree only with the next rendering, these tests wait before they
 * compare. The `close` mock is shared and has to be cleared before its calls are counted.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { fakeService } from '../../core/http/fakeService';
import { Session } from '../../core/session/Session';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import { FormModel } from '../../forms/FormModel';
import type { FormNode } from '../../forms/pageModel';
import { DataService, EXPLAINED_IN_PLACE } from '../../services/DataService';
import { FluentForm } from '../form/FluentForm';
import { FormRequestHelper } from './FormRequestHelper';
import { FormResponseMapper } from './FormResponseMapper';
import { useFluentForm } from './useFluentForm';
import { withFluentFormUtils } from './withFluentFormUtils';

setUpPopupPage();
// Puts back methods that a test has replaced, such as `Session.isEnded`; otherwise later tests
// would run as if the session were over.
afterEach(() => vi.restoreAllMocks());

const text = (name: string) => build.newTextInput().setName(name).setLabel(name);
/**
 * Stays outside the components so that each rendering passes the same function; `useFluentForm`
 * would start the form again for a new one. 'city' is required and begins as 'Graz', while
 * 'street' begins without a value.
 */
const buildForm = () =>
  build
    .newForm()
    .setWidgets([
      build
        .newWidget()
        .setName('main')
        .setFields([text('city').setValue('Graz').setIsRequired(true), text('street')]),
    ])
    .toPlainObject();

const close = vi.fn();
type Form = ReturnType<typeof useFluentForm>;

/**
 * Mounts a component that shows nothing and writes the hook's result into `owner` at each
 * rendering. Tests that read the tree go through `owner`, because a `form` taken from it earlier
 * keeps the tree of its own rendering.
 */
async function renderOwner({ isCheckDirtyState = true } = {}) {
  close.mockClear();
  const owner = {} as { form: Form };
  function Owner() {
    owner.form = useFluentForm({
      isCheckDirtyState,
      close,
      fluentFormModelBuilderFn: buildForm,
    });
    return null;
  }
  const screen = await render(<Owner />);
  // Builds a new model from the tree rendered last, so a change made just before may not be in it
  // yet.
  const getForm = () => new FormModel(owner.form.fluentFormModel as FormNode);
  return {
    ...screen,
    owner,
    getForm,
    listMessages: () =>
      getForm()
        .getMessages()
        .map(({ message }) => message),
  };
}
/** Changes a field's value in the same way as typing into the rendered form does. */
const type = ({ form }: { form: Form }, name: string, value: unknown) =>
  form.changeFluentFormModel(
    new FormModel(form.fluentFormModel as FormNode).setFieldValue({ name, value }).toPlainObject(),
  );
/**
 * Serves below both as the `response` of a failed request and as the `data` of a full answer;
 * either way it has to become the same error.
 */
const refused = { user_messages: [{ severity: 'ERROR', text: 'Taken' }] };

// The cases fix which part of an answer counts. A `user_messages` list wins over `errors` even if
// it's empty, so `{ user_messages: [], errors: [{ message: 'No' }] }` gives no message. The list
// is also found inside `response` or `data`. A `response` that is only a text has no such list,
// and `errors` is used.
describe('answers become messages', () => {
  const error = { isServerError: true, type: 'error' };
  test.each([
    ['nothing', undefined, []],
    ['an empty list, which counts', { user_messages: [], errors: [{ message: 'No' }] }, []],
    [
      'errors before warnings',
      { warnings: [{ message: 'Hm' }], errors: [{ message: 'No' }] },
      [
        { ...error, message: 'No' },
        { isServerError: true, type: 'warning', message: 'Hm' },
      ],
    ],
    ['a refusal', { response: refused, errors: [] }, [{ ...error, message: 'Taken' }]],
    ['a full answer', { data: refused, statusCode: 201 }, [{ ...error, message: 'Taken' }]],
    [
      'an outage, whose body is a text',
      { response: 'Offline', errors: [{ key: 'offline', message: 'Offline' }] },
      [{ ...error, message: 'Offline' }],
    ],
    [
      'good news',
      { user_messages: [{ severity: 'INFO', text: 'Yes' }] },
      [{ isServerError: false, type: 'success', message: 'Yes' }],
    ],
  ])('%s', (_what, body, messages) => {
    // Compares the whole list, so a message too many or in another order fails.
    expect(FormResponseMapper.mapResponseToFormMessages(body)).toEqual(messages);
  });
});

test('a save that the end of the session has stopped says so', () => {
  // The aborted request is the same with or without a session; this answer is what makes the abort
  // count as a sign-out.
  vi.spyOn(Session, 'isEnded').mockReturnValue(true);
  const [message] = FormResponseMapper.mapResponseToFormMessages({ isHttpRequestAborted: true });
  expect(message).toMatchObject({ type: 'error', message: 'You’re signed out' });
});

test('values for fields', () => {
  // The methods are taken off their class and called alone, so they can't depend on `this`.
  const { mapNumberField, mapBulkTimeField, mapAccountField } = FormResponseMapper;
  // `map` also passes the index and the list, which mustn't affect the result. Zero is a value and
  // stays 0, whereas an empty text and `false` become `null`.
  expect([0, '0', '', false, '12'].map(mapNumberField)).toEqual([0, 0, null, null, 12]);
  // Unlike a number field, a time that is empty or can't be read becomes 0, not `null`.
  expect(['', 'x', '7'].map(mapBulkTimeField)).toEqual([0, 0, 7]);
  // An id of 0 means no account, even if a name comes with it. Otherwise the id becomes a number
  // and the name a text: '12' and 7 give 12 and '7'.
  expect(mapAccountField(0, 'Nobody')).toBeNull();
  expect(mapAccountField('12', 7)).toEqual({ account_id: 12, display_name: '7' });
  const { isMultiSelectLookupDirty } = FormRequestHelper;
  // Order doesn't count, but repeated entries do: [1] and [1, 1] differ. A missing list differs
  // from an empty one too.
  expect(isMultiSelectLookupDirty([2, 1], [1, 2])).toBe(false);
  expect(isMultiSelectLookupDirty([1], [1, 1])).toBe(true);
  expect(isMultiSelectLookupDirty(undefined, [])).toBe(true);
});

test('half a date stops a form, unless its field can’t be seen or changed', () => {
  // 'street' isn't required and 'city' has its value, so this internal error is the only thing
  // that can stop the form.
  const form = new FormModel(buildForm()).updateField('street', (field) =>
    field.setInternalErrors([{ message: 'Half a date' }]),
  );
  // Without an argument the form is checked as it is. Each later call switches off one of visible,
  // editable and enabled, to show that any one of them is enough to let the form pass.
  const hasErrors = (change = (changed: FormModel) => changed) =>
    FormRequestHelper.validate({
      fluentFormModel: change(new FormModel(form.toPlainObject())).toPlainObject(),
    }).hasErrors;
  expect(hasErrors()).toBe(true);
  expect(hasErrors((f) => f.updateField('street', (x) => x.setIsVisible(false)))).toBe(false);
  expect(hasErrors((f) => f.updateField('street', (x) => x.setIsEditable(false)))).toBe(false);
  expect(hasErrors((f) => f.updateField('street', (x) => x.setIsEnabled(false)))).toBe(false);
});

test('a field that isn’t present is neither seen nor checked', () => {
  // Emptying the required field and validating puts an error on it first, so that there is
  // something to disappear along with the field.
  const form = new FormModel(buildForm()).setFieldValue({ name: 'city', value: '' }).validate();
  const options = { form, fieldName: 'city' };
  const absent = FormRequestHelper.setFieldIsPresent({ ...options, isPresent: false });
  expect(new FormModel(absent).hasErrors()).toBe(false);
  expect(FormRequestHelper.validate({ fluentFormModel: absent }).hasErrors).toBe(false);
  // Starts from the same `form` as the call above, so the error of the first validation has to be
  // there without another check.
  const present = FormRequestHelper.setFieldIsPresent({ ...options, isPresent: true });
  expect(new FormModel(present).hasErrors()).toBe(true);
});

test('who has typed half a date is asked before it goes', async () => {
  const { owner, getForm } = await renderOwner();
  // The value of 'street' stays as it was. The internal error alone has to make the form dirty,
  // since the half date isn't part of any value.
  const half = getForm().updateField('street', (field) =>
    field.setInternalErrors([{ message: 'Half a date' }]),
  );
  owner.form.changeFluentFormModel(half.toPlainObject());
  expect(DirtyStateService.isDirty).toBe(true);
});

test('a refused form keeps its values, says why, and asks before it goes', async () => {
  const { owner, getForm, listMessages } = await renderOwner();
  // Replaces the dialog with nothing, so that the question can be counted and no popup stays open.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(() => {});
  // Creating the first tree isn't a change by the user.
  expect(DirtyStateService.isDirty).toBe(false);
  type(owner, 'city', 'Linz');
  // The rejection ends inside `handleRawRequest`; if it were passed on, this `await` would fail
  // the test.
  await owner.form.handleRawRequest(Promise.reject({ response: refused }));
  await vi.waitFor(() => expect(listMessages()).toEqual(['Taken']));
  expect(getForm().getIsErrorVisible()).toBe(true);
  expect(owner.form.getFormData()).toMatchObject({ city: 'Linz' });
  // The refused save has left the form dirty, so closing leads to the question and not to `close`.
  owner.form.handleClose();
  expect(ask).toHaveBeenCalledOnce();
  expect(close).not.toHaveBeenCalled();

  // An empty answer counts as success: 'Saved' takes the place of 'Taken', and the form is no
  // longer dirty, so `close` is called this time.
  await owner.form.handleRawRequest(Promise.resolve({}));
  await vi.waitFor(() => expect(listMessages()).toEqual(['Saved']));
  owner.form.handleClose();
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce());
});

test('an outage is explained in the form, and in no dialog', async () => {
  const { owner, listMessages } = await renderOwner();
  fakeService(() => Response.error());
  // The last argument leaves the explanation of a failure to the caller, which is why no dialog
  // may appear beside the form's message.
  const request = new DataService().post('/ui/x', {}, undefined, EXPLAINED_IN_PLACE);
  await owner.form.handleRawRequest(request, { isShowProcessing: false });
  // The list may still be empty at the first tries; the comparison then fails and is repeated.
  await vi.waitFor(() => expect(listMessages()[0]).toContain('can’t be reached'));
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

describe('what is typed while a form is being saved', () => {
  const run = async (success?: { isResetForm: boolean }) => {
    const { owner, getForm } = await renderOwner();
    type(owner, 'city', 'Linz');
    // The next `type` builds a whole tree from the rendered one. Without this wait it would start
    // from 'Graz' and undo 'Linz'.
    await vi.waitFor(() => expect(getForm().getField('city')?.getValue()).toBe('Linz'));
    // Keeps the save open until 'street' has been typed, so the order is certain: 'city' before
    // the save, 'street' during it.
    const { promise, resolve } = Promise.withResolvers<void>();
    const saved = owner.form.handleRequest(promise, { success, isShowProcessing: false });
    type(owner, 'street', 'Main');
    resolve();
    await saved;
    return { owner, getForm };
  };
  test('isn’t saved', async () => {
    const { owner } = await run();
    expect(owner.form.getFormData()).toEqual({ city: 'Linz', street: 'Main' });
    expect(DirtyStateService.isDirty).toBe(true);
    // Resetting shows which values count as saved. 'city' returns to 'Linz', which was sent, and
    // not to 'Graz'; 'street' becomes empty again, because 'Main' came after the save had begun.
    owner.form.resetFieldValue('street');
    owner.form.resetFieldValue('city');
    expect(owner.form.getFormData()).toEqual({ city: 'Linz', street: undefined });
  });
  test('stays when the form begins anew', async () => {
    const { owner } = await run({ isResetForm: true });
    // The new beginning takes 'city' from 'Linz' back to 'Graz', but 'Main' was never sent and
    // would be lost. It stays, and keeps the form dirty.
    expect(owner.form.getFormData()).toEqual({ city: 'Graz', street: 'Main' });
    expect(DirtyStateService.isDirty).toBe(true);
  });
});

test('changes of one moment all count, also those before a check', async () => {
  const { owner, getForm } = await renderOwner();
  // All calls up to the wait use this one result without a rendering in between, so each has to
  // build on the call before it and not on the rendered tree.
  const { form } = owner;
  form.setFieldValue('street', 'Main');
  form.setFieldLabel('street', 'Road');
  // A single space doesn't satisfy a required field.
  form.changeFieldValue('city', ' ');
  expect(form.validate()).toBe(false);
  form.setFieldValue('city', 'Linz');
  expect(form.validate()).toBe(true);
  await vi.waitFor(() => expect(getForm().getField('street')?.getLabel()).toBe('Road'));
  expect(getForm().toValues()).toEqual({ city: 'Linz', street: 'Main' });
  expect(getForm().getIsErrorVisible()).toBe(false);
});

test('an empty entry among the parts of a form takes no other along', async () => {
  // Puts `null` at the front of every `children` list, nested ones included, as `JSON.stringify`
  // goes on into the list that the function returns.
  const tree = JSON.parse(
    JSON.stringify(buildForm(), (name, value) => (name === 'children' ? [null, ...value] : value)),
  );
  expect(new FormModel(tree).toValues()).toMatchObject({ city: 'Graz' });
  const { owner } = await renderOwner();
  owner.form.initFluentFormModel(tree);
  // The form has one widget, so a length of 1 means that the empty entry is gone.
  await vi.waitFor(() => expect(owner.form.fluentFormModel?.children).toHaveLength(1));
  await render(
    <FluentForm
      fluentFormModel={owner.form.fluentFormModel as FormNode}
      onChangeFluentFormModel={owner.form.changeFluentFormModel}
    />,
  );
  await expect.element(page.getByRole('textbox', { name: 'city' })).toHaveValue('Graz');
});

test('a new beginning keeps the message that is being read', async () => {
  const { owner, getForm, listMessages } = await renderOwner();
  owner.form.handleSuccessResponse(undefined, { successMessage: 'Sent' });
  owner.form.initFluentFormModel(buildForm());
  await vi.waitFor(() => expect(listMessages()).toEqual(['Sent']));
  // This tree already carries 'Sent', so keeping the message mustn't list it twice.
  owner.form.initFluentFormModel(getForm().setIsValidateOnChange(false).toPlainObject());
  await vi.waitFor(() => expect(getForm().getIsValidateOnChange()).toBe(false));
  expect(listMessages()).toEqual(['Sent']);
  owner.form.removeMessage(
    new FormModel(owner.form.fluentFormModel as FormNode).getMessages()[0]?.id,
  );
  await vi.waitFor(() => expect(listMessages()).toEqual([]));
});

describe('for classes', () => {
  // These tests don't use `renderOwner`, which clears the mock for the others.
  beforeEach(() => close.mockClear());
  test.each([true, false])('with a check of changes: %s', async (isCheckDirtyState) => {
    const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(() => {});
    const Page = withFluentFormUtils({ isCheckDirtyState })(
      ({
        fluentFormModel,
        onSetFluentFormModel,
        changeFieldValue,
        close: leave,
      }: {
        fluentFormModel?: FormNode;
        onSetFluentFormModel: (tree: FormNode) => void;
        changeFieldValue: (name: string, value: unknown) => void;
        close?: () => void;
      }) => (
        <>
          <button type="button" onClick={() => onSetFluentFormModel(buildForm())}>
            Load
          </button>
          <button type="button" onClick={() => changeFieldValue('city', 'Linz')}>
            Change
          </button>
          <button type="button" onClick={leave}>
            Leave
          </button>
          {fluentFormModel && String(new FormModel(fluentFormModel).toValues().city)}
        </>
      ),
    );
    await render(<Page close={close} />);
    const press = (name: string) => page.getByRole('button', { name }).click();
    await press('Load');
    await expect.element(page.getByText('Graz')).toBeVisible();
    await press('Change');
    await expect.element(page.getByText('Linz')).toBeVisible();
    await press('Leave');
    // With the check, the wrapped component's `close` asks first and the page's own isn't reached;
    // without it, the page's own is called directly.
    expect(ask).toHaveBeenCalledTimes(isCheckDirtyState ? 1 : 0);
    expect(close).toHaveBeenCalledTimes(isCheckDirtyState ? 0 : 1);
  });
});

/** Renders a form in a component that uses `useFluentForm`. */
async function renderForm() {
  const owner = {} as { form: Form };
  function Owner() {
    // Leaves out the check of changes, so no question can come up in the tests that use the
    // rendered form.
    owner.form = useFluentForm({ fluentFormModelBuilderFn: buildForm });
    const { fluentFormModel, changeFluentFormModel } = owner.form;
    return fluentFormModel ? (
      <FluentForm
        fluentFormModel={fluentFormModel}
        onChangeFluentFormModel={changeFluentFormModel}
      />
    ) : null;
  }
  await render(<Owner />);
  return owner;
}

test('a message that was closed takes nothing along that the form has just been told', async () => {
  const owner = await renderForm();
  owner.form.handleSuccessResponse({}, { successMessage: 'Saved at nine' });
  const first = page.getByText('Saved at nine');
  await expect.element(first).toBeVisible();
  // Starts only after the first message is visible, and leaves `requestAnimationFrame` real, which
  // `settle` needs.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  try {
    (page.getByRole('button', { name: 'Close' }).element() as HTMLElement).click();
    await settle();
    // Fires one timer and adds the second message with no `await` between, so what the closing has
    // begun meets a form that has changed meanwhile. The remaining timers run after that.
    vi.advanceTimersToNextTimer();
    owner.form.handleSuccessResponse({}, { successMessage: 'Saved at ten' });
    vi.runOnlyPendingTimers();
  } finally {
    // Has to happen even after a failure, or later tests would wait on timers that stand still.
    vi.useRealTimers();
  }
  await expect.element(page.getByText('Saved at ten')).toBeVisible();
  await expect.element(first).not.toBeInTheDocument();
});

test('what is typed just as the form is saved undoes nothing of the save on the page', async () => {
  const owner = await renderForm();
  const street = page.getByRole('textbox', { name: 'street' });
  await expect.element(street).toBeVisible();
  const input = street.element() as HTMLInputElement;
  input.focus();
  // From here to the blur nothing is awaited, so the text goes into an input whose page may still
  // show the form without the message and with 'Graz'. The typed change may bring only 'street'
  // along.
  owner.form.handleSuccessResponse({}, { successMessage: 'Saved at nine' });
  owner.form.resetFieldValue('city', 'Wien');
  document.execCommand('insertText', false, 'x');
  input.blur();
  await expect.element(street).toHaveValue('x');
  await settle();
  expect(owner.form.getFormData()).toEqual({ city: 'Wien', street: 'x' });
  await expect.element(page.getByText('Saved at nine')).toBeVisible();
});

/**
 * Waits for the next animation frame, which gives React time to render. The constant can stand
 * below its uses because the tests run after the whole module has been evaluated.
 */
const settle = () => new Promise((resolve) => requestAnimationFrame(resolve));
