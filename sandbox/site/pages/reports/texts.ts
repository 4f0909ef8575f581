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
        noFiles: 'The files are missing',
        nothing: 'Reports that are made in the background or on schedule are kept here.',
      },
      library: { title: 'Library' },
      overview: {
        title: 'Overview',
        own: 'Your charts',
        add: 'Add a chart',
        filters: 'Filters',
        nothing: 'Make charts of working time that you want to see here.',
        open: {
          DETAILED_HOURS: 'All detailed hours',
          TURNOVER: 'All about turnover',
          SUCCESSION: 'All about succession',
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
        nothing: 'Hier liegen Berichte, die im Hintergrund oder nach Zeitplan erstellt wurden.',
      },
      library: { title: 'Bibliothek' },
      overview: {
        title: 'Überblick',
        own: 'Ihre Diagramme',
        add: 'Diagramm hinzufügen',
        filters: 'Filter',
        nothing: 'Erstellen Sie Diagramme zur Arbeitszeit, die Sie hier sehen möchten.',
        open: {
          DETAILED_HOURS: 'Alle Stunden im Detail',
          TURNOVER: 'Alles zur Fluktuation',
          SUCCESSION: 'Alles zur Nachfolge',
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
        nothing: 'Vous trouvez ici les rapports créés en arrière-plan ou à une heure prévue.',
      },
      library: { title: 'Bibliothèque' },
      overview: {
        title: 'Vue d’ensemble',
        own: 'Vos graphiques',
        add: 'Ajouter un graphique',
        filters: 'Filtres',
        nothing: 'Créez ici les graphiques du temps de travail que vous voulez suivre.',
        open: {
          DETAILED_HOURS: 'Toutes les heures en détail',
          TURNOVER: 'Tout sur la rotation du personnel',
          SUCCESSION: 'Tout sur la succession',
        },
      },
    },
  },
});
