/*
 * Hands the texts of the forms page, its field popup and the signature popup to addSiteTexts in
 * English, German and French. Each of those modules imports it for this effect and reads the texts
 * through localize.
 */
import { addSiteTexts } from '../../addSiteTexts';

/**
 * Keys and placeholders must stay the same across the languages. `open` has a form for one field
 * and another for more, such as "1 more field" and "3 more fields". It needs none for zero,
 * because describeState shows `complete` then. `signed` gets an empty name if the form has none.
 */
export const texts = addSiteTexts({
  en: {
    site: {
      forms: {
        title: 'Forms',
        open: {
          one: 'Fill in {count} more field before you sign.',
          other: 'Fill in {count} more fields before you sign.',
        },
        complete: 'Everything is filled in. Sign on the last page.',
        signed: 'You signed “{name}”.',
        next: 'Show me where',
        truth: 'Everything I’ve entered in this form is true.',
        wrong: 'This doesn’t look right. Check it.',
      },
    },
  },
  de: {
    site: {
      forms: {
        title: 'Formulare',
        open: {
          one: 'Füllen Sie vor der Unterschrift noch {count} Feld aus.',
          other: 'Füllen Sie vor der Unterschrift noch {count} Felder aus.',
        },
        complete: 'Alles Nötige ist da. Unterschreiben Sie auf der letzten Seite.',
        signed: '„{name}“ ist unterschrieben.',
        next: 'Stelle zeigen',
        truth: 'Alle meine Angaben in diesem Formular sind wahr.',
        wrong: 'Das kann nicht stimmen. Bitte prüfen Sie es.',
      },
    },
  },
  fr: {
    site: {
      forms: {
        title: 'Formulaires',
        open: {
          one: 'Encore {count} champ à remplir avant de signer.',
          other: 'Encore {count} champs à remplir avant de signer.',
        },
        complete: 'Tout y est. Signez sur la dernière page.',
        signed: 'Vous avez signé « {name} ».',
        next: 'Me montrer où',
        truth: 'Tout ce que j’ai écrit dans ce formulaire est vrai.',
        wrong: 'Il doit y avoir une erreur. Vérifiez.',
      },
    },
  },
});
