/*
 * Makes up the history that a conversation starts with, going back from a given moment. There is
 * one talk a week, in which an agent joins and three questions are asked and answered. All ids,
 * topics and gaps follow from the talk's index, so the history is the same each time apart from
 * the moment and the language.
 */
import type { Temporal } from 'temporal-polyfill';
import type { ChatEntry } from '../../../ui/platform/app/common/supportPanel/supportChat/SupportChatClient';
import { type Language, text } from '../data/languages';
import { MARA, TOM } from './deskPeople';

/**
 * Each talk adds one event and six messages: 350 entries, of which 300 are messages.
 */
const PAST_TALKS = 50;

/** Questions to the support, with their answers. Each earlier conversation consists of three of them. */
const SAID = [
  [
    text(
      'My pay slip for last month is missing.',
      'Meine letzte Abrechnung fehlt.',
      'Il me manque la fiche de paie du mois dernier.',
    ),
    text(
      'It’s there now: open Pay, then Pay slips.',
      'Jetzt ist sie da: unter „Lohn“, dann „Abrechnungen“.',
      'Elle y est maintenant : Paie, puis Fiches de paie.',
    ),
  ],
  [
    text(
      'Can I correct a punch from yesterday?',
      'Kann ich eine Buchung von gestern ändern?',
      'Puis-je corriger un pointage d’hier ?',
    ),
    text(
      'Yes, until your manager has approved the week.',
      'Ja, bis Ihre Woche freigegeben ist.',
      'Oui, tant que la semaine n’est pas validée.',
    ),
  ],
  [
    text(
      'Where do I see how much holiday is left?',
      'Wo sehe ich meinen Resturlaub?',
      'Où voir mes congés restants ?',
    ),
    text(
      'On your home page, in the card “Time off”.',
      'Auf der Startseite, in der Karte „Abwesenheiten“.',
      'Sur la page d’accueil, dans la carte « Absences ».',
    ),
  ],
  [
    text(
      'I have moved. Who needs to know?',
      'Ich bin umgezogen. Wer muss das wissen?',
      'J’ai déménagé. Qui doit le savoir ?',
    ),
    text(
      'Change your address in your profile. Payroll is told automatically.',
      'Ändern Sie die Adresse im Profil; die Lohnbuchhaltung erfährt es von selbst.',
      'Changez l’adresse dans votre profil ; la paie en est informée.',
    ),
  ],
  [
    text('Thanks!', 'Danke!', 'Merci !'),
    text(
      'You’re welcome. Have a good day!',
      'Gern geschehen. Einen schönen Tag!',
      'Avec plaisir. Bonne journée !',
    ),
  ],
] as const;

/** 300 messages of the support chat from earlier weeks, with two agents in turn, the oldest first. */
export function createPast(now: Temporal.Instant, language: Language): ChatEntry[] {
  return Array.from({ length: PAST_TALKS }, (_, index) => {
    // Index 0 is 50 weeks ago and index 49 is one week ago, which puts the oldest talk first.
    const week = PAST_TALKS - index;
    const agent = index % 2 ? TOM : MARA;
    // An instant has no calendar, so it can't subtract weeks or days, only hours and smaller
    // units.
    let moment = now.subtract({ hours: week * 7 * 24 });
    // Each call moves the talk's clock forward, so the entries have to be created in the order in
    // which they are listed.
    const next = (seconds: number) => {
      moment = moment.add({ seconds });
      return moment.toString({ smallestUnit: 'millisecond' });
    };
    const joined: ChatEntry = {
      id: `past-${week}-joined`,
      type: 'AGENT_CHANGED',
      createdAt: next(1),
      data: { inboxAssignee: agent, previousInboxAssignee: null },
    };
    // Two of the first four topics, then always the thanks: index 3 gives topics 3, 0 and 4. The
    // gaps between messages grow from 40 to 50 and 60 seconds, so a talk ends about five minutes
    // after it began, long before the next one.
    const said = [index % 4, (index + 1) % 4, 4].flatMap((topic, place) =>
      (SAID[topic] ?? []).map(
        (words, side): ChatEntry => ({
          id: `past-${week}-${place}-${side}`,
          direction: side ? 'outbound' : 'inbound',
          createdAt: next(40 + 10 * place),
          authorUser: side ? agent : null,
          messageContent: { type: 'TEXT', payload: { text: words[language] } },
          attachments: [],
        }),
      ),
    );
    return [joined, ...said];
  }).flat();
}
