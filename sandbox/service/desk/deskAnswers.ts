/*
 * Chooses the support agent's scripted answer to a user's words. The topics are tried from top to
 * bottom, and the first whose pattern matches builds its steps in the user's language;
 * `DeskThread` then carries them out in order. Buttons and lists send a postback that comes back
 * as the words of the next message, so the topics form small dialogues. Each postback here
 * therefore has to match the pattern of the topic that it should lead to.
 */
import type { MessageContent } from '../../../ui/platform/app/common/supportPanel/supportChat/SupportChatClient';
import { type Language, text } from '../data/languages';
import { toHelpAddress } from '../pages/documentationPages';

/** A step of the support chat's agent: to send a message, to hand over to a colleague, or to leave. */
export type DeskStep =
  { content: MessageContent; files?: readonly string[] } | { passOn: true } | { leave: true };

/**
 * Unless they are anchored, the patterns also match within longer words, and in any of the
 * languages, whatever the user's own is.
 */
interface Topic {
  /** Matches the messages that are about the topic. */
  words: RegExp;
  /**
   * A function, because the texts are constants that are declared below the topics. They can't be
   * read while the list of topics is being created, only once the module has loaded.
   */
  answer: (language: Language) => readonly DeskStep[];
}

const say = (words: string): DeskStep => ({ content: { type: 'TEXT', payload: { text: words } } });

/**
 * The English text of an offer is also its postback, so it must match its topic and none of the
 * earlier ones. "A form", for example, passes the patterns for pay, time off and guides, and is
 * caught by "form".
 */
const OFFERS = [
  text('Pay', 'Lohn', 'Paie'),
  text('Time off', 'Abwesenheiten', 'Congés'),
  text('Guides', 'Anleitungen', 'Guides'),
  text('A form', 'Ein Formular', 'Un formulaire'),
  text('A colleague', 'Ein Kollege', 'Un collègue'),
  text('That’s all', 'Das war alles', 'C’est tout'),
];

/** The support chat's topics, each with another type of reply. The last one is for all other messages. */
const TOPICS: readonly Topic[] = [
  {
    words: /pay|lohn|paie/i,
    // The first button opens a page of the help. The second sends "colleague", which leads to the
    // topic that hands the chat over.
    answer: (language) => [
      {
        content: {
          type: 'PLUGIN',
          payload: {
            elements: [
              {
                type: 'TEXT_AND_BUTTONS',
                elements: [
                  { type: 'TEXT', text: PAY_DAY[language] },
                  { type: 'BUTTON', text: READ_MORE[language], url: toHelpAddress('pay-period') },
                  { type: 'BUTTON', text: NOT_HELPFUL[language], postback: 'colleague' },
                ],
              },
            ],
          },
        },
      },
    ],
  },
  {
    words: /time off|holiday|urlaub|congé/i,
    // All kinds of absence send the same postback, so whichever the user picks, the next topic
    // answers.
    answer: (language) => [
      {
        content: {
          type: 'LIST_PICKER',
          payload: {
            text: { content: WHICH_ABSENCE[language] },
            title: { content: CHOOSE[language] },
            actions: ABSENCES.map((absence) => ({ text: absence[language], postback: 'absence' })),
          },
        },
      },
    ],
  },
  {
    words: /^absence$/,
    // The anchored pattern, which is case-sensitive, catches the postback of the list above. A
    // sentence that merely contains the word goes on to the later topics.
    answer: (language) => [say(REQUEST_IT[language])],
  },
  {
    words: /guide|anleitung/i,
    // These are two steps, and the agent thinks for 500 ms and writes for 1500 ms before each.
    // With an agent already in the chat, the link arrives after about 2 seconds and the menu after
    // about 4.
    answer: (language) => [
      {
        content: {
          type: 'RICH_LINK',
          payload: {
            media: { url: '/sandbox/desk/picture', fileName: GUIDES[language] },
            title: { content: GUIDES[language] },
            url: toHelpAddress(''),
          },
        },
      },
      {
        content: {
          type: 'PLUGIN',
          payload: {
            elements: [
              {
                type: 'MENU',
                elements: [
                  { type: 'FILE', url: '/sandbox/desk/picture', fileName: FIRST_WEEK[language] },
                  { type: 'TITLE', text: FIRST_WEEK[language] },
                  { type: 'SUBTITLE', text: FIRST_WEEK_HELP[language] },
                  { type: 'BUTTON', text: WALK_ME[language], postback: 'tour' },
                ],
              },
            ],
          },
        },
      },
    ],
  },
  {
    // The support chat's reply to "tour" is a type of message that the client doesn't know.
    words: /^tour$/,
    // The payload is empty, so the fallback is the only text that the message carries.
    answer: (language) => [
      { content: { type: 'GUIDED_TOUR', payload: {}, fallbackText: TOUR[language] } },
    ],
  },
  {
    words: /form|file|datei|fichier/i,
    // Only the names are given here. `DeskThread` turns them into addresses, and the route for
    // files makes up a content if nobody has uploaded a file of that name.
    answer: (language) => [
      {
        content: { type: 'TEXT', payload: { text: FORMS[language] } },
        files: ['Travel expenses.pdf', 'Notes on travel.docx'],
      },
    ],
  },
  {
    words: /colleague|kolleg|collègue/i,
    // The handover comes first, so that the greeting is already signed by the new agent.
    answer: (language) => [{ passOn: true }, say(HELLO_AGAIN[language])],
  },
  {
    words: /all|alles|tout|thank|dank|merci/i,
    // Leaving has to be the last step: messages are signed by the current agent, and after it
    // there is none. The user's next message then brings Mara into the chat.
    answer: (language) => [
      {
        content: {
          type: 'PLUGIN',
          payload: {
            elements: [
              {
                type: 'SATISFACTION_SURVEY',
                elements: [
                  { type: 'TEXT', text: HOW_WAS_IT[language] },
                  { type: 'IFRAME_BUTTON', text: RATE[language], url: '/sandbox/desk/survey' },
                ],
              },
            ],
          },
        },
      },
      { leave: true },
    ],
  },
  {
    words: /(?:)/,
    // The empty pattern matches everything, even an empty message, so this topic has to stay the
    // last. A German user who presses "Lohn" sends "Pay", which leads to the first topic.
    answer: (language) => [
      say(WILL_LOOK[language]),
      {
        content: {
          type: 'QUICK_REPLIES',
          payload: {
            text: { content: MAYBE[language] },
            actions: OFFERS.map((offer) => ({ text: offer[language], postback: offer.en })),
          },
        },
      },
    ],
  },
];

