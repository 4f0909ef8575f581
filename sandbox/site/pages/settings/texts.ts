import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      companySettings: {
        title: 'All settings',
        people: 'People',
        byEmployer: 'By employer',
        byJob: 'By job',
        articles: 'Worth reading',
      },
      costCenters: {
        title: 'Cost centers',
        list: 'Saved list',
        nothing: 'There are no cost centers here.',
        notFound: 'Nothing was found for “{text}”.',
        trees: {
          location: 'Locations',
          department: 'Departments',
          project: 'Projects',
          entity: 'Legal entities',
          grant: 'Grants',
        },
      },
    },
  },
  de: {
    site: {
      companySettings: {
        title: 'Alle Einstellungen',
        people: 'Personen',
        byEmployer: 'Nach Arbeitgeber',
        byJob: 'Nach Tätigkeit',
        articles: 'Lesenswert',
      },
      costCenters: {
        title: 'Kostenstellen',
        list: 'Gespeicherte Liste',
        nothing: 'Hier gibt es keine Kostenstellen.',
        notFound: 'Zu „{text}“ wurde nichts gefunden.',
        trees: {
          location: 'Standorte',
          department: 'Abteilungen',
          project: 'Projekte',
          entity: 'Gesellschaften',
          grant: 'Förderungen',
        },
      },
    },
  },
  fr: {
    site: {
      companySettings: {
        title: 'Tous les paramètres',
        people: 'Personnes',
        byEmployer: 'Par employeur',
        byJob: 'Par poste',
        articles: 'À lire',
      },
      costCenters: {
        title: 'Centres de coûts',
        list: 'Liste enregistrée',
        nothing: 'Il n’y a pas de centre de coûts ici.',
        notFound: 'Rien n’a été trouvé pour «\u00a0{text}\u00a0».',
        trees: {
          location: 'Sites',
          department: 'Services',
          project: 'Projets',
          entity: 'Sociétés',
          grant: 'Subventions',
        },
      },
    },
  },
});
