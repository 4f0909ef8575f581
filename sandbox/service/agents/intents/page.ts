/*
 * Explains the page that the user has open, in two steps: the first reply just asks the client for
 * the context, and `tellPage` answers when it arrives.
 */
import { helpTopics } from '../../data/documentation';
import { text } from '../../data/languages';
import type { Answer, Asker } from '../Answer';
import type { Question } from '../Question';
import { escapeMarkdown } from '../writing';

/** Requests the page's title and path from the client, then explains the page. */
export const describePage = (_question: Question): Answer => ({
  message: { type: 'page_context', response: { type: 'context' } },
  onContext: tellPage,
});

function tellPage({ say }: Asker, context: Record<string, unknown>): Answer {
  // `Object` turns a missing page into an empty object, so taking it apart can't throw.
  const { title, path } = Object(context.page) as { title?: unknown; path?: unknown };
  if (!title && !path) return { message: say(TEXTS.unknown) };
  // The first topic whose route occurs in the path wins, so a longer route has to come before a
  // shorter one that it contains.
  const topic = helpTopics.find(({ route }) => route && String(path).includes(route));
  const name = escapeMarkdown(String(title ?? path).trim());
  const help = topic ? topic.body.map((part) => say(part)).join('\n\n') : '';
  return { message: `${say(TEXTS.page, { name })}\n\n${help}`.trim() };
}

const TEXTS = {
  page: text(
    'You’re on the page **{name}**.',
    'Sie sehen die Seite **{name}**.',
    'Vous regardez la page **{name}**.',
  ),
  unknown: text(
    'I can’t see which page you are on.',
    'Ich sehe nicht, auf welcher Seite Sie sind.',
    'Je ne vois pas sur quelle page vous êtes.',
  ),
};
