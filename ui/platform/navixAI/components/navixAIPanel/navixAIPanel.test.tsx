/*
 * Runs the panel in a browser against a fake service that holds every request open. Each request
 * lands in `asked`, and a test settles it with `answer` whenever it likes, which lets answers
 * arrive late or in the wrong order. Indexes into `asked` therefore follow the order of sending,
 * with questions and feedback in one list. The helpers wait out the panel's pause between
 * questions before they search again.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../core/http/fakeService';
import { AnswerSources } from './AnswerSources';
import { NavixAIPanelView } from './NavixAIPanelView';
import { NavixAISection } from './NavixAISection';

/**
 * A request that the panel has sent, with the function that settles it.
 */
interface Asked {
  source: string | null;
  path: string;
  body: Record<string, unknown>;
  answer(reply: Response): void;
}
const asked: Asked[] = [];

beforeEach(() => {
  // Emptied in place, since the fake service and the tests share this one array.
  asked.length = 0;
  // The panel logs the failures that the tests provoke, which would clutter the output.
  vi.spyOn(console, 'error').mockReturnValue();
  User.set({ navix_search_sources: ['GLOBAL', 'COMPANY'] });
  fakeService(async (request) => {
    // The body is read before the request is recorded, so a test that sees the entry can rely on
    // its content.
    const body = await request.json();
    const { pathname, searchParams } = new URL(request.url);
    const { promise, resolve } = Promise.withResolvers<Response>();
    asked.push({
      source: searchParams.get('source'),
      path: pathname.split('/').at(-1) ?? '',
      body,
      answer: resolve,
    });
    // Stays pending until the test calls `answer`, so the panel keeps waiting meanwhile.
    return promise;
  });
});
afterEach(() => void vi.restoreAllMocks());

const CODES = ['GLOBAL', 'COMPANY'];
/**
 * Without arguments this opens the panel with a blank question, which sends nothing.
 */
