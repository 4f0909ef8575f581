/*
 * Passes the texts of the report pages to addSiteTexts in English, German and French. Pages import
 * the module for this effect and read a text through localize by its path, such as
 * `site.charts.title`. Some paths are put together while a page renders: the explorer appends the
 * id of a group, and the overview appends the id of a report to `site.overview.open` and
 * `site.overview.covers`. A search for the whole path therefore doesn't find these uses. The
 * languages have the same keys, so a new text needs an entry in each of them.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      charts: {
        title: 'Charts',
        type: 'Chart type: {title}',
        print: 'Print {title}',
        printAll: 'Print all',
      },
      completedReports: {
        title: 'My completed reports',
        report: 'Report',
        readySince: 'Ready since',
        availableUntil: 'Available until',
        files: 'Files',
        noFiles: 'Files missing',
        nothingYet: 'No reports yet',
        nothing: 'Reports that run in the background or on a schedule will appear here.',
      },
      library: {
        title: 'Library',
      },
      explorer: {
        title: 'Insights Explorer',
        subtitle: 'Arrange the figures of a report as you need them, and see its saved charts.',
        reports: 'Reports',
        views: 'Your saved views',
        charts: 'Saved charts: {count}',
        savedCharts: 'Charts saved in Insights Explorer',
      },
      overview: {
        title: 'Overview',
        own: 'Your charts',
        add: 'Add a chart',
        filters: 'Filters',
        nothingYet: 'No charts yet',
        nothing: 'Add charts of working time to see them here.',
        open: {
          DETAILED_HOURS: 'Detailed hours',
          TURNOVER: 'Turnover',
          SUCCESSION: 'Succession',
        },
        covers: {
          DETAILED_HOURS: 'Last month',
          TURNOVER: 'Last 10 years',
          SUCCESSION: 'Last 2 years',
        },
      },
    },
  },
  de: {
    site: {
      charts: {
        title: 'Diagramme',
        type: 'Diagrammart: {title}',
        print: '{title} drucken',
        printAll: 'Alle drucken',
      },
      completedReports: {
        title: 'Meine fertigen Berichte',
        report: 'Bericht',
        readySince: 'Fertig seit',
        availableUntil: 'Verfügbar bis',
        files: 'Dateien',
        noFiles: 'Die Dateien fehlen',
        nothingYet: 'Noch keine Berichte',
        nothing: 'Hier liegen Berichte, die im Hintergrund oder nach Zeitplan erstellt wurden.',
      },
      library: {
        title: 'Bibliothek',
      },
      explorer: {
        title: 'Insights Explorer',
        subtitle:
          'Ordnen Sie die Zahlen eines Berichts nach Bedarf, und sehen Sie seine gespeicherten Diagramme.',
        reports: 'Berichte',
        views: 'Ihre gespeicherten Ansichten',
        charts: 'Gespeicherte Diagramme: {count}',
        savedCharts: 'Im Insights Explorer gespeicherte Diagramme',
      },
      overview: {
        title: 'Überblick',
        own: 'Ihre Diagramme',
        add: 'Diagramm hinzufügen',
        filters: 'Filter',
        nothingYet: 'Noch keine Diagramme',
        nothing: 'Fügen Sie Diagramme zur Arbeitszeit hinzu, um sie hier zu sehen.',
        open: {
          DETAILED_HOURS: 'Stundendetails',
          TURNOVER: 'Fluktuation',
          SUCCESSION: 'Nachfolge',
        },
        covers: {
          DETAILED_HOURS: 'Letzter Monat',
          TURNOVER: 'Letzte 10 Jahre',
          SUCCESSION: 'Letzte 2 Jahre',
        },
      },
    },
  },
  fr: {
    site: {
      charts: {
        title: 'Graphiques',
        type: 'Type de graphique\u00a0: {title}',
        print: 'Imprimer {title}',
        printAll: 'Tout imprimer',
      },
      completedReports: {
        title: 'Mes rapports terminés',
        report: 'Rapport',
        readySince: 'Prêt depuis',
        availableUntil: 'Disponible jusqu’au',
        files: 'Fichiers',
        noFiles: 'Les fichiers manquent',
        nothingYet: 'Aucun rapport',
        nothing: 'Vous trouvez ici les rapports créés en arrière-plan ou à une heure prévue.',
      },
      library: {
        title: 'Bibliothèque',
      },
      explorer: {
        title: 'Insights Explorer',
        subtitle:
          'Disposez les chiffres d’un rapport comme il vous faut, et retrouvez ses graphiques enregistrés.',
        reports: 'Rapports',
        views: 'Vos vues enregistrées',
        charts: 'Graphiques enregistrés\u00a0: {count}',
        savedCharts: 'Graphiques enregistrés dans Insights Explorer',
      },
      overview: {
        title: 'Vue d’ensemble',
        own: 'Vos graphiques',
        add: 'Ajouter un graphique',
        filters: 'Filtres',
        nothingYet: 'Aucun graphique',
        nothing: 'Ajoutez des graphiques du temps de travail pour les voir ici.',
        open: {
          DETAILED_HOURS: 'Heures détaillées',
          TURNOVER: 'Rotation du personnel',
          SUCCESSION: 'Succession',
        },
        covers: {
          DETAILED_HOURS: 'Le mois dernier',
          TURNOVER: '10 dernières années',
          SUCCESSION: '2 dernières années',
        },
      },
    },
  },
});
