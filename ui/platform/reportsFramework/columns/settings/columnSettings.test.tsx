/*
 * Runs the column settings popups and the custom column's format field in a browser, with faked
 * service responses. Most checks go through what a user sees, then look at what reached
 * `onSettingsChange`. The cases cover the queries for formats, the bounds of the width, failed and
 * late responses, a module's form, and the question about unsaved changes. A fake form, registered
 * once with the emitter, serves the tests that need a module.
 */
import { Event, emitter } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { fakeService } from '../../../core/http/fakeService';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import type { AskRequest } from '../../../runtime/events/ask';
import { fakeColumn } from '../../model/columns/fakeColumn';
import type { ReportColumn } from '../../model/reportRecords';
import { ChosenColumnSettingsPopup } from './ChosenColumnSettingsPopup';
import { ColumnSettingsPopupContainer } from './ColumnSettingsPopupContainer';
import { loadColumnFormats } from './loadColumnFormats';
import { TypeFormatsLookup } from './TypeFormatsLookup';
import type { ExtraSettingsFormProps } from './useExtraSettings';

setUpPopupPage();
afterEach(() => void vi.restoreAllMocks());

/**
 * Shared by the tests, which therefore look at its last call and not at the number of calls.
 */
const onSettingsChange = vi.fn();
const show = (shown: ReportColumn) =>
  ViewPopupService.showPopup({
    componentElement: (
      <ColumnSettingsPopupContainer
        column={shown}
        reportId="A/B"
        onSettingsChange={onSettingsChange}
      />
    ),
  });
const apply = page.getByRole('button', { name: 'Apply' });
const popup = page.getByRole('dialog', { name: 'Column settings' });
const width = page.getByRole('textbox', { name: 'Width (pixels)' });

/**
 * Returns one format for each type in the query: `DATE,DATE_TIME` gives "of DATE", shown as "Like
 * DATE", and "of DATE_TIME", shown as "Like DATE_TIME".
 */
const answerFormats = (request: Request) => {
  const { searchParams } = new URL(request.url);
  const type = searchParams.get('type') ?? '';
  const items = type.split(',').map((one) => ({ type: one, value: `of ${one}` }));
  return Response.json({
    items: items.map((item) => ({ ...item, display_name: `Like ${item.type}` })),
  });
};

test.each<[string, Partial<ReportColumn>, Record<string, string> | undefined]>([
  ['text', {}, undefined],
  ['days', { server_data_type: 'date' }, { type: 'DATE,DATE_TIME' }],
  ['money', { server_data_type: 'zmoney' }, { type: 'MONEY' }],
  [
    'money of a currency',
    { server_data_type: 'zmoney', format: { currency_code: 'EUR' } },
    { type: 'MONEY', currency_code: 'EUR' },
  ],
  [
    'numbers with formats of their own',
    { server_data_type: 'int', user_format_type: 'GRADE' },
    { type: 'GRADE' },
  ],
  [
    'an amount for each currency',
    { server_data_type: 'zmoney', pivot_type: 'TACounterByCurrency', pivot_object_id: 'OT_CAD' },
    { type: 'MONEY', currency_code: 'CAD' },
  ],
])('the formats for %s', async (_, more, query) => {
  const requests = fakeService(answerFormats);
  await loadColumnFormats(fakeColumn('Any', more));
  const [request] = requests;
  const sent = request && new URL(request.url).searchParams;
  // A text column must send no request, so both sides are `undefined`. For the others, `null`
  // stands for a currency that isn't in the query, since `get` returns that for a missing
  // parameter.
  expect(sent && { type: sent.get('type'), currency_code: sent.get('currency_code') }).toEqual(
    query && { currency_code: null, ...query },
  );
});

test('only a width between the bounds applies, and a cleared one is none', async () => {
  const sized = fakeColumn('Name', { format: { width: 200, alignment: 'RIGHT' } });
  show(sized);
  await expect.element(page.getByRole('radio', { name: 'Right' })).toBeChecked();
  // Both bounds are allowed values themselves. Wrong and right widths alternate, so the message
  // has to come and go each time.
  for (const [typed, isRight] of [
    ['124', false],
    ['125', true],
    ['701', false],
    ['700', true],
  ] as const) {
    await width.fill(typed);
    await userEvent.tab();
    const message = page.getByText('Enter a width from 125 to 700 pixels.');
    if (isRight) await expect.element(message).not.toBeInTheDocument();
    else await expect.element(message).toBeVisible();
    expect(apply.element().matches(':disabled')).toBe(!isRight);
  }
  await width.fill('');
  await page.getByRole('textbox', { name: 'Custom label for “Name”' }).fill('Who');
  await apply.click();
  await expect.element(popup).not.toBeInTheDocument();
  // The cleared width arrives as `null`, which `checkColumnWidth` accepts, and the stored "RIGHT"
  // in lower case. The last argument is `undefined` because no module's settings have changed.
  expect(onSettingsChange).toHaveBeenLastCalledWith(
    sized,
    { width: null, label: 'Who', alignment: 'right', format_string: '' },
    ['width', 'alignment', 'label', 'format_string'],
    undefined,
  );
});

