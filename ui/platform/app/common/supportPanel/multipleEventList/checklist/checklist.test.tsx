/*
 * Runs the checklist in a browser against a simulated service that, like the real one, can only
 * toggle a step. The tests compare three things: what the service stores in done, which toggles
 * arrived in saves, and what the checkboxes show. Faults make single requests fail before or after
 * the step has changed, since the client can't tell these cases apart without loading the list
 * again. The last tests check the mapper alone, without rendering.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../../core/http/fakeService';
import { messagePort } from '../../../../../core/http/messagePort';
import { BlendedUrl } from '../../../../../core/navigators/BlendedUrl';
import { Device } from '../../../../../core/shell/Device';
import { ContentChecklistMapper } from '../../../../../services/supportPanel/ContentChecklistMapper';
import { ContentChecklist } from './ContentChecklist';

/** The completed steps in the simulated service. A PUT request toggles its step. */
let done: Record<string, boolean>;
/** How the next requests fail, by method. Other requests succeed. */
let faults: { GET: string[]; PUT: string[] };
/**
 * While set, responses to PUT requests wait for this promise, which keeps a save pending as long
 * as a test needs.
 */
let held: PromiseWithResolvers<void> | undefined;
/**
 * The ids of the toggled steps in the order of their requests. Refused and ignored requests aren't
 * included.
 */
let saves: string[];

beforeEach(() => {
  done = { badge: false, desk: true };
  faults = { GET: [], PUT: [] };
  held = undefined;
  saves = [];
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(messagePort, 'error').mockReturnValue(undefined as never);
  vi.spyOn(messagePort, 'warning').mockReturnValue(undefined as never);
  fakeService(async ({ method, url }) => {
    // Each request uses up one fault of its method, so a list with one entry lets the second
    // request succeed.
    const fault = faults[method === 'PUT' ? 'PUT' : 'GET'].shift();
    if (fault === 'refused') return new Response('', { status: 500 });
    if (method === 'PUT') {
      // Reports success but leaves the step as it was.
      if (fault === 'ignored') return Response.json(null);
      // The step's id is the last but one part of the address.
      const id = url.split('/').at(-2) ?? '';
      saves.push(id);
      // The step changes before the wait and before a lost answer, so 'lost' means stored but not
      // confirmed.
      done[id] = !done[id];
      await held?.promise;
      return fault === 'lost' ? Response.error() : Response.json({});
    }
    return Response.json(describe());
  });
});
afterEach(() => void vi.restoreAllMocks());

/**
 * Builds the list from done on each request, so a reload shows what the service holds at that
 * moment.
 */
const describe = () => ({
  groups: [
    {
      key: 'g',
      name: 'First day',
      items: Object.entries(done).map(([key, checked]) => ({
        key,
        type: 'TEXT',
        name: key,
        checked,
        link: { url: 'team/people?tab=2', type: 'INTERNAL_LINK' },
      })),
    },
  ],
});

/**
 * Waits for the first load to end. Otherwise, a GET fault set afterwards could hit that load
 * instead of the one after a save.
 */
async function start() {
  await render(<ContentChecklist eventId={7} checklistsUrl="/checklists/1" />);
  await expect.element(page.getByRole('checkbox', { name: 'desk' })).toBeChecked();
}
const badge = page.getByRole('checkbox', { name: 'badge' });
/**
 * The list is busy until a change was saved and the list loaded again, so both requests are over
 * after this.
 */
const settle = () =>
  vi.waitFor(() => expect(document.querySelector('[aria-busy="true"]')).toBeNull());

test('the list stays while a tick is saved, the focus, too, and further ticks wait', async () => {
  held = Promise.withResolvers();
  await start();
  (badge.element() as HTMLElement).focus();
  await userEvent.keyboard(' ');
  await expect.element(badge).toBeChecked();
  await userEvent.click(page.getByRole('checkbox', { name: 'desk' }));
  // The second tick is queued: its request would otherwise start while the stored state is
  // unknown.
  expect(saves).toEqual(['badge']);
  held.resolve();
  await settle();
  expect(saves).toEqual(['badge', 'desk']);
  expect(done).toEqual({ badge: true, desk: false });
  await expect.element(badge).toBeChecked();
  // One of two steps is completed now, badge but not desk.
  await expect.element(page.getByText('50% complete')).toBeInTheDocument();
});

