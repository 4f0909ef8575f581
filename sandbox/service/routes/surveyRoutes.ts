/*
 * Answers requests about the workplace survey from fixed data, and serves the articles as HTML
 * pages with generated SVG pictures. Two things change at run time, both in the service's data:
 * the list of recently visited articles and the selected benchmark. They belong to the service and
 * not to a user, so every client sees the same values. `toLink` builds the addresses that the
 * routes in `articleRoutes` answer, so the two have to change together.
 */
import { type Request, Router } from 'express';
import {
  articles,
  badges,
  benchmarks,
  demographics,
  focusAreas,
  statements,
  surveyTabs,
} from '../data/surveys';
import { readCount, selectRows } from '../lists';
import { notFound } from '../refusals';
import type { Service } from '../Service';

/** The workplace survey: its overview with articles, and its results. */
export function surveyRoutes(service: Service) {
  const router = Router();

  router.get('/ui/gptw-tabs', (_request, response) => {
    response.json({ tabs: surveyTabs });
  });

  router.get('/ui/gptw-tab/:id', (request, response) => {
    const tab = surveyTabs.find(({ tab_id }) => tab_id === request.params.id);
    if (!tab) throw notFound(`The tab "${request.params.id}"`);
    const { recentLinkIds } = service.data;
    // Going through the ids first keeps the order of the visits, and an id without an article
    // simply disappears.
    const recent = recentLinkIds.flatMap((id) => articles.filter((article) => article.id === id));
    response.json({ ...tab, links: articles.map(toLink), recent_links: recent.map(toLink) });
  });

  router.post('/ui/gptw-tab/overview/recentvisit', (request, response) => {
    const { id } = find(articles, request.body?.linkId);
    // Taking the id out first keeps the list free of duplicates: with [3, 1, 2], a visit to 2
    // gives [2, 3, 1].
    const others = service.data.recentLinkIds.filter((other) => other !== id);
    service.data.recentLinkIds = [id, ...others];
    response.json({});
  });

  router.get('/ui/gptw-articles', (request, response) => {
    const { count, articleId } = request.query;
    // An unknown `articleId` ends in "not found" through `find`, not in an empty list.
    const found = articleId === undefined ? articles : [find(articles, articleId)];
    response.json({ articles: found.slice(0, readCount('count', count)).map(toLink) });
  });

  router.get('/ui/gptw/survey-statements', (request, response) => {
    const { focusArea, order, count } = request.query;
    const found = statements.filter(
      (statement) => focusArea === undefined || statement.focusArea === focusArea,
    );
    // Only "asc", in any mix of cases, selects "score". A missing order becomes the text
    // "undefined" and so selects "-score".
    const sort = String(order).toLowerCase() === 'asc' ? 'score' : '-score';
    response.json({ statements: selectRows(found, { sort, size: count }, []).rows });
  });

  router.get('/ui/gptw/survey-focus-areas', (request, response) => {
    const wanted = request.query['focus-area'];
    // An unknown focus area gives an empty list, not an error.
    const found = focusAreas.filter((name) => wanted === undefined || name === wanted);
    response.json({ focus_areas: found.map((name) => ({ name, score: scoreOf(name) })) });
  });

  router.get('/ui/gptw/survey-demographics-filter', (_request, response) => {
    response.json({ filters: demographics });
  });

  router.get('/ui/gptw/statement-by-filter', (request, response) => {
    const { statement_id, filter } = request.query;
    const statement = statements.find(
      (candidate) => candidate.statement_id === Number(statement_id),
    );
    const group = demographics.find(({ id }) => id === filter);
    if (!statement || !group) throw notFound('This part of the survey');
    // The scores of a group are derived from the statement's own, 3 points less for each further
    // value: a score of 80 gives 80, 77, 74. The order of `values` therefore decides who gets
    // which score.
    const data = group.values.map((label, index) => ({
      label,
      score: statement.score - index * 3,
    }));
    response.json({ statement_id: statement.statement_id, data });
  });

  router.get('/ui/gptw/certification-badge', (request, response) => {
    const isOne = request.query.default === 'true';
    // With `default=true` the badge is sent by itself, otherwise all badges are wrapped in an
    // object.
    response.json(isOne ? badges.find(({ isDefault }) => isDefault) : { badges });
  });

  router.get('/ui/gptw/survey-benchmarks', (_request, response) => {
    response.json({ benchmarks, selected: service.data.benchmarkId });
  });

  router.post('/ui/gptw/set-benchmark', (request, response) => {
    // `find` throws for an unknown id before the assignment, so the earlier selection stays.
    service.data.benchmarkId = find(benchmarks, request.body?.benchmarkId).id;
    response.json({ selected: service.data.benchmarkId });
  });
  return router;
}

