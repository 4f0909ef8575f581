/*
 * Finds the pages, reports and glossary entries that fit a question's words, and returns links or
 * an explanation. The searches for pages and reports reduce the question to keywords, then look
 * for words that begin with them in names, help texts or descriptions, in the asker's language. An
 * explanation instead looks for a topic's whole title in the question, whichever language the
 * title is in. The asker's menu sets the limits: it supplies the pages, and its manager part
 * decides whether any reports are listed.
 */
import { getCompany } from '../../data/companies';
import { helpTopics } from '../../data/documentation';
import { type Language, text } from '../../data/languages';
import { readMenu } from '../../data/menu';
import type { MenuItem } from '../../data/navigation';
import { listCategories } from '../../reports/reportCatalog';
import type { Answer, Asker } from '../Answer';
import { linkPage } from '../pages';
import { type Question, toWords } from '../Question';

/** Links to the pages whose names or help texts contain the question's words. */
export function showPages({ asker, text: question }: Question): Answer {
  const { person, language, say } = asker;
  const { employee, manager, settings } = readMenu(person);
  const pages = [employee, manager, settings].flat().flatMap(listPages);
  const words = listKeywords(question);
  // Counts the keywords that begin a word of the title. The space in front keeps "port" from
  // matching "report", while "overtim" still matches "overtime".
  const count = (title: string) =>
    words.filter((word) => toWords(title).includes(` ${word}`)).length;
  const exact = pages.filter(({ label }) => count(label[language]) > 0);
  // Matching topics are mapped back to the menu by their route. A topic whose page isn't in this
  // person's menu adds nothing.
  const similar = helpTopics
    .filter(
      ({ title, body }) => count([title, ...body].map((part) => part[language]).join(' ')) > 0,
    )
    .flatMap(({ route }) => pages.filter(({ url }) => url === route));
  const found = exact.length ? exact : similar;
  if (!found.length) return { message: say(TEXTS.noPage) };
  const matchType = exact.length ? 'exact' : 'similar';
  // A page to which several topics lead is the same object each time, so the set drops the
  // repeats. If the matches are only similar, every label counts 0, and the stable sort keeps the
  // order of the help topics.
  const links = [...new Set(found)]
    .sort((a, b) => count(b.label[language]) - count(a.label[language]))
    .slice(0, 3)
    .map(({ url, label }) => ({ url: toAddress(asker, url), label: label[language], matchType }));
  return { message: { type: 'navigation_links', response: { links } } };
}

/**
 * Replaces a group with the pages below it, at any depth. An empty `children` array is truthy, so
 * such a group yields nothing rather than itself.
 */
const listPages = ({ children, ...item }: MenuItem): MenuItem[] =>
  children ? children.flatMap(listPages) : [item];

/**
 * Builds an absolute link from the request's own host and the short name of the session's company.
 * The route follows the "#", so browsers resolve it in the client and don't send it to the
 * service.
 */
function toAddress({ service, request }: Asker, route: string) {
  const { short_name } = getCompany(service.sessions.require(request).company_id);
  return `${request.protocol}://${request.get('host')}/ta/${short_name}.home#${route}`;
}

/** The question's words to search for, without short and common ones, cut to seven letters. */
const listKeywords = (question: string) =>
  toWords(question)
    .trim()
    .split(' ')
    .filter((word) => word.length > 3 && !COMMON.includes(word))
    .map((word) => word.slice(0, 7));

/**
 * Compared with whole words before these are cut, since "signifie" would no longer match as
 * "signifi". New entries need their full length and the spelling that toWords produces.
 */
const COMMON =
  'where find page open show what does mean report reports have that this with from finde seite wird bericht berichte zeige bedeutet heisst eine einen trouve page ouvrir rapport rapports veut dire signifie dans pour'.split(
    ' ',
  );

/** Links to the reports whose names or descriptions contain the question's words. */
export function showReports({ asker, text: question }: Question): Answer {
  const { say, person, language } = asker;
  const isManager = readMenu(person).manager.length > 0;
  const words = listKeywords(question);
  const toEntry = ({ id, name, description, url }: (typeof REPORTS)[number]) => ({
    id,
    url,
    name: say(name),
    description: say(description),
  });
  // Without a manager menu the list is empty, but the reply keeps its type.
  const known = isManager ? [...listLibrary(language), ...REPORTS.map(toEntry)] : [];
  const list = known.filter(({ name, description }) => {
    const title = toWords(`${name} ${description}`);
    // If no keywords are left, as in "where are reports", all known reports are listed. Otherwise
    // one matching keyword is enough.
    return !words.length || words.some((word) => title.includes(` ${word}`));
  });
  return { message: { type: 'report_links', response: { list } } };
}

