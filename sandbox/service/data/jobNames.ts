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
  /** The job's name in the language of the user who requests it. */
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

/** The English name of a job, which identifies it whatever the user's language. */
export const getJobKey = ({ id }: Pick<Job, 'id'>) => NAMES[id - 1]?.en ?? '';
