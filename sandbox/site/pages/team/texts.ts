import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      timeOffRequests: {
        title: 'Time off requests',
        approve: 'Approve',
        approved: { one: '{count} request approved', other: '{count} requests approved' },
      },
    },
  },
  de: {
    site: {
      timeOffRequests: {
        title: 'Abwesenheitsanträge',
        approve: 'Genehmigen',
        approved: { one: '{count} Antrag genehmigt', other: '{count} Anträge genehmigt' },
      },
    },
  },
  fr: {
    site: {
      timeOffRequests: {
        title: 'Demandes de congé',
        approve: 'Approuver',
        approved: { one: '{count} demande approuvée', other: '{count} demandes approuvées' },
      },
    },
  },
});
