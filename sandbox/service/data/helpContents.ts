/*
 * Holds what the help panel says about a topic, as data without any logic. A topic's id leads to
 * an array of parts in reading order, and each text is given in English, German and French, in
 * that order of arguments. Descriptions are markup with links and buttons, so a literal `<` or `&`
 * has to be escaped in them. A link's target and a button's data attributes are the same in the
 * three languages and must be changed in all of them together. Not each id has an entry: looking
 * up 502 gives undefined, although the type of the record doesn't say so.
 */
import { type Text, text } from './languages';

/** A part of a topic in the help panel. */
export interface HelpContent {
  /**
   * The type doesn't decide which other fields are there, and the compiler won't notice a part
   * that lacks one. In the entries below, a `SECTION` has a name and a description, the `CALLOUT`
   * has a description but no name, and the `VIDEO` has only a name.
   */
  type: 'SECTION' | 'CALLOUT' | 'VIDEO';
  /**
   * The name of an icon, such as `idea`, and not an address or markup. It is left out for several
   * sections, among them those of topics 504 and 505, so a reader has to cope without one.
   */
  icon?: string;
  /**
   * The heading of the part. The names below are plain words in each language, unlike the
   * descriptions, so tags don't belong here.
   */
  name?: Text;
  /** The text of this part of the help topic, as markup. */
  description?: Text;
}

/** The parts of each topic in the help panel, by the topic's id. */
export const helpContents: Record<string, HelpContent[]> = {
  501: [
    {
      type: 'SECTION',
      icon: 'request',
      name: text('Hours that are still open', 'Offene Stunden', 'Les heures encore ouvertes'),
      description: text(
        '<p>Your <a href="#time/timesheet">timesheet</a> shows at a glance:</p><ul><li>what you have worked</li><li>what is missing until the end of the week</li><li>which day has <b>no end</b></li></ul>',
        '<p>Ihr <a href="#time/timesheet">Stundenzettel</a> zeigt auf einen Blick:</p><ul><li>was Sie gearbeitet haben</li><li>was bis zum Ende der Woche fehlt</li><li>welcher Tag <b>kein Ende</b> hat</li></ul>',
        '<p>Votre <a href="#time/timesheet">feuille de temps</a> montre d’un coup d’œil :</p><ul><li>ce que vous avez travaillé</li><li>ce qui manque d’ici la fin de la semaine</li><li>quel jour <b>n’a pas de fin</b></li></ul>',
      ),
    },
    {
      type: 'CALLOUT',
      icon: 'idea',
      description: text(
        '<p>Something isn’t as it was? <button data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="chat">Ask the support</button>, or <a href="/ta/documentation/missing-punch" target="_blank">read about missing punches</a>.</p>',
        '<p>Etwas ist nicht mehr wie vorher? <button data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="chat">Fragen Sie den Support</button>, oder <a href="/ta/documentation/missing-punch" target="_blank">lesen Sie über fehlende Stempelungen</a>.</p>',
        '<p>Quelque chose a changé ? <button data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="chat">Demandez au support</button>, ou <a href="/ta/documentation/missing-punch" target="_blank">lisez ce qu’il en est des pointages manquants</a>.</p>',
      ),
    },
    // A part of a help topic whose type the client doesn't know, and so skips.
    { type: 'VIDEO', name: text('The new week in a minute', 'Die neue Woche', 'La semaine') },
    {
      type: 'SECTION',
      name: text('On the phone, too', 'Auch auf dem Telefon', 'Sur le téléphone aussi'),
      description: text(
        '<p>The phone app shows the same week as the browser, and keeps your punches when there is no network.</p>',
        '<p>Die App zeigt dieselbe Woche wie der Browser und behält Ihre Stempelungen, wenn es kein Netz gibt.</p>',
        '<p>L’application montre la même semaine que le navigateur et garde vos pointages sans réseau.</p>',
      ),
    },
  ],
  503: [
    {
      type: 'SECTION',
      icon: 'select-all',
      name: text('Four steps to payday', 'Vier Schritte zum Zahltag', 'Quatre étapes'),
      description: text(
        '<ol><li>You clock in and out.</li><li>Your <a href="/ta/documentation/pay-period" target="_blank">pay period</a> ends on a Sunday.</li><li>Your manager confirms the hours.</li><li>Payroll counts them.</li></ol>',
        '<ol><li>Sie stempeln.</li><li>Ihr <a href="/ta/documentation/pay-period" target="_blank">Abrechnungszeitraum</a> endet an einem Sonntag.</li><li>Ihre Führungskraft bestätigt die Stunden.</li><li>Die Lohnabrechnung zählt sie.</li></ol>',
        '<ol><li>Vous pointez.</li><li>Votre <a href="/ta/documentation/pay-period" target="_blank">période de paie</a> se termine un dimanche.</li><li>Votre responsable confirme les heures.</li><li>La paie les compte.</li></ol>',
      ),
    },
  ],
  504: [
    {
      type: 'SECTION',
      name: text('First come, first served', 'Wer zuerst kommt', 'Premier arrivé, premier servi'),
      description: text(
        '<p>In July and August two people of a team can be away at a time. Ask early.</p>',
        '<p>Im Juli und August können zwei Personen eines Teams gleichzeitig fehlen. Fragen Sie früh.</p>',
        '<p>En juillet et août, deux personnes d’une équipe peuvent être absentes en même temps. Demandez tôt.</p>',
      ),
    },
  ],
  505: [
    {
      type: 'SECTION',
      name: text('From 7:30 hours on', 'Ab 7:30 Stunden', 'À partir de 7 h 30'),
      description: text(
        '<p>What you work beyond 7:30 hours on a day is overtime. Weeks that are still open can be recalculated.</p>',
        '<p>Was Sie an einem Tag über 7:30 Stunden hinaus arbeiten, sind Überstunden. Offene Wochen lassen sich neu berechnen.</p>',
        '<p>Au-delà de 7 h 30 par jour, ce sont des heures supplémentaires. Les semaines ouvertes peuvent être recalculées.</p>',
      ),
    },
  ],
};
