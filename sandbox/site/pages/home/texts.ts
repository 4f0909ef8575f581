/*
 * Registers the texts of the start page and its cards in English, German and French. The
 * components import this module for its effect alone and then look the texts up by key through
 * `localize`. The three languages have the same keys, so a key that is added or renamed needs the
 * same change in each of them. The placeholders in braces are filled by name, so they must stay as
 * they are in translations.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      home: {
        morning: 'Good morning, {name}',
        afternoon: 'Good afternoon, {name}',
        evening: 'Good evening, {name}',
        requestTimeOff: 'Request time off',
        clockIn: 'Clock in',
        clockOut: 'Clock out',
        clockedIn: 'Clocked in at {time}',
        clockedOut: 'Clocked out at {time}',
        clockInApp:
          'You’re offline. To clock in or out, use the offline clock. It keeps the time until you’re back online.',
        offlineClock: 'Offline clock',
        unreached: 'The service can’t be reached',
        unreachedText:
          'This may not be saved. The offline clock works without a network and keeps the time until you’re back online.',
        todo: 'To do',
        viewAll: 'View all',
        thisWeek: 'This week',
        timesheet: 'Timesheet',
        ofHours: 'of {hours} hours',
        plan: 'Plan',
        approved: 'Your time off was approved: {period}',
      },
    },
  },
  de: {
    site: {
      home: {
        morning: 'Guten Morgen, {name}',
        afternoon: 'Guten Tag, {name}',
        evening: 'Guten Abend, {name}',
        requestTimeOff: 'Urlaub beantragen',
        clockIn: 'Kommen',
        clockOut: 'Gehen',
        clockedIn: 'Eingestempelt seit {time} Uhr',
        clockedOut: 'Ausgestempelt um {time} Uhr',
        clockInApp:
          'Es gibt kein Netz. Stempeln Sie mit der Offline-Uhr: Sie merkt sich die Zeit, bis Sie wieder online sind.',
        offlineClock: 'Offline-Uhr',
        unreached: 'Der Dienst ist nicht erreichbar',
        unreachedText:
          'Vielleicht wurde das nicht gespeichert. Die Offline-Uhr geht auch ohne Netz und merkt sich die Zeit, bis Sie wieder online sind.',
        todo: 'Aufgaben',
        viewAll: 'Alle ansehen',
        thisWeek: 'Diese Woche',
        timesheet: 'Stundenzettel',
        ofHours: 'von {hours} Stunden',
        plan: 'Planen',
        approved: 'Ihr Urlaub ist genehmigt: {period}',
      },
    },
  },
  fr: {
    site: {
      home: {
        morning: 'Bonjour, {name}',
        afternoon: 'Bon après-midi, {name}',
        evening: 'Bonsoir, {name}',
        requestTimeOff: 'Demander un congé',
        clockIn: 'Pointer l’entrée',
        clockOut: 'Pointer la sortie',
        clockedIn: 'Au travail depuis {time}',
        clockedOut: 'Sortie pointée à {time}',
        clockInApp:
          'Il n’y a pas de réseau. Pointez avec l’horloge hors ligne\u00a0: elle garde l’heure jusqu’à votre retour en ligne.',
        offlineClock: 'Horloge hors ligne',
        unreached: 'Le service est injoignable',
        unreachedText:
          'Le pointage n’est peut-être pas enregistré. L’horloge hors ligne marche sans réseau et garde l’heure jusqu’à votre retour en ligne.',
        todo: 'À faire',
        viewAll: 'Tout voir',
        thisWeek: 'Cette semaine',
        timesheet: 'Détail',
        ofHours: 'sur {hours} heures',
        plan: 'Planifier',
        approved: 'Votre congé est accepté\u00a0: {period}',
      },
    },
  },
});
