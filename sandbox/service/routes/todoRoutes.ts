import { type Request, Router } from 'express';
import { type Language, languageOf } from '../data/languages';
import { createTodoItems, type TodoItem } from '../data/todo';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { findForgottenDay } from '../timesheet';

/** What waits for the signed-in person, by list, and how much of it. */
export function todoRoutes(service: Service) {
  const router = Router();

  const readItems = (request: Request) => {
    const employee = getSignedIn(service, request);
    const { isManager } = settingsOf(employee);
    const items =
      service.data.todoItems.get(employee.account_id) ??
      createTodoItems().filter(({ isForManagers }) => isManager || !isForManagers);
    service.data.todoItems.set(employee.account_id, items);
    return items;
  };

  router.get('/ui/todo/:list', (request, response) => {
    const isForgotten = Boolean(findForgottenDay(service, request));
    const current = readItems(request).filter(
      ({ isAboutForgottenDay }) => !isAboutForgottenDay || isForgotten,
    );
    const items = listOpenItems(current, request.params.list, languageOf(request));
    response.json({ items, _total_count: items.length });
  });

  router.post('/ui/todo/:list/:id/done', (request, response) => {
    const item = readItems(request).find(({ id }) => id === Number(request.params.id));
    if (!item) throw notFound(`The task ${request.params.id}`);
    item.isDone = true;
    response.json({ id: item.id });
  });

  /** By the type that the menu names. */
  router.get('/ui/navigation/counters', (request, response) => {
    response.json({ TODO: listOpenItems(readItems(request), 'todoList', 'en').length });
  });
  return router;
}

function listOpenItems(items: TodoItem[], list: string, language: Language) {
  return items
    .filter((item) => item.list === list && !item.isDone)
    .map(({ id, icon, isUrgent = false, title, detail, action }) => ({
      id,
      icon,
      urgent: isUrgent,
      title: title[language],
      detail: detail[language],
      action: action && { label: action.label[language], url: action.url },
    }));
}
