/*
 * Checks `useSuggestions` with searches whose answers the test settles by hand, in an order of its
 * choice. The steps build on each other, since one rendered hook goes through all of them.
 */
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { type Suggestions, useSuggestions } from './useSuggestions';

test('suggestions fit what was typed last, under the filter of now', async () => {
  // Holds one open promise for each search text.
  const answers: Record<string, PromiseWithResolvers<Suggestions<string>>> = {};
  const { result, act, rerender } = await renderHook(
    (props?: { filter: object }) =>
      useSuggestions((text: string) => {
        answers[text] = Promise.withResolvers();
        return answers[text].promise;
      }, props?.filter),
    { initialProps: { filter: { country: 1 } } },
  );
  const search = (text: string) =>
    act(() => {
      result.current.onListSearch(text, 5);
    });
  const settle = (run: () => void) =>
    act(async () => {
      run();
      // Waits for a timer, so that the promise callbacks have run before `act` ends.
      await new Promise((resolve) => setTimeout(resolve));
    });

  await search('a');
  await search('an');
  await settle(() => answers.an?.resolve({ options: ['Ann'], total: 1 }));
  // The answer for "a" arrives after the one for the later "an", and must not replace it.
  await settle(() => answers.a?.resolve({ options: ['Bea', 'Ann'] }));
  expect(result.current).toMatchObject({ listOptions: ['Ann'], totalOptions: 1 });

  // A new object with equal content is the same filter, so the suggestions stay.
  await rerender({ filter: { country: 1 } });
  expect(result.current.listOptions).toEqual(['Ann']);

  const { listOptions } = result.current;
  await search('x');
  await settle(() => answers.x?.reject(new Error('no network')));
  expect(result.current.listOptions).toEqual([]);
  expect(result.current.listOptions).not.toBe(listOptions);

  // The filter changes while "b" is pending, so its answer belongs to the old filter and isn't
  // shown.
  await search('b');
  await rerender({ filter: { country: 2 } });
  await settle(() => answers.b?.resolve({ options: ['Bea'] }));
  expect(result.current.listOptions).toEqual([]);
  await search('c');
  await settle(() => answers.c?.resolve({ options: ['Carl'] }));
  expect(result.current.listOptions).toEqual(['Carl']);
});
