import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      job: {
        job: 'Job',
        since: 'Since',
        saved: 'The job is saved.',
      },
    },
  },
  de: {
    site: {
      job: {
        job: 'Tätigkeit',
        since: 'Seit',
        saved: 'Die Tätigkeit ist gespeichert.',
      },
    },
  },
  fr: {
    site: {
      job: {
        job: 'Poste',
        since: 'Depuis',
        saved: 'Le poste est enregistré.',
      },
    },
  },
});
