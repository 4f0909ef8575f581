/*
 * Defines the templates from which users write messages, an empty message to start from, and the
 * tags for their texts. Tags stand in the texts in braces, such as {COMPANY}, and are only stored
 * here, not replaced. Rights are combined from shared parts when the module loads. The empty
 * message takes its rights from the first template, so it has to be defined after the list. It
 * refers to the same object, so changing the rights of one would change the other.
 */
import { type Text, text } from './languages';

/**
 * The texts and the rights have to fit together: the storm warning has rights for SMS alone and no
 * subject or message, and the pay statement has rights for email alone and no SMS text.
 */
interface MessageTemplate {
  /**
   * Counts from 1. The empty message has -1, which can't collide with a template.
   */
  id: number;
  /**
   * The name of the template in lists, separate from the subject that recipients see.
   */
  display_name: Text;
  /**
   * Can contain tags, as in "News for {FIRST_NAME}". It is a Text with three empty strings, not
   * undefined, if the template has no email.
   */
  subject: Text;
  /** The text of messages with this template, as markup. */
  message: Text;
  /**
   * Plain text without markup, unlike the message. It can contain tags, too.
   */
  sms_message: Text;
  /** The channels and options that messages with this template have. */
  rights: Record<string, unknown>;
}

/**
 * Available and enabled are separate rights. The news template spreads this but adds only
 * email_enabled, so it has an SMS text and the SMS function without sms_enabled. Rights that a
 * template lacks are left out instead of being false.
 */
const BOTH = { email_func_available: true, sms_func_available: true };
/**
 * The common part of `ical`. Templates spread it first and then add their own fields, so theirs
 * would win over these. Each gets a copy, and the change of shift can add ical_attachment_enabled
 * without affecting the news.
 */
const INVITATION = {
  send_as_appointment_visible: true,
  send_as_appointment: false,
  description: '',
};

/**
 * The news have to stay first, because new messages get the rights of whichever template is at
 * index 0. These objects exist once per process, unlike the letters, which are created by a
 * function, so a change to one lasts until the service restarts.
 */
export const messageTemplates: MessageTemplate[] = [
  {
    id: 1,
    display_name: text('News', 'Neuigkeiten', 'Nouvelles'),
    subject: text('News for {FIRST_NAME}', 'Neues für {FIRST_NAME}', 'Des nouvelles, {FIRST_NAME}'),
    message: text(
      '<p>Hello {FIRST_NAME},</p>\n<p>there is news from {COMPANY}.</p>',
      '<p>Guten Tag {FIRST_NAME},</p>\n<p>es gibt Neues von {COMPANY}.</p>',
      '<p>Bonjour {FIRST_NAME},</p>\n<p>voici des nouvelles de {COMPANY}.</p>',
    ),
    sms_message: text(
      'News from {COMPANY}: see your email.',
      'Neues von {COMPANY}: siehe E-Mail.',
      'Des nouvelles de {COMPANY} : voir votre e-mail.',
    ),
    rights: {
      ...BOTH,
      email_enabled: true,
      attachments_enabled: true,
      ical_enabled: true,
      ical: { ...INVITATION, summary: '' },
    },
  },
  {
    id: 2,
    display_name: text('Change of shift', 'Schichtwechsel', 'Changement d’équipe'),
    subject: text('Your shift changes', 'Ihre Schicht ändert sich', 'Votre équipe change'),
    message: text(
      '<p>Hello {FIRST_NAME},</p>\n<p>from Monday on <strong>your shift begins at 5:45</strong>. Please be at the north gate by then.</p>',
      '<p>Guten Tag {FIRST_NAME},</p>\n<p>ab Montag <strong>beginnt Ihre Schicht um 5:45 Uhr</strong>. Bitte seien Sie dann am Nordtor.</p>',
      '<p>Bonjour {FIRST_NAME},</p>\n<p>à partir de lundi, <strong>vous commencez à 5 h 45</strong>. Rendez-vous au portail nord.</p>',
    ),
    sms_message: text(
      '{FIRST_NAME}, from Monday on your shift begins at 5:45.',
      '{FIRST_NAME}, ab Montag beginnt Ihre Schicht um 5:45 Uhr.',
      '{FIRST_NAME}, à partir de lundi, vous commencez à 5 h 45.',
    ),
    rights: {
      ...BOTH,
      email_enabled: true,
      sms_enabled: true,
      email_header_enabled: true,
      attachments_enabled: true,
      ical_enabled: true,
      ical: { ...INVITATION, ical_attachment_enabled: true, summary: 'Early shift' },
    },
  },
  {
    id: 3,
    display_name: text('Storm warning', 'Sturmwarnung', 'Alerte tempête'),
    subject: text('', '', ''),
    message: text('', '', ''),
    sms_message: text(
      'Storm: all cranes stand still. Stay off the quay.',
      'Sturm: Alle Kräne stehen still. Bleiben Sie dem Kai fern.',
      'Tempête : toutes les grues sont à l’arrêt. Évitez le quai.',
    ),
    rights: { sms_func_available: true, sms_enabled: true },
  },
  {
    id: 4,
    display_name: text('Pay statement', 'Lohnabrechnung', 'Bulletin de paie'),
    subject: text('Your pay statement', 'Ihre Lohnabrechnung', 'Votre bulletin de paie'),
    message: text(
      '<p>Hello {FIRST_NAME},</p>\n<p>your statement is ready. You find it in your personal file.</p>',
      '<p>Guten Tag {FIRST_NAME},</p>\n<p>Ihre Abrechnung ist da. Sie finden sie in Ihrer Personalakte.</p>',
      '<p>Bonjour {FIRST_NAME},</p>\n<p>votre bulletin est disponible dans votre dossier personnel.</p>',
    ),
    sms_message: text('', '', ''),
    rights: {
      email_func_available: true,
      email_enabled: true,
      email_header_enabled: true,
      email_footer_enabled: true,
    },
  },
];

