/*
 * Decides which feedback users are asked for, and remembers what they have answered or muted. The
 * shared state is one set per account in `feedbackDone`, with the keys `page <url>`, `survey <id>`
 * and `news`. The lists read this set, while muting, the settings route and posted feedback add to
 * it. A key has to be written the same way in both places, or the question comes back. Scores are
 * checked, but not stored.
 */
import { type Request, Router } from 'express';
import { type Language, languageOf } from '../data/languages';
import { readMenu } from '../data/menu';
import type { MenuItem } from '../data/navigation';
import { pageNews, productSurveys } from '../data/productSurveys';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';

const BASE = '/ui/product-feedback';

/** Feedback on pages and on the product: which questions users get, and what they answer. */
export function productFeedbackRoutes(service: Service) {
  const router = Router();

  /** The questions and notifications that the user has answered or closed. */
  const getDone = (request: Request) => {
    const { account_id } = getSignedIn(service, request);
    const done = service.data.feedbackDone.get(account_id) ?? new Set<string>();
    // Callers add to the returned set, so a new one has to be in the map, or their additions would
    // be lost.
    service.data.feedbackDone.set(account_id, done);
    return done;
  };

  const listPages = (request: Request) => {
    const { employee, manager, settings } = readMenu(getSignedIn(service, request));
    return [...employee, ...manager, ...settings].flatMap(listLeaves);
  };

  router.get(`${BASE}/available-pages`, (request, response) => {
    const done = getDone(request);
    const hasNews = !settingsOf(getSignedIn(service, request)).isAdministrator;
    // Pages stay in the list after feedback and only lose their button, whereas answered surveys
    // drop out of theirs. Administrators never get the notification.
    response.json(
      listPages(request).map(({ url, label }) => ({
        id: toId(url),
        page: label[languageOf(request)],
        url,
        button_available: !done.has(`page ${url}`),
        notification_available: hasNews && url === pageNews.route && !done.has('news'),
      })),
    );
  });

  // With "mute", this request changes data, although it is a GET request.
  router.get(`${BASE}/tag/:id/notifications`, (request, response) => {
    if (request.params.id !== toId(pageNews.route)) throw notFound('The notification');
    // Query values are texts, so only the word "true" mutes. The notification is still sent in the
    // response.
    if (request.query.mute === 'true') getDone(request).add('news');
    const { content, subject } = pageNews;
    const language = languageOf(request);
    response.json({ content: content[language], subject: subject[language] });
  });

  router.get(`${BASE}/overall/available-overalls`, (request, response) => {
    const done = getDone(request);
    const due = productSurveys.filter(({ id }) => !done.has(`survey ${id}`));
    response.json(due.map((survey) => describeSurvey(survey, languageOf(request))));
  });

  router.get(`${BASE}/overall/:id/feedbacks`, (request, response) => {
    const { id } = findSurvey(request.params.id);
    // The key uses the id of the survey that was found, not the one from the address: "07" finds
    // survey 7 and is stored as `survey 7`, which the list of due surveys looks for.
    if (request.query.mute === 'true') getDone(request).add(`survey ${id}`);
    response.json([]);
  });

  router.post('/ui/employees/:accountId/product-feedback/:id/settings', (request, response) => {
    const { accountId, id } = request.params;
    // The changes below go to the signed-in user's set, so the account in the address has to be
    // the same one.
    if (Number(accountId) !== getSignedIn(service, request).account_id) {
      throw fail(403, 'NOT_ALLOWED', 'People decide for themselves what they are asked.');
    }
    const { feedback_type, not_show_again } = request.body ?? {};
    if (not_show_again === true) {
      // Each type other than this one counts as the news, and then the id isn't looked up.
      const isSurvey = feedback_type === 'PRODUCT_FEEDBACK_OVERALL';
      getDone(request).add(isSurvey ? `survey ${findSurvey(id).id}` : 'news');
    }
    response.json({});
  });

  // Scores are texts in feedback on a page, and numbers in feedback on the product.
  router.post(BASE, (request, response) => {
    const { id, url, availability_score, usefulness_score } = request.body ?? {};
    // The presence of an id alone tells feedback on the product from feedback on a page, and with
    // it the type that the scores must have.
    const isSurvey = id !== undefined;
    for (const score of [availability_score, usefulness_score]) {
      // Both scores are required, as a missing one becomes NaN and fails the comparison. For a
      // page, "5" passes and 5 is refused; for a survey it is the other way round.
      const isKnown = Number(score) >= 1 && Number(score) <= 7;
      if (!isKnown || typeof score !== (isSurvey ? 'number' : 'string')) {
        throw fail(400, 'INVALID_SCORE', 'Scores go from 1 to 7.');
      }
    }
    // The pages come from the user's own menu, so an address outside it is not found, and no key
    // is stored for it.
    if (!isSurvey && !listPages(request).some((page) => page.url === url)) {
      throw notFound('The page');
    }
    getDone(request).add(isSurvey ? `survey ${findSurvey(id).id}` : `page ${url}`);
    response.json({});
  });
  return router;
}

/**
 * Makes a route fit into one segment of an address: `/team/people` becomes `-team-people`.
 */
const toId = (route: string) => route.replaceAll('/', '-');

/**
 * An item with children only groups them and is left out itself. An empty list of children makes
 * it a page.
 */
const listLeaves = (item: MenuItem): MenuItem[] =>
  item.children?.length ? item.children.flatMap(listLeaves) : [item];

function findSurvey(id: unknown) {
  const survey = productSurveys.find((candidate) => candidate.id === Number(id));
  if (!survey) throw notFound('The survey');
  return survey;
}

/**
 * Without `thanks`, the spread adds nothing, and the record has no further `post_` fields. With
 * it, one condition and one score apply to both capabilities and ease of use.
 */
const describeSurvey = (
  { id, delay_time, title, message, thanks }: (typeof productSurveys)[number],
  language: Language,
) => ({
  id,
  delay_time,
  title: title[language],
  message: message[language],
  post_submission_enabled: thanks !== undefined,
  ...(thanks && {
    post_submission_title: thanks.title[language],
    post_submission_message: thanks.message[language],
    post_capabilities_enabled: true,
    post_capabilities_condition: thanks.condition,
    post_capabilities_score: thanks.score,
    post_ease_of_use_enabled: true,
    post_ease_of_use_condition: thanks.condition,
    post_ease_of_use_score: thanks.score,
  }),
});