test('a stored format that is gone has to be replaced or cleared first', async () => {
  fakeService(answerFormats);
  show(fakeColumn('Day', { server_data_type: 'date', format: { format_string: 'gone' } }));
  await expect.element(page.getByText(/no longer offered/)).toBeVisible();
  await expect.element(apply).toBeDisabled();
  await page.getByRole('combobox', { name: 'Format' }).click();
  // Typing replaces the selected old text. The underscore leaves just "Like DATE_TIME", as "Like
  // DATE" doesn't contain "date_".
  await userEvent.keyboard('{Control>}a{/Control}date_');
  await page.getByRole('option', { name: 'Like DATE_TIME' }).click();
  await apply.click();
  expect(onSettingsChange.mock.lastCall?.[1]).toMatchObject({ format_string: 'of DATE_TIME' });
});

test('formats that can’t be loaded can be asked for again, and bar nothing', async () => {
  // `useColumnFormats` logs the failure, which is expected here.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isDown = true;
  fakeService((request) => (isDown ? new Response('', { status: 500 }) : answerFormats(request)));
  show(fakeColumn('Day', { server_data_type: 'date', format: { format_string: 'of DATE' } }));
  const again = page.getByRole('button', { name: 'Try again' });
  await expect.element(again).toBeVisible();
  // Without a list of formats, no format counts as unsupported, so the stored one doesn't block
  // the button.
  await expect.element(apply).toBeEnabled();
  isDown = false;
  await again.click();
  await expect.element(page.getByRole('combobox', { name: 'Format' })).toHaveValue('Like DATE');
});

test('late formats of another column don’t count, and parts of a column are offered', async () => {
  // Holds back the responses for money formats until the test releases them. Those for dates pass
  // at once, so the later request is answered first.
  const answers: (() => void)[] = [];
  fakeService(async (request) => {
    if (request.url.includes('MONEY')) await new Promise<void>((go) => answers.push(go));
    return answerFormats(request);
  });
  // Offered through the `repeatableColumns` of "Hours", not as an entry of the list itself.
  const week = fakeColumn('Hours_1', { parentName: 'Hours', index: 1, label: 'Week 2' });
  ViewPopupService.showPopup({
    componentElement: (
      <ChosenColumnSettingsPopup
        columns={[
          fakeColumn('Pay', { server_data_type: 'zmoney' }),
          fakeColumn('Day', { server_data_type: 'date', format: { format_string: 'of DATE' } }),
          fakeColumn('Hours', { repeatableColumns: [week] }),
          fakeColumn('Box', { control: true }),
        ]}
        reportId="1"
        onSettingsChange={onSettingsChange}
      />
    ),
  });
  await expect.element(apply).toBeDisabled();
  const choose = async (name: string) => {
    await page.getByRole('button', { name: 'List for Column' }).click();
    await page.getByRole('option', { name }).click();
  };
  await choose('Pay');
  // The request for "Pay" has to be on its way before "Day" is chosen, or there would be no late
  // response to ignore.
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  await choose('Day');
  const format = page.getByRole('combobox', { name: 'Format' });
  await expect.element(format).toHaveValue('Like DATE');
  answers[0]?.();
  // Gives the late response time to do harm. Without the wait, the next check could pass before it
  // arrives.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(format).toHaveValue('Like DATE');
  await expect.element(apply).toBeEnabled();

  // Before another column is selected, a dialog asks whether to drop the current column's changes.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(({ onCancel }) => {
    onCancel?.();
  });
  // Makes "Day" differ from what is stored, so that choosing another column has something to ask
  // about. The first answer cancels and "Day" stays; the second one agrees and drops the change.
  await page.getByRole('radio', { name: 'Center' }).click();
  await choose('Week 2');
  expect(ask).toHaveBeenCalledOnce();
  const chosen = page.getByRole('combobox', { name: 'Column', exact: true });
  await expect.element(chosen).toHaveValue('Day');
  ask.mockImplementation(({ onOk }) => onOk());
  await choose('Week 2');
  await expect.element(chosen).toHaveValue('Week 2');
  // The "Center" chosen for "Day" must not carry over to the new column's draft.
  await expect.element(page.getByRole('radio', { name: 'Default' })).toBeChecked();
  await apply.click();
  expect(onSettingsChange.mock.lastCall?.[0]).toBe(week);
});

/**
 * The callback that the form got in its latest render, for calling it from outside the form.
 */
let tell: ExtraSettingsFormProps['onExtraSettingsChange'];
/**
 * Shows its title and settings as the button's name, so tests can read them there. A click reports
 * just `size`, which shows whether the other settings survive.
 */
