/*
 * Holds the announcements as constant data, keyed by company id. Times are stored relative to the
 * present, as an age in days and a countdown in hours, so the entries don't grow stale as the
 * calendar moves on. Only `HALDEN` has a list here, and a lookup with another id gives undefined,
 * which the type of the record makes callers handle. The record is created once and shared by
 * whoever imports it.
 */
import { HALDEN } from './companies';
import { type Text, text } from './languages';

export interface Announcement {
  id: number;
  headline: Text;
  /**
   * The bodies are HTML fragments, whereas the headlines are plain text. Announcement 3 has no
   * body.
   */
  body?: Text;
  /** The author's account id. `picture` is the id of the employee in the picture. */
  author: number;
  /**
   * Independent of `author`: announcement 3 is by 1001 and shows 1005.
   */
  picture?: number;
  severity: 'INFORMATION' | 'WARNING' | 'ERROR';
  isPopup: boolean;
  /** How many days ago the announcement appeared. `lasts` is for how many more days it is shown. */
  age: number;
  /**
   * Counted from today, not from the day of appearance: announcement 1 has an age of 1 and lasts
   * 5, so it appeared yesterday and stays for 5 more days. Announcements 2 and 3 name no end.
   */
  lasts?: number;
  /** The end of the announcement's countdown, in hours from now. */
  countdown?: { interval: 'DAY' | 'HOUR' | 'MINUTE'; hours: number };
}

/** The announcements of each company. A new company has none yet. */
export const announcements: Record<number, Announcement[] | undefined> = {
  [HALDEN]: [
    {
      id: 1,
      headline: text(
        'The east gate is closed on Friday',
        'Das Osttor ist am Freitag geschlossen',
        'Le portail est sera fermé vendredi',
      ),
      body: text(
        '<p>A crane is being set up there. Use the <b>north gate</b> & sign in at the desk.</p>',
        '<p>Dort wird ein Kran aufgestellt. Nehmen Sie das <b>Nordtor</b> & melden Sie sich am Empfang.</p>',
        '<p>On y monte une grue. Prenez le <b>portail nord</b> & signalez-vous à l’accueil.</p>',
      ),
      author: 1002,
      severity: 'WARNING',
      isPopup: true,
      age: 1,
      lasts: 5,
    },
    {
      id: 2,
      headline: text(
        'Open day at the quay',
        'Tag der offenen Tür am Kai',
        'Portes ouvertes sur le quai',
      ),
      body: text(
        '<p>Bring your family and friends. The cranes can be climbed from 10 to 4.</p>',
        '<p>Bringen Sie Familie und Freunde mit. Die Kräne können von 10 bis 16 Uhr bestiegen werden.</p>',
        '<p>Venez avec votre famille et vos amis. Les grues se visitent de 10 h à 16 h.</p>',
      ),
      author: 1001,
      severity: 'INFORMATION',
      isPopup: false,
      age: 6,
      countdown: { interval: 'DAY', hours: 9 * 24 },
    },
    {
      id: 3,
      headline: text(
        'Ioana Pătrașcu joins Logistics on Monday',
        'Ioana Pătrașcu wechselt am Montag in die Logistik',
        'Ioana Pătrașcu rejoint la logistique lundi',
      ),
      author: 1001,
      picture: 1005,
      severity: 'INFORMATION',
      isPopup: false,
      age: 3,
    },
    {
      id: 4,
      headline: text(
        'Payroll closes today',
        'Heute ist Abrechnungsschluss',
        'Clôture de la paie aujourd’hui',
      ),
      body: text(
        '<p>Check your timesheet before that.</p>',
        '<p>Prüfen Sie vorher Ihren Stundenzettel.</p>',
        '<p>Vérifiez votre feuille de temps avant.</p>',
      ),
      author: 1001,
      severity: 'ERROR',
      isPopup: true,
      age: 0,
      lasts: 1,
      countdown: { interval: 'HOUR', hours: 6 },
    },
  ],
};
