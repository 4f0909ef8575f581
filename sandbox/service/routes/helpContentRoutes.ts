/*
 * Feeds the help panel with topic contents, checklists and search results, in the language of the
 * request. Checklists appear as topics with ids made by `toTopicId`, and the same ids lead back to
 * them when a checklist is opened or an item is ticked. The search filters and ranks the pages of
 * `helpLibrary`, marks the found words and returns one slice of the result. Dates are counted back
 * from the user's current day, so they move along with it.
 */
import { randomUUID } from 'node:crypto';
import { type Request, Router } from 'express';
import type { Temporal } from 'temporal-polyfill';
import { toWords } from '../agents/Question';
import type { Checklist } from '../data/checklists';
import { helpContents } from '../data/helpContents';
import { type HelpPage, helpLibrary } from '../data/helpLibrary';
import { type Language, languageOf, text } from '../data/languages';
import type { SupportTopic } from '../data/supportTopics';
import { toHelpAddress } from '../pages/documentationPages';
import { html } from '../pages/html';
import { getLocalTime } from '../people';
import { readChecklists } from '../readChecklists';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';

const BASE = '/ui/personal-experience';

/** The content of the help panel's topics, and the search in the help pages. */
export function helpContentRoutes(service: Service) {
  const router = Router();

  router.get(`${BASE}/contents/:topic`, (request, response) => {
    const { topic } = request.params;
    // `Object.hasOwn` keeps names such as "constructor", which every object inherits, from
    // counting as topics.
    const contents = Object.hasOwn(helpContents, topic) && helpContents[topic];
    if (!contents) throw notFound(`The topic ${topic}`);
    const language = languageOf(request);
    // The ids come from the position, starting with 1, so reordering a topic's contents changes
    // their ids.
    response.json(
      contents.map(({ name, description, ...content }, index) => ({
        ...content,
        id: `${topic}-${index + 1}`,
        name: name?.[language],
        description: description?.[language],
      })),
    );
  });

  const findChecklist = (request: Request) => {
    const found = readChecklists(service, request).find(
      (checklist) => toTopicId(checklist) === request.params.topic,
    );
    if (!found) throw notFound(`The checklist ${request.params.topic}`);
    return found;
  };

  router.get(`${BASE}/checklists/:topic`, (request, response) => {
    const today = getLocalTime(service, request).toPlainDate();
    response.json(describeChecklist(findChecklist(request), languageOf(request), today));
  });

  // Requests don't contain the new state: each one toggles the checkbox of a checklist's item.
  router.put(`${BASE}/checklists/:topic/items/:item/status`, (request, response) => {
    const item = findChecklist(request).items.find(({ id }) => id === Number(request.params.item));
    if (!item) throw notFound(`The item ${request.params.item}`);
    // An item that has never been ticked has no `isDone`, and the negation makes it true. Sending
    // the same request twice restores the former state.
    item.isDone = !item.isDone;
    response.json({});
  });

  router.post(`${BASE}/search`, (request, response) => {
    const { size, offset } = request.body ?? {};
    const [count, start] = [Number(size), Number(offset)];
    // Missing values become NaN, fail both comparisons and are refused. An offset of 0 is valid, a
    // size of 0 isn't. A request without a body ends here as well, so `search` can rely on having
    // one.
    if (!(count > 0 && start >= 0)) throw fail(400, 'INCOMPLETE', 'Send a "size" and an "offset".');
    const found = search(
      request.body,
      languageOf(request),
      getLocalTime(service, request).toPlainDate(),
    );
    // The total counts all matches, not the slice: with 25 found, a size of 10 and an offset of
    // 20, five items are returned. An offset past the end gives an empty list.
    response.json({
      _total_count: found.length,
      search_uid: randomUUID(),
      items: found.slice(start, start + count),
    });
  });

  router.post(`${BASE}/click`, (_request, response) => {
    response.json({});
  });
  return router;
}

/** Whether a route in the menu is that of the page, or of an entry that contains the page. */
export const isAbout = (page: string) => (route: string) => `${page}/`.startsWith(`${route}/`);

/**
 * Also used to find a checklist by its address, so both sides have to agree: the checklist with id
 * 2 is the topic "checklist-2".
 */
const toTopicId = ({ id }: Checklist) => `checklist-${id}`;

/** The user's checklists as topics. Each is offered on every page to which its steps lead. */
export const listChecklistTopics = (service: Service, request: Request): SupportTopic[] =>
  readChecklists(service, request).map((checklist) => ({
    id: toTopicId(checklist),
    trigger: 'checklist',
    name: checklist.title,
    icon: 'select-all',
    type: 'CONTENT_CHECKLIST',
    routes: [
      'dashboard/home',
      'todo/checklists',
      ...checklist.items.flatMap(({ url }) => url ?? []),
    ],
  }));

