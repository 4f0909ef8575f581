import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      profile: {
        subtitle: 'Colleagues and payroll reach you with it.',
        first_name: 'First name',
        last_name: 'Last name',
        email: 'Work email',
        phone: 'Phone',
        saved: 'Your contact data is saved.',
        discard: 'Discard changes',
      },
      settings: {
        subtitle: 'Language, dates and numbers follow your choice.',
        firstDay: 'Weeks begin on',
      },
    },
  },
  de: {
    site: {
      profile: {
        subtitle: 'So erreichen Sie das Team und die Lohnbuchhaltung.',
        first_name: 'Vorname',
        last_name: 'Nachname',
        email: 'Geschäftliche E-Mail',
        phone: 'Telefon',
        saved: 'Ihre Kontaktdaten sind gespeichert.',
        discard: 'Änderungen verwerfen',
      },
      settings: {
        subtitle: 'Sprache, Datum und Zahlen folgen Ihrer Wahl.',
        firstDay: 'Die Woche beginnt am',
      },
    },
  },
  fr: {
    site: {
      profile: {
        subtitle: 'Pour que vos collègues et le service paie vous joignent.',
        first_name: 'Prénom',
        last_name: 'Nom',
        email: 'E-mail professionnel',
        phone: 'Téléphone',
        saved: 'Vos coordonnées sont enregistrées.',
        discard: 'Annuler les modifications',
      },
      settings: {
        subtitle: 'La langue, les dates et les nombres suivent votre choix.',
        firstDay: 'La semaine commence le',
      },
    },
  },
});
