/*
 * Checks how addresses and hashes become routes, and how a route's path is split into parts.
 * Resolving reads the shared menu and the user's first screen, so both are reset after each test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { NavigationModel } from '../navigation/NavigationModel';
import { NavigationTransform } from '../navigation/NavigationTransform';
import { describeRoute, resolveHash, resolveRoute } from './routes';

beforeEach(() => {
  // "old" needs two steps, since its default is itself an entry with children. "self" leads to
  // itself, and "ping" and "pong" lead to each other, which would loop forever without a stop.
  const employee = [
    { url: 'dashboard', defaultURL: 'dashboard/home', children: [{ url: 'dashboard/home' }] },
    { url: 'time', defaultURL: 'time/sheet', children: [{ url: 'time/sheet' }] },
    { url: 'old', defaultURL: 'time?view=week', children: [{ url: 'old/one' }] },
    { url: 'self', defaultURL: 'self', children: [{ url: 'self/one' }] },
    { url: 'ping', defaultURL: 'pong', children: [{ url: 'ping/one' }] },
    { url: 'pong', defaultURL: 'ping', children: [{ url: 'pong/one' }] },
  ];
  NavigationModel.set(NavigationTransform.navigation({ employee }));
});

afterEach(() => {
  NavigationModel.set(NavigationTransform.navigation({}));
  User.set({ first_screen: undefined });
});

// "old?x=1" becomes "time?view=week&x=1", then "time/sheet?view=week&x=1". "ping" goes to "pong"
// and back, and stops at the second visit.
test.each([
  ['', 'dashboard/home', ''],
  ['?x=1', 'dashboard/home?x=1', ''],
  ['time?x=1?2', 'time/sheet?x=1?2', 'time/sheet'],
  ['time/sheet', 'time/sheet', 'time/sheet'],
  ['old?x=1', 'time/sheet?view=week&x=1', 'time/sheet'],
  ['self?x=1', 'self?x=1', 'self'],
  ['ping', 'ping', 'ping'],
  ['not/in/menu', 'not/in/menu', 'not/in/menu'],
])('the address "%s" leads to "%s"', (address, path, ref) => {
  expect(resolveRoute(address)).toEqual({ path, ref });
});

// A query without a path is dropped when the first screen is "time", but kept when it is "home".
test.each([
  ['#home?x=1', undefined, 'dashboard/home?x=1'],
  ['', 'home', 'dashboard/home'],
  ['', 'time?x=1', 'time/sheet?x=1'],
  ['#?x=1', 'time', 'time/sheet'],
  ['#?x=1', 'home', 'dashboard/home?x=1'],
  ['', undefined, 'dashboard/home'],
])('the hash "%s" with the first screen "%s" shows "%s"', (hash, firstScreen, path) => {
  User.set({ first_screen: { target_url: firstScreen } });
  expect(resolveHash(hash).path).toBe(path);
});

// The view path leaves out the last part but keeps at least two: four parts give "a/b/c", two give
// "a/b". The slash in "x=1/2" splits nothing, as the query is cut off first.
test.each([
  ['a', 'a', '', 'a', 'a'],
  ['a/b', 'a', 'b', 'b', 'a/b'],
  ['a/b/c?x=1/2', 'a', 'b', 'c', 'a/b'],
  ['a/b/c/d', 'a', 'b', 'd', 'a/b/c'],
])('the parts of "%s"', (path, feature, func, view, viewPath) => {
  const parts = { feature, function: func, view, viewPath };
  expect(describeRoute({ path, ref: path })).toMatchObject(parts);
});
