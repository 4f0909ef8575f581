/*
 * Checks how announcements are loaded, cached, converted and reported back, with a faked service
 * answering the requests. The fakes return the list of requests made, from which the tests read
 * addresses, headers and bodies. The service object and its cache are shared by the tests, so
 * those that need a new answer force a load or bypass the cache.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendDevice } from '../../core/device/fakeShell';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { Session } from '../../core/session/Session';
import { AnswerCache } from '../AnswerCache';
import { AnnouncementsService } from './AnnouncementsService';
import { AnnouncementsTransformer, type ServerAnnouncement } from './AnnouncementsTransformer';

/**
 * The company and account numbers must match those set in `beforeEach`, because the service builds
 * its path from them. The part before `/v2` isn't added by the announcements service itself.
 */
const HOME = '/ta/rest/v2/companies/42/employees/7/announcements';
const canteen: ServerAnnouncement = {
  id: 3,
  headline: '<b>New</b> menu',
  available_from: '2027-03-01T00:00:00Z',
  created_by: { name: 'Zoé', _links: { photo_href: '/8.png' } },
  show_as_popup: true,
  show_on_dashboard_as: 'ERROR',
  _links: { image_href: '/soup.png' },
};
/**
 * Every plain object inherits a property called `constructor`. The icon lookup uses a `Map`, so
 * this value finds nothing and the icon class stays empty.
 */
const parking: ServerAnnouncement = {
  id: 4,
  headline: 'Parking',
  show_on_dashboard_as: 'constructor',
};

beforeEach(() => {
  User.set({ account_id: 7, company: { id: 42 } });
  Config.set({ dateFormat: 'MM/DD/YYYY' });
});
afterEach(() => {
  Config.set({ dateFormat: undefined });
  // Without this, the replaced cache `read` and the fixed clock would leak into the tests that
  // follow.
  vi.restoreAllMocks();
});

const publish = (announcements: ServerAnnouncement[]) =>
  fakeService(() =>
    Response.json({ announcements, has_announcement_permission: true, announcements_link: '#a' }),
  );

test('they are read once, and anew when that is forced', async () => {
  const requests = publish([canteen, parking]);
  const { announcements, ...rights } = await AnnouncementsService.getAnnouncements(true, true);
  expect(rights).toEqual({ perms: true, confLink: '#a' });
  expect(announcements[0]).toMatchObject({
    iconclass: 'danger',
    headline: 'New menu',
    body: '',
    counter: '',
    asModal: true,
    available_from: '03/01/2027',
    available_to: '',
    authorPhoto: '/8.png',
    linkPicture: '/soup.png',
    checked: false,
    isExpanded: true,
  });
  expect(announcements[1]?.iconclass).toBe('');
  // Served from the cache that the forced load filled, which is why the request count below stays
  // at one. Only the canteen's announcement has `show_as_popup`.
  expect(await AnnouncementsService.getLoginAnnouncements()).toEqual([announcements[0]]);
  expect(requests).toHaveLength(1);
  expect(requests[0]?.url).toContain(`${HOME}?is_popup=true&is_employee_home=false`);
  expect(requests[0]?.headers.get('X-Client-Type')).toBe('VELQ');

  // Marks the cached item itself, so the next unforced call returns it as checked.
  expect(AnnouncementsService.checkAnnouncement(3)).toBe(true);
  expect(AnnouncementsService.checkAnnouncement(99)).toBe(false);
  const { announcements: kept } = await AnnouncementsService.getAnnouncements();
  expect(kept.map(({ checked }) => checked)).toEqual([true, false]);

  // When a screen replaces the cached announcements, the user's permissions stay in the cache.
  const changed = AnnouncementsService.updateAnnouncements([parking]);
  expect(changed).toMatchObject({ perms: true, confLink: '#a', announcements: [{ id: 4 }] });
  expect(await AnnouncementsService.getAnnouncements()).toBe(changed);
});

