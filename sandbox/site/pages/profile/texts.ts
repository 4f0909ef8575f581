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
        editPhoto: 'Edit photo',
      },
      personal: {
        title: 'Personal data',
        subtitle: 'Payroll and benefits need it. Your colleagues don’t see it.',
        birthDate: 'Date of birth',
        address: 'Home address',
        phones: 'Phones',
        numbers: 'Identity numbers',
        saved: 'Your personal data is saved.',
      },
      settings: {
        subtitle: 'Language, dates and numbers follow your choice.',
        firstDay: 'Weeks begin on',
        signing: {
          label: 'I sign documents',
          hand: 'by hand',
          password: 'with my password',
          name: 'with my name',
          number: 'with the end of my social security number',
          outside: 'with DocuSign',
        },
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
        editPhoto: 'Foto bearbeiten',
      },
      personal: {
        title: 'Persönliche Daten',
        subtitle: 'Die Lohnbuchhaltung braucht sie. Das Team sieht sie nicht.',
        birthDate: 'Geburtsdatum',
        address: 'Privatanschrift',
        phones: 'Telefonnummern',
        numbers: 'Identitätsnummern',
        saved: 'Ihre persönlichen Daten sind gespeichert.',
      },
      settings: {
        subtitle: 'Sprache, Datum und Zahlen folgen Ihrer Wahl.',
        firstDay: 'Die Woche beginnt am',
        signing: {
          label: 'Dokumente unterschreibe ich',
          hand: 'von Hand',
          password: 'mit meinem Passwort',
          name: 'mit meinem Namen',
          number: 'mit dem Ende meiner Sozialversicherungsnummer',
          outside: 'mit DocuSign',
        },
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
        editPhoto: 'Modifier la photo',
      },
      personal: {
        title: 'Données personnelles',
        subtitle: 'Le service paie en a besoin. Vos collègues ne les voient pas.',
        birthDate: 'Date de naissance',
        address: 'Adresse personnelle',
        phones: 'Téléphones',
        numbers: 'Numéros d’identité',
        saved: 'Vos données personnelles sont enregistrées.',
      },
      settings: {
        subtitle: 'La langue, les dates et les nombres suivent votre choix.',
        firstDay: 'La semaine commence le',
        signing: {
          label: 'Je signe les documents',
          hand: 'à la main',
          password: 'avec mon mot de passe',
          name: 'avec mon nom',
          number: 'avec la fin de mon numéro de sécurité sociale',
          outside: 'avec DocuSign',
        },
      },
    },
  },
});
