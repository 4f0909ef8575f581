/*
 * Walks through one change of password, from entries that the browser itself rejects, through a
 * refusal and a broken connection, to success. Meanwhile it collects console messages and request
 * addresses, adds the service's own request log at the end, and searches them all for the
 * passwords. The steps build on each other: each one corrects only the field that the step before
 * complained about, so the other entries must have stayed.
 */
import { expect, test } from './journey';

test('a new password is checked, refused and taken, and stands in no log', async ({
  page,
  request,
}) => {
  const said: string[] = [];
  // Both listeners are attached before the first page opens, as they don't report what happened
  // earlier.
  page.on('console', (message) => said.push(message.text()));
  page.on('request', (sent) => said.push(sent.url()));
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/ta/acme.home?demo=1#employee/settings');
  await page.getByRole('button', { name: 'Change password' }).click();
  const popup = page.getByRole('dialog', { name: 'Change password' });
  // Without an exact match, "New password" would also find "New password again", and an action on
  // two fields fails.
  const field = (name: string) => popup.getByLabel(name, { exact: true });
  const entries = ['Current password', 'New password', 'New password again'];
  const readEntries = () => Promise.all(entries.map((name) => field(name).inputValue()));
  // Counts the attempts that reached the service. It has to be 0 after the first two, since the
  // form must stop them before anything is sent.
  const countSent = async () => {
    const log: { method: string; path: string }[] = await (
      await request.get('/sandbox/requests')
    ).json();
    return log.filter(({ method, path }) => method === 'PUT' && /password/.test(path)).length;
  };

  // First, the new password breaks a rule. Then the two entries differ.
  await field('Current password').fill('wrong');
  // This has 6 characters, below the minimum of 10. The later "Harbor-Light-26" has 15 and passes.
  await field('New password').fill('harbor');
  await field('New password again').fill('harbor');
  await page.keyboard.press('Enter');
  await expect(field('New password')).toBeFocused();
  await expect(popup.getByText('10 to 64 characters', { exact: true }).first()).toBeVisible();
  await field('New password').fill('Harbor-Light-26');
  await page.keyboard.press('Enter');
  await expect(field('New password again')).toBeFocused();
  await expect(popup.getByText('The new passwords don’t match.').first()).toBeVisible();
  expect(await countSent()).toBe(0);

  // The service refuses the password, and then can't be reached. All entries stay in their fields.
  await field('New password again').fill('Harbor-Light-26');
  await page.keyboard.press('Enter');
  await expect(popup.getByText('That isn’t your current password.')).toBeVisible();
  expect(await readEntries()).toEqual(['wrong', 'Harbor-Light-26', 'Harbor-Light-26']);
  await field('Current password').fill('Winter-Quay-25');
  const match = 'PUT /ta/rest/ui/settings/me/password';
  // The fault applies to one request only, so it is used up by this attempt and the next one meets
  // just the fault set for it.
  await request.post('/sandbox/faults', { data: [{ match, drop: true, times: 1 }] });
  await page.keyboard.press('Enter');
  await expect(popup.getByText(/can’t be reached/)).toBeVisible();
  expect(await readEntries()).toEqual(['Winter-Quay-25', 'Harbor-Light-26', 'Harbor-Light-26']);
  // The password is changed, though the response gets lost.
  await request.post('/sandbox/faults', { data: [{ match, lose: true, times: 1 }] });
  await popup.getByRole('button', { name: 'Change password' }).click();
  await expect(popup).toHaveCount(0);
  await expect(page.getByText('Your password was changed.')).toBeVisible();

  said.push(await (await request.get('/sandbox/requests')).text());
  // Comparing the matching texts with an empty list, rather than counting them, makes a failure
  // show which text held a password.
  expect(said.filter((text) => /Harbor-Light|Winter-Quay/.test(text))).toEqual([]);
});
