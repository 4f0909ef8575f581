/*
 * Defines the three menus as trees of pages. The function readMenu gives the first to everybody
 * and the others by role. For links in letters, menu.ts numbers all entries of the three menus in
 * a row, each parent before its children, counting from 1001. The order here is therefore part of
 * those ids: an entry that is inserted, moved or removed changes the ids of all entries after it,
 * and links in existing letters would lead to other pages.
 */
import { type Text, text } from './languages';

/**
 * A menu entry. An entry with children opens one of them. The phone app hides entries without visible
 * children, so a page that stands alone is the only child of its entry.
 */
export interface MenuItem {
  /**
   * Has to be unique across all three menus, because getExternalId uses the first match. The URL
   * of a child begins with that of its parent.
   */
  url: string;
  /**
   * Needs all three languages, as the list of linked pages picks one by the language of the
   * request.
   */
  label: Text;
  /**
   * Leave it out for a page instead of setting an empty array: listPages takes an entry without
   * the field as a page, but an entry with [] yields nothing and would be missing from the pages
   * to which letters can link.
   */
  children?: MenuItem[];
  /**
   * The full URL of the child that opens first. In these menus, it is the first child of each
   * entry that has children, so keep the two in step when you reorder them.
   */
  defaultURL?: string;
  /** Whether the page is too wide or too heavy for the phone app. */
  isDesktopOnly?: boolean;
  /**
   * Set only for "time/timesheet", the one entry below the top level that has children itself.
   */
  context?: boolean;
  counter?: { type: string };
}

/**
 * Numbered first, with 1001 to 1018, so a new entry here also shifts the ids in the other two
 * menus. The timesheet has a level more than the rest: "time" opens "time/timesheet", whose own
 * default is "time/timesheet/timesheets". Letters can only link to the last of these, 1014,
 * because entries with children aren't listed as pages.
 */
export const employeeMenu: MenuItem[] = [
  {
    url: 'dashboard',
    label: text('Home', 'Start', 'Accueil'),
    defaultURL: 'dashboard/home',
    children: [{ url: 'dashboard/home', label: text('Home', 'Start', 'Accueil') }],
  },
  {
    url: 'assistant',
    label: text('Assistant', 'Assistent', 'Assistant'),
    defaultURL: 'assistant/chat',
    children: [{ url: 'assistant/chat', label: text('Assistant', 'Assistent', 'Assistant') }],
  },
  {
    url: 'todo',
    label: text('To do', 'Aufgaben', 'À faire'),
    defaultURL: 'todo/todoList',
    counter: { type: 'TODO' },
    children: [
      { url: 'todo/todoList', label: text('Tasks', 'Offene Aufgaben', 'Tâches') },
      { url: 'todo/mailbox', label: text('Messages', 'Nachrichten', 'Messages') },
      { url: 'todo/letters', label: text('Letters', 'Mitteilungen', 'Lettres') },
      { url: 'todo/palloAlerts', label: text('Alerts', 'Hinweise', 'Alertes') },
      { url: 'todo/forms', label: text('Forms', 'Formulare', 'Formulaires') },
      { url: 'todo/checklists', label: text('Checklists', 'Checklisten', 'Listes de contrôle') },
    ],
  },
  {
    url: 'time',
    label: text('My time', 'Meine Zeit', 'Mon temps'),
    defaultURL: 'time/timesheet',
    children: [
      {
        url: 'time/timesheet',
        label: text('Timesheet', 'Stundenzettel', 'Feuille de temps'),
        defaultURL: 'time/timesheet/timesheets',
        context: true,
        children: [
          {
            url: 'time/timesheet/timesheets',
            label: text('Timesheet', 'Stundenzettel', 'Feuille de temps'),
          },
        ],
      },
      { url: 'time/timeoff', label: text('Time off', 'Abwesenheiten', 'Congés') },
    ],
  },
  {
    url: 'employee',
    label: text('My account', 'Mein Konto', 'Mon compte'),
    defaultURL: 'employee/home',
    children: [
      { url: 'employee/home', label: text('My profile', 'Mein Profil', 'Mon profil') },
      { url: 'employee/settings', label: text('Preferences', 'Einstellungen', 'Préférences') },
    ],
  },
];

/**
 * Empty for users who aren't managers. The ids are 1019 to 1033 whether or not a user sees the
 * menu, since the numbering covers all menus. Letters can link to the two pages for desktops as
 * well, because the list of linked pages doesn't look at isDesktopOnly.
 */
export const managerMenu: MenuItem[] = [
  {
    url: 'team',
    label: text('Team', 'Team', 'Équipe'),
    defaultURL: 'team/people',
    children: [
      { url: 'team/people', label: text('People', 'Personen', 'Personnes') },
      {
        url: 'team/assignments',
        label: text('Assignments', 'Einsätze', 'Affectations'),
      },
      {
        url: 'team/timeOffRequests',
        label: text('Time off requests', 'Abwesenheitsanträge', 'Demandes de congé'),
      },
      { url: 'team/hours', label: text('Hours', 'Stunden', 'Heures') },
      {
        url: 'team/timesheets',
        label: text('Recalculate hours', 'Stunden neu berechnen', 'Recalculer les heures'),
      },
      {
        url: 'team/requisition',
        label: text('Job requisition', 'Stellenanforderung', 'Demande de poste'),
      },
      { url: 'team/incidents', label: text('Incidents', 'Vorfälle', 'Incidents') },
    ],
  },
  {
    url: 'reports',
    label: text('Reports', 'Berichte', 'Rapports'),
    defaultURL: 'reports/overview',
    children: [
      { url: 'reports/overview', label: text('Overview', 'Überblick', 'Vue d’ensemble') },
      {
        url: 'reports/insights',
        label: text('Company growth', 'Firmenwachstum', 'Croissance de l’entreprise'),
        isDesktopOnly: true,
      },
      { url: 'reports/library', label: text('Library', 'Bibliothek', 'Bibliothèque') },
      { url: 'reports/charts', label: text('Charts', 'Diagramme', 'Graphiques') },
      {
        url: 'reports/explorer',
        label: text('Insights Explorer', 'Insights Explorer', 'Insights Explorer'),
        isDesktopOnly: true,
      },
      {
        url: 'reports/myCompleted',
        label: text('My completed reports', 'Meine fertigen Berichte', 'Mes rapports terminés'),
      },
    ],
  },
];

/**
 * Only for administrators. It is numbered last, from 1034 to 1038, so a page added at its very end
 * leaves all existing ids as they are. The page for documents is a direct child although its URL
 * has three parts: there is no entry for "settings/ourCompany".
 */
export const settingsMenu: MenuItem[] = [
  {
    url: 'settings',
    label: text('Company settings', 'Firmeneinstellungen', 'Paramètres de l’entreprise'),
    defaultURL: 'settings/home',
    children: [
      {
        url: 'settings/home',
        label: text('All settings', 'Alle Einstellungen', 'Tous les paramètres'),
      },
      {
        url: 'settings/costCenters',
        label: text('Cost centers', 'Kostenstellen', 'Centres de coûts'),
      },
      { url: 'settings/letters', label: text('Letters', 'Mitteilungen', 'Lettres') },
      {
        url: 'settings/ourCompany/documentUpload',
        label: text('Company documents', 'Firmendokumente', 'Documents de l’entreprise'),
      },
    ],
  },
];
