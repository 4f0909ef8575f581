import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      timeOffRequests: {
        title: 'Time off requests',
        approve: 'Approve',
        approved: 'Requests approved: {count}',
      },
    },
  },
  de: {
    site: {
      timeOffRequests: {
        title: 'Urlaubsanträge',
        approve: 'Genehmigen',
        approved: 'Genehmigte Anträge: {count}',
      },
    },
  },
  fr: {
    site: {
      timeOffRequests: {
        title: 'Demandes de congé',
        approve: 'Approuver',
        approved: 'Demandes approuvées : {count}',
      },
    },
  },
});
