import { type Text, text } from './languages';

/** A question about the product, which users see some time after they have opened a page. */
interface ProductSurvey {
  id: number;
  /** How many minutes after a page was opened the client shows the survey's question. */
  delay_time: number | string;
  title: Text;
  message: Text;
  /** A text that the service shows after answers that meet the condition. */
  thanks?: { title: Text; message: Text; condition: string; score: number };
}

/** Surveys that are due in the same minute, so that the client has to show one after the other. */
export const productSurveys: ProductSurvey[] = [
  {
    id: 1,
    delay_time: '30',
    title: text('Time tracking', 'Zeiterfassung', 'Le suivi du temps'),
    message: text(
      '<p>You have entered your hours here for a while. <b>How is it going?</b></p>',
      '<p>Sie erfassen hier seit einiger Zeit Ihre Stunden. <b>Wie geht das?</b></p>',
      '<p>Vous saisissez vos heures ici depuis un moment. <b>Comment ça se passe\u00a0?</b></p>',
    ),
    thanks: {
      title: text('We are sorry to hear that', 'Das tut uns leid', 'Nous en sommes désolés'),
      message: text(
        '<p>What would help you most? Write to <a href="mailto:ideas@acme.example">ideas@acme.example</a>.</p>',
        '<p>Was würde Ihnen am meisten helfen? Schreiben Sie an <a href="mailto:ideas@acme.example">ideas@acme.example</a>.</p>',
        '<p>Qu’est-ce qui vous aiderait le plus\u00a0? Écrivez à <a href="mailto:ideas@acme.example">ideas@acme.example</a>.</p>',
      ),
      condition: '<=',
      score: 3,
    },
  },
  {
    id: 2,
    delay_time: 30,
    title: text('Time off', 'Abwesenheit', 'La gestion des congés'),
    message: text(
      '<p>Asking for a day off should take a minute.</p>',
      '<p>Ein freier Tag soll in einer Minute beantragt sein.</p>',
      '<p>Demander un jour de congé ne devrait prendre qu’une minute.</p>',
    ),
  },
];

/** A notification on a page, for users who aren't administrators. */
export const pageNews = {
  route: 'employee/settings',
  subject: text(
    'All your preferences in one place',
    'Ihre Einstellungen sind zusammengerückt',
    'Vos préférences sont réunies',
  ),
  content: text(
    '<p>Everything you can set yourself is now <b>on one page</b>.</p>',
    '<p>Alles, was Sie selbst wählen können, steht jetzt <b>auf einer Seite</b>.</p>',
    '<p>Tout ce que vous pouvez choisir se trouve désormais <b>sur une seule page</b>.</p>',
  ),
};
