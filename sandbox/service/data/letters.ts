/*
 * Creates the example letters of two companies. Their long texts are put together once, when the
 * module loads, and shared by all calls of createLetters, while dates and sets of readers are made
 * anew in each call. The letters of HALDEN carry a Text in three languages, from which a reader
 * has to pick one, and those of TRIALS plain strings. The helper daysAgo is a constant below
 * createLetters, so createLetters can only be called once the whole module has been evaluated.
 */
import { Temporal } from 'temporal-polyfill';
import {
  COLLEAGUES_LETTER,
  PIER_LETTER,
  SHIFT_LETTER,
} from '../../../ui/platform/components/textEditor/exampleLetters';
import { now } from '../clock';
import { HALDEN, TRIALS } from './companies';
import { type Text, text } from './languages';
import { users } from './users';

/** A letter to all colleagues. */
export interface Letter {
  /**
   * Unique across both companies, not just within one: HALDEN has 1 to 3 and TRIALS 4 and 5.
   */
  id: number;
  /**
   * The letters of both companies are in one array, so only this field tells them apart.
   */
  company_id: number;
  /** The title in each language. A letter that a user has edited has only one. */
  title: string | Text;
  /** The letter's text, as markup that isn't sanitized: clients have to do that. */
  text: string | Text;
  /** Account id of the user who last changed the letter. */
  author: number;
  /**
   * The moment of the change as Temporal writes it, counted back from the service's clock when the
   * letters are created.
   */
  changed_at: string;
  /** Account ids of the users who have opened the letter. */
  openedBy: Set<number>;
}

/**
 * A letter that all colleagues can read in the client, as HTML. Its buttons open the help panel. On pages
 * without the panel, the buttons are plain text.
 */
const SHIFTS = text(
  `<p>Hello everybody,</p>
<p>The new crane on the north pier goes into service on Monday. So that the morning ferry is loaded in time, the <strong>early shift starts at 5:45</strong> instead of 6:00. All other shifts stay as they are.</p>
<ul>
<li>Please use the north gate. The east gate is closed until Friday.</li>
<li>Read the <a href="/sandbox/pdf/North%20pier.pdf" target="_blank">safety rules</a> before your first shift on the pier.</li>
<li>The canteen opens at 5:15.</li>
</ul>
<p>If the new time doesn’t work for you, talk to your team lead this week.</p>
<p>Questions?
  <button type="button" data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="Live Chat">Ask the support</button>
  or
  <button type="button" data-panel-link="MY_TOPICS" data-velqor-nav-item-panel-id="My Topics">read how hours become pay</button>.
</p>
<p>Jörg</p>`,
  `<p>Hallo zusammen,</p>
<p>am Montag geht der neue Kran am Nordpier in Betrieb. Damit die Morgenfähre rechtzeitig beladen ist, <strong>beginnt die Frühschicht um 5:45 Uhr</strong> statt um 6:00 Uhr. Alle anderen Schichten bleiben, wie sie sind.</p>
<ul>
<li>Bitte nehmen Sie das Nordtor. Das Osttor ist bis Freitag geschlossen.</li>
<li>Lesen Sie vor Ihrer ersten Schicht am Pier die <a href="/sandbox/pdf/North%20pier.pdf" target="_blank">Sicherheitsregeln</a>.</li>
<li>Die Kantine öffnet um 5:15 Uhr.</li>
</ul>
<p>Wenn die neue Zeit für Sie nicht passt, sprechen Sie diese Woche mit Ihrer Teamleitung.</p>
<p>Fragen?
  <button type="button" data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="Live Chat">Fragen Sie den Support</button>
  oder
  <button type="button" data-panel-link="MY_TOPICS" data-velqor-nav-item-panel-id="My Topics">lesen Sie, wie aus Stunden Lohn wird</button>.
</p>
<p>Jörg</p>`,
  `<p>Bonjour à tous,</p>
<p>La nouvelle grue de la jetée nord entre en service lundi. Pour que le ferry du matin soit chargé à temps, <strong>l’équipe du matin commence à 5 h 45</strong> au lieu de 6 h 00. Les autres équipes ne changent pas.</p>
<ul>
<li>Passez par la porte nord. La porte est reste fermée jusqu’à vendredi.</li>
<li>Lisez les <a href="/sandbox/pdf/North%20pier.pdf" target="_blank">règles de sécurité</a> avant votre première journée sur la jetée.</li>
<li>La cantine ouvre à 5 h 15.</li>
</ul>
<p>Si ce nouvel horaire ne vous convient pas, parlez-en cette semaine à votre responsable d’équipe.</p>
<p>Des questions ?
  <button type="button" data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="Live Chat">Demandez à l’assistance</button>
  ou
  <button type="button" data-panel-link="MY_TOPICS" data-velqor-nav-item-panel-id="My Topics">lisez comment les heures deviennent un salaire</button>.
</p>
<p>Jörg</p>`,
);

