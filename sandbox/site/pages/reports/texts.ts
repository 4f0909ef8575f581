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
        nothing: 'Reports that are made in the background or on schedule are kept here.',
      },
      library: { title: 'Library' },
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
        nothing: 'Hier liegen Berichte, die im Hintergrund oder nach Zeitplan erstellt wurden.',
      },
      library: { title: 'Bibliothek' },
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
        nothing: 'Vous trouvez ici les rapports créés en arrière-plan ou à une heure prévue.',
      },
      library: { title: 'Bibliothèque' },
    },
  },
});