function describeChecklist(
  { id, detail, items }: Checklist,
  language: Language,
  today: Temporal.PlainDate,
) {
  const groups: { id: string; name?: string; items: object[] }[] = [];
  for (const { heading, isDone = false, title, url, ...item } of items) {
    // A heading opens a new group, and items without one join the group before them. The first
    // item opens a group even without a heading, so there is always one to push to: three items of
    // which the first and third have headings give groups of two and one.
    if (heading || !groups.length) {
      groups.push({ id: `${id}-${groups.length + 1}`, name: heading?.[language], items: [] });
    }
    groups.at(-1)?.items.push({
      id: item.id,
      type: 'TEXT',
      name: title[language],
      checked: isDone,
      link: url && { url, type: 'INTERNAL_LINK' },
    });
  }
  // The hint goes to the end of the last group. A checklist without items has no groups and
  // therefore gets no hint.
  groups.at(-1)?.items.push({
    key: 'help',
    type: 'CALLOUT',
    name: READ_MORE[language],
    description: `<p>${HINT[language]}</p>`,
    link: { url: `${toHelpAddress('')}`, type: 'EXTERNAL_LINK' },
  });
  return {
    description: `<p>${detail[language]}</p>`,
    date_started: today.subtract({ days: 4 }).toString(),
    // The yearly checklist starts on the same day for all employees.
    is_anchor_date: id === 2,
    groups,
  };
}

const HINT = text(
  'Not sure how? The help pages explain it step by step.',
  'Nicht sicher? Die Hilfetexte erklären es Schritt für Schritt.',
  'Un doute ? Les textes d’aide expliquent chaque étape.',
);
const READ_MORE = text('Open help pages', 'Hilfetexte lesen', 'Lire les textes d’aide');

/**
 * `categories` limits the result, with an empty list meaning no limit, and `order` reverses it if
 * it is "asc". The size and offset in the same body are read by the route.
 */
interface SearchRequest {
  search_string?: string;
  sort?: string;
  order?: string;
  categories?: string[];
  route_url?: string;
}

/** Finds pages with all words. By default, matches in titles count most, then the current route. */
function search(
  { search_string = '', sort, order, categories = [], route_url = '' }: SearchRequest,
  language: Language,
  today: Temporal.PlainDate,
) {
  // An empty search gives no words. `every` is then true for each page, so all pages of the chosen
  // categories are found and only the route ranks them.
  const words = toWords(search_string).trim().split(' ').filter(Boolean);
  // Reduces the address to the bare route: "#dashboard/home?tab=1" becomes "dashboard/home".
  const [route = ''] = route_url.replace(/^#/, '').split('?');
  // `isAbout` adds a slash to both sides, so that only whole segments match: the page
  // "dashboard/home" belongs to the entry "dashboard", but not to "dash".
  const isAboutPage = isAbout(route);
  // A word in the title counts 2 and the current route 1, so a single title match outranks the
  // route alone. Two words in the title of a page for this route give 5.
  const rank = (page: HelpPage) =>
    (page.route && isAboutPage(page.route) ? 1 : 0) +
    2 * words.filter((word) => toWords(page.title?.[language] ?? '').includes(` ${word}`)).length;
  // The default puts the best or the newest first. By time, ages of 3 and 40 days give 3 - 40 =
  // -37, so the younger page comes first, and "asc" turns this round. Pages that tie keep the
  // library's order, and `filter` has made a new array, so sorting doesn't disturb `helpLibrary`.
  const direction = order === 'asc' ? -1 : 1;
  return helpLibrary
    .filter(({ category }) => !categories.length || categories.includes(category))
    .filter(({ title, content }) => {
      // Title and content are searched as one text, so the words may be spread over both. The
      // space before each word ties it to the start of a word: "tax" finds "taxes" but not
      // "syntax".
      const all = toWords(`${title?.[language] ?? ''} ${content[language]}`);
      return words.every((word) => all.includes(` ${word}`));
    })
    .sort((a, b) =>
      sort === 'POST_TIME' ? direction * (a.age - b.age) : direction * (rank(b) - rank(a)),
    )
    .map((page) => describePage(page, words, language, today));
}

function describePage(
  page: HelpPage,
  words: string[],
  language: Language,
  today: Temporal.PlainDate,
) {
  const { category, source, path, title, content, author, age } = page;
  // `markWords` splits after each space and keeps the space with its word, so joining the pieces
  // restores the text. With "tax" searched, "Pay tax now" becomes "Pay ", "tax " and "now", of
  // which the second is emphasised.
  const mark = (written: string) => markWords(written, words);
  return {
    id: path,
    href: toHelpAddress(path),
    title: title && [mark(title[language])],
    content: [mark(content[language])],
    metadata: [
      {
        key: PUBLISHED[language],
        value: [today.subtract({ days: age }).toLocaleString(language, { dateStyle: 'medium' })],
      },
      ...(author ? [{ key: BY[language], value: [html`${author}`.text] }] : []),
    ],
    source_name: source,
    obj_name: category,
    uri_hash: Buffer.from(path).toString('base64url'),
  };
}

/** The text as markup, with the searched words marked. */
const markWords = (written: string, words: string[]) =>
  written
    .split(/(?<=\s)/)
    .map((piece) =>
      words.some((word) => toWords(piece).startsWith(` ${word}`))
        ? html`<em>${piece}</em>`.text
        : html`${piece}`.text,
    )
    .join('');

/**
 * These labels are sent as the keys of the metadata, so the keys differ between languages and
 * can't serve to identify an entry.
 */
const BY = text('By', 'Von', 'Par');
const PUBLISHED = text('Published', 'Veröffentlicht', 'Publié le');
