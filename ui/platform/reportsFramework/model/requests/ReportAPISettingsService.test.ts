/*
 * Runs the saving and loading of views against a simulated service that answers by path and
 * method, and checks both the requests sent and the state that results. A save resolves with
 * `applyTo`, which the tests call with the state they sent, and with a warning for a follow-up
 * step that failed. The last test covers the columns that a view could show, on its own instance
 * so that the cache starts empty.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { AbortableCollection } from '../../../core/http/AbortableCollection';
import { fakeService } from '../../../core/http/fakeService';
import { EXECUTION_RESPONSE_CONFIG } from '../../../services/reports/executionResponseConfig';
import { createView, loadView } from '../views/fakeView';
import { AvailableFieldsServiceClass } from './AvailableFieldsService';
import { ReportAPISettingsService } from './ReportAPISettingsService';

afterEach(() => vi.restoreAllMocks());

const createService = () =>
  new ReportAPISettingsService({ abortableContext: new AbortableCollection() });
/**
 * A response body can be read only once, so each refusal is a clone and this one stays unread.
 */
const REFUSAL = Response.json({ user_messages: [{ text: 'No.' }] }, { status: 400 });

/** Simulates a service that stores views. It refuses addresses that end with one of the given texts. */
function fakeViews(...refused: string[]) {
  return fakeService(async (request) => {
    const path = new URL(request.url).pathname;
    if (refused.some((end) => path.endsWith(end))) return REFUSAL.clone();
    if (path.endsWith('/default')) return Response.json({ default: true });
    if (path.endsWith('/settings') && request.method === 'GET') {
      return Response.json({ saved_settings: [{ id: 7, name: 'Overtime', access: {} }] });
    }
    if (request.method === 'GET') return Response.json(createView());
    // A PUT to `/settings/7` keeps the id 7, while a newly created view gets 9.
    const id = path.endsWith('/7') ? 7 : 9;
    // The sent body overrides the stored fields, so the answer carries the new name. The id comes
    // last so that neither of them can replace it.
    return Response.json({ ...createView(), ...(await request.json()), id }, { status: 201 });
  });
}

/**
 * Drops everything up to `/ui/reports/`, so that a request reads like "PUT 42/settings/7".
 */
const listRequests = (requests: readonly Request[]) =>
  requests.map(({ method, url }) => `${method} ${url.split('/ui/reports/')[1]}`);

const SAVED = { id: 7, name: 'Overtime', access: {}, default: false };
/**
 * The key has characters that a path must encode: `;` becomes `%3B` and `|` becomes `%7C` in the
 * expected addresses. `default` is set because no mark is requested while it is undefined.
 */
const toSave = (isCreateNew: boolean) => ({
  reportKey: ';|hours|;',
  isCreateNew,
  responseConfig: EXECUTION_RESPONSE_CONFIG,
  reportState: loadView(createView(), { savedSettings: [SAVED] }),
  reportTopLevelAttrs: { name: 'Nights', default: true },
});

test('a view is saved together with the user’s default, and then listed', async () => {
  const requests = fakeViews();
  const save = toSave(false);
  const { applyTo, warnings } = await createService().save(save);
  // The view and its mark are sent at the same time. The list follows once both are through, since
  // it should show their result.
  expect(listRequests(requests)).toEqual([
    'PUT %3B%7Chours%7C%3B/settings/7',
    'POST %3B%7Chours%7C%3B/settings/default',
    'GET %3B%7Chours%7C%3B/settings',
  ]);
  expect(warnings).toEqual([]);
  expect(applyTo(save.reportState)).toMatchObject({ id: 7, name: 'Nights' });
});

// The last id of each row is that of the saved view: a new one gets 9 and joins 7, an update keeps
// 7. Refusing "/settings" hits only the list in the third row, because the update itself goes to
// "/settings/7".
test.each([
  ['a new view whose mark fails', true, '/default', 'your default view', [7, 9]],
  ['a view whose mark fails', false, '/default', 'your default view', [7]],
  ['a view after which the list fails', false, '/settings', 'the list of views', [7]],
])('%s is saved all the same', async (_, isCreateNew, refused, warning, ids) => {
  fakeViews(refused);
  const save = toSave(isCreateNew);
  const { applyTo, warnings } = await createService().save(save);
  expect(warnings).toEqual([expect.stringContaining(warning)]);
  const { id, name, savedSettings } = applyTo(save.reportState);
  expect({ id, name }).toEqual({ id: ids.at(-1), name: 'Nights' });
  // When the list fails, view 7 is still there from the state that was passed to `applyTo`.
  expect(savedSettings?.map((setting) => setting.id).sort()).toEqual(ids);
});