/**
 * Contains nothing but paragraphs, so unlike SHIFTS it doesn't depend on the help panel. The order
 * is English, German, French. All three are strings, so the compiler wouldn't notice if two were
 * swapped.
 */
const FAMILY_DAY = text(
  `<p>Dear colleagues,</p>
<p>More than 300 of you came to the family day with your children, parents and two dogs. Thank you to everybody who grilled, painted faces and cleaned up afterwards.</p>
<p>The photos are on the screen in the canteen until the end of the month. If you would rather not be seen in one of them, tell me and I will take it down.</p>
<p>Ioana</p>`,
  `<p>Liebe Kolleginnen und Kollegen,</p>
<p>mehr als 300 von Ihnen waren mit Kindern, Eltern und zwei Hunden beim Familientag. Danke an alle, die gegrillt, Gesichter bemalt und danach aufgeräumt haben.</p>
<p>Die Fotos laufen bis Ende des Monats auf dem Bildschirm in der Kantine. Wenn Sie auf einem davon nicht zu sehen sein möchten, sagen Sie mir Bescheid, dann nehme ich es heraus.</p>
<p>Ioana</p>`,
  `<p>Chers collègues,</p>
<p>Vous étiez plus de 300 à la fête des familles, avec vos enfants, vos parents et deux chiens. Merci à tous ceux qui ont tenu le barbecue, maquillé des visages et rangé ensuite.</p>
<p>Les photos passent sur l’écran de la cantine jusqu’à la fin du mois. Si vous préférez ne pas apparaître sur l’une d’elles, dites-le-moi et je la retirerai.</p>
<p>Ioana</p>`,
);

/**
 * Swaps two phrases of the English letter and leaves the rest in English. Both phrases have to
 * match PIER_LETTER character by character: if one isn't found, replace returns the text
 * unchanged, without an error. Only the first occurrence of each is replaced.
 */
const translatePier = (beginning: string, title: string) =>
  PIER_LETTER.replace('These rules hold on the north pier from now on:', beginning).replace(
    'Rules for the north pier',
    title,
  );
/**
 * The English text is PIER_LETTER itself. The titles given here for German and French are the same
 * as those in the title of letter 3, so change both places together.
 */
const PIER = text(
  PIER_LETTER,
  translatePier('Diese Regeln gelten ab sofort am Nordpier:', 'Regeln für den Nordpier'),
  translatePier('Ces règles s’appliquent désormais sur la jetée nord :', 'Règles de la jetée nord'),
);

/**
 * The keys of an object are strings, so they have to become numbers: a set with "1002" would
 * answer false to has(1002). The users aren't filtered by company. Each call returns a new set, so
 * that adding a reader to one letter doesn't add them to another.
 */
const openedByAll = () => new Set(Object.keys(users).map(Number));

/**
 * Letters 1 and 5 have been opened by their authors alone, so they are new to everybody else, and
 * the other three have been opened by all users. The array is in the order of the ids, not of the
 * dates: letters 1 to 5 are 1, 3, 5, 2 and 1 days old. The field openedBy is a Set, which JSON
 * writes as an empty object, so it has to be converted before it can be sent.
 */
export const createLetters = (): Letter[] => [
  {
    id: 1,
    company_id: HALDEN,
    author: 1002,
    changed_at: daysAgo(1),
    openedBy: new Set([1002]),
    title: text(
      'Early shift starts at 5:45 from Monday',
      'Frühschicht ab Montag um 5:45\u00a0Uhr',
      'L’équipe du matin commence à 5 h 45 dès lundi',
    ),
    text: SHIFTS,
  },
  {
    id: 2,
    company_id: HALDEN,
    author: 1005,
    changed_at: daysAgo(3),
    openedBy: openedByAll(),
    title: text(
      'Photos from the family day',
      'Fotos vom Familientag',
      'Photos de la fête des familles',
    ),
    text: FAMILY_DAY,
  },
  {
    id: 3,
    company_id: HALDEN,
    author: 1004,
    changed_at: daysAgo(5),
    openedBy: openedByAll(),
    title: text('Rules for the north pier', 'Regeln für den Nordpier', 'Règles de la jetée nord'),
    text: PIER,
  },
  // This letter contains markup that clients have to remove.
  {
    id: 4,
    company_id: TRIALS,
    author: 1126,
    changed_at: daysAgo(2),
    openedBy: openedByAll(),
    title: 'Pictures of the summer party',
    text: COLLEAGUES_LETTER,
  },
  {
    id: 5,
    company_id: TRIALS,
    author: 1122,
    changed_at: daysAgo(1),
    openedBy: new Set([1122]),
    title: 'Tables & <lists>',
    text: SHIFT_LETTER,
  },
];

/**
 * Counts in hours, so a day is exactly 24 of them even when the clocks change: daysAgo(3) goes
 * back 72 hours. A Temporal.Instant also accepts hours, whereas it throws an error for days.
 */
const daysAgo = (days: number) =>
  now()
    .subtract(Temporal.Duration.from({ hours: 24 * days }))
    .toString();
