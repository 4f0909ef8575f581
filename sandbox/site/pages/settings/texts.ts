/*
 * Registers the texts of the settings overview, the company documents and the cost centers in
 * English, German and French. The pages import this module for its effect and then look texts up
 * by their path, such as `site.companySettings.byJob`. A new text therefore needs the same path in
 * each of the three languages.
 */
import { addSiteTexts } from '../../addSiteTexts';

/**
 * The keys under `trees` must match the names in COST_CENTER_TREES, because the pages build the
 * path from the name: `project` leads to `site.costCenters.trees.project`. A new tree needs an
 * entry here in each language. In `notFound`, `{text}` is replaced by the search text, so
 * translations have to keep the placeholder as it is. The French version puts no-break spaces
 * inside its quotation marks, so that a mark is not separated from the text at the end of a line.
 */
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
      companyDocuments: {
        title: 'Company documents',
        subtitle: 'The assistant answers questions from these.',
        unreadable: 'Couldn’t be read. The assistant can’t use it.',
      },
      costCenters: {
        title: 'Cost centers',
        list: 'Saved list',
        nothing: 'No cost centers here',
        notFound: 'Nothing matches “{text}”',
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
      companyDocuments: {
        title: 'Firmendokumente',
        subtitle: 'Aus ihnen werden Fragen an den Assistenten beantwortet.',
        unreadable: 'Nicht lesbar. Der Assistent kann es nicht nutzen.',
      },
      costCenters: {
        title: 'Kostenstellen',
        list: 'Gespeicherte Liste',
        nothing: 'Hier gibt es keine Kostenstellen',
        notFound: 'Nichts gefunden für „{text}“',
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
      companyDocuments: {
        title: 'Documents de l’entreprise',
        subtitle: 'L’assistant y trouve ses réponses.',
        unreadable: 'Illisible. L’assistant ne peut pas l’utiliser.',
      },
      costCenters: {
        title: 'Centres de coûts',
        list: 'Liste enregistrée',
        nothing: 'Aucun centre de coûts ici',
        notFound: 'Rien ne correspond à «\u00a0{text}\u00a0»',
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
