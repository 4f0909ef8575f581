/*
 * Steps through lists of records with the real Router and the browser's own history. The helper
 * `open` puts the list into the history state and the id into the hash, then starts the Router,
 * which calls showPage for each route. Since showPage mounts everything anew, position and focus
 * survive a step only through the route and what the modules remember.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { fakeService } from '../../core/http/fakeService';
import { classicHost } from '../../core/navigation/classicHost';
import { render, unmount } from '../../core/react/renderRoots';
import { Router } from '../../core/router/Router';
import { ObjectScrollerCarousel } from './ObjectScrollerCarousel';
import { ObjectScrollerService } from './ObjectScrollerService';

const place = document.createElement('main');
/** Mounts the page again for each route, as the client does. */
const showPage = () => {
  // Removes the pressed button together with its focus, which useStepFocus then has to give back.
  unmount(place);
  render(ObjectScrollerService.isAvailable('id') && <ObjectScrollerCarousel />, place, {
    sync: true,
  });
};

beforeEach(() => {
  document.body.replaceChildren(place);
  vi.spyOn(console, 'error').mockReturnValue();
});

afterEach(() => {
  Router.removeRouteChange(showPage);
  Router.stop();
  unmount(place);
  vi.restoreAllMocks();
});

function open(hash: string, objects?: string) {
  // pushState raises no event, so the list and the hash are in place before the Router starts.
  history.pushState(objects === undefined ? null : { objectScrollerData: { objects } }, '', hash);
  Router.routeChange(showPage);
  Router.init();
}

// "7a" stays text, because Number gives NaN for it, and so doesn't match the key 7. A list with
// one key has nothing to step to.
test.each([
  ['5,7,9', '7', true],
  ['5,7,9', '7a', false],
  ['5,7,9', '', false],
  ['a,b', 'b', true],
  ['5', '5', false],
  ['', '5', false],
  [undefined, '5', false],
  ['QueryKeySet|3|250|100|2|101,102', '102', true],
  ['QueryKeySet|3|250|100|2|101,102', '7', false],
])('with the list "%s" and the id "%s" one can step: %s', (objects, id, isAvailable) => {
  open(`#team/person?id=${id}`, objects);
  expect(ObjectScrollerService.isAvailable('id')).toBe(isAvailable);
});

test('the keyboard leads through the list to its end, and back', async () => {
  // Record 5 is the first, so "previous" is disabled and Tab goes straight to "next".
  open('#team/person?tab=2&id=5', '5,7,9');
  await userEvent.tab();
  expect(document.activeElement).toBe(page.getByRole('button', { name: 'Go to next' }).element());
  for (const [id, text] of [
    [7, '2 of 3'],
    [9, '3 of 3'],
    [7, '2 of 3'],
  ]) {
    // No Tab in between: each Enter relies on the restored focus. At 9, "next" is disabled, so the
    // focus goes to "previous", and the third Enter leads back to 7.
    await userEvent.keyboard('{Enter}');
    await expect.element(page.getByText(String(text))).toBeVisible();
    expect(Router.path).toBe(`team/person?tab=2&id=${id}`);
  }
  expect(Router.getStateProperty('objectScrollerData')).toEqual({ objects: '5,7,9' });
});

test('who has gone on to a field meanwhile stays there', async () => {
  open('#team/person?id=5', '5,7,9');
  const field = document.createElement('input');
  document.body.append(field);
  await page.getByRole('button', { name: 'Go to next' }).click();
  // The field is neither the pressed button nor an ancestor of the new one, so isFocusFree refuses
  // to take the focus from it.
  field.focus();
  await expect.element(page.getByText('2 of 3')).toBeVisible();
  expect(document.activeElement).toBe(field);
});

test('a list kept by the service goes on with its next page; a failure leaves the page', async () => {
  let isBroken = true;
  fakeService(() => Response.json({ keys: [3, 4] }, { status: isBroken ? 422 : 200 }));
  // Record 2 is the last key in the list so far, so the next one has to come from the service.
  open('#team/person?id=2', 'QueryKeySet|8|4|2|1|1,2');
  const next = page.getByRole('button', { name: 'Go to next' });
  await next.click();
  await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
  // The lookup of the next key fails before openObject runs, so the route is untouched.
  expect(Router.path).toBe('team/person?id=2');
  isBroken = false;
  await next.click();
  await expect.element(page.getByText('3 of 4')).toBeVisible();
  expect(Router.getStateProperty('objectScrollerData')?.objects).toBe('QueryKeySet|8|4|2|2|3,4');
});

test('the classic host opens the page again with the object that was stepped to', async () => {
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  // The host remembers 7, which replaces the 5 in the address: hence "2 of 3".
  const saved = vi.spyOn(classicHost, 'getScreenParam').mockReturnValueOnce('7');
  const requests = fakeService(() => Response.json({}));
  open('#team/person?contextObjects=5,7,9&id=5');
  await expect.element(page.getByText('2 of 3')).toBeVisible();
  expect(saved).toHaveBeenCalledWith('OBJ_SCROLLER:id', undefined, true);
  expect(Router.getParam('id')).toBe('7');

  let isStaying = true;
  onTestFinished(() => {
    isStaying = false;
  });
  // Refuses to leave the page. The flag lifts this at the end, so that later tests can change the
  // route.
  Router.onBeforeReplaceRoute(() => isStaying && Promise.reject('dirty_check'));
  await page.getByRole('button', { name: 'Go to next' }).click();
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  const bodies = await Promise.all(requests.map((request) => request.json()));
  // 9 is stored before the route changes. As the change is refused and 7 is still shown, 7 is
  // stored again.
  expect(bodies).toEqual([{ 'OBJ_SCROLLER:id': '9' }, { 'OBJ_SCROLLER:id': '7' }]);
});
