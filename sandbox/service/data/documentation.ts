/*
 * Holds the help topics as plain data, each with a title, a one-sentence meaning and one or two
 * paragraphs. Every text is kept in three languages side by side, and none is chosen here: whoever
 * sends a topic to a reader has to pick the language. Topics are told apart by their id, which is
 * the same in all languages. The route isn't suited for that, because some topics have none and
 * two share the timesheet.
 */
import { type Text, text } from './languages';

/** A help text about a page or a term. */
export interface HelpTopic {
  /** The part of the help topic's address after "/ta/documentation/". */
  id: string;
  /**
   * Differs by language while the id stays: `pay-period` is titled "Pay period",
   * "Abrechnungszeitraum" or "Période de paie". The meaning is worded to follow the title like an
   * entry in a dictionary, often without a verb of its own, so a new title has to fit the meaning
   * in each language. Texts of other topics can mention a title too, as the one about days off
   * does with the page "Time off", and such mentions don't change along with it.
   */
  title: Text;
  /** What the help topic's title means, in a sentence. */
  meaning: Text;
  /** The paragraphs of the help topic. */
  body: Text[];
  /** The client's page that the help topic is about. */
  route?: string;
}

/**
 * The arguments of `text` are English, German and French, in this order. Rules in these texts are
 * written out by hand and not derived from data, so a changed rule has to be changed here too, in
 * all three languages. For example, 7:30 hours on each of five days make the 37.5 hours a week
 * that the employment contract in `documents.ts` states, and a pay period of four whole weeks that
 * ends on a Sunday begins on a Monday, 27 days earlier. Routes have no leading slash. A topic
 * about a term rather than a page, such as `cost-center`, leaves the route out.
 */
