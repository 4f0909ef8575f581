/*
 * Renders agents' forms in a real browser page and checks the whole path from a reply to the
 * entries that are sent back. `fakeReply` supplies the props, and `handed.state` holds what the
 * form last handed over, which the tests validate and pass to the enricher as the chat would. The
 * last tests call the field helpers directly, to pin down order and conditions without rendering.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Router } from '../../../../../../core/router/Router';
import { fakeReply } from '../fakeReply';
import { AiAgentQuickForm } from './AiAgentQuickForm';
import { enrichQuickFormPayload as enrichPayload } from './enrichQuickFormPayload';
import { getQuickFormFields, isQuickFormFieldVisible } from './quickFormFields';

// The link test replaces functions of shared objects such as `window`, which would otherwise stay
// replaced for later tests.
afterEach(() => vi.restoreAllMocks());

/**
 * `HALF`, `REASON` and `DOCTOR` form a chain: ticking the box shows the reason, and the reason
 * "ill" shows the doctor. The condition's text 'true' stands for the boolean that the checkbox
 * stores.
 */
const HALF = { name: 'isHalf', type: 'checkbox', userLabel: 'Half a day' };
const REASON = {
  name: 'reason',
  type: 'text',
  userLabel: 'Reason',
  isRequired: true,
  conditionalOn: 'isHalf',
  conditionalValue: 'true',
};
const DOCTOR = {
  name: 'doctor',
  type: 'text',
  userLabel: 'Doctor',
  value: 'Dr. No',
  conditionalOn: 'reason',
  conditionalValue: 'ill',
};
/**
 * The option values are numbers although a select element returns texts, so the tests also cover
 * the way back from "2" to 2.
 */
const KIND = {
  name: 'kind',
  type: 'select',
  userLabel: 'Kind',
  fieldConfig: {
    options: [
      { label: 'Vacation', value: 1 },
      { label: 'Sick leave', value: 2 },
    ],
  },
  value: 1,
};
const buildForm = (...fields: object[]) => ({ type: 'quickform', response: { fields } });

const box = () => page.getByRole('checkbox', { name: 'Half a day' });
const field = (name: string) => page.getByRole('textbox', { name });
const validate = (state: object) => (state as { validate(): boolean }).validate();

test('what is asked for follows what was entered, and only that is sent', async () => {
  // The fields are given in the reverse order of their dependencies, so this works only if they
  // are sorted before their conditions are checked.
  const { props, handed } = fakeReply(buildForm(DOCTOR, REASON, HALF, KIND));
  await render(<AiAgentQuickForm {...props} />);
  await expect.element(box()).toBeVisible();
  expect(field('Reason').elements()).toEqual([]);
  // The required reason doesn't block the form here, because a hidden field isn't required.
  expect(validate(handed.state)).toBe(true);

  await box().click();
  await expect.element(field('Reason')).toBeVisible();
  expect(validate(handed.state)).toBe(false);
  await expect.element(page.getByText('Reason is required.').first()).toBeVisible();
  await field('Reason').fill('ill');
  // The doctor's field appears once the reason equals "ill", and starts with the agent's
  // suggestion.
  await expect.element(field('Doctor')).toHaveValue('Dr. No');
  await page.getByRole('combobox', { name: 'Kind' }).selectOptions('Sick leave');
  expect(validate(handed.state)).toBe(true);
  const { payload, newMessageText } = enrichPayload(handed.state);
  expect(payload).toEqual({ isHalf: true, reason: 'ill', doctor: 'Dr. No', kind: 2 });
  // The answered reply keeps the agent's order of fields, not the sorted one, and holds the
  // entries as the fields' values.
  expect(newMessageText).toMatchObject({
    response: { fields: [DOCTOR, { value: 'ill' }, { value: true }, { value: 2 }] },
  });

  // A field that depends on a hidden field is hidden at the same time.
  await box().click();
  // This doesn't wait, since one pass has to hide both: unticking clears the reason, and the
  // doctor's condition then compares undefined with "ill".
  expect(field('Doctor').elements()).toEqual([]);
  expect(enrichPayload(handed.state).payload).toEqual({ isHalf: false, kind: 2 });
});

test('nothing is sent once the form asks for what it can’t show', async () => {
  // No field type has the name "hologram", so the field gets no model. It counts as missing only
  // once the ticked box makes it visible and required.
  const { props, handed } = fakeReply(buildForm(HALF, { ...REASON, type: 'hologram' }));
  await render(<AiAgentQuickForm {...props} />);
  expect(validate(handed.state)).toBe(true);
  await box().click();
  expect(validate(handed.state)).toBe(false);
  await expect.element(page.getByText('This part of the answer can’t be shown.')).toBeVisible();
});

test('what was typed outlives other callbacks, equal replies and the view', async () => {
  const note = { name: 'note', type: 'text', userLabel: 'Note' };
  const { props, handed } = fakeReply(buildForm(note));
  const view = await render(<AiAgentQuickForm {...props} onClosePanel={() => {}} />);
  await field('Note').fill('Back on Monday');
  // An equal reply in a new object must not build the form again, as that would drop the note.
  const message = { ...props.message, text: buildForm(note) };
  await view.rerender(<AiAgentQuickForm {...props} message={message} onClosePanel={() => {}} />);
  await expect.element(field('Note')).toHaveValue('Back on Monday');
  await view.unmount();
  // The saved state is read only when the component mounts, hence the unmount before it.
  await render(<AiAgentQuickForm {...props} displayState={handed.state} />);
  await expect.element(field('Note')).toHaveValue('Back on Monday');
});

