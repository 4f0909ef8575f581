/*
 * Checks the answers that chat agents get about a page. The first two tests mount components that
 * use the hooks, and ask the shared provider, so they cover the way from a mounted screen to the
 * answer. The last test fills a holder of its own, which keeps its actions apart from the shared
 * one. `ask` wraps a request in the message form that `getContext` reads.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import * as z from 'zod/mini';
import { type PageAction, PageContextHolderClass } from './PageContextHolder';
import { PageContextProvider, PageContextProviderClass } from './PageContextProvider';
import { usePageAction, usePageContext } from './usePageContext';

afterEach(() => {
  // The page's title is looked up by element id in the whole document, so a heading left over from
  // one test would show up in the next.
  document.body.replaceChildren();
  vi.restoreAllMocks();
});

const ask = (response?: object, provider: PageContextProviderClass = PageContextProvider) =>
  provider.getContext({ text: { type: 'page_context', response } });

test('what mounted screens tell joins what the page says of itself', async () => {
  // Both title elements exist, and `feature-title` wins. There are no breadcrumbs, and `toEqual`
  // ignores the undefined property.
  document.body.innerHTML = '<h1 id="feature-title">Time off</h1><p id="PAGE_TITLE_TEXT">Old</p>';
  function Screen({ day }: { day?: string }) {
    // Without a day, the factory returns undefined, which the holder doesn't store.
    usePageContext('day', () => day && { day }, [day]);
    return null;
  }
  const screen = await render(<Screen day="2027-01-04" />);
  expect(ask({ type: 'context' })).toEqual({
    page: { title: 'Time off', path: expect.anything() },
    day: { day: '2027-01-04' },
  });
  // The effect's cleanup removes the old entry, and no new one takes its place.
  await screen.rerender(<Screen />);
  // If an AI agent doesn't say what it wants to know, it gets the current page's title and path.
  expect(ask()).toEqual({ page: expect.anything() });
});

const double = vi.fn(({ hours }: { hours: number }) => hours * 2);
const DOUBLE: PageAction<{ hours: number }> = {
  name: 'double',
  description: 'Doubles the hours',
  // The function form gets the schema functions from the provider, as a page that doesn't load zod
  // would.
  schema: (parts) => parts.object({ hours: parts.number() }),
  safe: true,
  callback: double,
};

test('agents learn of the actions of mounted screens, and can run them', async () => {
  function Screen() {
    usePageAction(() => DOUBLE);
    return null;
  }
  const screen = await render(<Screen />);
  const { actions, actionsUpdatedAt } = ask({ type: 'actions' });
  expect(actions).toEqual([
    { name: 'double', description: 'Doubles the hours', safe: true, schema: expect.any(String) },
  ]);
  expect(JSON.parse((actions as { schema: string }[])[0]?.schema ?? '')).toMatchObject({
    properties: { hours: { type: 'number' } },
  });
  expect(actionsUpdatedAt).toBeGreaterThan(0);
  // The parameters are JSON within JSON, so they are parsed twice. The 4 hours then come back as
  // 8.
  const run = { type: 'act', actions: JSON.stringify({ name: 'double', params: '{"hours":4}' }) };
  expect(ask(run)).toEqual({ name: 'double', result: 8 });
  // Unmounting removes the action from the shared holder, so the same request no longer finds it.
  await screen.unmount();
  expect(ask(run)).toMatchObject({ error: 'Action not found' });
});

test('each call is answered, and none runs that mustn’t', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const holder = new PageContextHolderClass();
  const erase = vi.fn();
  const schema = z.object({});
  const base = { description: '', schema, callback: erase };
  holder.registerCallback(DOUBLE);
  // `erase` doesn't set `safe`, so it needs confirmation. `off` is safe, so only `enabled` can
  // hold it back.
  holder.registerCallback({ ...base, name: 'erase' });
  holder.registerCallback({ ...base, name: 'off', enabled: false, safe: true });
  const provider = new PageContextProviderClass(holder);
  const act = (actions: unknown, confirmed?: boolean) =>
    ask({ type: 'act', actions: JSON.stringify(actions), confirmed }, provider);
  const erasing = { name: 'erase', params: {} };

  // The answers keep the order of the calls, and a refused call doesn't stop the next one.
  expect(act([{ name: 'gone', params: {} }, erasing, { name: 'off', params: {} }])).toEqual({
    action_results: [
      { error: 'Action not found', actionsUpdatedAt: expect.any(Number) },
      { name: 'erase', error: expect.stringContaining('must be confirmed') },
      { name: 'off', error: 'Action is not enabled', actionsUpdatedAt: expect.any(Number) },
    ],
  });
  // "many" isn't a number, so the action's own schema rejects it before `double` is called.
  expect(act({ name: 'double', params: { hours: 'many' } })).toMatchObject({
    error: expect.stringContaining('Could not process action: '),
  });
  // If one of the agent's calls is invalid, no call runs.
  expect(act([erasing, { name: 'erase', params: '{' }], true)).toEqual({
    error: expect.stringMatching(/^Could not perform actions: .*params string is not valid JSON/s),
  });
  // `null` fails in the schema, 7 fails the check for an object, and missing `actions` fail as
  // JSON.
  expect(act(null).error).toContain('Could not perform actions: ');
  expect(act(7).error).toContain('request malformed');
  expect(ask({ type: 'act' }, provider).error).toContain('Could not perform actions: ');
  // Has to come before the confirmed call below, which does run `erase`.
  expect(erase).not.toHaveBeenCalled();
  // The mock returns undefined, which is reported as "ok".
  expect(act(erasing, true)).toEqual({ name: 'erase', result: 'ok' });
});
