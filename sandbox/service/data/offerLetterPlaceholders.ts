/*
 * Lists the placeholders for offer letters, each with a stable id and with a group and description
 * in three languages.
 */
import { type Text, text } from './languages';

interface Placeholder {
  id: string;
  type: Text;
  description: Text;
}

/**
 * Rows of a group share one object, so a changed wording reaches all of them.
 */
const APPLICANT = text('Applicant', 'Bewerber', 'Candidat');
const JOB = text('Job', 'Stelle', 'Poste');

/**
 * The ids stay the same in every language; only type and description are translated.
 */
export const offerLetterPlaceholders: Placeholder[] = [
  {
    id: 'APPLICANT_NAME',
    type: APPLICANT,
    description: text('Full name', 'Ganzer Name', 'Nom complet'),
  },
  {
    id: 'APPLICANT_ADDRESS',
    type: APPLICANT,
    description: text('Address', 'Adresse', 'Adresse'),
  },
  { id: 'JOB_TITLE', type: JOB, description: text('Title', 'Bezeichnung', 'Intitulé') },
  { id: 'START_DATE', type: JOB, description: text('First day', 'Erster Tag', 'Premier jour') },
  {
    id: 'SALARY',
    type: JOB,
    description: text('Pay for a year', 'Jahresgehalt', 'Salaire annuel'),
  },
];