test('a reading that fails or gets no answer leaves the last one', async () => {
  publish([parking]);
  const last = await AnnouncementsService.getAnnouncements(false, true);
  pretendDevice({ hybrid: true });
  // In turn: a network error, a record whose missing `announcements` makes the conversion throw,
  // and an empty body.
  for (const answer of [() => Response.error(), () => Response.json({}), () => new Response('')]) {
    fakeService(answer);
    await expect(AnnouncementsService.getAnnouncements(false, true)).rejects.toBeTruthy();
  }
  // `toBe` asks for the very same object, so a failed forced load must not replace or rebuild the
  // cached result.
  expect(await AnnouncementsService.getAnnouncements()).toBe(last);
});

test('what nobody has asked for fails in silence, and leaves the session as it is', async () => {
  const shown = [vi.spyOn(messagePort, 'warning'), vi.spyOn(messagePort, 'error')];
  // Simulates a new page, on which nothing is cached yet.
  vi.spyOn(AnswerCache.prototype, 'read').mockImplementation((_key, load) => load() as never);
  for (const status of [401, 422, 503]) {
    fakeService(() => Response.json({}, { status }));
    await expect(AnnouncementsService.getLoginAnnouncements()).rejects.toBeTruthy();
    await expect(AnnouncementsService.seeAnnouncements([])).rejects.toBeTruthy();
  }
  expect(shown.flatMap((show) => show.mock.calls)).toEqual([]);
  expect(Session.isEnded()).toBe(false);
});

// Days count calendar dates: ten past midnight is under four hours away, yet gives 1 day. Hours
// and minutes are fractions rounded up: 22:36 is 2.1 hours away and gives 3. A moment that has
// passed gives an empty text, and so do an unknown unit such as WEEK and an unreadable or missing
// date.
test.each([
  ['DAY', '2027-03-15T23:30:00', 'Happening now'],
  ['DAY', '2027-03-16T00:10:00', '1 day left'],
  ['DAY', '2027-03-18', '3 days left'],
  ['DAY', '2027-03-14T23:59:00', ''],
  ['HOUR', '2027-03-15T22:36:00', '3 hours left'],
  ['HOUR', '2027-03-15T21:00:00', '1 hour left'],
  ['HOUR', '2027-03-15T20:29:00', ''],
  ['MINUTE', '2027-03-15T20:40:00', '10 minutes left'],
  ['WEEK', '2027-04-15T20:40:00', ''],
  ['DAY', 'soon', ''],
  ['DAY', null, ''],
])('half past eight on the evening of the 15th, counting by %s to %s', (interval, to, text) => {
  const now = Temporal.PlainDateTime.from('2027-03-15T20:30');
  // Turns the wall-clock time into the matching instant in the machine's own zone, so the fixed
  // date and the fixed instant describe the same moment.
  const moment = now.toZonedDateTime(Temporal.Now.timeZoneId()).toInstant();
  vi.spyOn(Temporal.Now, 'plainDateISO').mockReturnValue(now.toPlainDate());
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(moment);
  expect(AnnouncementsTransformer.getCounter({ countdown: { interval, to } })).toBe(text);
});

test('what people have seen, and don’t want to see again, goes to the service', async () => {
  const requests = fakeService(({ method }) =>
    method === 'DELETE' ? new Response(null, { status: 204 }) : Response.json({}),
  );
  await AnnouncementsService.disableAnnouncement('3/4');
  await AnnouncementsService.seeAnnouncements([{ id: 3, totalTimes: 2 }], true);
  // The slash in the id `3/4` is encoded, so the id stays a single path segment.
  expect(requests.map(({ method, url }) => `${method} ${url.split(HOME)[1]}`)).toEqual([
    'DELETE /3%2F4/popup',
    'PUT /statistics?is_close=true',
  ]);
  expect(await requests[1]?.json()).toEqual({
    statistics: [{ announcement_id: 3, total_times: 2 }],
  });
  // A successful status isn't enough: an answer that denies success must reject, and the error
  // carries that answer for the caller.
  fakeService(() => Response.json({ success: false }));
  await expect(AnnouncementsService.disableAnnouncement(3)).rejects.toMatchObject({
    answer: { success: false },
  });
});
