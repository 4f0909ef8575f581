/*
 * Runs the feedback button, the surveys and the page news in a browser, with the network replaced
 * by `answers` and the timeouts by a fake clock. A test fills `answers`, opens the page, acts as
 * the user and then compares the recorded requests; changing `answers` midway makes later requests
 * fail or succeed. Offers, drafts and closed ids live in `ProductFeedbackService`, which all tests
 * share and nothing here resets, so a new test needs offer ids of its own. The table at the end
 * checks `isMessageDue` without any page.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { PopupWrapper } from '../../../../components/popups/PopupWrapper';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { fakeService } from '../../../../core/http/fakeService';
import { Router } from '../../../../core/router/Router';
import { DirtyStateService } from '../../../../core/unsavedChanges/DirtyStateService';
import { FeedbackButtonContainer } from './FeedbackButtonContainer';
import { isMessageDue } from './isMessageDue';
import { ProductFeedbackService } from './ProductFeedbackService';
import './feedbackPopups';

setUpPopupPage();

const MINUTE = 60_000;
/** How long the user must not type, click or scroll before a survey opens, in ms. */
const REST = 10_000;
const PAGES = 'GET /ui/product-feedback/available-pages';
const SURVEYS = 'GET /ui/product-feedback/overall/available-overalls';
/**
 * Pages and surveys are both saved here. It is missing from the initial `answers`, so sending
 * fails until a test adds it.
 */
const SAVE = 'POST /ui/product-feedback';

/** The service's responses, by method and path. Other requests fail. */
let answers: Record<string, unknown>;
let requests: Request[];

/**
 * Turns a request into a key of `answers`. It drops the `/ta/rest` prefix and the changing `_`
 * parameter, so `/ta/rest/ui/x?mute=true&_=12` with GET becomes `GET /ui/x?mute=true`. The `_`
 * parameter has to come last, since removing it also removes the `?` or `&` before it.
 */
const name = ({ method, url }: Request) => {
  const { pathname, search } = new URL(url);
  return `${method} ${pathname.replace('/ta/rest', '')}${search.replace(/[?&]_=\d+/, '')}`;
};
/**
 * Everything requested except the two lists of offers, in order. This includes GET requests,
 * because muting a survey or notification is a GET too.
 */
const listWrites = () =>
  requests.map(name).filter((entry) => !(entry in { [PAGES]: 1, [SURVEYS]: 1 }));

