/*
 * Tests the rules behind the message popup without rendering it: how a draft changes, how
 * addresses are read and checked, and which request comes out. The draft functions return a new
 * draft and leave the old one alone, so the tests chain their calls and look at the last result.
 * The user's time zone is the one piece of shared state that is changed here, and the test that
 * sets it also clears it.
 */
import { User } from '@tovu/runtime';
import { expect, test } from 'vitest';
import type { NotificationTemplate } from '../../../../services/messages/messageRecords';
import { buildTriggerRequest } from './buildTriggerRequest';
import {
  checkAddresses,
  readInterviewRecipients,
  readSmsRecipients,
  trimAddresses,
} from './emailAddresses';
import {
  beginDraft,
  changeDraft,
  changeInvitation,
  readDraft,
  takeTemplate,
  turnChannel,
} from './messageDraft';

const BOTH = { email_func_available: true, sms_func_available: true };
const draftOf = (template: NotificationTemplate) => beginDraft(template);

test('another template brings its own texts, and leaves all else', () => {
  let draft = draftOf({ ...BOTH, subject: 'First', manual_email_ids: 'old@example.com' });
  // The subject is one of the template's texts, so it is stored in `texts`, which a new template
  // empties. The address and the date after it go to `own`, which stays.
  draft = changeDraft(draft, 'Typed', 'subject');
  draft = changeDraft(draft, 'bram@example.com', 'manual_email_ids');
  draft = changeDraft(draft, '2027-03-05', 'appointment_date');
  draft = changeInvitation(draft, { ical_attachment_enabled: true, summary: 'Talk' });
  // This template turns the invitation off and has a blank summary, but what the user has set wins
  // in both cases. The user hasn't touched the description, so the template's own comes through.
  const ical = { ical_attachment_enabled: false, summary: '', description: 'Bring a helmet' };
  draft = takeTemplate(draft, 7, { ...BOTH, subject: 'Second', ical_enabled: true, ical });
  expect(readDraft(draft)).toMatchObject({
    subject: 'Second',
    manual_email_ids: 'bram@example.com',
    appointment_date: '2027-03-05',
    ical: { summary: 'Talk', description: 'Bring a helmet' },
  });
  expect(draft).toMatchObject({ templateId: 7, isInvitationOn: true, isTouched: true });
});

/**
 * Names that aren't given become false, so the comparison with `toEqual` also notices a channel
 * that is on by mistake.
 */
const on = (...names: string[]) =>
  Object.fromEntries(
    ['sms', 'email', 'header', 'footer'].map((name) => [name, names.includes(name)]),
  );

// A mailbox counts as email, but the header also needs `email_func_available`, so the third row
// has none. In the last row the template asks for neither channel: SMS stays off, and that turns
// email on.
test.each<[string, NotificationTemplate, object]>([
  ['SMS alone', { sms_func_available: true }, on('sms')],
  ['only email', { email_func_available: true, email_header_enabled: true }, on('email', 'header')],
  ['a mailbox', { mailbox_func_available: true, email_header_enabled: true }, on('email')],
  ['both, of which it takes SMS', { ...BOTH, sms_enabled: true }, on('sms')],
  ['both, of which it takes neither', BOTH, on('email')],
])('a template with %s', (_what, template, channels) => {
  expect(takeTemplate(draftOf(BOTH), 1, template).channels).toEqual(channels);
});

test('email and SMS are never both off', () => {
  const email = { sms: false, email: true, header: false, footer: false };
  // Turning off the last channel brings in the other one. The header and the footer don't count as
  // channels here, so changing the footer leaves email and SMS as they were.
  expect(turnChannel(email, 'email')).toMatchObject({ sms: true, email: false });
  expect(turnChannel({ ...email, sms: true, email: false }, 'sms')).toEqual(email);
  expect(turnChannel(email, 'footer')).toEqual({ ...email, footer: true });
});

// The text is split at the separators without trimming. The blank in the second row therefore
// becomes part of an address, and the comma at the end of the third leaves an empty address behind
// it. Both are invalid.
test.each([
  ['a@example.com;b@example.com', null],
  ['a@example.com, b@example.com', ['INVALID FORMAT']],
  ['a@example.com,', ['INVALID FORMAT']],
  ['', ['field required']],
])('the addresses "%s" give %j', (text, errors) => {
  expect(checkAddresses(text, { required: true })).toEqual(errors);
  expect(checkAddresses('', {})).toBeNull();
});

test('blanks around addresses go', () => {
  // The separators stay as they were typed, and a tab counts as a blank.
  expect(trimAddresses(' a@example.com , b@example.com;\tc@example.com ')).toBe(
    'a@example.com,b@example.com;c@example.com',
  );
});

