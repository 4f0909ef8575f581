/*
 * Describes an employee's record as a tree of nodes from which the client draws a form. The caller
 * passes the values, the user's rights and a language; two local helpers turn field and section
 * names into nodes, taking labels from the tables at the end. Those names tie everything together:
 * a field's name selects its value and its label. Nothing is stored, so the form has to be built
 * again after a change of values, rights or language.
 */
import type { FieldNode, FormNode, PageModelNode } from '../../../ui/platform/forms/pageModel';
import type { UiType } from '../../../ui/platform/forms/UiType';
import { type Language, speak, type Text, text } from './languages';

/** The depot where an employee works from a given day. */
export interface DatedDepot {
  /**
   * The depots listed below are numbered from 1.
   */
  id: number | null;
  display_name?: Text;
  /** The day from which the employee works at this depot, one of the company's sites: YYYY-MM-DD. */
  effective_from: string;
}

/**
 * The order matters twice: it determines the ids, and the sample data for employees assigns a
 * start date to each depot by position.
 */
export const depots = [
  text('North gate', 'Nordtor', 'Porte nord'),
  text('Harbor', 'Hafen', 'Port'),
  text('Rail yard', 'Güterbahnhof', 'Gare de triage'),
].map((display_name, index) => ({ id: index + 1, display_name }));

/** The values of an employee's record, by field name. */
export type ProfileValues = Record<keyof typeof PROFILE_LABELS, unknown>;

/**
 * The rights affect only the hire date, the depot and the identity numbers. The other fields are
 * editable or fixed for everyone.
 */
interface ProfileRights {
  /** Whether the user can change the fields about work, such as the hire date. */
  canEditWork: boolean;
  /** The settings of the field with the identity numbers. */
  idSettings: Record<string, unknown>;
}

/** The form that shows an employee's whole record. */
export function buildProfileForm(
  values: ProfileValues,
  { canEditWork, idSettings }: ProfileRights,
  language: Language,
): FormNode {
  // A field that can't be edited is also marked as excluded from the payload, so the two flags
  // agree unless a caller sets the second one itself. Editability is taken out of the options
  // first because both flags derive from it. The remaining options are spread last and can
  // therefore override the label or the visibility. For a user without rights to work data, the
  // depot gets isEditable false and isExcludeFromPayload true.
  const field = (
    name: keyof typeof PROFILE_LABELS,
    uiType: UiType,
    { isEditable = true, ...display }: FieldNode['_display'] = {},
  ): FieldNode => ({
    type: 'field',
    name,
    value: values[name],
    _display: {
      uiType,
      label: PROFILE_LABELS[name][language],
      isVisible: true,
      isEnabled: true,
      isEditable,
      isExcludeFromPayload: !isEditable,
      ...display,
    },
  });
  // Wraps fields in a titled group that starts expanded. The children keep the order of the
  // arguments.
  const section = (name: keyof typeof SECTIONS, ...children: PageModelNode[]): PageModelNode => ({
    type: 'widget',
    name,
    children,
    _display: { label: SECTIONS[name][language], isVisible: true, isExpanded: true },
  });
  // Shared by the fields that nobody can edit here. The hire date differs: it is editable and
  // required together, so a user who can't change it isn't asked for it either.
  const fixed = { isEditable: false };
  // The documents come last and are built by hand, since they are a report that is loaded from a
  // URI and not a group of fields.
  return {
    type: 'form',
    isValidateOnChange: true,
    children: [
      section(
        'person',
        field('first_name', 'text-input', { isRequired: true }),
        field('last_name', 'text-input'),
        field('email', 'text-input', { isRequired: true }),
        field('birth_date', 'datepicker'),
      ),
      section(
        'address',
        field('address', 'address', { isRequired: true, isWide: true, uiTypeProps: { layout: 2 } }),
      ),
      section('phones', field('phones', 'phone_number', { isWide: true })),
      section(
        'numbers',
        field('national_id_numbers', 'national-id-numbers', {
          isWide: true,
          uiTypeProps: idSettings,
        }),
      ),
      section(
        'work',
        field('job', 'text-input', fixed),
        field('employer', 'text-input', fixed),
        field('employee_id', 'text-input', fixed),
        field('username', 'text-input', fixed),
        field('hired_on', 'datepicker', { isEditable: canEditWork, isRequired: canEditWork }),
        field('depot', 'ttoc_lookup', {
          isEditable: canEditWork,
          uiTypeProps: { depots: speak(depots, language) },
        }),
      ),
      section('history', field('jobs', 'simple-effective-dated-field', { ...fixed, isWide: true })),
      {
        type: 'report_widget',
        name: 'documents',
        _display: {
          label: SECTIONS.documents[language],
          isVisible: true,
          uiTypeProps: { reportURI: '/employee/documents/OwnDocuments' },
        },
      },
    ],
  };
}

/**
 * Both tables stand below the function that reads them. This works because it reads them only when
 * called, which must not happen before the module has loaded. Checking with "satisfies" keeps the
 * exact keys, so a misspelled section name fails to compile.
 */
const SECTIONS = {
  person: text('Name and contact', 'Name und Kontakt', 'Nom et contact'),
  address: text('Home address', 'Privatanschrift', 'Adresse personnelle'),
  phones: text('Phones', 'Telefonnummern', 'Téléphones'),
  numbers: text('Identity numbers', 'Ausweis- und Steuernummern', 'Numéros d’identité'),
  work: text('Work', 'Arbeit', 'Travail'),
  history: text('Job history', 'Werdegang', 'Parcours'),
  documents: text('Documents', 'Dokumente', 'Documents'),
} satisfies Record<string, Text>;

/**
 * The keys also define the type of the record's values. A label added here obliges callers to
 * supply a value of that name, but the field appears only once it is placed in a section above.
 */
export const PROFILE_LABELS = {
  first_name: text('First name', 'Vorname', 'Prénom'),
  last_name: text('Last name', 'Nachname', 'Nom'),
  email: text('Work email', 'Geschäftliche E-Mail', 'E-mail professionnel'),
  birth_date: text('Date of birth', 'Geburtsdatum', 'Date de naissance'),
  address: text('Home address', 'Privatanschrift', 'Adresse personnelle'),
  phones: text('Phones', 'Telefonnummern', 'Téléphones'),
  national_id_numbers: text('Identity numbers', 'Ausweis- und Steuernummern', 'Numéros d’identité'),
  employee_id: text('Employee number', 'Personalnummer', 'Matricule'),
  username: text('User name', 'Benutzername', 'Nom d’utilisateur'),
  employer: text('Employer', 'Arbeitgeber', 'Employeur'),
  job: text('Job', 'Tätigkeit', 'Poste'),
  hired_on: text('Hired on', 'Eingestellt am', 'Date d’embauche'),
  depot: text('Depot', 'Depot', 'Dépôt'),
  jobs: text('Job', 'Tätigkeit', 'Poste'),
} satisfies Record<string, Text>;