/**
 * The patterns have no `g` flag, so testing them keeps no position from one message to the next.
 * As the last topic matches everything, the empty list is only a formality for the types.
 */
export const findAnswer = (words: string, language: Language) =>
  TOPICS.find((topic) => topic.words.test(words))?.answer(language) ?? [];

const PAY_DAY = text(
  'Pay comes on the last working day of the month.\nHours that are approved later count for the next one.',
  'Der Lohn kommt am letzten Arbeitstag des Monats.\nWas später freigegeben wird, zählt für den nächsten.',
  'La paie arrive le dernier jour ouvré du mois.\nLes heures validées plus tard comptent pour le suivant.',
);
const READ_MORE = text('How pay works', 'So entsteht der Lohn', 'Comprendre la paie');
const NOT_HELPFUL = text('That doesn’t help', 'Das hilft mir nicht', 'Cela ne m’aide pas');
const WHICH_ABSENCE = text('What is it about?', 'Worum geht es?', 'De quoi s’agit-il ?');
const CHOOSE = text('Choose one', 'Wählen Sie', 'Choisissez');
/**
 * Another absence can be added here without a new topic, as the postback doesn't depend on it.
 */
const ABSENCES = [
  text('Holiday', 'Urlaub', 'Vacances'),
  text('Sick leave', 'Krankheit', 'Maladie'),
  text('Parental leave', 'Elternzeit', 'Congé parental'),
];
const REQUEST_IT = text(
  'You can request it on the page “Time off”. Your manager is told at once.',
  'Das geht auf der Seite „Abwesenheiten“. Ihr Vorgesetzter erfährt es sofort.',
  'C’est possible sur la page « Congés ». Votre responsable est prévenu aussitôt.',
);
const GUIDES = text('All guides', 'Alle Anleitungen', 'Tous les guides');
const FIRST_WEEK = text('Your first week', 'Ihre erste Woche', 'Votre première semaine');
const FIRST_WEEK_HELP = text(
  'Clock in, request time off, find people',
  'Buchen, Urlaub beantragen, Leute finden',
  'Pointer, demander un congé, trouver des collègues',
);
const WALK_ME = text('Show me around', 'Zeigen Sie es mir', 'Montrez-moi');
/**
 * Quotes the title in `FIRST_WEEK` in each language, so the two should change together.
 */
const TOUR = text(
  'The tour needs a newer version. Until then, try the guide “Your first week”.',
  'Der Rundgang braucht eine neuere Version. Bis dahin steht „Ihre erste Woche“ bei den Anleitungen.',
  'La visite demande une version plus récente. « Votre première semaine » est parmi les guides.',
);
const FORMS = text('Here are the forms.', 'Hier sind die Formulare.', 'Voici les formulaires.');
/**
 * Said by the agent who has just taken over, hence the remark about having read the messages.
 */
const HELLO_AGAIN = text(
  'Hello, I’ve read your message. How can I help?',
  'Guten Tag, ich habe schon alles gelesen. Wie kann ich helfen?',
  'Bonjour, j’ai lu vos messages. Comment puis-je vous aider ?',
);
/**
 * The survey's page has the same question as its title, with its own copy in `deskRoutes.ts`.
 */
const HOW_WAS_IT = text('How was this chat?', 'Wie war dieser Chat?', 'Comment était ce chat ?');
const RATE = text('Rate it', 'Bewerten', 'Donner un avis');
const WILL_LOOK = text(
  'Thanks, I’ll look into it. You can keep working in the meantime.',
  'Danke, ich sehe nach. Arbeiten Sie ruhig weiter.',
  'Merci, je regarde. Vous pouvez continuer à travailler.',
);
const MAYBE = text(
  'Is it about one of these?',
  'Geht es um eines davon?',
  'Est-ce l’un de ces sujets ?',
);
