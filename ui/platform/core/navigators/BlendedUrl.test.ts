/*
 * Checks that a blended link opens the client's own address outside the classic site and the
 * classic address inside it. The router, the saving of state and the classic host are spies, while
 * the navigators between them are real, so the expected calls show what passes through the whole
 * chain.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { classicHost } from '../navigation/classicHost';
import { KeySet } from '../navigation/keySets/KeySet';
import { PageStateService } from '../pageState/PageStateService';
import { Router } from '../router/Router';
import { BlendedUrl } from './BlendedUrl';

/**
 * The blank `filter` doesn't appear in the address: the client's route becomes
 * `team/person?tab=2`.
 */
const people = new BlendedUrl({
  spa: { baseUrl: 'team/person', params: { tab: 2, filter: ' ' } },
  classic: { baseUrl: 'people', params: { tab: 2 }, screenId: 'PEOPLE' },
});

beforeEach(() => {
  vi.spyOn(Router, 'navigate').mockReturnValue();
  vi.spyOn(PageStateService, 'saveState').mockResolvedValue();
  vi.spyOn(classicHost, 'changeClassicLocation').mockReturnValue();
  // Returns the page as JSON, so that the address handed to the host shows which page and
  // parameters were asked for.
  vi.spyOn(classicHost, 'getBlendedLink').mockImplementation((page) => JSON.stringify(page));
  vi.spyOn(classicHost, 'getUiControlLink').mockImplementation(({ impl }) => `/control/${impl}`);
});

afterEach(() => void vi.restoreAllMocks());

test('outside a classic page the client shows it', async () => {
  people.route();
  expect(Router.navigate).toHaveBeenLastCalledWith('team/person?tab=2', undefined, false);
  const asked = new BlendedUrl({
    spa: { baseUrl: 'a?x=1', params: { name: 'A&B' } },
    classic: 'a.jsp',
  });
  // The base address already has a query, so `name` is joined with "&". The last argument to the
  // router is now `true`, because unsaved changes are dealt with before the state is saved.
  await asked.routeWithSavedState({ excludeSavedStateKeys: ['HUB_PAGE'] });
  expect(PageStateService.saveState).toHaveBeenCalledWith({ excludeSavedStateKeys: ['HUB_PAGE'] });
  expect(Router.navigate).toHaveBeenLastCalledWith('a?x=1&name=A%26B', undefined, true);
});

test('inside one the host goes there', async () => {
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  people.route();
  const page = { targetUrl: 'people', params: { tab: 2 }, screenId: 'PEOPLE' };
  expect(classicHost.changeClassicLocation).toHaveBeenLastCalledWith(JSON.stringify(page), false);
  const spa = { baseUrl: 'a' };
  // A target with `impl` is a screen of the classic site and gets its link from
  // `getUiControlLink`; a plain string, as below, is passed on unchanged.
  await new BlendedUrl({ spa, classic: { impl: 'Screen' } }).routeWithSavedState();
  expect(classicHost.changeClassicLocation).toHaveBeenLastCalledWith('/control/Screen', true);
  new BlendedUrl({ spa, classic: '/a.jsp' }).route();
  expect(classicHost.changeClassicLocation).toHaveBeenLastCalledWith('/a.jsp', false);
  expect(Router.navigate).not.toHaveBeenCalled();
});

test('a selection goes with the move', async () => {
  await people.routeToSelectedObjectsWithSavedState({ selectedObjectIds: [5, 7, 9] });
  // The whole selection travels in the state of the next page, while the address names just the
  // first object, 5.
  const nextPageState = { objectScrollerData: { objects: '5,7,9' } };
  expect(Router.navigate).toHaveBeenLastCalledWith('team/person?tab=2&id=5', nextPageState, true);

  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  const selection = {
    selectedObjectIdsKeySet: KeySet.fromString('QueryKeySet|3|250|100|1|5,6'),
    idParameterName: 'employeeId',
  };
  await people.routeToSelectedObjectsWithSavedState(selection);
  const params = { tab: 2, contextObjects: 'QueryKeySet|3|250|100|1|5,6', employeeId: 5 };
  expect(classicHost.getBlendedLink).toHaveBeenLastCalledWith(
    expect.objectContaining({ targetUrl: 'people', params }),
  );
});

test.each([
  [{ spa: 'a', classic: 'a' }, 'Spa URL must be specified as object.'],
  [{ spa: { baseUrl: 'a' } }, 'Classic URL must be specified as object/string.'],
])('%j is refused', (targets, message) => {
  // The cast lets wrong targets past the type check, to reach the checks that the constructor
  // makes at run time.
  const make = () => new BlendedUrl(targets as ConstructorParameters<typeof BlendedUrl>[0]);
  expect(make).toThrow(`[BlendedUrl] ${message}`);
});