const mount = (searchValue = '', initialSource = 'GLOBAL') => (
  // Passes a new but equal list at each rendering, which must not send the question again.
  <NavixAIPanelView
    searchValue={searchValue}
    initialSource={initialSource}
    sourcesList={[...CODES]}
  />
);
const reply = (answer: string, sources: object[] = []) => Response.json({ answer, sources });
const field = page.getByRole('searchbox');
/** Waits until the panel accepts the next question. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 310));
async function search() {
  // The opening question starts the pause too, so a click right after mounting could be swallowed.
  await pause();
  await page.getByRole('button', { name: 'Search', exact: true }).click();
}
const waitForCount = (count: number) => vi.waitFor(() => expect(asked).toHaveLength(count));

test('the newest question has its answer shown, whatever comes later', async () => {
  const screen = await render(mount(' Overtime? '));
  await waitForCount(1);
  expect(asked[0]).toMatchObject({
    path: 'ask',
    source: 'GLOBAL',
    body: { question: 'Overtime?' },
  });
  // An equal question mustn't be sent again. If it were, the count of 2 below would be exceeded.
  await screen.rerender(mount(' Overtime? '));
  await pause();
  await field.fill('Vacation?');
  // The second Enter falls within the pause, so both together add one request.
  await userEvent.keyboard('{Enter}{Enter}');
  await waitForCount(2);
  // The second source has no label and is dropped, so the list below has a single item, "Rules".
  asked[1]?.answer(reply('Ask **two weeks** ahead.', [{ label: 'Rules' }, { url: '/x' }]));
  await expect.element(page.getByText('two weeks')).toBeVisible();
  // The first question is answered after the second. Its answer must not replace the newer one.
  asked[0]?.answer(reply('Old'));
  await page.getByRole('button', { name: 'Source: show documents' }).click();
  await expect.element(page.getByRole('listitem')).toHaveTextContent('Rules');
  await expect.element(page.getByText('Old')).not.toBeInTheDocument();

  // The feedback is sent with the ids of the answer that is visible.
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByRole('textbox', { name: 'Your comment' }).fill('Good');
  await page.getByRole('button', { name: 'Send' }).click();
  await waitForCount(3);
  const { session_id, interaction_id } = asked[1]?.body ?? {};
  // The two ids are compared with each other first, since mixing them up in the feedback would go
  // unnoticed if they were equal.
  expect(session_id).not.toBe(interaction_id);
  const feedback = { feedback_disposition: true, feedback_comment: 'Good', feedback_tags: [] };
  expect(asked[2]).toMatchObject({
    path: 'feedback',
    body: { ...feedback, session_id, interaction_id },
  });
  // After a failure the form keeps the comment, so the user can send it again without retyping it.
  asked[2]?.answer(new Response('{}', { status: 500 }));
  await expect.element(page.getByRole('textbox', { name: 'Your comment' })).toHaveValue('Good');
});

test('a failure is told above the last answer, and forgotten with the next one', async () => {
  await render(mount('Overtime?', 'COMPANY'));
  await waitForCount(1);
  asked[0]?.answer(reply('Beyond 7:30 hours.'));
  await expect.element(page.getByText('Beyond 7:30 hours.')).toBeVisible();
  // 400 and 500 have messages of their own, while 409 stands for any other status and gets the
  // general one.
  for (const [status, message] of [
    [400, 'Your message couldn’t be sent.'],
    [500, 'Something went wrong. Try again later.'],
    [409, 'Your question couldn’t be sent. Try again.'],
  ] as const) {
    const count = asked.length;
    await search();
    await waitForCount(count + 1);
    asked.at(-1)?.answer(new Response('{}', { status }));
    await expect.element(page.getByText(message)).toBeVisible();
    // A failure leaves the last answer in place.
    await expect.element(page.getByText('Beyond 7:30 hours.')).toBeVisible();
  }
  await search();
  // One opening question, three failures and this search make five requests.
  await waitForCount(5);
  // The source given at the opening still applies to later searches.
  expect(asked[4]?.source).toBe('COMPANY');
  asked[4]?.answer(reply('Found'));
  await expect.element(page.getByText('Found')).toBeVisible();
  await expect.element(page.getByText('couldn’t be sent')).not.toBeInTheDocument();
});

test('thanks for feedback hide no failure that came meanwhile', async () => {
  await render(mount('Overtime?'));
  await waitForCount(1);
  asked[0]?.answer(reply('Beyond 7:30 hours.'));
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByRole('button', { name: 'Send' }).click();
  await search();
  // The open feedback is `asked[1]` and the new question is `asked[2]`. The question fails first,
  // and only then does the feedback succeed.
  await waitForCount(3);
  asked[2]?.answer(new Response('{}', { status: 400 }));
  const failure = page.getByText('Your message couldn’t be sent.');
  await expect.element(failure).toBeVisible();
  asked[1]?.answer(Response.json({}));
  await expect.element(page.getByText(/thank/i)).toBeVisible();
  await expect.element(failure).toBeVisible();
});

test('blanks are no question, and Escape takes none away', async () => {
  await render(mount('  '));
  await expect.element(page.getByText('What would you like to know?')).toBeVisible();
  await field.fill('Why');
  await userEvent.keyboard('{Escape}');
  await expect.element(field).toHaveValue('Why');
  // Neither the blank opening text nor typing without Enter may send anything.
  expect(asked).toEqual([]);
});

test('sources lead to documents, and never to another site by a trick', async () => {
  // The last two would name another host if they were joined to the origin or used as they are:
  // text before "@" counts as user information, and "//" starts a host. Both must come out as
  // paths on this origin.
  const urls = ['https://help.example/a', '/ta/doc', '@evil.example', '//evil.example'];
  await render(<AnswerSources sources={urls.map((url, page) => ({ url, page, label: 'Doc' }))} />);
  await page.getByRole('button', { name: 'Source: show documents' }).click();
  const links = page.getByRole('link').elements() as HTMLAnchorElement[];
  expect(links.map(({ href }) => href.replace(location.origin, ''))).toEqual([
    'https://help.example/a',
    '/ta/doc',
    '/@evil.example',
    '/evil.example',
  ]);
  // The page is the index in the list, so the second link has page 1.
  expect(links[1]?.textContent).toBe('Doc (page 1)');
});

test('who may ask nothing is offered nothing', async () => {
  // Without a list of sources the section has no buttons to offer and renders nothing.
  User.set({ navix_search_sources: undefined });
  const { container } = await render(<NavixAISection onCloseSuggestions={() => {}} />);
  expect(container.textContent).toBe('');
});