test.each([
  { fault: 'the answer is lost', faults: { PUT: ['lost'], GET: [] }, shown: true },
  { fault: 'it is refused', faults: { PUT: ['refused'], GET: [] }, shown: false },
  { fault: 'the list can’t be read after it', faults: { PUT: [], GET: ['refused'] }, shown: true },
])(
  'when $fault, what shows is what the service has, and the next press changes that',
  async (row) => {
    await start();
    // The first press uses up these faults, including the reload after it, so the second press
    // meets a working service.
    faults = row.faults;
    await badge.click();
    await settle();
    expect(done.badge).toBe(row.shown);
    // In the last row, the reload fails, and the box stays ticked only because the hook remembers
    // the accepted change.
    await vi.waitFor(() => expect((badge.element() as HTMLInputElement).checked).toBe(row.shown));
    await badge.click();
    await settle();
    expect(done.badge).toBe(!row.shown);
  },
);

test('a tick that the service didn’t keep is taken back with a word', async () => {
  await start();
  await badge.click();
  await settle();
  expect(messagePort.error).not.toHaveBeenCalled();
  // The badge is completed by now, so this press asks to undo it. The reload still finds it
  // completed, which triggers the message.
  faults.PUT = ['ignored'];
  await badge.click();
  await settle();
  await expect.element(badge).toBeChecked();
  expect(messagePort.error).toHaveBeenCalledExactlyOnceWith({
    content: expect.stringContaining('went wrong'),
  });
});

test('while nobody knows what the service has, a press asks it first', async () => {
  await start();
  // The step is stored, but neither the answer nor the reload arrives, so the box falls back to
  // the list loaded at the start.
  faults = { PUT: ['lost'], GET: ['refused'] };
  await badge.click();
  await settle();
  expect(done.badge).toBe(true);
  await expect.element(badge).not.toBeChecked();
  // The click loads the list, in which the step is completed already, so nothing is saved.
  await badge.click();
  await settle();
  expect([done.badge, saves]).toEqual([true, ['badge']]);
  await expect.element(badge).toBeChecked();
});

test('a list that didn’t load says so, and can be asked for again', async () => {
  faults.GET = ['refused'];
  await render(<ContentChecklist eventId={7} checklistsUrl="/checklists/1" />);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(badge).toBeVisible();
});

test('a step leads to its page', async () => {
  const route = vi.spyOn(BlendedUrl.prototype, 'routeWithSavedState').mockResolvedValue(undefined);
  await start();
  const step = page.getByRole('button', { name: 'badge' });
  await step.click();
  // The client's own route keeps the query. Only the classic site gets it as separate parameters.
  expect(Reflect.get(route.mock.contexts[0] as object, 'spa')).toEqual({
    baseUrl: 'team/people?tab=2',
  });
  await expect.element(step).toHaveAttribute('aria-current', 'step');
});

const step = (checked: boolean) => ({ key: 'x', type: 'TEXT', checked });
// Only steps of type TEXT count: 1 of 3 gives 33, 2 of 3 gives 67, and a callout beside one
// completed step leaves 100. Without any step, progress is 0 and the list isn't complete, even if
// the callout is checked.
test.each([
  { items: [step(true), step(false), step(false)], progress: 33, status: 'core.Incomplete' },
  { items: [step(true), step(true), step(false)], progress: 67, status: 'core.Incomplete' },
  {
    items: [step(true), { ...step(false), type: 'CALLOUT' }],
    progress: 100,
    status: 'core.COMPLETED',
  },
  { items: [{ ...step(true), type: 'CALLOUT' }], progress: 0, status: 'core.Incomplete' },
])('$items.length items are done to $progress percent', ({ items, progress, status }) => {
  const checklist = ContentChecklistMapper.mapToUI({ groups: [{ key: 'g', items }] });
  // With a single group, its progress equals that of the whole checklist.
  expect(checklist).toMatchObject({ progress, status, groups: [{ progress }] });
  expect(checklist.isProgressVisible).toBe(items.some(({ type }) => type === 'TEXT'));
});

test.each([true, false])(
  'pages that the phone app lacks aren’t linked there (in it: %j)',
  (hybrid) => {
    vi.spyOn(Device, 'hybrid', 'get').mockReturnValue(hybrid);
    // The link is dropped in the mapper, so the view needs no check of the device.
    const items = [{ ...step(false), link: { url: 'reports', hybrid: false } }];
    const { groups } = ContentChecklistMapper.mapToUI({ groups: [{ key: 'g', items }] });
    expect(Boolean(groups[0]?.items[0]?.link)).toBe(!hybrid);
  },
);