test('an answered form shows what was sent', async () => {
  const tell = {
    name: 'tell',
    type: 'multiSelect',
    userLabel: 'Tell',
    fieldConfig: {
      options: [
        { id: 1, displayName: 'Ana' },
        { id: 2, displayName: 'Bo' },
      ],
    },
  };
  // The reason is visible only because `isHalf` is true in the sent data. The ids 1 and 2 are
  // turned into the labels "Ana, Bo", shown in a plain text field.
  const data = { isHalf: true, reason: 'Dentist', kind: 2, tell: [1, 2] };
  const { props } = fakeReply(buildForm(HALF, REASON, KIND, tell), {
    inputData: { action: 'ACCEPT', data },
  });
  await render(<AiAgentQuickForm {...props} isReadOnly />);
  for (const [name, text] of [
    ['Reason', 'Dentist'],
    ['Kind', 'Sick leave'],
    ['Tell', 'Ana, Bo'],
  ] as const) {
    await expect.element(field(name)).toHaveValue(text);
    await expect.element(field(name)).toHaveAttribute('readonly');
  }
});

test('required boxes have to be ticked, required texts can’t be blank', async () => {
  const { props, handed } = fakeReply(
    buildForm(
      { ...HALF, isRequired: true },
      { name: 'note', type: 'text', userLabel: 'Note', isRequired: true },
      { name: 'tell', type: 'static', userLabel: 'Tell', isRequired: true },
    ),
  );
  await render(<AiAgentQuickForm {...props} />);
  await field('Note').fill(' ');
  expect(validate(handed.state)).toBe(false);
  await field('Note').fill('Dentist');
  // The note is filled in now, so only the unticked box holds the form back: its value false would
  // otherwise count as an answer.
  expect(validate(handed.state)).toBe(false);
  await box().click();
  // Passing also shows that `isRequired` is ignored for the static field, which the user can't
  // fill in.
  expect(validate(handed.state)).toBe(true);
});

test('nothing goes out when there is no form', () => {
  // Without a form model the enricher throws instead of returning an empty payload.
  expect(() => enrichPayload({})).toThrow('Nothing was sent');
});

test('a link leads on, and closes the panel', async () => {
  const navigate = vi.spyOn(Router, 'navigate').mockImplementation(() => {});
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onClosePanel = vi.fn();
  const link = (label: string, value: object) => ({
    name: label,
    type: 'navigationLink',
    value: { label, ...value },
  });
  const { props } = fakeReply(
    buildForm(
      link('Sheet', { uri: 'time/sheet', closePanel: true }),
      link('Law', { uri: 'https://example.com/law', isAbsoluteUri: true }),
      link('Trap', { uri: 'javascript:alert(1)', isAbsoluteUri: true }),
    ),
  );
  await render(<AiAgentQuickForm {...props} onClosePanel={onClosePanel} />);
  // Neither of these links sets `closePanel`, so the panel has to stay open until "Sheet" is
  // clicked.
  for (const name of ['Trap', 'Law']) await page.getByText(name).click();
  expect(open.mock.calls.map(([address]) => address)).toEqual(['https://example.com/law']);
  expect(onClosePanel).not.toHaveBeenCalled();
  await page.getByText('Sheet').click();
  expect(navigate).toHaveBeenCalledWith('time/sheet');
  expect(onClosePanel).toHaveBeenCalledOnce();
});

test('each field comes once, after the one on which it hangs', () => {
  const hangOn = (name: string, conditionalOn?: string) => ({ name, conditionalOn });
  // Placing the first "a" pulls in "b" and then "c". The second "a" hangs on "b" and would close a
  // circle, but its name is already placed, so it is dropped. "lost" depends on a field that
  // doesn't exist and comes last.
  const fields = [
    hangOn('c', 'b'),
    hangOn('lost', 'gone'),
    hangOn('b', 'a'),
    hangOn('a'),
    hangOn('a', 'b'),
  ];
  const order = ['a', 'b', 'c', 'lost'];
  expect(getQuickFormFields({ fields }).map(({ name }) => name)).toEqual(order);
  // The same five records inside a nested `response` also give four fields.
  expect(getQuickFormFields({ response: { fields } })).toHaveLength(4);
});

// The texts 'true' and 'false' match only the booleans, so neither the text "true" nor a missing
// value fits. A list matches if it includes the value, as [1, 2] does with 2.
test.each([
  ['true', true, true],
  ['true', 'true', false],
  ['false', false, true],
  ['false', undefined, false],
  [[1, 2], 2, true],
  ['x', 'y', false],
])('a field for %j with the value %j', (conditionalValue, value, isVisible) => {
  expect(isQuickFormFieldVisible({ conditionalOn: 'a', conditionalValue }, { a: value })).toBe(
    isVisible,
  );
});
