/*
 * Runs the whole guided analysis panel in a browser against a fake service, from the list of
 * questions to the opening of the view that answers one. The fake service reads the variables
 * below at each request, so a test can change how the service behaves halfway through. Navigation
 * to a view is replaced by a spy, whose calls show whether and where the user would have been
 * taken. Clicking a button doesn't wait for the response, so the tests poll for the result before
 * they check what was sent.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { fakeService } from '../../../core/http/fakeService';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import { Router } from '../../../core/router/Router';
import type { PromptRecord } from '../../../orvantis/contract/promptRecords';
import { GuidedAnalysisPanelContainer } from './GuidedAnalysisPanelContainer';
import { HeaderOfAnswers } from './HeaderOfAnswers';

setUpPopupPage();
/**
 * Spying on the prototype catches the call on whichever instance the panel creates. The mock is
 * set up once for the file; `mockClear` drops the recorded calls before each test but keeps the
 * resolved value.
 */
const open = vi.spyOn(BlendedUrl.prototype, 'routeWithSavedState').mockResolvedValue(undefined);

const JOBS = [
  { value: 'a', label: 'Buyer' },
  { value: 'b', label: 'Planner' },
];
/**
 * "Site" is the first option and so is selected from the start. Its required field "Floor"
 * therefore has to be filled in before a question can be sent, unless "At home" is selected.
 */
const PROMPTS: PromptRecord[] = [
  { name: 'job', type: 'int', label: 'Change', settings: null, required: true },
  { name: 'jobs', type: 'int', label: 'Most', settings: null, validationRules: { max: 5 } },
  {
    name: 'where',
    type: 'oneOfParameters',
    label: 'Where',
    settings: {
      options: [
        {
          id: 'site',
          label: 'Site',
          uiConfig: [
            { name: 'floor', type: 'int', label: 'Floor', settings: null, required: true },
          ],
        },
        { id: 'home', label: 'At home' },
      ],
    },
  },
  { name: 'who', type: 'multiselect', label: 'Who', settings: { options: JOBS } },
];

/**
 * While true, every request fails with status 500, even if `answerQuestion` is set.
 */
let isServiceDown = false;
/** Responds to a guided analysis question. Without it, the service responds with the id of a new view. */
let answerQuestion: (() => Response | Promise<Response>) | undefined;
let requests: Request[] = [];
/**
 * The saved views of the report. The first one already has the title of the question, so a view
 * made by a lost request can't be recognized by its name alone.
 */
let views: { id: number; name: string }[] = [];
beforeEach(() => {
  open.mockClear();
  isServiceDown = false;
  answerQuestion = undefined;
  views = [{ id: 3, name: 'Who costs most?' }];
  requests = fakeService(({ method, url }) => {
    if (isServiceDown) return new Response('', { status: 500 });
    if (method !== 'GET') return answerQuestion?.() ?? Response.json(12);
    if (url.endsWith('/settings')) return Response.json({ saved_settings: views });
    return Response.json({
      templates: [{ name: 'pay', title: 'Who costs most?', input_parameters: PROMPTS }],
    });
  });
  Router.init();
});
afterEach(() => {
  Router.stop();
  location.hash = '';
});

const report = {
  reportKey: 'hours',
  onGetIsDirtyOrFilterChanged: () => false,
  // Proceeds at once, as if there were no unsaved changes to ask about.
  onCustomNavigateWithDirtyCheck: ({ onProceed }: { onProceed: () => unknown }) => void onProceed(),
};
const show = () => render(<GuidedAnalysisPanelContainer {...report} />);
const toggle = () => page.getByRole('button', { name: 'Who costs most?' }).click();
const field = (name: string) => page.getByRole('textbox', { name });
const ask = () => page.getByRole('button', { name: 'Show me the answer' }).click();
/**
 * Loading the questions and the saved views uses GET, so what remains are the submitted questions.
 */
const listSent = () => requests.filter(({ method }) => method !== 'GET');
/**
 * Reads the attribute once, without retrying, so a test has to wait for the new errors first.
 */
const isMarked = (name: string) => field(name).element().getAttribute('aria-invalid') === 'true';