export const helpTopics: HelpTopic[] = [
  {
    id: 'overtime',
    title: text('Overtime', 'Überstunden', 'Heures supplémentaires'),
    meaning: text(
      'What you work beyond 7:30 hours on a day.',
      'Was Sie an einem Tag über 7:30 Stunden hinaus arbeiten.',
      'Ce que vous travaillez au-delà de 7 h 30 par jour.',
    ),
    body: [
      text(
        'Your timesheet counts overtime by itself. Your manager confirms it with the hours of each pay period.',
        'Ihr Stundenzettel zählt Überstunden von selbst. Ihre Führungskraft bestätigt sie mit den Stunden jedes Abrechnungszeitraums.',
        'Votre feuille de temps compte les heures supplémentaires d’elle-même. Votre responsable les confirme avec les heures de chaque période de paie.',
      ),
      text(
        'When the rules change, hours can be recalculated.',
        'Wenn sich die Regeln ändern, lassen sich Stunden neu berechnen.',
        'Si les règles changent, les heures peuvent être recalculées.',
      ),
    ],
    route: 'time/timesheet',
  },
  {
    id: 'pay-period',
    title: text('Pay period', 'Abrechnungszeitraum', 'Période de paie'),
    meaning: text(
      'Four whole weeks whose hours are confirmed and paid together.',
      'Vier ganze Wochen, deren Stunden gemeinsam bestätigt und bezahlt werden.',
      'Quatre semaines entières dont les heures sont confirmées et payées ensemble.',
    ),
    body: [
      text(
        'A pay period ends on a Sunday. After that, your manager looks through the hours and confirms them.',
        'Ein Abrechnungszeitraum endet an einem Sonntag. Danach prüft und bestätigt Ihre Führungskraft die Stunden.',
        'Une période de paie se termine un dimanche. Ensuite, votre responsable vérifie et confirme les heures.',
      ),
    ],
  },
  {
    id: 'cost-center',
    title: text('Cost center', 'Kostenstelle', 'Centre de coûts'),
    meaning: text(
      'What your hours are booked on: a department, a place or a project.',
      'Worauf Ihre Stunden gebucht werden: eine Abteilung, ein Ort oder ein Projekt.',
      'Ce sur quoi vos heures sont imputées : un service, un lieu ou un projet.',
    ),
    body: [
      text(
        'Choose the cost center when you clock in, or later in your timesheet. The ones you used of late come first.',
        'Wählen Sie die Kostenstelle beim Kommen oder später im Stundenzettel. Die zuletzt verwendeten stehen oben.',
        'Choisissez le centre de coûts en arrivant ou plus tard dans la feuille de temps. Les derniers utilisés viennent en premier.',
      ),
    ],
  },
  {
    id: 'time-off',
    title: text('Time off', 'Abwesenheiten', 'Congés'),
    meaning: text(
      'Days on which you don’t work: vacation or care leave.',
      'Tage, an denen Sie nicht arbeiten: Urlaub oder Pflegetage.',
      'Les jours où vous ne travaillez pas : congés payés ou congé d’aidant.',
    ),
    body: [
      text(
        'Ask for days off on the page Time off. Weekends cost nothing. Your manager answers within five days.',
        'Beantragen Sie freie Tage auf der Seite „Abwesenheiten“. Wochenenden kosten nichts. Ihre Führungskraft antwortet innerhalb von fünf Tagen.',
        'Demandez des jours sur la page Congés. Les week-ends ne coûtent rien. Votre responsable répond sous cinq jours.',
      ),
      text(
        'What is left at the end of the year is gone.',
        'Was am Jahresende übrig ist, verfällt.',
        'Ce qui reste en fin d’année est perdu.',
      ),
    ],
    route: 'time/timeoff',
  },
  {
    id: 'missing-punch',
    title: text('Missing punch', 'Fehlende Stempelung', 'Pointage manquant'),
    meaning: text(
      'A day on which you forgot to clock in or out.',
      'Ein Tag, an dem Sie vergessen haben zu stempeln.',
      'Un jour où vous avez oublié de pointer.',
    ),
    body: [
      text(
        'An alert tells you of it. Open your timesheet and enter when the day ended.',
        'Ein Hinweis sagt es Ihnen. Öffnen Sie Ihren Stundenzettel und tragen Sie ein, wann der Tag endete.',
        'Une alerte vous prévient. Ouvrez votre feuille de temps et indiquez la fin de la journée.',
      ),
    ],
    route: 'time/timesheet',
  },
  {
    id: 'contact-data',
    title: text('Contact details', 'Kontaktdaten', 'Coordonnées'),
    meaning: text(
      'Your address, phone number and email, and who we call in an emergency.',
      'Ihre Adresse, Telefonnummer und E-Mail, und wen wir im Notfall anrufen.',
      'Votre adresse, votre téléphone et votre e-mail, et qui appeler en cas d’urgence.',
    ),
    body: [
      text(
        'Change them yourself under My profile. Nobody has to approve it.',
        'Ändern Sie sie selbst unter Mein Profil. Niemand muss das genehmigen.',
        'Modifiez-les vous-même dans Mon profil. Personne n’a à l’approuver.',
      ),
    ],
    route: 'employee/home',
  },
  {
    id: 'assistant',
    title: text('Assistant', 'Assistent', 'Assistant'),
    meaning: text(
      'Who answers your questions about hours, days off and people, and does some things for you.',
      'Wer Ihre Fragen zu Stunden, freien Tagen und Personen beantwortet und Ihnen manches abnimmt.',
      'Qui répond à vos questions sur les heures, les congés et les personnes, et fait certaines choses pour vous.',
    ),
    body: [
      text(
        'It knows only what you may see yourself. Nothing is changed before you have accepted it.',
        'Er weiß nur, was Sie selbst sehen dürfen. Nichts wird geändert, bevor Sie es angenommen haben.',
        'Il ne sait que ce que vous pouvez voir vous-même. Rien n’est modifié sans votre accord.',
      ),
      text(
        'It can be wrong. Its sources stand below each answer, so that you can check.',
        'Er kann sich irren. Unter jeder Antwort stehen ihre Quellen, damit Sie prüfen können.',
        'Il peut se tromper. Les sources figurent sous chaque réponse, pour que vous puissiez vérifier.',
      ),
    ],
    route: 'assistant/chat',
  },
  {
    id: 'guided-analysis',
    title: text('Guided analysis', 'Geführte Analyse', 'Analyse guidée'),
    meaning: text(
      'Questions about a report that are answered with a view of it.',
      'Fragen zu einem Bericht, auf die eine Ansicht des Berichts antwortet.',
      'Des questions sur un rapport, auxquelles répond une vue de ce rapport.',
    ),
    body: [
      text(
        'Open a report, choose a question and fill in what it asks for. The answer is a table that you can change and keep.',
        'Öffnen Sie einen Bericht, wählen Sie eine Frage und füllen Sie aus, was sie wissen will. Die Antwort ist eine Tabelle, die Sie ändern und behalten können.',
        'Ouvrez un rapport, choisissez une question et remplissez ce qu’elle demande. La réponse est un tableau que vous pouvez modifier et garder.',
      ),
    ],
    route: 'reports/library/detailed_hours',
  },
];
