/*
 * Registers the requisition page's texts in English, German and French. The page and its rules
 * import this module for that effect alone and look the texts up by keys such as
 * `site.requisition.send`, so a key has to be spelled alike in all three languages.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      requisition: {
        title: 'Job requisition',
        send: 'Send for approval',
        wrongOpenings: 'Enter a whole number, 1 or more.',
        endsTooEarly: 'The last day must be after the first.',
      },
    },
  },
  de: {
    site: {
      requisition: {
        title: 'Stellenanforderung',
        send: 'Zur Genehmigung senden',
        wrongOpenings: 'Geben Sie eine ganze Zahl ab 1 ein.',
        endsTooEarly: 'Der letzte Tag muss nach dem ersten liegen.',
      },
    },
  },
  fr: {
    site: {
      requisition: {
        title: 'Demande de poste',
        send: 'Envoyer pour approbation',
        wrongOpenings: 'Saisissez un nombre entier à partir de 1.',
        endsTooEarly: 'Le dernier jour doit suivre le premier.',
      },
    },
  },
});
