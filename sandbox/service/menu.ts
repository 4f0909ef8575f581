import type { Request } from 'express';
import { languageOf } from './data/languages';
import { employeeMenu, type MenuItem, managerMenu, settingsMenu } from './data/navigation';
import { settingsOf } from './data/users';
import { getSignedIn } from './people';
import type { Service } from './Service';

/** What the signed-in person can open. */
export function readMenu(service: Service, request: Request) {
  const { isManager, isAdministrator } = settingsOf(getSignedIn(service, request));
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

/** By this id letters remember the menu entry that they lead to. */
export const getExternalId = ({ url }: Pick<MenuItem, 'url'>) => String(1001 + routes.indexOf(url));

/** The pages that a letter can lead to: those that its writer can open. */
export function listLinkedPages(service: Service, request: Request) {
  const { employee, manager, settings } = readMenu(service, request);
  const language = languageOf(request);
  return [...employee, ...manager, ...settings].flatMap(listPages).map((page) => {
    const name = page.label[language];
    return { id: getExternalId(page), name, display_name: name };
  });
}

const listPages = (item: MenuItem): MenuItem[] => item.children?.flatMap(listPages) ?? [item];
