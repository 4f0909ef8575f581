/*
 * Drives the popup in a browser against a simulated service, from opening it to the request that
 * it sends. The requests and the special answers are set up afresh before each test. A test steers
 * the service through `answers`, which is tried before the usual responses, and reads what was
 * sent with `readSent`. The answers are looked up when a request arrives, so a test can change
 * them halfway to let a failed step succeed or the other way round.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { writeToEmployees } from '../../../../components/employeeLinks/quickLinks/writeToEmployees';
import { sendEmailSlot } from '../../../../components/employeeLinks/sendEmailSlot';
import { listPopups, setUpPopupPage } from '../../../../components/popups/fakePage';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { fakeService } from '../../../../core/http/fakeService';
import type { NotificationTemplate } from '../../../../services/messages/messageRecords';
import { SendEmailPopupContainer } from './SendEmailPopupContainer';

setUpPopupPage();

const BOTH: NotificationTemplate = {
  email_func_available: true,
  sms_func_available: true,
  email_enabled: true,
  from_email_address: 'amelie@example.com',
  subject: 'News',
  sms_message: 'News',
  attachments_enabled: true,
  view_documents_allowed: true,
  max_attachment_size_mebibytes: 1,
};
const MEBIBYTE = 1024 * 1024;
/**
 * The large document is exactly as big as the limit of 1 mebibyte. Together with the small one it
 * makes 1,048,577 bytes, one too many.
 */
const DOCUMENTS = [
  { id: 1, display_name: 'Small', file_size: 1, _links: { delete: '/files/1' } },
  { id: 2, display_name: 'Large', file_size: MEBIBYTE, _links: {} },
];
const TEMPLATES = [
  { id: 7, display_name: 'Slow' },
  { id: 8, display_name: 'Quick' },
];

