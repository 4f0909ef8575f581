import { expect, test, vi } from 'vitest';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import { createViewOf, openRunReport } from './fakeReport';

/** A report on a service that keeps its view, which others change too. */
async function openSharedReport() {
  const service = {
    stored: { ...createViewOf(7), modified: 'monday' } as ReportSettingsResponse | undefined,
    isAnswerLost: false,
  };
  const answer = async (request: Request) => {
    if (!/\/settings\/7$/.test(new URL(request.url).pathname)) return undefined;
    if (!service.stored) return new Response('', { status: 404 });
    if (request.method === 'PUT') {
      Object.assign(service.stored, await request.json(), { modified: `${Math.random()}` });
      if (service.isAnswerLost) return Response.error();
    }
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
  // Nothing that a save would write over.
  Object.assign(service.stored ?? {}, { modified: 'tuesday' });
  await save('Mine');
  Object.assign(service.stored ?? {}, { modified: 'wednesday', description: 'Theirs' });
  await expect(save('Mine')).rejects.toMatchObject({ ...CHANGED, version: 'wednesday' });
  Object.assign(service.stored ?? {}, { modified: 'thursday', description: 'Newer' });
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

test('a view that was deleted stays on the screen, and becomes a new one', async () => {
  const { service, report, save } = await openSharedReport();
  service.stored = undefined;
  await expect(save('Mine')).rejects.toThrow('This view has been deleted.');
  expect(report.state).toMatchObject({ settingsId: -1, data: [{}, {}] });
  expect(report.onGetIsDirtyOrFilterChanged()).toBe(true);
  await save('Mine');
  expect(report.state).toMatchObject({ settingsId: 9, settingsName: 'Mine' });
  expect(report.onGetIsDirtyOrFilterChanged()).toBe(false);
});