const Form = ({ extraSettings, onExtraSettingsChange, uiMetadata }: ExtraSettingsFormProps) => {
  tell = onExtraSettingsChange;
  return (
    <button type="button" onClick={() => onExtraSettingsChange({ size: 2 })}>
      {`${uiMetadata.title}: ${JSON.stringify(extraSettings)}`}
    </button>
  );
};
// Plays the part of the modules: the payload is the column's settings type, and any type but
// "photo" fails to load.
emitter.on(
  Event.LoadExtReportExtraColumnSettingsForm,
  ({ payload, resolve, reject }: AskRequest) => {
    if (payload === 'photo') resolve({ default: Form });
    else reject(new Error('No such form.'));
  },
);

test('a column’s own settings come from a module, and stay as stored when that fails', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const requests = fakeService(() =>
    Response.json({ metadata: { title: 'Photo' }, settings: { size: 1, isRound: true } }),
  );
  // Without an argument the column has no stored settings, and the defaults from the response
  // apply.
  const own = (settings?: object) =>
    fakeColumn('P/1', { column_settings: { type: 'photo', settings } });
  show(own());
  await page.getByRole('button', { name: 'Photo: {"size":1,"isRound":true}' }).click();
  await apply.click();
  const [request] = requests;
  // The slashes in the report's id and the column's name have to be encoded, or they would split
  // the path.
  expect(request?.url).toContain('/ui/reports/A%2FB/field/P%2F1/settings');
  // The whole settings are handed over, not just the change: `size` goes from 1 to 2, and
  // `isRound` is kept from the defaults.
  expect(onSettingsChange.mock.lastCall?.[3]).toEqual({
    type: 'photo',
    settings: { size: 2, isRound: true },
  });

  show(own({ size: 5 }));
  // Stored settings replace the defaults as a whole, so `isRound` doesn't appear.
  await expect.element(page.getByRole('button', { name: 'Photo: {"size":5}' })).toBeVisible();
  await apply.click();
  // Settings that the user hasn't touched don't count as changes of the view.
  expect(onSettingsChange.mock.lastCall?.[3]).toBeUndefined();

  show(fakeColumn('Name', { column_settings: { type: 'gone', settings: { size: 5 } } }));
  await expect.element(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  expect(log.mock.lastCall?.[0]).toContain('extra column settings data for Name');
  // A form that can't be loaded doesn't keep the user from applying, and `undefined` in the last
  // argument means that its settings aren't touched.
  await apply.click();
  expect(onSettingsChange.mock.lastCall?.[3]).toBeUndefined();
});

test('what a column’s form tells late isn’t taken for the next column’s', async () => {
  fakeService(() => Response.json({ metadata: { title: 'Photo' } }));
  const own = (name: string, size: number) =>
    fakeColumn(name, { column_settings: { type: 'photo', settings: { size } } });
  ViewPopupService.showPopup({
    componentElement: (
      <ChosenColumnSettingsPopup
        columns={[own('Face', 1), own('Badge', 7)]}
        reportId="1"
        onSettingsChange={onSettingsChange}
      />
    ),
  });
  const choose = async (name: string) => {
    await page.getByRole('button', { name: 'List for Column' }).click();
    await page.getByRole('option', { name }).click();
  };
  await choose('Face');
  await expect.element(page.getByRole('button', { name: 'Photo: {"size":1}' })).toBeVisible();
  // Kept before "Badge" is chosen, because rendering the form for that column overwrites `tell`.
  const tellLate = tell;
  await choose('Badge');
  const badge = page.getByRole('button', { name: 'Photo: {"size":7}' });
  await expect.element(badge).toBeVisible();
  // This callback belongs to "Face". `useColumnDraft` compares its column with the current draft's
  // and drops the change; otherwise "Badge" would show a size of 2.
  tellLate({ size: 2 });
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(badge).toBeVisible();
});

test('Escape asks once something has changed, Cancel never does', async () => {
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(({ onCancel }) => {
    onCancel?.();
  });
  show(fakeColumn('Name'));
  await page.getByRole('radio', { name: 'Left' }).click();
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  await expect.element(page.getByRole('radio', { name: 'Left' })).toBeChecked();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(popup).not.toBeInTheDocument();
  // Still the one call from Escape: the Cancel button closed the popup without asking, although
  // "Left" was chosen.
  expect(ask).toHaveBeenCalledOnce();
});

test('a custom column’s format is found by its description, too', async () => {
  const onChange = vi.fn();
  // "March" is in the descriptions of the first two formats only, and in no name or value, so a
  // match has to come from the description.
  const formats = ['MMMM', 'dd.MM.', 'M/d'].map((value, rowKey) => ({
    type: 'DATE',
    value,
    display_name: `Format ${value}`,
    rowKey,
    description: value === 'M/d' ? '3/15' : 'as in March',
  }));
  await render(
    <TypeFormatsLookup formatType="date" formats={formats} formatValue="M/d" onChange={onChange} />,
  );
  await page.getByRole('button', { name: /browse/i }).click();
  const table = page.getByRole('dialog', { name: 'Date Format' });
  await table.getByRole('searchbox').fill('in march');
  await expect.element(table.getByText('M/d')).not.toBeInTheDocument();
  // The table starts sorted by name, so "Format dd.MM." is first although "MMMM" comes first in
  // the list.
  await table.getByRole('radio').first().click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith('dd.MM.');
});
