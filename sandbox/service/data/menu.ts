import type { Request } from 'express';
import type { Employee } from './employees';
import { languageOf } from './languages';
import { employeeMenu, type MenuItem, managerMenu, settingsMenu } from './navigation';
import { settingsOf } from './users';

/** The menus with the pages that a user can open. */
export function readMenu(person: Employee) {
  const { isManager, isAdministrator } = settingsOf(person);
  return {
    employee: employeeMenu,
    manager: isManager ? managerMenu : [],
    settings: isAdministrator ? settingsMenu : [],
  };
}

const listRoutes = ({ url, children = [] }: MenuItem): string[] => [
  url,
  ...children.flatMap(listRoutes),
];
const routes = [...employeeMenu, ...managerMenu, ...settingsMenu].flatMap(listRoutes);

/** The id by which letters to all colleagues link to the page of a menu entry. */
export const getExternalId = ({ url }: Pick<MenuItem, 'url'>) => String(1001 + routes.indexOf(url));

/** The pages to which a letter can link: those that its author can open. */
export function listLinkedPages({ person }: { person: Employee }, request: Request) {
  const { employee, manager, settings } = readMenu(person);
  const language = languageOf(request);
  return [...employee, ...manager, ...settings].flatMap(listPages).map((page) => {
    const name = page.label[language];
    return { id: getExternalId(page), name, display_name: name };
  });
}

const listPages = (item: MenuItem): MenuItem[] => item.children?.flatMap(listPages) ?? [item];
