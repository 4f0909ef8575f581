/*
 * Registers the texts of the page with the team's time off requests in three languages. The page
 * picks `noneAway` or `noneWaiting` by the view shown. `approved` has a form for one and one for
 * other counts, and each must keep the `{count}` placeholder.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      timeOffRequests: {
        title: 'Time off requests',
        approve: 'Approve',
        noneWaiting: 'No requests are waiting',
        noneAway: 'Nobody is away',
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
        noneAway: 'Niemand ist abwesend',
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
        noneAway: 'Personne n’est absent',
        approved: { one: '{count} demande approuvée', other: '{count} demandes approuvées' },
      },
    },
  },
});