test('the copy of a locked view can be changed', async () => {
  const requests = fakeViews();
  const save = toSave(true);
  // The lock is in the state only. `reportTopLevelAttrs` doesn't mention it, so `create` falls
  // back to false.
  const locked = loadView({ ...createView(), locked: true });
  await createService().save({ ...save, reportState: locked });
  // The creation is the first request, because the mark needs the id from its answer.
  expect(await requests[0]?.json()).toMatchObject({ name: 'Nights', locked: false });
});

test.each([true, false])('an answer without the view is no save (new: %s)', async (isCreateNew) => {
  // The mark gets this empty answer too, but `markDefault` never rejects, so the error comes from
  // storing the view.
  fakeService(() => Response.json({}));
  await expect(createService().save(toSave(isCreateNew))).rejects.toThrow('without the saved view');
});

test('a save that is refused says why', async () => {
  // Only the address of the view ends with "/7". The mark sent beside it isn't refused, yet the
  // save as a whole rejects.
  fakeViews('/7');
  await expect(createService().save(toSave(false))).rejects.toMatchObject({
    messages: [{ text: 'No.' }],
  });
});

test('a schedule is written into the stored view, and nothing else of it changes', async () => {
  const requests = fakeViews();
  const schedule = { enabled: false };
  const settingsConfig = { schedule };
  await createService().updateSettingsAttributes({
    reportKey: '42',
    settingsId: 7,
    settingsConfig,
  });
  // The stored view is read first because the update sends a whole view, not just the change.
  // Without `default` in the configuration, no mark is sent.
  expect(listRequests(requests)).toEqual(['GET 42/settings/7', 'PUT 42/settings/7']);
  const { name, settings, locked, report_height, future } = createView();
  // The body is compared in full, so a stored field that got lost or an extra one would fail here.
  expect(await requests[1]?.json()).toEqual({
    name,
    settings,
    locked,
    report_height,
    future,
    schedule,
    access: { type: 'PERSONAL', employee_selector: { id: 3, display_name: 'Ann' } },
  });
});

test('a view is asked for with its parameters and further columns', async () => {
  const requests = fakeViews();
  const parameters = { PayPeriod: 2, none: null };
  const additionalFields = ['Name', 'A&B'];
  const request = { reportKey: '42', settingsId: 7, parameters, additionalFields };
  await createService().loadReportSettings(request);
  // The comma between columns stays, but the `&` within a name becomes `%26`, or it would begin
  // another query parameter.
  expect(requests[0]?.url).toMatch(/\?parameters=[0-9a-f]+&additional_fields=Name,A%26B$/);
});

test('the columns that a view could show are asked for once, and again after a failure', async () => {
  let isDown = true;
  const requests = fakeService(() => {
    if (isDown) return REFUSAL.clone();
    const hidden = { name: 'Boxes', control: true };
    const fields = [{ name: 'Hours', index: 0 }, { name: 'Hours', index: 1 }, hidden];
    return Response.json({ fields });
  });
  const service = new AvailableFieldsServiceClass();
  await expect(service.loadAvailableFieldsWithCache('42', 7)).rejects.toMatchObject({
    status: 400,
  });
  isDown = false;
  await service.loadAvailableFieldsWithCache('42', 7);
  const { fields, templateFields } = await service.loadAvailableFieldsWithCache('42', 7);
  // Of the two columns named "Hours" the first, with index 0, is kept. "Boxes" is left out as not
  // visible, and the missing label has become empty text.
  expect(fields).toEqual({ Hours: { name: 'Hours', index: 0, label: '' } });
  expect(templateFields).toBeNull();
  // One request failed and one succeeded: the failure wasn't kept, and the third call was answered
  // from the cache.
  expect(requests).toHaveLength(2);
  await service.loadAvailableFieldsWithCache('42', 7, { PayPeriod: 2 });
  expect(requests).toHaveLength(3);
});