test('interviews are told to the account, to fixed addresses, or to what is typed', () => {
  // The entry without a value, the empty string and the `null` have to disappear before the
  // addresses are joined, or stray commas would be left.
  const emailIds = [{ value: 'own@example.com' }, {}];
  const fixed = ['"Bram Jansen" <bram@example.com>', '', null];
  const read = (template: NotificationTemplate, isManualEmailIds = false) =>
    readInterviewRecipients({ template, emailIds, isManualEmailIds });
  // Without a fixed list the accounts are used. A fixed list takes their place, unless the
  // template also asks for the account, which then comes first.
  expect(read({})).toBe('own@example.com');
  expect(read({ recipient_email_address: fixed })).toBe(fixed[0]);
  expect(read({ recipient_email_address: fixed, send_to_account_enabled: true })).toBe(
    `own@example.com, ${fixed[0]}`,
  );
  // Typing takes the popup's flag and the template's permission together, with no fixed address
  // and no sending to the account.
  expect(read({ manual_email_entries_allowed: true }, true)).toBeUndefined();
  expect(readSmsRecipients({ recipient_email_address: fixed }, 'Ioana')).toBe('Ioana, Bram Jansen');
});

/**
 * Passes the entries through `changeDraft` one by one, so they are stored where typed values would
 * be. The draft already has an invitation marked as an appointment, and `message` overrides the
 * defaults given to `buildTriggerRequest`.
 */
const build = (
  popup: Parameters<typeof buildTriggerRequest>[0],
  entries: Record<string, unknown> = {},
  message: Partial<Parameters<typeof buildTriggerRequest>[1]> = {},
) => {
  const draft = Object.entries(entries).reduce(
    (changed, [name, value]) => changeDraft(changed, value, name),
    changeInvitation(draftOf({ ...BOTH, subject: 'Hello' }), { send_as_appointment: true }),
  );
  return buildTriggerRequest(popup, {
    draft,
    recipients: { ids: [1, 2] },
    areAttachmentsShown: true,
    isInvitationOn: false,
    ...message,
  });
};
const PLAN = { id: 5, file_size: 1, display_name: 'Plan', _links: {} };

test('a message names its recipients in one way', () => {
  const everybody = { recipients: { keysRef: '1001' } };
  expect(build({ isEmployee: true }, {}, everybody)).toMatchObject({ keys_ref: '1001' });
  // `toMatchObject` accepts extra keys, so the absence of `account_ids` needs a check of its own.
  expect(build({ isEmployee: true }, {}, everybody)).not.toHaveProperty('account_ids');
  expect(build({})).toMatchObject({ account_ids: [1, 2], sms_enabled: false, email_enabled: true });
  // The recipients still hold ids 1 and 2, yet a message about interviews goes to its own account.
  expect(build({ isSendSelectedInterviews: true, accountId: 9 })).toMatchObject({ account_ids: 9 });
  const typed = build({ isSendSelected: true }, { to_email_address: 'a@b.com;c@d.com' });
  expect(typed.to_email_address).toEqual(['a@b.com', 'c@d.com']);
  expect(typed).not.toHaveProperty('email_enabled');
});

test('what is not shown is not sent', () => {
  const entries = { documents: [PLAN], manual_email_ids: 'a@b.com' };
  const offer = { isOfferLetterSubmitted: true, offerLetterDocument: { id: 8, display_name: '' } };
  // The addresses were typed, but this popup has no `isManualEmailIds`, so the exact comparison
  // also shows that they are left out.
  expect(build(offer, entries).additional_properties).toEqual({ doc_ids: [5, 8] });
  // Now the popup allows typed addresses but the template doesn't, which keeps them out just as
  // well.
  const hidden = build({ isManualEmailIds: true }, entries, { areAttachmentsShown: false });
  expect(hidden.additional_properties).toEqual({ doc_ids: [] });
  // The draft does hold an invitation. It is left out because `isInvitationOn` is false.
  expect(hidden).not.toHaveProperty('ical');
});

test('addresses of a template are there to be changed, however they come', () => {
  const read = (to_email_address?: string | string[] | null) =>
    readDraft(draftOf({ to_email_address })).to_email_address;
  // A list is joined with commas to fit a text field, while a single string keeps its own
  // separators.
  expect(read(['a@example.com', 'b@example.com'])).toBe('a@example.com,b@example.com');
  expect(read('a@example.com;b@example.com')).toBe('a@example.com;b@example.com');
  expect(read(null)).toBe('');
});

test('times are those of the clocks where the user is, also when these change', () => {
  // Berlin's clocks change on both dates. On 28 March summer time has begun by 09:00, hence
  // +02:00. On 31 October 01:30 comes before the change and 12:00 after it, so the two times of
  // one appointment have different offsets. One offset for the whole day would put one of them an
  // hour off.
  User.set({ timezone: { name: 'Europe/Berlin' } });
  const request = build(
    { isEmployee: true, isShowAppointmentDateTimeFields: true },
    {
      sendLater: true,
      sendDate: '2027-03-28',
      sendTime: '09:00',
      appointment_date: '2027-10-31',
      starting_time: '01:30',
      ending_time: '12:00',
    },
    { isInvitationOn: true },
  );
  expect(request.send_time).toBe('2027-03-28T09:00:00+02:00');
  expect(request.ical).toMatchObject({
    start_datetime: '2027-10-31T01:30:00+02:00',
    end_datetime: '2027-10-31T12:00:00+01:00',
  });
  User.set({ timezone: undefined });
});
