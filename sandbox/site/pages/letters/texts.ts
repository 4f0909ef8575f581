import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      letters: {
        title: 'Letters',
        news: 'News from the company for everyone.',
        subtitle: 'Everyone in the company sees these on the home page.',
        write: 'New letter',
        edit: 'Edit',
        all: 'All letters',
        nothing: 'No letters yet',
        letterTitle: 'Title',
        text: 'Text',
        templates: 'Message templates',
        templatesSubtitle: 'Starting points for messages to employees.',
        saved: 'The letter was saved. It’s now on the home page.',
      },
    },
  },
  de: {
    site: {
      letters: {
        title: 'Mitteilungen',
        news: 'Neues aus der Firma, für alle.',
        subtitle: 'Alle in der Firma lesen sie auf der Startseite.',
        write: 'Neue Mitteilung',
        edit: 'Bearbeiten',
        all: 'Alle Mitteilungen',
        nothing: 'Noch keine Mitteilungen',
        letterTitle: 'Titel',
        text: 'Text',
        templates: 'Nachrichtenvorlagen',
        templatesSubtitle: 'Damit können Nachrichten an Beschäftigte beginnen.',
        saved: 'Die Mitteilung ist gespeichert und steht jetzt auf der Startseite.',
      },
    },
  },
  fr: {
    site: {
      letters: {
        title: 'Lettres',
        news: 'Les nouvelles de l’entreprise, pour tous.',
        subtitle: 'Toute l’entreprise les lit sur la page d’accueil.',
        write: 'Nouvelle lettre',
        edit: 'Modifier',
        all: 'Toutes les lettres',
        nothing: 'Aucune lettre',
        letterTitle: 'Titre',
        text: 'Texte',
        templates: 'Modèles de messages',
        templatesSubtitle: 'Point de départ des messages au personnel.',
        saved: 'La lettre est enregistrée et figure sur la page d’accueil.',
      },
    },
  },
});
