/*
 * Exercises the job history of one employee: adding jobs, saving at the same time as someone else,
 * and refusals. A save sends the whole list of jobs, not just the new one, and the answer is
 * compared with what a later read returns. Since saves change the stored history, the sandbox is
 * reset before each test.
 */
import { Temporal } from 'temporal-polyfill';
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const PATH = '/ui/employees/1025/job-history';
/**
 * Read once from the machine's clock, in its time zone. The days of the added jobs are counted
 * from it, so that they lie in the past or the future whenever the tests run.
 */
const today = Temporal.Now.plainDateISO();

test('a job holds from its day on', async () => {
  const browser = await TestBrowser.signIn();
  const { jobs, all_jobs } = await browser.get(PATH);
  const { default_job } = await browser.get('/ui/employees/1025');
  expect(jobs[0].job).toEqual(default_job);
  // Leaves out the job that the employee has now, so that a change of default_job can be noticed.
  const [present, next] = all_jobs.filter(({ id }: { id: number }) => id !== default_job.id);
  // One job began two days ago and so already holds; the other begins in nine days and must not
  // hold yet.
  const added = [
    { job: { id: present.id }, effective_from: today.subtract({ days: 2 }).toString() },
    { job: { id: next.id }, effective_from: today.add({ days: 9 }).toString() },
  ];
  const { body } = await browser.call('PUT', PATH, { jobs: [...jobs, ...added] });
  // The list comes back newest first, although the new jobs were sent last, and with full job
  // records in place of the ids.
  expect(body.jobs).toEqual([{ ...added[1], job: next }, { ...added[0], job: present }, ...jobs]);
  expect(await browser.get(PATH)).toEqual(body);
  expect(await browser.get('/ui/employees/1025')).toMatchObject({ default_job: present });
  await callSandbox('POST', 'reset');
  expect((await browser.get(PATH)).jobs).toEqual(jobs);
});

test('two people each add a job, and both are kept; of the same day, the second is told first', async () => {
  const browser = await TestBrowser.signIn();
  const { jobs: known } = await browser.get(PATH);
  // Both calls send the same earlier list as _known, as if two people had opened the form at the
  // same time. The second list therefore lacks the first one's job, which must still survive.
  const addJob = (id: number, days: number) =>
    browser.call('PUT', PATH, {
      jobs: [...known, { job: { id }, effective_from: today.add({ days }).toString() }],
      _known: { jobs: known },
    });
  await addJob(1, 3);
  const { body } = await addJob(2, 5);
  // Job 2 starts in five days and job 1 in three, so job 2 comes first.
  expect(body.jobs.map(({ job }: { job: { id: number } }) => job.id).slice(0, 2)).toEqual([2, 1]);
  expect(body.jobs).toHaveLength(known.length + 2);
  // Job 3 would start on the same day as job 2, which the sender didn't know of: a conflict, after
  // which the stored list is unchanged.
  expect((await addJob(3, 5)).status).toBe(409);
  expect(await browser.get(PATH)).toEqual(body);
});

test('what can’t be is refused where it stands', async () => {
  const browser = await TestBrowser.signIn();
  const { jobs } = await browser.get(PATH);
  const [newest, ...older] = jobs;
  const refuse = async (sent: object[]) => {
    const { status, body } = await browser.call('PUT', PATH, { jobs: sent });
    expect(status).toBe(400);
    return body.user_messages.map(({ details }: { details?: { field: string } }) => details?.field);
  };
  // The same entry sent twice has the same day twice, and both places are named: the first and the
  // appended one.
  expect(await refuse([...jobs, newest])).toEqual([
    'jobs.0.effective_from',
    `jobs.${jobs.length}.effective_from`,
  ]);
  // Both faults of one entry are reported together; 30 February does not exist.
  expect(await refuse([{ job: { id: 99 }, effective_from: '2027-02-30' }, ...older])).toEqual([
    'jobs.0.job',
    'jobs.0.effective_from',
  ]);
  // The older jobs may not simply be left out. For an empty list there is no entry to point at, so
  // its message has no field.
  expect(await refuse([newest])).toEqual(['jobs.0.effective_from']);
  expect(await refuse([])).toEqual([undefined]);
  expect((await browser.get(PATH)).jobs).toEqual(jobs);
  const other = await TestBrowser.signIn(1003);
  expect((await other.get(PATH)).can_edit).toBe(false);
  // Without the right to edit, even sending the unchanged list is refused.
  expect((await other.call('PUT', PATH, { jobs })).status).toBe(400);
});