test('without a required answer nothing goes out; with it, the new view opens', async () => {
  await show();
  await toggle();
  await field('Most').fill('7');
  await ask();
  for (const text of ['Change: This is required.', 'Most: Enter 5 or less.']) {
    await expect.element(page.getByText(text)).toBeVisible();
  }
  // "Most" is invalid too, but the focus goes to the first invalid field of the form.
  await expect.element(field('Change')).toHaveFocus();
  expect(listSent()).toEqual([]);

  // Selecting "At home" removes the field "Floor", which only "Site" has, but no other fields.
  await page.getByRole('combobox', { name: 'Where' }).selectOptions('home');
  // An empty answer passes the maximum, so only the error of "Change" should remain.
  await field('Most').fill('');
  await ask();
  await expect.element(page.getByText('Most: Enter 5 or less.')).not.toBeInTheDocument();
  await expect.element(page.getByText('Change: This is required.')).toBeVisible();
  expect([isMarked('Change'), isMarked('Most')]).toEqual([true, false]);
  expect(listSent()).toEqual([]);

  // The number is typed key by key, so the field has to cope with a lone "-", which isn't a number
  // yet.
  await field('Change').fill('');
  await userEvent.keyboard('-12');
  await ask();
  await vi.waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  expect(listSent()).toHaveLength(1);
  // Untouched optional fields are sent as empty text. "At home" has no inner fields, so "floor" is
  // missing from the nested JSON.
  expect(await listSent()[0]?.json()).toEqual({
    job: '-12',
    jobs: '',
    who: '',
    where: JSON.stringify({ where: 'home' }),
  });
});

test('answers wait while another panel has the place, until the page is left', async () => {
  const panel = await show();
  await toggle();
  await field('Change').fill('3');
  await panel.unmount();
  const next = await show();
  // The question isn't expanded again before this check, so it must have stayed expanded as well.
  await expect.element(field('Change')).toHaveValue('3');
  // The panel is gone before the route changes, so the answers have to be forgotten without any
  // mounted component.
  await next.unmount();
  Router.navigate('somewhere/else');
  await vi.waitFor(() => expect(Router.getRef()).toBe('somewhere/else'));
  await show();
  await toggle();
  await expect.element(field('Change')).toHaveValue('');
});

test('a failure says why and offers another try, with all answers kept', async () => {
  // Loading the questions fails first, and later the submission does. Each time, the same button
  // works once the service is back.
  isServiceDown = true;
  await show();
  isServiceDown = false;
  await page.getByRole('button', { name: 'Try again' }).click();
  await toggle();
  await field('Change').fill('3');
  await field('Floor').fill('1');
  isServiceDown = true;
  await ask();
  await expect.element(page.getByRole('status')).toBeVisible();
  expect(open).not.toHaveBeenCalled();
  await expect.element(field('Floor')).toHaveValue('1');
  isServiceDown = false;
  await ask();
  await vi.waitFor(() => expect(open).toHaveBeenCalledTimes(1));
});

test('a question whose answer was lost makes no second view, but for other answers', async () => {
  await show();
  await toggle();
  await field('Change').fill('3');
  await field('Floor').fill('1');
  // Creates the view but loses the response. With one view at the start, the first request makes
  // id 21 and the second one id 22.
  answerQuestion = () => {
    views = [...views, { id: 20 + views.length, name: 'Who costs most?' }];
    return new Response('', { status: 502 });
  };
  await ask();
  await expect.element(page.getByText(/safely ask again/)).toBeVisible();
  // Other answers start a new attempt, so a second request goes out instead of a search for view
  // 21.
  await field('Floor').fill('2');
  await ask();
  // The message of the first failure may still be on the screen, so the number of views shows that
  // the second request has arrived.
  await vi.waitFor(() => expect(views).toHaveLength(3));
  await expect.element(page.getByText(/safely ask again/)).toBeVisible();
  // The answers are the same as in the last attempt, so view 22 is found and opened, and the
  // number of sent requests stays at 2.
  await ask();
  await vi.waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  expect(listSent()).toHaveLength(2);
  // `contexts` holds the `this` of each call, here the URL object with the id of the view.
  expect(open.mock.contexts).toMatchObject([{ spa: { params: { exploreSettingsId: 22 } } }]);
});

