/*
 * Answers questions by searching for their words, either in the help topics or in the company's
 * documents. The query's `source` selects a function of `listSources`, which brings both kinds of
 * text into the form of a `Source`. `search` ranks these, and the paragraphs of the best ones are
 * joined into the answer, with their labels and addresses as the sources. The other routes check
 * feedback and remember who has closed a toast.
 */
import { type Request, Router } from 'express';
import { toWords } from '../agents/Question';
import { helpTopics } from '../data/documentation';
import { COMPANY_DOCUMENT } from '../data/documents';
import { type Language, languageOf, speak, text } from '../data/languages';
import { toHelpAddress } from '../pages/documentationPages';
import { getSignedIn } from '../people';
import { fail } from '../refusals';
import type { Service } from '../Service';

const ANSWERS = '/ui/analytics/navix';

/** A text in which answers are searched. */
interface Source {
  label: string;
  url: string;
  page?: number;
  paragraphs: string[];
}

/** Answers from the documentation, or from the company's own documents. */
export function answerRoutes(service: Service) {
  const router = Router();

  // The keys are the values that clients can send as `source`. A new entry is accepted by the
  // `ask` route at once, but its error message names the keys separately.
  const listSources: Record<string, (request: Request, language: Language) => Source[]> = {
    GLOBAL: (_request, language) =>
      helpTopics.map(({ id, title, meaning, body }) => ({
        label: title[language],
        url: toHelpAddress(id),
        paragraphs: [meaning, ...body].map((part) => part[language]),
      })),
    COMPANY: (request, language) => {
      const { company_id } = service.sessions.require(request);
      // The stored text is preferred, and the file's content is only decoded if there is none.
      // Empty lines are dropped, and so are lines that equal the document's name, which already
      // counts as the label.
      return service.data.documents
        .filter((document) => document.company_id === company_id)
        .filter(({ type, attributes }) => type === COMPANY_DOCUMENT && !attributes?.isUnreadable)
        .map(({ id, display_name, content, text }) => ({
          label: speak(display_name, language),
          url: `/ta/content/${id}`,
          page: 1,
          paragraphs: (text ?? content?.data.toString('utf8') ?? '')
            .split('\n')
            .filter((line) => line && line !== display_name),
        }));
    },
  };

  /** Answers a question. Takes `{question, session_id, interaction_id}`. */
  router.post(`${ANSWERS}/ask`, (request, response) => {
    const { question } = request.body ?? {};
    const source = String(request.query.source);
    // `Object.hasOwn` keeps out inherited names such as "toString", which a plain lookup would
    // find. A missing source has become the text "undefined" and is refused as well.
    if (!String(question ?? '').trim() || !Object.hasOwn(listSources, source)) {
      throw fail(400, 'INCOMPLETE', 'Send a "question", and the "source" GLOBAL or COMPANY.');
    }
    const language = languageOf(request);
    const found = search(listSources[source]?.(request, language) ?? [], String(question));
    // If nothing is found, the joined text is empty, and the user gets `NOTHING` with an empty
    // list of sources.
    response.json({
      answer: found.flatMap(({ paragraphs }) => paragraphs).join('\n\n') || NOTHING[language],
      sources: found.map(({ label, url, page }) => ({ label, url, page })),
    });
  });

  router.post(`${ANSWERS}/feedback`, (request, response) => {
    if (typeof request.body?.feedback_disposition !== 'boolean') {
      throw fail(400, 'INCOMPLETE', 'Send a "feedback_disposition".');
    }
    response.json({});
  });

  /** The user has closed the toast about a document that couldn't be read. */
  router.put(`${ANSWERS}/actions/close`, (request, response) => {
    service.data.closedToasts.add(getSignedIn(service, request).account_id);
    response.json({});
  });
  return router;
}

/** The two sources with most of the question's words. A word in the title counts three times. */
function search(sources: Source[], question: string) {
  // Words of up to three letters, such as "the" or "how", would match almost everywhere. A
  // question that consists only of such words finds nothing.
  const words = toWords(question)
    .split(' ')
    .filter((word) => word.length > 3);
  // The space ties a match to the start of a word, and the cut after eight letters lets endings
  // differ: "vacations" is searched as " vacation" and also finds "vacation". Each word of the
  // question counts once per text, however often it occurs there.
  const count = (content: string) =>
    words.filter((word) => toWords(content).includes(` ${word.slice(0, 8)}`)).length;
  // A source with two of the words in its title and the same two in its text weighs 3 * 2 + 2 = 8,
  // and comes before one with five words in the text alone. Sources of equal weight keep their
  // order.
  return sources
    .map((source) => ({
      source,
      weight: 3 * count(source.label) + count(source.paragraphs.join(' ')),
    }))
    .filter(({ weight }) => weight > 0)
    .sort((a, b) => b.weight - a.weight)
    .slice(0, 2)
    .map(({ source }) => source);
}

const NOTHING = text(
  'I couldn’t find anything about this. Try other words.',
  'Dazu habe ich nichts gefunden. Versuchen Sie es mit anderen Worten.',
  'Je n’ai rien trouvé à ce sujet. Essayez d’autres mots.',
);