let requests: Request[];
/** Responses that differ from the simulated service's usual ones, by a part of the request's address. */
let answers: Record<string, () => Response | Promise<Response>>;
beforeEach(() => {
  User.set({ company: { id: 42 } });
  // The slot is shared and outlasts a test, so its loader is removed again in `afterEach`.
  sendEmailSlot.load = async () => ({ default: SendEmailPopupContainer });
  answers = {};
  requests = fakeService(({ url }) => {
    // The first entry whose part occurs in the address wins, in the order in which the test added
    // them. `/profile/8` thus leaves requests for other profiles to the usual response below.
    const own = Object.entries(answers).find(([part]) => url.includes(part));
    if (own) return own[1]();
    if (url.includes('/profile/')) return Response.json(BOTH);
    if (url.includes('config')) return Response.json({ view_broadcast_templates: true });
    if (url.includes('/ids')) return Response.json({ documents: DOCUMENTS });
    if (url.includes('/lookup/notification/')) return Response.json({ items: TEMPLATES });
    return Response.json({ items: [] });
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  sendEmailSlot.load = undefined;
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * A locator searches the page anew whenever it is used, so one constant serves several tests and
 * also finds the field after it has been rendered again.
 */
const subject = page.getByRole('textbox', { name: 'Subject' });
const readSent = async () => {
  // The latest sending request counts. Its body is read from a clone, as a body can be read only
  // once and some tests call this repeatedly. Until something is sent, both values are undefined.
  const sent = requests.findLast(({ url }) => url.includes('/trigger'));
  return [sent?.url.split('?')[1], await sent?.clone().json()];
};

test('a message that could not be prepared can be asked for again; leaving it asks', async () => {
  // The failure is provoked on purpose, so the console is kept quiet.
  vi.spyOn(console, 'error').mockReturnValue();
  answers['/profile/'] = () => Response.json({ errors: [{ message: 'Closed.' }] }, { status: 500 });
  writeToEmployees([1, 2, 3]);
  await expect.element(page.getByText('Closed.')).toBeVisible();
  // Without its special answer the profile request gets the usual response, so trying again works.
  answers = {};
  await button('Try again').click();
  await subject.fill('Typed');

  // Declining the question has to keep the popup open with the typed subject in it.
  const ask = vi.spyOn(window, 'confirm').mockReturnValue(false);
  await button('Close').last().click();
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  await expect.element(subject).toHaveValue('Typed');

  await button('Send').click();
  await expect.element(page.getByText('Recipients: 3')).toBeVisible();
  // Still one call: sending doesn't ask whether to leave, although the subject was changed.
  expect(ask).toHaveBeenCalledOnce();
  // No template was chosen, so the address names the event. Once there is one, it names the
  // template with `profile_id` instead.
  expect(await readSent()).toEqual([
    'event_id=BROADCAST_MESSAGE',
    expect.objectContaining({ account_ids: [1, 2, 3], subject: 'Typed' }),
  ]);
});

test('a message for later needs its day and its time', async () => {
  writeToEmployees([1]);
  await page.getByRole('radio', { name: 'Later' }).click();
  const set = button('Schedule');
  await set.click();
  // The first click finds both fields empty, and the date is reported. Each round then fills in
  // one field and clicks again, so the second round finds the time missing, and its last click
  // sends the message. Before that nothing may go out.
  for (const [field, typed] of [
    [page.getByRole('combobox', { name: 'Date' }), '2099-12-31'],
    [page.getByRole('textbox', { name: 'Time' }), '09:30'],
  ] as const) {
    await expect.element(field).toBeInvalid();
    expect(await readSent()).toEqual([undefined, undefined]);
    await field.fill(typed);
    await userEvent.tab();
    await set.click();
  }
  // Only the date and the time are compared, because the offset depends on a time zone that this
  // test doesn't set.
  const sent = { send_later: true, send_time: expect.stringContaining('2099-12-31T09:30:00') };
  await vi.waitFor(async () => expect((await readSent())[1]).toMatchObject(sent));
});

const picker = page.getByRole('combobox', { name: 'Template' });
const choose = async (name: string) => {
  await picker.fill(name);
  await page.getByRole('option', { name }).click();
};

test('a template takes the place of what was written only when its writer agrees', async () => {
  answers['/profile/8'] = () => Response.json({ ...BOTH, subject: 'Quick' });
  writeToEmployees([1]);
  const question = page.getByRole('alertdialog', { name: 'Replace your message?' });
  await subject.fill('Typed');
  await choose('Quick');
  await question.getByRole('button', { name: 'No' }).click();
  await expect.element(subject).toHaveValue('Typed');
  // The template was never taken over, so its field has to be empty again too.
  await expect.element(picker).toHaveValue('');

  await choose('Quick');
  await question.getByRole('button', { name: 'Yes' }).click();
  await expect.element(subject).toHaveValue('Quick');
  // The user hasn't changed the template's texts, so another template replaces them without asking.
  answers['/profile/7'] = () => Response.json({ ...BOTH, subject: 'Slow' });
  await choose('Slow');
  await expect.element(subject).toHaveValue('Slow');
});

test('the template that was chosen last counts; one that fails changes nothing', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // This response is held back, so that the answer to the first choice can arrive after the answer
  // to the second.
  const slow = Promise.withResolvers<Response>();
  answers = {
    '/profile/7': () => slow.promise,
    '/profile/8': () => Response.json({ ...BOTH, subject: 'Quick' }),
  };
  writeToEmployees([1]);
  await choose('Slow');
  // While a template is being fetched, the message can't be sent.
  await expect.element(button('Send')).toBeDisabled();
  await choose('Quick');
  await expect.element(subject).toHaveValue('Quick');
  // The late answer belongs to a choice that has since been replaced, so it must not change the
  // subject. After that the same template is made to fail.
  slow.resolve(Response.json({ ...BOTH, subject: 'Slow' }));
  answers['/profile/7'] = () => Response.json({}, { status: 500 });
  await choose('Slow');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await expect.element(subject).toHaveValue('Quick');
  await expect.element(page.getByRole('combobox', { name: 'Template' })).toHaveValue('Quick');
  await button('Send').click();
  // The message goes out with template 8, the last one that was loaded, and not with the one that
  // failed.
  await vi.waitFor(async () => expect((await readSent())[0]).toBe('profile_id=8'));
});

test('attachments may be as large as the limit, and not a byte larger', async () => {
  writeToEmployees([1]);
  const attach = async (name: string) => {
    // The button has a different name once a document is attached, so either name will do.
    await button('Supporting documents')
      .or(page.getByRole('button', { name: /1 / }))
      .click();
    await page.getByRole('checkbox', { name }).click();
    await button('Attach').click();
    return page.getByRole('alertdialog');
  };
  // Attaching brings up a dialog even when the size is fine, and it has to be closed before going
  // on.
  await (await attach('Large')).getByRole('button', { name: 'OK' }).click();
  await expect.element(page.getByText('Large')).toBeVisible();
  // One byte more than the limit is refused, and the text gives the limit for the documents
  // together, not for a single one.
  await expect.element(await attach('Small')).toHaveTextContent('up to 1 MB in total');
});

test('a document that is deleted goes along no more', async () => {
  writeToEmployees([1]);
  await button('Supporting documents').click();
  await page.getByRole('checkbox', { name: 'Small' }).click();
  await button('Attach').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await expect.element(button('Remove: Small')).toBeVisible();
  await page.getByRole('button', { name: /1 / }).click();
  // The small document is the one whose record has a link for deleting it.
  await button('Delete document').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect.element(page.getByText('The document was deleted.')).toBeVisible();
  // The deletion also has to reach the message's own list of attachments, or the request would
  // still name a document that is gone.
  await expect.element(button('Remove: Small')).not.toBeInTheDocument();
});

test('tags go into an SMS while there is room', async () => {
  answers['notification-tags'] = () => Response.json({ items: [{ name: 'NAME' }] });
  // This leaves room for 10 characters. The first `{NAME}` takes 6 of them and makes 1396; the
  // second would make 1402, above the maximum of 1400, so the text stays the same.
  const sms_message = 'x'.repeat(1390);
  answers['/profile/'] = () =>
    Response.json({ sms_func_available: true, sms_enabled: true, sms_message });
  writeToEmployees([1]);
  // The label counts the characters that are left and changes with the text, so just a fixed word
  // of it is matched.
  const area = page.getByRole('textbox', { name: /remaining/i });
  const addTag = async () => {
    await button('Add tags').click();
    await page.getByRole('checkbox').last().click();
    await button('Apply').click();
  };
  await expect.element(area).toHaveValue(sms_message);
  await userEvent.click(area);
  // The cursor goes to the start, to show that tags are inserted where it stands and not added at
  // the end.
  await userEvent.keyboard('{Control>}{Home}{/Control}');
  await addTag();
  await expect.element(area).toHaveValue(`{NAME}${sms_message}`);
  await addTag();
  await expect.element(area).toHaveValue(`{NAME}${sms_message}`);
});

test('somebody has to be chosen where nobody is given, and warnings are told', async () => {
  answers['/trigger'] = () => Response.json({ severity: 'WARN', text: 'One has no address.' });
  const open = (selectedEmployees: object[] | string) =>
    ViewPopupService.showPopup({
      componentElement: (
        <SendEmailPopupContainer
          isEmployee
          isEmployeeLookupEnabled
          selectedEmployees={selectedEmployees}
          emailEventId="NEWS"
        />
      ),
    });
  // An empty choice with no `sendEmailToIds` to fall back on leaves nobody to write to, so the
  // message is stopped before any request.
  open([]);
  await button('Send').click();
  await expect.element(page.getByText('Choose at least one employee.')).toBeVisible();
  expect(requests.some(({ url }) => url.includes('/trigger'))).toBe(false);
  open([{ account_id: 5, display_name: 'Bram' }]);
  await button('Send').click();
  await expect.element(page.getByText('One has no address.')).toBeVisible();
  expect((await readSent())[1]).toMatchObject({ account_ids: [5] });
  // The popup with the warning has closed, as its message was sent. The one left is the first,
  // which had nobody chosen.
  await vi.waitFor(() => expect(listPopups()).toHaveLength(1));
  answers = {};
  // A string is the key of a stored selection, which counts as having recipients although no
  // employee is listed.
  open('1001');
  await button('Send').click();
  await expect.element(page.getByText('The message was sent.', { exact: true })).toBeVisible();
});

test.each([
  ['nothing', ''],
  ['a list', '[]'],
])('a message that is answered with %s doesn’t count as sent', async (_what, body) => {
  // The status is that of a success in both cases, so it is the body alone that leaves the outcome
  // open.
  answers['/trigger'] = () =>
    new Response(body, { headers: { 'content-type': 'application/json' } });
  ViewPopupService.showPopup({
    componentElement: (
      <SendEmailPopupContainer isEmployee sendEmailToIds={[5]} emailEventId="NEWS" />
    ),
  });
  await button('Send').click();
  await expect.element(page.getByText(/the message may already be sent/)).toBeVisible();
  // The popup stays open, so that the user can decide what to do with the message.
  expect(listPopups()).toHaveLength(1);
});