/** The content of the articles. They are on the survey's own site, which has no sessions. */
export function articleRoutes() {
  const router = Router();
  router.get('/ta/survey/articles/:name.html', (request, response) => {
    const article = articles.find(({ name }) => name === request.params.name);
    if (!article) throw notFound('The article');
    response.type('html').send(renderArticle(article, request));
  });
  router.get('/ta/survey/pictures/:id.svg', (request, response) => {
    // Spreads the ids over the colour wheel. Id 3 gives 201, and id 7 gives 469, which CSS treats
    // as 109.
    const hue = Number(request.params.id) * 67;
    response.type('svg').send(drawPicture(hue));
  });
  return router;
}

type Article = (typeof articles)[number];

const toLink = ({ id, name, label, tag, publishedAt }: Article) => ({
  id,
  label,
  tag,
  publishedAt,
  ds_alias: `/ta/survey/articles/${name}.html`,
  thumbnail: `/ta/survey/pictures/${id}.svg`,
});

/** Like real ones, articles contain a picture that only their own site has, and a script. */
function renderArticle({ id, paragraphs }: Article, request: Request) {
  // The address contains the host so that the picture still loads when the HTML is shown on
  // another site. Adding 3 gives a different picture from the thumbnail: article 2 has thumbnail 2
  // and shows picture 5.
  const picture = `${request.protocol}://${request.get('host')}/ta/survey/pictures/${id + 3}.svg`;
  const text = paragraphs.map((paragraph) => `<p>${paragraph.replaceAll('&', '&amp;')}</p>`);
  return `<img src="/assets/only-on-our-site.png" alt="">
${text.join('\n')}
<img src="${picture}" alt="" onload="document.title='Changed by an article'">
<script>document.title = 'Changed by an article';</script>`;
}

const drawPicture = (hue: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="280" viewBox="0 0 640 280"><rect width="640" height="280" fill="hsl(${hue} 45% 90%)"/><circle cx="480" cy="110" r="54" fill="hsl(${hue} 60% 78%)"/><path d="M0 230Q150 110 320 200T640 150V280H0Z" fill="hsl(${hue} 45% 60%)"/><path d="M0 260Q200 170 400 240T640 220V280H0Z" fill="hsl(${hue} 50% 38%)"/></svg>`;

function scoreOf(area: string) {
  const scores = statements.filter(({ focusArea }) => focusArea === area).map(({ score }) => score);
  // The rounded mean: scores of 80 and 75 give 77.5, so 78. Without any statement this would be 0
  // / 0, which is `NaN`, so each name in `focusAreas` needs at least one statement.
  return Math.round(scores.reduce((sum, score) => sum + score, 0) / scores.length);
}

/**
 * Converts the id because query values arrive as text: "7" finds the row with id 7. It throws when
 * nothing matches, so callers can use the result without a check.
 */
function find<Row extends { id: number }>(rows: Row[], id: unknown) {
  const row = rows.find((candidate) => candidate.id === Number(id));
  if (!row) throw notFound(`The entry ${id}`);
  return row;
}
