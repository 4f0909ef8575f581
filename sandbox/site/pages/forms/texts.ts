import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      forms: {
        title: 'Forms',
        open: 'Still to fill in before you can sign: {count}',
        complete: 'All that is needed is there. Sign on the last page.',
        signed: '{name}: signed.',
        next: 'Show me where',
        truth: 'All I have written in this form is true.',
        wrong: 'This can’t be right. Check it.',
      },
    },
  },
  de: {
    site: {
      forms: {
        title: 'Formulare',
        open: 'Vor der Unterschrift noch auszufüllen: {count}',
        complete: 'Alles Nötige ist da. Unterschreiben Sie auf der letzten Seite.',
        signed: '{name}: unterschrieben.',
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
        open: 'À remplir avant de signer : {count}',
        complete: 'Tout y est. Signez sur la dernière page.',
        signed: '{name} : signé.',
        next: 'Me montrer où',
        truth: 'Tout ce que j’ai écrit dans ce formulaire est vrai.',
        wrong: 'Il doit y avoir une erreur. Vérifiez.',
      },
    },
  },
});
