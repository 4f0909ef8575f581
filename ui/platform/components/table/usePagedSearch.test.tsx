/*
 * Drives the hook with requests that are answered by hand, so that a late or failed answer comes
 * exactly when a test wants it. The list `asked` grows by one entry with each request: entry 0 is
 * the one that the hook sends on mount, and each `search` or `refresh` adds the next. Every step
 * goes through `settle`, after which `result.current` shows the outcome.
 */
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { type PagedSearchReply, type PagedSearchRequest, usePagedSearch } from './usePagedSearch';

interface Reply extends PagedSearchReply {
  data: string[];
}

/** Renders a search whose requests the test answers itself, in any order. */
async function renderSearch() {
  const asked: {
    request: PagedSearchRequest & { kind?: string };
    answer: PromiseWithResolvers<Reply>;
  }[] = [];
  const onSearch = vi.fn((request: PagedSearchRequest & { kind?: string }) => {
    const answer = Promise.withResolvers<Reply>();
    asked.push({ request, answer });
    return answer.promise;
  });
  const { result, act } = await renderHook(() =>
    usePagedSearch<Reply, { kind?: string }>(onSearch, { q: 'a' }),
  );
  // Waits for one timer after `run`, since the hook handles an answer in several promise steps.
  // Without the wait, the assertions would read the state before them.
  const settle = (run: () => void) =>
    act(async () => {
      run();
      await new Promise((resolve) => setTimeout(resolve));
    });
  return { asked, result, settle };
}

test('only the newest answer counts, also when it is a failure', async () => {
  const { asked, result, settle } = await renderSearch();
  await settle(() => result.current.search({ q: 'an' }));
  await settle(() => asked[1]?.answer.resolve({ data: ['Ann'] }));
  await settle(() => asked[0]?.answer.reject(new Error('too late')));
  expect(result.current).toMatchObject({
    reply: { data: ['Ann'] },
    searchedBy: 'an',
    isLoading: false,
  });
  expect(result.current.error).toBeUndefined();

  await settle(() => result.current.search({ q: 'ann' }));
  await settle(() => asked[2]?.answer.reject('no network'));
  expect(result.current).toMatchObject({ reply: { data: ['Ann'] }, error: 'no network' });
  // A new request takes the old error away at once, but keeps the rows until its answer is there.
  await settle(() => result.current.refresh());
  expect(result.current).toMatchObject({ reply: { data: ['Ann'] }, isLoading: true });
  expect(result.current.error).toBeUndefined();
});

test('each change but that of the page leads to the first one, and changes build on each other', async () => {
  const { asked, result, settle } = await renderSearch();
  await settle(() =>
    asked[0]?.answer.resolve({ data: [], pagination: { totalRows: 90, rowsOnPage: 10 } }),
  );
  // The reply's 10 rows on a page also replace the 20 that were requested, so later requests ask
  // for 10.
  expect(result.current.totalRows).toBe(90);
  await settle(() => result.current.search({ pagination: { pageNumber: 3, rowsOnPage: 10 } }));
  // Both changes come before the next rendering. The second request must still contain the sorting
  // of the first.
  await settle(() => {
    result.current.search({ sorting: [{ name: 'name' }] });
    result.current.search({ kind: 'x' });
  });
  expect(asked.map(({ request }) => request)).toEqual([
    { q: 'a', pagination: { pageNumber: 1, rowsOnPage: 20 } },
    { q: 'a', pagination: { pageNumber: 3, rowsOnPage: 10 } },
    { q: 'a', sorting: [{ name: 'name' }], pagination: { pageNumber: 1, rowsOnPage: 10 } },
    {
      q: 'a',
      sorting: [{ name: 'name' }],
      kind: 'x',
      pagination: { pageNumber: 1, rowsOnPage: 10 },
    },
  ]);
});
