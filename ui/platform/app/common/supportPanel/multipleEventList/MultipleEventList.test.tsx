/*
 * Tests the list of help topics in a real browser, since scroll position, focus and accessible
 * descriptions matter here. A fake HTTP service records all requests and answers those for content
 * through `answer`, which a test can replace at any time. `mount` renders the topics in a low
 * scrollable box, and a test renders it again with other topics to imitate a change of page.
 */
import { createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../core/http/fakeService';
import type { SupportTopic } from '../../../../services/supportPanel/supportPanelRecords';
import { SupportPanelService } from '../SupportPanelService';
import { MultipleEventList } from './MultipleEventList';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';

/**
 * The default type isn't a checklist, so the content is requested from the URL.
 */
const topic = (id: string, type = 'SECTIONS'): SupportTopic => ({
  id,
  triggerId: 'news',
  title: `Topic ${id}`,
  content: { type, url: `/contents/${id}` },
});
const TOPICS = ['1', '2', '3'].map((id) => topic(id));

let requests: Request[];
/**
 * Returns the body for a content request, or `undefined` for a response with status 500.
 */
let answer: (request: Request) => unknown;
const content = createRef<HTMLDivElement>();

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  answer = () => [{ id: 1, type: 'SECTION', description: 'What it tells' }];
  requests = fakeService((request) => {
    // Requests with `/view` report a topic as read. They are answered here, so a failing `answer`
    // affects only the content.
    const body = request.url.includes('/view') ? {} : answer(request);
    return body === undefined ? new Response('', { status: 500 }) : Response.json(body);
  });
});
afterEach(() => {
  // The service is shared by all tests, so a topic left open would still be open in the next one.
  PersonalExperienceEventsService.destroy();
  vi.restoreAllMocks();
});

/** Renders the topics, and sets them as the configuration of the current page. */
const mount = (events: SupportTopic[], isHidden = false) => {
  SupportPanelService.config.next({ events, roles: [] });
  // At 120 px the box is lower than the list of three topics, so there is a position to lose and
  // restore.
  return (
    <div ref={content} style={{ height: 120, overflow: 'auto' }}>
      <MultipleEventList events={events} isHidden={isHidden} tabsContentRef={content} />
    </div>
  );
};
const countViews = () => requests.filter(({ url }) => url.includes('/view')).length;

test('the way back from a topic leads to its place in the list, by keyboard, too', async () => {
  await render(mount(TOPICS));
  const last = page.getByRole('button', { name: 'Topic 3' });
  await expect.element(last).toHaveAccessibleDescription('Not read yet');
  // Focusing the last button also scrolls the box down to it.
  (last.element() as HTMLElement).focus();
  const scrollTop = content.current?.scrollTop;
  expect(scrollTop).toBeGreaterThan(0);
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('What it tells')).toBeInTheDocument();
  // An opened topic starts at the top. The pressed button is gone, so the focus must move to the
  // back button rather than get lost.
  expect(content.current?.scrollTop).toBe(0);
  await expect.element(page.getByRole('button', { name: 'Back' })).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(last).toHaveFocus();
  expect(content.current?.scrollTop).toBe(scrollTop);
  await expect.element(last).not.toHaveAccessibleDescription('Not read yet');
});

test('a topic that is open stays so on a page with others, and isn’t loaded anew', async () => {
  // A page's only topic opens without a press and has no back button, so that button later proves
  // that the page with three topics was rendered.
  const screen = await render(mount(TOPICS.slice(0, 1)));
  await expect.element(page.getByText('What it tells')).toBeInTheDocument();
  const { length } = requests;
  await screen.rerender(mount(TOPICS));
  await expect.element(page.getByRole('button', { name: 'Back' })).toBeInTheDocument();
  await expect.element(page.getByText('What it tells')).toBeInTheDocument();
  // The topic is the same object in both renders, so it is neither loaded nor reported as read
  // again.
  expect(requests).toHaveLength(length);
  // Topic 1, which was open, is missing from this page, so the list takes its place.
  await screen.rerender(mount(TOPICS.slice(1)));
  await expect.element(page.getByRole('button', { name: 'Topic 2' })).toBeInTheDocument();
});

test('a topic behind another question counts as read only once it is in sight', async () => {
  // Covered by other content, the topic loads already but isn't reported as read.
  const screen = await render(mount(TOPICS.slice(0, 1), true));
  await expect.element(page.getByText('What it tells')).toBeInTheDocument();
  expect(countViews()).toBe(0);
  await screen.rerender(mount(TOPICS.slice(0, 1)));
  expect(countViews()).toBe(1);
});

test('a topic that didn’t load says so, and can be asked for again', async () => {
  answer = () => undefined;
  await render(mount(TOPICS.slice(0, 1)));
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeInTheDocument();
  // `answer` is called anew for each request, so replacing it is enough for the retry to succeed.
  answer = () => [{ id: 1, type: 'SECTION', name: 'At last' }];
  await retry.click();
  await expect.element(page.getByText('At last')).toBeInTheDocument();
});
