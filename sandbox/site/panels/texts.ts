/*
 * Registers the wording of the checklist and question panels in three languages as a side effect
 * of being imported. The panels import it without using its export and look the texts up by path.
 * The texts for saving a note mirror the states of `SelfSavingNote`, where the state `failed` is
 * shown as `notSaved`.
 */
import { addSiteTexts } from '../addSiteTexts';

/**
 * `{page}` receives the label of a navigation item, and `{note}` the text the service has stored,
 * not the one the user typed. If the service holds "Call Zoë", the message quotes that, so the
 * user sees what a save would replace. The escaped no-break space in French keeps the colon on the
 * same line as its word.
 */
export const texts = addSiteTexts({
  en: {
    site: {
      checklist: {
        steps: 'Steps',
        openPage: 'Go to {page}',
        note: 'Your note',
        saving: 'Saving…',
        saved: 'Saved',
        notSaved: 'Your note isn’t saved yet.',
        outdated:
          'This note was changed elsewhere. It now says “{note}”. Save to replace it with yours.',
      },
      question: {
        intro: 'Ask about pay, contracts or time off. You’ll get the answer as a message.',
        label: 'Your question',
        send: 'Send question',
        sent: 'Your question has been sent.',
      },
    },
  },
  de: {
    site: {
      checklist: {
        steps: 'Schritte',
        openPage: 'Zu „{page}“',
        note: 'Ihre Notiz',
        saving: 'Wird gespeichert …',
        saved: 'Gespeichert',
        notSaved: 'Ihre Notiz ist noch nicht gespeichert.',
        outdated:
          'Diese Notiz wurde anderswo geändert. Dort steht „{note}“. Speichern Sie, um sie durch Ihre zu ersetzen.',
      },
      question: {
        intro:
          'Gehalt, Vertrag, Urlaub: Schreiben Sie, was Sie wissen möchten. Die Antwort kommt als Nachricht.',
        label: 'Ihre Frage',
        send: 'Frage senden',
        sent: 'Ihre Frage ist gesendet.',
      },
    },
  },
  fr: {
    site: {
      checklist: {
        steps: 'Étapes',
        openPage: 'Aller à « {page} »',
        note: 'Votre note',
        saving: 'Enregistrement…',
        saved: 'Enregistré',
        notSaved: 'Votre note n’est pas encore enregistrée.',
        outdated:
          'Cette note a été modifiée ailleurs. Elle dit « {note} ». Enregistrez pour la remplacer par la vôtre.',
      },
      question: {
        intro:
          'Salaire, contrat, congés\u00a0: écrivez ce que vous voulez savoir. La réponse arrive comme message.',
        label: 'Votre question',
        send: 'Envoyer la question',
        sent: 'Votre question est envoyée.',
      },
    },
  },
});