/**
 * The category's label serves as the description, so that searching for a category also finds its
 * reports.
 */
const listLibrary = (language: Language) =>
  listCategories(language).flatMap(({ label: description, reports }) =>
    reports.map(({ report_id: id, label: name, show_url: url }) => ({
      id,
      name,
      description,
      url,
    })),
  );

/**
 * The ids tell these entries apart, since urls can repeat: "departments" and "overtime" open the
 * same page.
 */
const REPORTS = [
  {
    id: 'departments',
    url: 'reports/charts',
    name: text('People by department', 'Personen nach Abteilung', 'Personnes par service'),
    description: text(
      'Today, five and ten years ago.',
      'Heute, vor fünf und vor zehn Jahren.',
      'Aujourd’hui, il y a cinq et dix ans.',
    ),
  },
  {
    id: 'overtime',
    url: 'reports/charts',
    name: text('Overtime by month', 'Überstunden nach Monat', 'Heures sup. par mois'),
    description: text(
      'Hours beyond the regular ones, by weekday.',
      'Stunden über die regulären hinaus, mit ihren Wochentagen.',
      'Les heures au-delà des normales, par jour de semaine.',
    ),
  },
  {
    id: 'growth',
    url: 'reports/insights',
    name: text('Growth', 'Wachstum', 'Croissance'),
    description: text(
      'How many people joined each year.',
      'Wie viele Personen in jedem Jahr gekommen sind.',
      'Combien de personnes sont arrivées chaque année.',
    ),
  },
  {
    id: 'hours',
    url: 'team/hours',
    name: text('Hours of the team', 'Stunden des Teams', 'Heures de l’équipe'),
    description: text(
      'The last pay period, by person and job.',
      'Der letzte Abrechnungszeitraum, nach Person und Tätigkeit.',
      'La dernière période de paie, par personne et par poste.',
    ),
  },
];

/** Explains a word. Other words of the glossary in the text show their meaning in a tooltip. */
export function explainWord({ asker, text: question }: Question): Answer {
  const { say } = asker;
  const words = toWords(question);
  // With its end trimmed, a title also fits the beginning of a longer word, such as "job" in
  // "jobs".
  const isMeant = (title: string) => words.includes(toWords(title).trimEnd());
  // If the question contains several titles, the first in the order of helpTopics wins.
  const topic = helpTopics.find(({ title }) => Object.values(title).some(isMeant));
  if (!topic) {
    const names = helpTopics.map(({ title }) => say(title)).join(', ');
    return { message: say(TEXTS.noWord, { names }) };
  }
  const others = helpTopics.filter((other) => other !== topic);
  const body = [topic.meaning, ...topic.body].map((part) => say(part)).join(' ');
  const terms = others.map(({ title, meaning }) => ({
    label: say(title),
    tooltipText: say(meaning),
  }));
  const parts = [{ type: 'text', content: `${say(topic.title)}. ` }, ...splitAtTerms(body, terms)];
  return {
    message: { type: 'rich_text', response: { parts } },
    sources: topic.route ? [linkPage(topic.route, say(topic.title))] : [],
  };
}

interface Term {
  label: string;
  tooltipText: string;
}

/** Adds a tooltip to each term where it occurs first. */
function splitAtTerms(content: string, terms: Term[]): object[] {
  // Splits at the term that occurs earliest, ignoring case. In "Paid overtime counts." the label
  // "Overtime" starts at 5 and ends at 13, which gives "Paid ", the tooltip "overtime" and "
  // counts.". The remainder is split again without that term, so the recursion ends when no term
  // is left or found.
  const places = terms
    .map((term) => ({ term, at: content.toLowerCase().indexOf(term.label.toLowerCase()) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at);
  const [first] = places;
  if (!first) return [{ type: 'text', content }];
  const { term, at } = first;
  const end = at + term.label.length;
  return [
    { type: 'text', content: content.slice(0, at) },
    { type: 'tooltip', label: content.slice(at, end), tooltipText: term.tooltipText },
    ...splitAtTerms(
      content.slice(end),
      terms.filter((other) => other !== term),
    ),
  ];
}

const TEXTS = {
  noPage: text(
    'I don’t know that page. What would you like to do there?',
    'So eine Seite kenne ich nicht. Was möchten Sie dort tun?',
    'Je ne connais pas cette page. Que voulez-vous y faire ?',
  ),
  noWord: text(
    'I can explain these words: {names}.',
    'Diese Wörter kann ich erklären: {names}.',
    'Je peux expliquer ces mots : {names}.',
  ),
};
