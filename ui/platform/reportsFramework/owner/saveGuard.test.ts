/*
 * Checks what happens to a save when the stored view was changed or deleted in the meantime.
 * `openSharedReport` keeps one stored view in memory; the tests edit `service.stored` directly to
 * act as other users, then save through the report. A refused save rejects with the `version` it
 * found, and handing that back as `seenVersion` lets the next save replace it, unless the view has
 * changed once more. The later tests cover deletion, where the report drops its id but keeps what
 * it shows.
 */
import { expect, test, vi } from 'vitest';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import { createViewOf, openRunReport } from './fakeReport';

/** A report whose view is changed by other users, too. */
async function openSharedReport() {
  const service = {
    stored: { ...createViewOf(7), modified: 'monday' } as ReportSettingsResponse | undefined,
    isAnswerLost: false,
  };
  const answer = async (request: Request) => {
    // Answers just for view 7; `undefined` leaves other requests to the fake service.
    if (!/\/settings\/7$/.test(new URL(request.url).pathname)) return undefined;
    if (!service.stored) return new Response('', { status: 404 });
    if (request.method === 'PUT') {
      // The write is stored before the answer can get lost, so the service then holds a `modified`
      // that the report has never received. The random value gives each write a version of its
      // own.
      Object.assign(service.stored, await request.json(), { modified: `${Math.random()}` });
      if (service.isAnswerLost) return Response.error();
    }
    // The tests go on editing `stored` in place, so the answer is a copy that keeps the values of
    // this moment.
    return structuredClone(service.stored);
  };
  const report = await openRunReport({}, answer);
  const save = (name: string, seenVersion?: string) =>
    report.onSaveReportSettings({ settingsState: { name, seenVersion } });
  return { service, report, save };
}

const CHANGED = { message: expect.stringContaining('Someone has changed this view') };

test('what others have changed is replaced once the user was told of just that', async () => {
  const { service, save } = await openSharedReport();
  // Only the time of the change differs, so the save replaces nothing.
  Object.assign(service.stored ?? {}, { modified: 'tuesday' });
  await save('Mine');
  Object.assign(service.stored ?? {}, { modified: 'wednesday', description: 'Theirs' });
  await expect(save('Mine')).rejects.toMatchObject({ ...CHANGED, version: 'wednesday' });
  Object.assign(service.stored ?? {}, { modified: 'thursday', description: 'Newer' });
  // The user agreed to replace 'wednesday', but 'thursday' is stored by now. Consent covers one
  // version, so the save is refused again with the newer one.
  await expect(save('Mine', 'wednesday')).rejects.toMatchObject({ version: 'thursday' });
  await save('Mine again', 'thursday');
  expect(service.stored?.name).toBe('Mine again');
});

test('a save whose answer was lost is nobody else’s change', async () => {
  const { service, save } = await openSharedReport();
  service.isAnswerLost = true;
  await expect(save('First')).rejects.toBeDefined();
  expect(service.stored?.name).toBe('First');
  service.isAnswerLost = false;
  // The stored version is unknown to the report, yet its content is what the report sent itself,
  // so this save must pass without a question.
  await save('Second');
  expect(service.stored?.name).toBe('Second');
});

test('another name leaves the columns to whoever has changed them', async () => {
  const { service, report, save } = await openSharedReport();
  const settings = { ...createViewOf(7).settings, fields: ['Hours'] };
  Object.assign(service.stored ?? {}, { modified: 'tuesday', settings });
  await report.onPersistReportViewAttributes(7, { name: 'Renamed' });
  expect(service.stored).toMatchObject({ name: 'Renamed', settings: { fields: ['Hours'] } });
  expect(report.state.settingsName).toBe('Renamed');
  // The rename must not count as having seen the new columns. The report keeps the old `modified`
  // and settings for comparison, so a save of the whole view, which would replace 'Hours', is
  // still refused.
  await expect(save('Mine')).rejects.toMatchObject(CHANGED);
});

test('who leaves the page with changes that would replace others’ is asked first', async () => {
  const { service, report } = await openSharedReport();
  Object.assign(service.stored ?? {}, { modified: 'tuesday', description: 'Theirs' });
  const [onContinue, onStay] = [vi.fn(), vi.fn()];
  await report.saveBeforeLeave({ onContinue, onStay });
  expect(report.dialogs.openSave.mock.lastCall?.[0]).toMatchObject(CHANGED);
  expect(onStay).toHaveBeenCalledOnce();
  expect(onContinue).not.toHaveBeenCalled();
});

test('a view is deleted only if its service says so, or no longer lists it', async () => {
  let [isGatewayDown, isListed] = [false, true];
  const report = await openRunReport({}, ({ url }) => {
    // While this list names view 7, a 404 for the view itself doesn't prove that it was deleted.
    if (url.endsWith('/settings') && isListed) return { saved_settings: [{ id: 7 }] };
    const isLost = isGatewayDown && url.includes('/settings/7');
    return isLost && new Response('<html>Not here</html>', { status: 404 });
  });
  isGatewayDown = true;
  const save = () => report.onSaveReportSettings({ settingsState: { name: 'Mine' } });
  await expect(save()).rejects.toMatchObject({ status: 404 });
  // The id is kept, so a later save still goes to the same view once the service is back.
  expect(report.state.settingsId).toBe(7);
  isListed = false;
  await expect(save()).rejects.toThrow('This view has been deleted.');
  expect(report.state.settingsId).toBe(-1);
});

test('a deleted view can’t be scheduled, and nothing else is in its place', async () => {
  const { service, report } = await openSharedReport();
  service.stored = undefined;
  // The second press starts with the id -1 already set, and must be refused in the same way
  // instead of scheduling some other view.
  for (let press = 0; press < 2; press++) {
    await expect(report.onSaveScheduleSettings({ enabled: true })).rejects.toThrow(
      'Save it as a new view',
    );
    expect(report.state).toMatchObject({ settingsId: -1, name: '', schedule: null });
  }
  expect(report.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a view that was deleted stays on the screen, and becomes a new one', async () => {
  const { service, report, save } = await openSharedReport();
  service.stored = undefined;
  await expect(save('Mine')).rejects.toThrow('This view has been deleted.');
  expect(report.state).toMatchObject({ settingsId: -1, data: [{}, {}] });
  // The view counts as changed although the user edited nothing, because it is no longer stored
  // anywhere. The next save creates it under a new id, 9.
  expect(report.onGetIsDirtyOrFilterChanged()).toBe(true);
  await save('Mine');
  expect(report.state).toMatchObject({ settingsId: 9, settingsName: 'Mine' });
  expect(report.onGetIsDirtyOrFilterChanged()).toBe(false);
});