beforeEach(() => {
  // Only timeouts are faked. Animation frames stay real, and the surveys test relies on them to
  // let loaded code run.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'error').mockReturnValue();
  // The path carries a query, while the offers' `url` has none, so the tests also cover that the
  // query is ignored.
  vi.spyOn(Router, 'getFullPath').mockReturnValue('time/timesheet?week=2');
  User.set({ account_id: 7 });
  const app = document.createElement('div');
  app.id = '_app';
  app.innerHTML = '<div id="_global-panel_portal"></div>';
  document.body.append(app);
  answers = { [PAGES]: [], [SURVEYS]: [] };
  requests = fakeService((request) => {
    // Looked up at each request, so a test can replace `answers` at any time. A missing entry
    // gives status 500.
    const answer = answers[name(request)];
    return answer === undefined ? new Response('', { status: 500 }) : Response.json(answer);
  });
});
afterEach(() => {
  GlobalPanelService.close();
  document.getElementById('_app')?.remove();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function openPage() {
  // A document without focus counts as a busy user, and then no survey or notification would open.
  window.focus();
  ProductFeedbackService.updateFeedbacks();
  ProductFeedbackService.updateOverallFeedbacks();
  const screen = await render(<FeedbackButtonContainer />);
  // Waits until both lists have been requested. While timers are faked, `waitFor` moves the fake
  // clock by its interval at each try, so 1 ms keeps the surveys' delays almost untouched. On a
  // second call within a test the condition already holds.
  await vi.waitFor(() => expect(requests.length).toBeGreaterThan(1), { interval: 1 });
  return screen;
}

/** Lets time pass without clicks and key presses, until a survey or notification has loaded and opened. */
const rest = () =>
  vi.waitFor(
    async () => {
      // Moves on by 1000 ms, the interval at which the client checks for a pause. The first check
      // counts as 1 and the popup needs a count above 10, so an idle user sees it after about ten
      // such steps.
      await vi.advanceTimersByTimeAsync(REST / 10);
      expect(page.getByRole('dialog').elements()).toHaveLength(1);
    },
    { interval: 10, timeout: 5000 },
  );

const feedback = page.getByRole('button', { name: 'Feedback', exact: true });
const dialog = page.getByRole('dialog', { name: 'Your feedback' });
const comment = dialog.getByRole('textbox');
/**
 * `question` is only a part of the group's name, so the same words find the question of a page and
 * of a survey.
 */
const pick = async (question: string, score: string) =>
  userEvent.click(
    dialog.getByRole('group', { name: question }).getByRole('radio', { name: score }),
  );

test('what somebody thinks of a page waits until the service has it', async () => {
  const offer = { id: 'a', page: 'Timesheet', url: 'time/timesheet', button_available: true };
  // The offer for another page comes first, so taking simply the first offer would fail the test.
  answers[PAGES] = [{ ...offer, id: 'b', url: 'home' }, offer];
  await openPage();
  await userEvent.click(feedback);
  await expect.element(dialog).toHaveTextContent('Timesheet');
  await expect.element(feedback).not.toBeInTheDocument();
  await userEvent.fill(comment, 'Half a sent');
  expect(DirtyStateService.mayLoseChanges).toBe(true);

  // The typed comment stays when another panel replaces the feedback panel.
  GlobalPanelService.open(<p>Other</p>, 'other');
  await userEvent.click(feedback);
  await expect.element(comment).toHaveValue('Half a sent');
  await pick('does everything I need', '7');
  await expect.element(dialog.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await pick('is easy to use', '2');
  await userEvent.click(dialog.getByRole('button', { name: 'Submit' }));
  // Saving fails here, and the comment must still be in the panel afterwards.
  await vi.waitFor(() => expect(listWrites()).toEqual([SAVE]));
  await expect.element(comment).toHaveValue('Half a sent');

  answers[SAVE] = {};
  answers[PAGES] = [{ ...offer, button_available: false }];
  await userEvent.click(dialog.getByRole('button', { name: 'Submit' }));
  await expect.element(page.getByText('Thank you for your feedback')).toBeVisible();
  await expect.element(feedback).not.toBeInTheDocument();
  expect(DirtyStateService.mayLoseChanges).toBe(false);
  // The last POST is the one that succeeded. For a page the scores are strings, with ease of use
  // in `availability_score` and capabilities in `usefulness_score`.
  expect(await requests.findLast(({ method }) => method === 'POST')?.json()).toEqual({
    availability_score: '2',
    usefulness_score: '7',
    comment: 'Half a sent',
    url: 'time/timesheet',
  });
});

test('feedback that is on its way can’t be changed or sent again', async () => {
  const offer = { id: 'slow', page: 'Timesheet', url: 'time/timesheet', button_available: true };
  answers[PAGES] = [offer];
  await openPage();
  await userEvent.click(feedback);
  await pick('does everything I need', '7');
  await pick('is easy to use', '2');
  let answer = (_response: Response) => {};
  // Replaced only after the offers have loaded. The promise stays pending until the test calls
  // `answer`, which keeps the feedback on its way while the panel is closed and opened again.
  vi.spyOn(globalThis, 'fetch').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await userEvent.click(dialog.getByRole('button', { name: 'Submit' }));
  await userEvent.click(dialog.getByRole('button', { name: 'Cancel' }));
  await userEvent.click(feedback);
  await expect.element(comment).toBeDisabled();
  answer(Response.json({}));
  await expect.element(page.getByText('Thank you for your feedback')).toBeVisible();
});

test('surveys wait for whoever is at work, and come one after another', async () => {
  // The delays are in minutes and may be strings: `'2'` gives 120,000 ms and 2.005 gives 120,300
  // ms, so the second survey is due 300 ms after the first.
  answers[SURVEYS] = [
    { id: 1, title: 'Payroll', delay_time: '2' },
    { id: 2, title: 'Time off', delay_time: 2.005 },
  ];
  await openPage();
  ViewPopupService.show(
    <PopupWrapper>
      <input aria-label="Text" />
    </PopupWrapper>,
  );
  await userEvent.fill(page.getByRole('textbox', { name: 'Text' }), 'Typed');
  // A survey opens after its delay, once the user hasn't typed or clicked for a while. With these delays, the
  // key press below falls between the two surveys' checks for that.
  for (const wait of [2 * MINUTE, 300, 3 * MINUTE - 200]) {
    await vi.advanceTimersByTimeAsync(wait);
    // Waits for the survey's code to load, which the fake clock doesn't do.
    await import('./feedbackPopups');
    // Real frames give the loaded code time to go on and render before the clock moves again.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  }
  // Five minutes have passed and both surveys are due, but the open popup keeps the user busy.
  await expect.element(page.getByRole('textbox', { name: 'Text' })).toHaveValue('Typed');
  expect(dialog.elements()).toEqual([]);

  // After the popup has closed, the user can read the page before the survey opens.
  ViewPopupService.close();
  await vi.advanceTimersByTimeAsync(REST / 2);
  await userEvent.keyboard('{Shift}');
  // The key press set the count of pauses back to 0. So 14 s after the popup closed there is still
  // no survey, as only 9 s of them follow the key.
  await vi.advanceTimersByTimeAsync(0.9 * REST);
  expect(dialog.elements()).toEqual([]);
  await rest();
  await expect.element(dialog).toHaveTextContent('Payroll');
  // From here on the service fails, so it doesn't store that the survey was closed.
  answers = {};
  await userEvent.click(dialog.getByRole('button', { name: 'Cancel' }));
  await expect.element(dialog).not.toBeInTheDocument();
  expect(listWrites()).toEqual(['GET /ui/product-feedback/overall/1/feedbacks?mute=true']);
  // Closing the first survey restarts the other's delay. After 120,000 ms of its 120,300 ms it
  // isn't due yet, and then it still needs a pause.
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(dialog.elements()).toEqual([]);
  await rest();
  await expect.element(dialog).toHaveTextContent('Time off');

  await userEvent.click(dialog.getByRole('checkbox'));
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  // Ticking the checkbox sends this request instead of the muting one. The 7 is the user's
  // `account_id`.
  expect(listWrites().slice(1)).toEqual(['POST /ui/employees/7/product-feedback/2/settings']);
  await vi.advanceTimersByTimeAsync(10 * MINUTE);
  expect(dialog.elements()).toEqual([]);
});

test('an answered survey may bring a message, and is over', async () => {
  const message = { post_submission_enabled: true, post_submission_title: 'Well, well' };
  // Without `delay_time` the delay is 0, so the survey only waits for a pause. Without conditions
  // on the answers, the message follows any scores.
  answers[SURVEYS] = [{ id: 3, title: 'Payroll', ...message }];
  await openPage();
  await rest();
  await pick('does everything I need', '7');
  await pick('is easy to use', '2');
  await userEvent.click(dialog.getByRole('button', { name: 'Submit' }));
  await vi.waitFor(() => expect(listWrites()).toEqual([SAVE]));
  await expect.element(dialog.getByRole('radio', { name: '7' }).first()).toBeChecked();

  answers[SAVE] = {};
  await userEvent.click(dialog.getByRole('button', { name: 'Submit' }));
  const thanks = page.getByRole('dialog', { name: 'Well, well' });
  await userEvent.click(thanks.getByRole('button', { name: 'Close' }).last());
  await expect.element(page.getByText('Thank you for your feedback')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  // A survey sends numbers and its id instead of a URL, with capabilities in `availability_score`
  // and ease of use in `usefulness_score`.
  expect(await requests.findLast(({ method }) => method === 'POST')?.json()).toEqual({
    id: 3,
    availability_score: 7,
    usefulness_score: 2,
    comment: '',
  });
});

test('the news of a page stays away once it was closed', async () => {
  const news = 'GET /ui/product-feedback/tag/n/notifications';
  answers[PAGES] = [{ id: 'n', url: 'time/timesheet', notification_available: true }];
  answers[news] = { subject: 'News', content: '<p>Breaks are <b>suggested</b>.</p>' };
  const screen = await openPage();
  const popup = page.getByRole('dialog', { name: 'News' });
  await rest();
  await userEvent.click(popup.getByRole('checkbox'));
  await userEvent.click(popup.getByRole('button', { name: 'Close' }).last());
  await expect.element(popup).not.toBeInTheDocument();
  // Unlike a survey, a notification that is unwanted sends both requests: the setting and the
  // muting.
  expect(listWrites()).toEqual([
    news,
    'POST /ui/employees/7/product-feedback/n/settings',
    `${news}?mute=true`,
  ]);

  // The closed notification doesn't appear again, although the service still offers it.
  await screen.unmount();
  await openPage();
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(popup.elements()).toEqual([]);
});

const byCapabilities = (post_capabilities_condition: string, post_capabilities_score = 6) => ({
  post_capabilities_enabled: true,
  post_capabilities_condition,
  post_capabilities_score,
});
const byEase = {
  post_ease_of_use_enabled: true,
  post_ease_of_use_condition: '=',
  post_ease_of_use_score: '1',
};

// Each row holds the offer's rules, the two answers and the result. `<` is not a known condition
// and is never met, so in the row with `byEase` and 1 only the ease of use brings the message.
test.each([
  [{ post_submission_enabled: false }, 7, 7, false],
  [{}, 4, 4, true],
  [byCapabilities('>='), 6, 7, true],
  [byCapabilities('>='), 5, 7, false],
  [byCapabilities('<='), 5, 7, true],
  [byCapabilities('<'), 5, 7, false],
  [{ ...byCapabilities('<'), ...byEase }, 5, 1, true],
  [{ ...byCapabilities('>='), ...byEase }, 5, 2, false],
])('whether a message follows: %o for %i and %i', (rules, capabilities, easeOfUse, isDue) => {
  const offer = { id: 1, post_submission_enabled: true, ...rules };
  expect(isMessageDue(offer, capabilities, easeOfUse)).toBe(isDue);
});