test('the view on the screen is drawn anew when the answer is the same one', async () => {
  // The service responds with id 12 by default, so the answer is the view that is already open.
  // Its address wouldn't change, and the route handlers have to run again instead.
  Router.navigate('report?exploreSettingsId=12');
  await vi.waitFor(() => expect(Router.getRef()).toBe('report'));
  await show();
  await toggle();
  await field('Change').fill('3');
  await field('Floor').fill('1');
  const mount = vi.fn();
  // Registered after the navigation above, so that it counts only the redrawing.
  Router.routeChange(mount);
  await ask();
  await vi.waitFor(() => expect(mount).toHaveBeenCalledTimes(1));
  Router.removeRouteChange(mount);
  expect([open.mock.calls.length, Router.getParam('exploreSettingsId')]).toEqual([0, '12']);
});

test('who has left the page stays where they are when the view is there', async () => {
  await show();
  await toggle();
  await field('Change').fill('3');
  await field('Floor').fill('1');
  // Holds the response back until the user has left the page.
  const answer = Promise.withResolvers<Response>();
  answerQuestion = () => answer.promise;
  await ask();
  Router.navigate('somewhere/else');
  await vi.waitFor(() => expect(Router.getRef()).toBe('somewhere/else'));
  answer.resolve(Response.json(12));
  // Nothing should happen, so there is no event to wait for; the delay gives a wrong navigation
  // time to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(open).not.toHaveBeenCalled();
});

test('a question goes on while another panel has the place, and a failure is told there', async () => {
  const panel = await show();
  await toggle();
  await field('Change').fill('3');
  await field('Floor').fill('1');
  const answer = Promise.withResolvers<Response>();
  answerQuestion = () => answer.promise;
  await ask();
  await panel.unmount();
  const next = await show();
  const button = page.getByRole('button', { name: 'Show me the answer' });
  // The new panel has to know about a request that the previous one started.
  await expect.element(button).toHaveAttribute('aria-busy', 'true');
  await next.unmount();
  // No panel is mounted when the failure arrives, so the message has to appear in a dialog.
  answer.resolve(Response.json({ user_messages: [{ text: 'Not today' }] }, { status: 400 }));
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('Not today');
});

test('a question that can’t be drawn leaves the others', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // A select without settings has no options to read, so rendering it throws when the question
  // expands.
  const broken = { name: 'job', type: 'select', settings: null };
  fakeService(() =>
    Response.json({
      templates: [
        { name: 'pay', title: 'Who costs most?', input_parameters: [broken] },
        { name: 'all', title: 'Who is here?', input_parameters: null },
      ],
    }),
  );
  await show();
  await toggle();
  await expect.element(page.getByRole('alert')).toBeVisible();
  await page.getByRole('button', { name: 'Who is here?' }).click();
  await expect.element(page.getByRole('button', { name: 'Show me the answer' })).toBeVisible();
});

test('what is typed in a lookup finds its records', async () => {
  await show();
  await toggle();
  await page.getByRole('combobox', { name: 'Who' }).fill('plan');
  await expect.element(page.getByRole('option', { name: 'Planner' })).toBeVisible();
  await expect.element(page.getByRole('option', { name: 'Buyer' })).not.toBeInTheDocument();
});

// Only the markup of the template takes effect; tags in a parameter stay visible text. "$&" would
// insert the matched placeholder if it were used as a replacement string, and the "{who}" that
// comes from `period` must not be filled in again. A placeholder without a parameter stays as it
// is.
test('an answer shows its parameters as they are written', async () => {
  await render(
    <HeaderOfAnswers
      title={{ value: 'Who?' }}
      subtitle={{
        value: '{who} in {period}, <b>{who}</b> & {nobody}',
        parameters: { who: 'Tom <i>Berg</i> $&', period: '{who}' },
      }}
    />,
  );
  const text = 'Tom <i>Berg</i> $& in {who}, Tom <i>Berg</i> $& & {nobody}';
  await expect.element(page.getByText('in {who}')).toHaveTextContent(text);
});
