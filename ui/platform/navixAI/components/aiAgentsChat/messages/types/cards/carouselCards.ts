/*
 * Turns the raw cards of a reply into typed carousel cards, and the user's answers into the input
 * sent back to the agent. Normalizing gives a card its key, its actions and its first answers, and
 * both the display and the enricher rely on it, so keys and labels agree on both sides. While the
 * user answers, choosing a button yields changes keyed by label. The enricher then groups the
 * answers by kind of control under each card's key, and restoring reads that same shape back into
 * answers by label.
 */
import { localize } from '@tovu/i18n';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import { type ReplyRecord, readRecords, readText } from '../../replyContent';
import {
  type CardAnswers,
  type CardKind,
  createCardsEnricher,
  createGapFinder,
  getAnswer,
  getTextAnswer,
  markUnanswered,
  putTexts,
  readAnswers,
  type SeriesCard,
} from './cardAnswers';
import './texts';

export interface CarouselAction {
  /** How the user answers: by a "button", a text "input" or a "checkbox". Others aren't rendered. */
  type: string;
  label: string;
  /**
   * A button's command, or the text that an input starts with.
   */
  value: string;
  placeholder: string;
}

/** An AI agent's card with controls for the user's answers. Answers are stored by the control's label. */
export interface CarouselCard extends SeriesCard {
  /** Identifies the card's answers for the agent. */
  key: string;
  title: string;
  content: string;
  actions: CarouselAction[];
}

const readAction = ({ type, label, value, placeholder }: ReplyRecord): CarouselAction => ({
  type: readText(type) || 'button',
  label: readText(label),
  value: readText(value),
  placeholder: readText(placeholder),
});

/**
 * Stored answers are spread after the presets, so an input with the value "Rome" starts as "Rome"
 * unless the card already has an answer under that label.
 */
export function normalizeCarouselCard(card: ReplyRecord, position: number): CarouselCard {
  const actions = readRecords(card.actions).map(readAction);
  const presets = actions.filter(({ type, value }) => type === 'input' && value);
  const title = readText(card.title);
  return {
    position,
    // Without a key of its own, a card's answers would overwrite those of another card.
    key: readText(card.id) || toSlug(title) || String(position),
    title,
    content: typeof card.content === 'string' ? card.content : '',
    actions,
    answers: {
      ...Object.fromEntries(presets.map(({ label, value }) => [label, value])),
      ...readAnswers(card.answers),
    },
  };
}

/**
 * Lowercases the title and joins its runs of a-z and 0-9 with hyphens: "Trip to Rome!" becomes
 * "trip-to-rome". A title without such characters gives an empty string, and the card's position
 * then serves as the key.
 */
const toSlug = (title: string) =>
  title
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

const REQUIRED = {
  id: 'core.cardCarousel.errorMissingId',
  title: 'core.cardCarousel.errorMissingTitle',
  content: 'core.cardCarousel.errorMissingContent',
};

export const carouselCards: CardKind<CarouselCard> = {
  normalize: normalizeCarouselCard,
  // An empty string counts as missing, just like a value of another type: { id: 'a', title: '',
  // content: 5 } gives two errors, for title and content. A card that isn't a record gives a
  // single error, since it has no fields to check.
  findErrors(card, position) {
    const index = String(position);
    if (!isPlainObject(card)) return [localize('core.cardCarousel.errorNotObject', { index })];
    return Object.entries(REQUIRED)
      .filter(([field]) => !card[field] || typeof card[field] !== 'string')
      .map(([, error]) => localize(error, { index }));
  },
  // Reverses the grouping done by enrichCardCarouselPayload. A checkbox becomes true or false, an
  // input its text, and a button its command or an empty string.
  restore({ key, actions }, sent) {
    if (!isPlainObject(sent[key])) return {};
    const { checkboxes, inputs, buttons } = sent[key];
    const isIn = (list: unknown, name: string) => Array.isArray(list) && list.includes(name);
    return Object.fromEntries(
      actions.map((action) => {
        const { type, label } = action;
        const command = toCommand(action);
        if (type === 'checkbox') return [label, isIn(checkboxes, label)];
        if (type === 'input') return [label, getTextAnswer(readAnswers(inputs), label)];
        // The sent list may name a button by command or by label, but the answer is always the
        // command. With the label "Approve" and the value "yes", both ["yes"] and ["Approve"]
        // restore { Approve: 'yes' }.
        return [label, isIn(buttons, command) || isIn(buttons, label) ? command : ''];
      }),
    );
  },
};

/**
 * A card counts as empty only if title, content and actions are all missing; a key alone gives the
 * user nothing to see.
 */
export const findCarouselGap = createGapFinder(
  carouselCards,
  ({ title, content, actions }) => !title && !content && !actions.length,
);

/** The command that a button runs, or the answer that it stands for. */
export const toCommand = ({ value, label }: CarouselAction) => value || label;

/** Selects a button, and deselects all others on the card. */
export const chooseButton = ({ actions }: CarouselCard, chosen: CarouselAction): CardAnswers =>
  Object.fromEntries(
    actions
      .filter(({ type }) => type === 'button')
      .map((action) => [action.label, action === chosen ? toCommand(action) : '']),
  );

export const enrichCardCarouselPayload = createCardsEnricher('cards', (given, answers) => {
  const cards = given.map((card, position) => {
    // The position must be the card's index in the reply, as it may end up as the key and also
    // finds the card's answers.
    const { key, actions } = normalizeCarouselCard(card, position);
    const own = answers[position];
    // Collects the answers of one type of control by label. Controls of the same type that share a
    // label share one entry.
    const pick = <Answer>(wanted: string, read: (label: string) => Answer) =>
      Object.fromEntries(
        actions.flatMap(({ type, label }) => (type === wanted ? [[label, read(label)]] : [])),
      ) as Record<string, Answer>;
    const ticks = pick('checkbox', (label) => getAnswer(own, label) === true);
    // Trimmed, so that an input holding only spaces is left out of what is sent: "  ok " is sent
    // as "ok", and "  " not at all.
    const texts = pick('input', (label) => getTextAnswer(own, label).trim());
    const chosen = pick('button', (label) => getTextAnswer(own, label));
    return {
      key,
      sent: {
        checkboxes: Object.keys(ticks).filter((label) => ticks[label]),
        inputs: Object.fromEntries(Object.entries(texts).filter(([, text]) => text)),
        buttons: Object.values(chosen).filter(Boolean),
      },
      card: {
        ...card,
        actions: putTexts(card.actions, (action) => {
          // Reads the raw action as the normalized card does, so its label matches a key of texts.
          // Actions other than inputs yield undefined.
          const { type, label } = readAction(action);
          return type === 'input' ? texts[label] : undefined;
        }),
        answers: { ...ticks, ...texts, ...chosen },
      },
    };
  });
  // Object.keys counts the entries of the lists and of the inputs record alike, so one tick, text
  // or chosen button on any card is enough.
  const isAnswered = cards.some(({ sent }) =>
    Object.values(sent).some((answered) => Object.keys(answered).length),
  );
  return {
    input: {
      ...Object.fromEntries(cards.map(({ key, sent }) => [key, sent])),
      ...(!isAnswered && markUnanswered(cards.map(({ key }) => key))),
    },
    cards: cards.map(({ card }) => card),
  };
});
