/*
 * Tests survey articles from the request to the rendered popup, and the addresses that
 * `GptwService` builds. `fakeService` answers in place of the network and records the requests.
 * The components are rendered in a real browser, so styles, sizes and clicks count as they do for
 * users.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../core/http/fakeService';
import { ArticlePopupContainer } from './ArticlePopupContainer';
import { GptwService } from './GptwService';

afterEach(() => {
  vi.restoreAllMocks();
});

test('an article comes without its scripts and the images of its own site', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The popup reads the date format from the shared `User`, so it must be set before rendering.
  User.set({ locale: { date_format: 'dd.MM.yyyy' } });
  const there = `${location.origin}/there.png`;
  // Read anew for each request: the first attempt fails with 500, and the retry succeeds once this
  // is 200.
  let status = 500;
  const requests = fakeService(() => {
    const markup = `<img src="/gone.png"><img src="${there}" onerror="x()"><p>Text</p><script>x()</script>`;
    return new Response(markup, { status });
  });
  const article = {
    label: 'Listening',
    ds_alias: 'https://survey.example/a.html',
    tag: 'Retention',
    publishedAt: '2024-02-12',
  };
  const screen = await render(<ArticlePopupContainer selectedArticleLinkData={article} />);
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeVisible();
  status = 200;
  await userEvent.click(retry);
  await expect.element(page.getByText('Text')).toBeVisible();
  // An article's site must not receive the session's token.
  expect(requests[0]?.headers.get('X-XSRF-TOKEN')).toBeNull();
  const content = screen.container.querySelector('.c-articlepopup__main-content');
  // The image with a mere path, the `onerror` handler and the script are gone; the image with a
  // full address and the paragraph remain.
  expect(content?.innerHTML.trim()).toBe(`<img src="${there}"><p>Text</p>`);
  await expect.element(page.getByText('12.02.2024')).toBeVisible();
  // `Retention` is mapped to this colour.
  expect(screen.container.querySelector('.c-tag')?.className).toContain('m-lime-dark');
});

// Each row gives the kind of failure, the reply, the address and whether a retry is offered. The
// last reply has text, yet it is never requested, as the address is missing.
test.each([
  ['comes back empty', () => new Response(' '), 'https://survey.example/a.html', true],
  [
    'doesn’t come in time',
    () => new Promise<never>(() => {}),
    'https://survey.example/a.html',
    true,
  ],
  ['has no address', () => new Response('Text'), undefined, false],
])('people hear of an article that %s', async (_how, answer, ds_alias, hasRetry) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const time = new AbortController();
  // Puts the time limit in the hands of the test, which would otherwise wait a whole minute.
  vi.spyOn(AbortSignal, 'timeout').mockReturnValue(time.signal);
  fakeService(answer);
  await render(
    <ArticlePopupContainer selectedArticleLinkData={{ label: 'Listening', ds_alias }} />,
  );
  // Stands for the end of the time limit. It matters to the reply that never comes; the other
  // cases reach the same notice without it.
  time.abort();
  await expect.element(page.getByText('The article couldn’t be loaded.')).toBeVisible();
  // `Number` turns the flag into the expected count of buttons, 1 or 0.
  expect(page.getByRole('button', { name: 'Try again' }).elements()).toHaveLength(Number(hasRetry));
});

test('an article changes nothing but itself, and covers nothing', async () => {
  // The styles would hide the popup's buttons and widen its boxes if they applied outside the
  // article, and the fixed box would lie over everything.
  const markup = `<style>button { display: none } div { width: 4000px; color: red }</style>
    <div style="position: fixed; inset: 0; z-index: 9999">Buy now</div><button>Order</button>`;
  fakeService(() => new Response(markup));
  const article = { label: 'Listening', ds_alias: 'https://survey.example/a.html' };
  await render(<ArticlePopupContainer selectedArticleLinkData={article} />);
  await expect.element(page.getByText('Buy now')).toBeInTheDocument();
  // The last one in the document is the button in the footer, below the article.
  const close = page.getByRole('button', { name: 'Close' }).last();
  // The click fails if the article covers the button.
  await userEvent.click(close, { timeout: 1000 });
  expect(page.getByRole('button', { name: 'Order' }).elements()).toEqual([]);
  const widths = [...document.querySelectorAll('div')].map(({ offsetWidth }) => offsetWidth);
  // One wide box is right: the article's own, to which its style still applies. More would mean
  // that the style has reached the popup or the page.
  expect(widths.filter((width) => width >= 4000)).toHaveLength(1);
});

test('free texts are encoded once, and what is missing stays out of the address', async () => {
  const requests = fakeService(() => Response.json({}));
  await GptwService.getFocusAreaCards('Pay & benefits', undefined);
  await GptwService.getStatementChartData({ statement_id: 3, filter: 'a=b' });
  await GptwService.getArticles();
  // Compares what follows the common prefix. The identifier and the count were undefined, so
  // neither appears, not even as an empty parameter.
  expect(requests.map(({ url }) => url.split('/ta/rest/ui/')[1])).toEqual([
    'gptw/survey-focus-areas?focus-area=Pay%20%26%20benefits',
    'gptw/statement-by-filter?statement_id=3&filter=a%3Db',
    'gptw-articles',
  ]);
});
