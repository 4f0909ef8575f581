/*
 * Runs the job section in a browser against a fake service, from the typed dates to the requests
 * that are sent. `Page` supplies the form group and the save buttons, which `JobSection` doesn't
 * render itself. The tests cover clashing dates, a conflict with another user's save, and a reader
 * without the right to edit.
 */
import { Config } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { renderSaveButtons } from '../../parts/renderSaveButtons';
import { FormGroupContext, useFormGroup } from '../../parts/useFormGroup';
import { JobSection } from './JobSection';

const [buyer, planner] = [
  { id: 5, display_name: 'Buyer' },
  { id: 8, display_name: 'Planner' },
];
/**
 * The newest job comes first, as in the rows on the page, so `first()` means the planner of 2024
 * until a row is added or changed.
 */
const HISTORY = {
  jobs: [
    { job: planner, effective_from: '2024-05-01' },
    { job: buyer, effective_from: '2020-03-01' },
  ],
  all_jobs: [buyer, planner],
  can_edit: true,
};
// Dates are typed and read in this format, so '05/01/2024' is the first of May. The setting is
// global, hence the reset after each test.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
afterEach(() => Config.set({ dateFormat: undefined }));

const getJobs = () => page.getByLabelText('Job');
const getDates = () => page.getByLabelText('Effective date');
const save = () => page.getByRole('button', { name: 'Save' }).click();

function Page() {
  const { group, ...forms } = useFormGroup(() => {});
  return (
    <FormGroupContext value={group}>
      <JobSection accountId={1025} />
      {renderSaveButtons(forms)}
    </FormGroupContext>
  );
}

test('two jobs never begin on one day, whoever notices it', async () => {
  // Anything but a GET is refused. Index 2 in `field` is the third row, the one that the test adds
  // after the two stored ones.
  const requests = fakeService(({ method }) =>
    method === 'GET'
      ? Response.json(HISTORY)
      : Response.json(
          {
            user_messages: [
              {
                severity: 'ERROR',
                text: 'Somebody else has just added this day.',
                details: { field: 'jobs.2.effective_from' },
              },
            ],
          },
          { status: 400 },
        ),
  );
  await render(<Page />);
  await page.getByRole('button', { name: 'Add' }).click();
  // Waits until the new row is there. Without this, `last()` could still find the row of 2020.
  await expect.element(getJobs().last()).toHaveFocus();
  await userEvent.selectOptions(getJobs().last(), 'Buyer');
  await userEvent.fill(getDates().last(), '05/01/2024');
  await save();
  await expect.element(getDates().first()).toHaveAccessibleDescription(/starts on the same date/);
  // Only the GET has been made: the form noticed the clash on its own and sent nothing.
  expect(requests).toHaveLength(1);

  await userEvent.fill(getDates().last(), '06/01/2024');
  await save();
  await expect.element(getDates().last()).toHaveAccessibleDescription(/Somebody else/);
  await expect.element(getDates().last()).toHaveValue('06/01/2024');
  // The second request is the refused save. The typed date has survived the refusal.
  expect(requests).toHaveLength(2);
});

test('who saves again over somebody else’s change keeps the job that the other has added', async () => {
  const clerk = { id: 9, display_name: 'Clerk' };
  const added = { job: clerk, effective_from: '2025-01-01' };
  const [newest, ...older] = HISTORY.jobs;
  let jobs = HISTORY.jobs;
  const sent: unknown[] = [];
  fakeService(async (request) => {
    // Recorded before the check below, so the first PUT already counts as 1 there and gets the
    // conflict. The second PUT makes it 2 and succeeds.
    if (request.method === 'PUT') sent.push((await request.json()).jobs);
    if (sent.length !== 1) return Response.json({ ...HISTORY, jobs });
    // The other user has added a job in 2025 and also changed the very row that is being edited
    // here.
    jobs = [added, { job: clerk, effective_from: '2024-05-01' }, ...older];
    if (request.method === 'GET') return Response.json({ ...HISTORY, jobs });
    return Response.json({ user_messages: [{ text: 'Changed meanwhile' }] }, { status: 409 });
  });
  await render(<Page />);
  await userEvent.selectOptions(getJobs().first(), 'Buyer');
  await save();
  // The foreign row has to appear before the second save, which otherwise might go out without it.
  await expect.element(getDates().last()).toHaveValue('01/01/2025');
  await save();
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  // For the contested day, the user's own choice wins over the clerk. The job added by the other
  // user is kept, at the end.
  expect(sent[1]).toEqual([
    { job: { id: buyer.id }, effective_from: newest?.effective_from },
    { job: { id: buyer.id }, effective_from: '2020-03-01' },
    { job: { id: clerk.id }, effective_from: '2025-01-01' },
  ]);
});

test('who may not change them reads the jobs', async () => {
  // The `null` must be gone before the table is drawn, since `JobTable` destructures each entry.
  fakeService(() => Response.json({ ...HISTORY, jobs: [null, ...HISTORY.jobs], can_edit: false }));
  await render(<JobSection accountId={1025} />);
  await expect.element(page.getByRole('cell', { name: '05/01/2024' })).toBeVisible();
  expect(page.getByRole('button').elements()).toEqual([]);
});
