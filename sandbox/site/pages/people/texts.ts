/*
 * Registers the wording of three areas of the site, `people`, `hours` and `recalculation`, in
 * English, German and French. The call runs when the module is evaluated, so a bare `import
 * './texts'`, as in the people columns, is enough to make it happen before anything is rendered.
 * Components then reach a text through `localize` by its dotted path below the language:
 * `site.people.columns.ein` is “Employer”, “Arbeitgeber” or “Employeur”. The three languages carry
 * the same tree of keys, so a key that is added, renamed or removed in one has to change in the
 * other two as well.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      people: {
        title: 'People',
        share: 'Share list',
        add: 'New employee',
        search: 'Search by name or number',
        nobody:
          'Nobody was found for “{text}”. Check the spelling, or search for a part of the name.',
        visited: 'Visited last',
        nobodyHere: 'Nobody works here at present.',
        columns: {
          display_name: 'Name',
          employee_id: 'Number',
          ein: 'Employer',
          hired_on: 'Since',
        },
        former: 'Former employee',
        actions: 'Actions',
      },
      hours: {
        title: 'Hours',
        search: 'Search by name or job',
        nothing: 'Nothing was found for “{text}”. Check the spelling, or search for a part of it.',
        noHours: 'Nobody has worked here in this period.',
        columns: {
          display_name: 'Name',
          job: 'Job',
          department: 'Department',
          total_minutes: 'Total',
          approved: 'Status',
        },
        total: 'Total',
        approved: 'Approved',
        approve: { none: 'Approve', some: 'Approve ({count})' },
      },
      recalculation: {
        title: 'Recalculate hours',
        subtitle: 'After a change of the rules, work out everybody’s hours of this week anew.',
        hint: 'It takes a few seconds. You can leave this page meanwhile.',
        start: 'Recalculate',
        again: 'Recalculate again',
        done: 'The hours of {count} people are up to date.',
        lost: 'The work goes on, but nobody can tell how far it is.',
        askAgain: 'Ask again',
        canceled: 'The recalculation was stopped. Hours that were done by then are up to date.',
        download: 'Download the list',
      },
    },
  },
  de: {
    site: {
      people: {
        title: 'Personen',
        share: 'Liste teilen',
        add: 'Neue Person',
        search: 'Name oder Nummer suchen',
        nobody:
          'Niemand gefunden für „{text}“. Prüfen Sie die Schreibweise, oder suchen Sie einen Teil des Namens.',
        visited: 'Zuletzt besucht',
        nobodyHere: 'Hier arbeitet zurzeit niemand.',
        columns: {
          display_name: 'Name',
          employee_id: 'Nummer',
          ein: 'Arbeitgeber',
          hired_on: 'Seit',
        },
        former: 'Ausgeschieden',
        actions: 'Aktionen',
      },
      hours: {
        title: 'Stunden',
        search: 'Name oder Tätigkeit suchen',
        nothing:
          'Nichts gefunden für „{text}“. Prüfen Sie die Schreibweise, oder suchen Sie einen Teil davon.',
        noHours: 'Hier hat in diesem Zeitraum niemand gearbeitet.',
        columns: {
          display_name: 'Name',
          job: 'Tätigkeit',
          department: 'Abteilung',
          total_minutes: 'Summe',
          approved: 'Status',
        },
        total: 'Summe',
        approved: 'Genehmigt',
        approve: { none: 'Genehmigen', some: 'Genehmigen ({count})' },
      },
      recalculation: {
        title: 'Stunden neu berechnen',
        subtitle: 'Nach einer Änderung der Regeln: alle Stunden dieser Woche neu ausrechnen.',
        hint: 'Das dauert einige Sekunden. Sie können die Seite inzwischen verlassen.',
        start: 'Neu berechnen',
        again: 'Noch einmal berechnen',
        done: 'Die Stunden von {count} Personen sind auf dem neuesten Stand.',
        lost: 'Die Berechnung läuft weiter, aber der Stand ist gerade nicht bekannt.',
        askAgain: 'Noch einmal fragen',
        canceled:
          'Die Berechnung wurde abgebrochen. Was bis dahin fertig war, ist auf dem neuesten Stand.',
        download: 'Liste herunterladen',
      },
    },
  },
  fr: {
    site: {
      people: {
        title: 'Personnes',
        share: 'Partager la liste',
        add: 'Nouvel employé',
        search: 'Chercher un nom ou un numéro',
        nobody:
          'Personne ne correspond à «\u00a0{text}\u00a0». Vérifiez l’orthographe ou cherchez une partie du nom.',
        visited: 'Derniers consultés',
        nobodyHere: 'Personne ne travaille ici actuellement.',
        columns: {
          display_name: 'Nom',
          employee_id: 'Numéro',
          ein: 'Employeur',
          hired_on: 'Depuis',
        },
        former: 'A quitté l’entreprise',
        actions: 'Actions',
      },
      hours: {
        title: 'Heures',
        search: 'Chercher un nom ou un poste',
        nothing:
          'Rien ne correspond à «\u00a0{text}\u00a0». Vérifiez l’orthographe ou cherchez une partie du mot.',
        noHours: 'Personne n’a travaillé ici pendant cette période.',
        columns: {
          display_name: 'Nom',
          job: 'Poste',
          department: 'Service',
          total_minutes: 'Total',
          approved: 'Statut',
        },
        total: 'Total',
        approved: 'Approuvé',
        approve: { none: 'Approuver', some: 'Approuver ({count})' },
      },
      recalculation: {
        title: 'Recalculer les heures',
        subtitle: 'Après un changement de règles, recalcule toutes les heures de la semaine.',
        hint: 'Cela prend quelques secondes. Vous pouvez quitter la page entre-temps.',
        start: 'Recalculer',
        again: 'Recalculer encore',
        done: 'Les heures de {count} personnes sont à jour.',
        lost: 'Le calcul continue, mais son avancement n’est pas connu.',
        askAgain: 'Redemander',
        canceled: 'Le calcul a été arrêté. Les heures déjà traitées sont à jour.',
        download: 'Télécharger la liste',
      },
    },
  },
});
