/*
 * Runs the photo service against a small page and a faked server, and checks what users and
 * listeners would notice. The results are read from the markup in three picture places, the events
 * that reach the two handlers, the paths of the DELETE requests and the phone's storage. The fake
 * server answers from `user`, `canDelete` and `deleted` at the time of a request, so a test
 * changes the next answer by assigning to them. The events go through a publisher that outlives
 * each service instance, so the handlers must be removed after every test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PhotoChange } from '../../../components/people/personEvents';
import { pretendDevice } from '../../../core/device/fakeShell';
import { fakeService } from '../../../core/http/fakeService';
import { classicHost } from '../../../core/navigation/classicHost';
import { StorageService } from '../../../core/storage/StorageService';
import { UserPhotoServiceClass } from './UserPhotoService';

const places = document.createElement('div');
/**
 * Reads each place as "address name" for a photo or "initials name" for initials. A place that was
 * never drawn has no child and reads "undefined undefined".
 */
const readPlaces = () =>
  [...places.querySelectorAll('[data-update-photo]')].map(({ firstElementChild: picture }) =>
    picture instanceof HTMLImageElement
      ? `${picture.getAttribute('src')} ${picture.alt}`
      : `${picture?.textContent} ${picture?.getAttribute('title')}`,
  );

const employee = {
  account_id: 8,
  display_name: 'Łukasz Nowak',
  abbr: 'ŁN',
  _links: { photo_href: '/8.png' },
};
/**
 * One id is a string and one a number, while the tests ask with numbers, so the lookup has to
 * match 9 with '9'. The missing last name leaves a single initial.
 */
const applicants = [
  { account_id: '9', first_name: 'Ana', last_name: 'Silva' },
  { account_id: 11, first_name: 'Suharto', last_name: null },
];

let user: object;
let canDelete: boolean;
let deleted: string[];
let photos: UserPhotoServiceClass;
const heard = vi.fn();
/**
 * The handlers are constants because unsubscribing needs the same functions that were subscribed.
 */
const hearPhoto = ({ accountId }: PhotoChange) => heard('photo', accountId);
const hearApplicant = ({ accountId }: PhotoChange) => heard('applicant', accountId);
beforeEach(() => {
  // User 7 owns the first two places, by id and by the word "self". The third belongs to employee
  // 8.
  places.innerHTML = ['7', 'self', '8'].map((id) => `<i data-update-photo="${id}"></i>`).join('');
  document.body.append(places);
  user = { account_id: 7, full_name: 'Zoë "Z" <b>', first_name: 'Zoë', last_name: 'Ibáñez' };
  User.set({ account_id: 7, photo_href: undefined });
  canDelete = true;
  deleted = [];
  fakeService(({ url, method }) => {
    const path = new URL(url).pathname.replace('/ta/rest/ui', '');
    if (method === 'DELETE') {
      deleted.push(path);
      return Response.json({ success: canDelete }, { status: canDelete ? 200 : 400 });
    }
    // Answers the download of a photo with some bytes, which the phone test needs to have
    // something to store.
    if (path.endsWith('.png')) return new Response(new Blob(['x']));
    if (path === '/employees/8') return Response.json(employee);
    // Any other path gets the user's record, including the request that refreshes the user.
    return Response.json(path === '/recruitment/lookup/applicants' ? { applicants } : user);
  });
  photos = new UserPhotoServiceClass();
  heard.mockClear();
  photos.subscribe('photoUpdated', hearPhoto);
  photos.subscribe('applicantPhotoUpdated', hearApplicant);
});
afterEach(() => {
  photos.unsubscribe('photoUpdated', hearPhoto);
  photos.unsubscribe('applicantPhotoUpdated', hearApplicant);
  places.remove();
  vi.restoreAllMocks();
});

test('the own picture changes wherever it stands', async () => {
  const tellHost = vi.spyOn(classicHost, 'updateEmployeePhoto');
  // The record has neither a photo nor `abbr`, so the initials come from Zoë and Ibáñez: "ZI".
  expect(await photos.updatePicture(7)).toMatchObject({ photo_href: null, abbr: 'ZI', id: 7 });
  expect(readPlaces()).toEqual(['ZI Zoë "Z" <b>', 'ZI Zoë "Z" <b>', 'undefined undefined']);
  // The quotes, the ampersand and the angle brackets must survive being written as markup and
  // parsed again.
  user = { ...user, photo_href: '/7.png?a=1&b="' };
  await photos.updatePicture('7');
  expect(readPlaces()[1]).toBe('/7.png?a=1&b=" Zoë "Z" <b>');
  // The event carries the id just as the caller passed it, so the second one is a string.
  expect(heard.mock.calls).toEqual([
    ['photo', 7],
    ['photo', '7'],
  ]);
  expect(tellHost).toHaveBeenCalledTimes(2);
});

test('somebody else has places of their own; an applicant has none', async () => {
  await photos.updatePicture(8, true);
  // The name comes from `display_name` and the address from `_links`, since an employee's record
  // has neither at the top level.
  expect(readPlaces()).toEqual([...Array(2).fill('undefined undefined'), '/8.png Łukasz Nowak']);
  expect(await photos.updateApplicantPicture(9, true)).toMatchObject({ abbr: 'AS' });
  expect(await photos.updateApplicantPicture(11, true)).toMatchObject({ abbr: 'S' });
  await expect(photos.updateApplicantPicture(10, true)).rejects.toThrow('10');
  // The failed lookup of applicant 10 has published nothing.
  expect(heard.mock.calls).toEqual([
    ['photo', 8],
    ['applicant', 9],
    ['applicant', 11],
  ]);
});

test('a deletion goes to the address of the person, and fails softly when the rest does', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const answer = { success: true };
  expect(await photos.removePicture(7)).toEqual(answer);
  expect(await photos.removePicture(8, true)).toEqual(answer);
  // The DELETE for applicant 10 succeeds, but the lookup afterwards finds nobody, so only the
  // answer reports a failure.
  expect(await photos.removeApplicantPicture(10, true)).toEqual({ success: false });
  expect(deleted).toEqual([
    '/my-profile/personal/photo',
    '/employees/8/profile/photo',
    '/recruitment/applicants/10/profile/photo',
  ]);
  canDelete = false;
  heard.mockClear();
  // A refused deletion rejects instead, because it fails before the reload starts.
  await expect(photos.removePicture(7)).rejects.toMatchObject({ status: 400 });
  expect(heard).not.toHaveBeenCalled();
});

test('a phone keeps the own photo for the time without a network', async () => {
  const readStored = () => StorageService.getAsync('userpic:7');
  user = { ...user, photo_href: `${location.origin}/7.png` };
  await photos.updatePicture(7);
  expect(await readStored()).toBeFalsy();
  pretendDevice({ hybrid: true });
  await photos.updatePicture(7);
  // The service doesn't wait for the storage, so the test has to poll.
  await vi.waitFor(async () => expect(await readStored()).toMatch(/^data:/));
  await photos.updatePicture(8, true);
  // An empty address counts as no photo, which must remove the stored copy.
  user = { ...user, photo_href: '' };
  await photos.updatePicture(7);
  await vi.waitFor(async () => expect(await readStored()).toBeFalsy());
  expect(await StorageService.getAsync('userpic:8')).toBeFalsy();
});
