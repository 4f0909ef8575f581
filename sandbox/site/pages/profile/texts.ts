/*
 * Hands the texts of the profile and preferences pages to addSiteTexts in English, German and
 * French. The pages import this module for its effect alone and then find a text by its path of
 * keys: 'site.settings.signing.hand' leads through site, settings and signing to "by hand". The
 * import therefore has to run before such a text is looked up. The paths are plain strings where
 * they are used, for example in the list of signing methods, so a renamed key has to be renamed
 * there too.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      profile: {
        subtitle:
          'Your personal details. Your colleagues can see your name, work email and work phone.',
        first_name: 'First name',
        last_name: 'Last name',
        email: 'Work email',
        phone: 'Phone',
        editPhoto: 'Edit photo',
        profileSaved: 'Your profile was saved.',
        documents: 'Documents',
        addDocument: 'Add a document',
        editDocuments: 'Edit selected',
        documentAdded: 'Your document was added.',
        documentsSaved: 'Your changes were saved.',
        depot: 'Depot',
      },
      settings: {
        subtitle: 'Choose your language, and how dates and numbers look.',
        firstDay: 'Week starts on',
        signing: {
          label: 'I sign documents',
          hand: 'by hand',
          password: 'with my password',
          name: 'with my name',
          number: 'with part of my Social Security number',
          outside: 'with DocuSign',
        },
        password: {
          change: 'Change password',
          changed: 'Your password was changed.',
          differs: 'The new passwords don’t match.',
        },
      },
    },
  },
  de: {
    site: {
      profile: {
        subtitle:
          'Ihre persönlichen Angaben. Das Team sieht Namen, geschäftliche E-Mail und Telefon.',
        first_name: 'Vorname',
        last_name: 'Nachname',
        email: 'Geschäftliche E-Mail',
        phone: 'Telefon',
        editPhoto: 'Foto bearbeiten',
        profileSaved: 'Ihr Profil ist gespeichert.',
        documents: 'Dokumente',
        addDocument: 'Hinzufügen',
        editDocuments: 'Bearbeiten',
        documentAdded: 'Ihr Dokument ist hinzugefügt.',
        documentsSaved: 'Ihre Änderungen sind gespeichert.',
        depot: 'Depot',
      },
      settings: {
        subtitle: 'Wählen Sie Ihre Sprache und wie Datum und Zahlen aussehen.',
        firstDay: 'Die Woche beginnt am',
        signing: {
          label: 'Dokumente unterschreibe ich',
          hand: 'von Hand',
          password: 'mit meinem Passwort',
          name: 'mit meinem Namen',
          number: 'mit dem Ende meiner Sozialversicherungsnummer',
          outside: 'mit DocuSign',
        },
        password: {
          change: 'Passwort ändern',
          changed: 'Ihr Passwort ist geändert.',
          differs: 'Die neuen Passwörter sind verschieden.',
        },
      },
    },
  },
  fr: {
    site: {
      profile: {
        subtitle:
          'Vos informations personnelles. Vos collègues voient votre nom, votre e-mail et votre téléphone professionnels.',
        first_name: 'Prénom',
        last_name: 'Nom',
        email: 'E-mail professionnel',
        phone: 'Téléphone',
        editPhoto: 'Modifier la photo',
        profileSaved: 'Votre profil est enregistré.',
        documents: 'Documents',
        addDocument: 'Ajouter',
        editDocuments: 'Modifier',
        documentAdded: 'Votre document est ajouté.',
        documentsSaved: 'Vos modifications sont enregistrées.',
        depot: 'Dépôt',
      },
      settings: {
        subtitle: 'Choisissez votre langue et l’apparence des dates et des nombres.',
        firstDay: 'La semaine commence le',
        signing: {
          label: 'Je signe les documents',
          hand: 'à la main',
          password: 'avec mon mot de passe',
          name: 'avec mon nom',
          number: 'avec la fin de mon numéro de sécurité sociale',
          outside: 'avec DocuSign',
        },
        password: {
          change: 'Changer le mot de passe',
          changed: 'Votre mot de passe est changé.',
          differs: 'Les nouveaux mots de passe diffèrent.',
        },
      },
    },
  },
});
