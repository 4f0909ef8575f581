import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      timeOffRequests: {
        title: 'Time off requests',
        approve: 'Approve',
        noneWaiting: 'No requests are waiting',
        approved: { one: '{count} request approved', other: '{count} requests approved' },
      },
    },
  },
  de: {
    site: {
      timeOffRequests: {
        title: 'Abwesenheitsanträge',
        approve: 'Genehmigen',
        noneWaiting: 'Keine Anträge warten',
        approved: { one: '{count} Antrag genehmigt', other: '{count} Anträge genehmigt' },
      },
    },
  },
  fr: {
    site: {
      timeOffRequests: {
        title: 'Demandes de congé',
        approve: 'Approuver',
        noneWaiting: 'Aucune demande en attente',
        approved: { one: '{count} demande approuvée', other: '{count} demandes approuvées' },
      },
    },
  },
});