/** New messages start without texts, and offer the same channels and options as the first template. */
export const emptyMessage: MessageTemplate = {
  id: -1,
  display_name: text('', '', ''),
  subject: text('', '', ''),
  message: text('', '', ''),
  sms_message: text('', '', ''),
  rights: messageTemplates[0]?.rights ?? {},
};

/**
 * Describes a tag to the users who choose it. The value that a recipient gets isn't part of it.
 */
export interface MessageTag {
  /**
   * Without braces: "COMPANY" is written as {COMPANY} in a text. The spelling has to be the same
   * in both places.
   */
  name: string;
  /**
   * What users read in place of the technical name, in each language.
   */
  description: Text;
  /**
   * An extra hint for tags whose result needs explaining. Only HIRED_ON has one, about the way its
   * date is written.
   */
  info_message?: Text;
}

/**
 * The rest parameter has the types of text()'s own parameters, so a tag with a missing language
 * doesn't compile. The result has no info_message: HIRED_ON spreads it and adds one. With 8 tags
 * by name and 18 numbered ones, the list has 26.
 */
const tag = (name: string, ...description: Parameters<typeof text>): MessageTag => ({
  name,
  description: text(...description),
});

/** Tags for messages, more than fit on a page of the list from which users choose them. */
export const messageTags: MessageTag[] = [
  tag('FIRST_NAME', 'First name', 'Vorname', 'Prénom'),
  tag('LAST_NAME', 'Last name', 'Nachname', 'Nom'),
  tag('EMPLOYEE_ID', 'Number', 'Nummer', 'Numéro'),
  tag('EMAIL', 'Email address', 'E-Mail-Adresse', 'Adresse e-mail'),
  tag('COMPANY', 'Company', 'Firma', 'Entreprise'),
  tag('EMPLOYER', 'Employer', 'Arbeitgeber', 'Employeur'),
  tag('JOB', 'Job', 'Tätigkeit', 'Poste'),
  {
    ...tag('HIRED_ON', 'First day at work', 'Erster Arbeitstag', 'Premier jour de travail'),
    info_message: text(
      'Written the way that the recipient reads dates.',
      'In der Schreibweise, die der Empfänger gewohnt ist.',
      'Écrit selon les habitudes du destinataire.',
    ),
  },
  ...Array.from({ length: 18 }, (_, index) =>
    tag(
      `CUSTOM_FIELD_${index + 1}`,
      `Custom field ${index + 1}`,
      `Eigenes Feld ${index + 1}`,
      `Champ personnalisé ${index + 1}`,
    ),
  ),
];
