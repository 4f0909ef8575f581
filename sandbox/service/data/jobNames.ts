import { text } from './languages';
import { nameIt } from './readersLanguage';

const NAMES = [
  text('Warehouse operative', 'Lagerarbeit', 'Agent d’entrepôt'),
  text('Forklift driver', 'Staplerfahren', 'Cariste'),
  text('Crane mechanic', 'Kranmechanik', 'Mécanicien de grue'),
  text('Payroll specialist', 'Lohnbüro', 'Spécialiste paie'),
  text('Buyer', 'Einkauf', 'Achats'),
  text('Electrician', 'Elektrik', 'Électricien'),
  text('Team lead', 'Teamleitung', 'Responsable d’équipe'),
  text('Planner', 'Planung', 'Planification'),
  text('Safety officer', 'Arbeitsschutz', 'Sécurité au travail'),
  text('Sales & service', 'Vertrieb', 'Vente & service'),
  text('Controller', 'Controlling', 'Contrôle de gestion'),
];

export type Job = {
  id: number;
  /** In the reader's language. */
  readonly display_name: string;
};

export const allJobs = NAMES.map(
  (names, index): Job => ({
    id: index + 1,
    get display_name() {
      return nameIt(names);
    },
  }),
);

/** What a job is called in the code, whoever reads it. */
export const getJobKey = ({ id }: Pick<Job, 'id'>) => NAMES[id - 1]?.en ?? '';
