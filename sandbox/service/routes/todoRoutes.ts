/*
 * Serves the to-do lists over three routes: one returns a list, one marks a task as done, and one
 * counts tasks for the menu. All three go through readItems, which loads the account's stored
 * items, refreshes texts that depend on current data, drops items whose condition no longer holds
 * and puts a task for an unopened letter first. listOpenItems then narrows the result to one list,
 * leaves out finished tasks and picks a language. The stored items are mutable state that requests
 * share: reading rewrites titles, and finishing a task sets a flag.
 */
import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { nameOfEmployee } from '../data/employees';
import { type Language, languageOf, text } from '../data/languages';
import type { Letter } from '../data/letters';
import { getPayday, getPayroll } from '../data/payrolls';
import {
  createLetterTask,
  createTodoItems,
  type TodoItem,
  type TodoSubject,
  tellPendingTimeOff,
  tellWithoutBankAccount,
} from '../data/todo';
import { settingsOf } from '../data/users';
import { countWeeks, getForgottenDay } from '../data/workdays';
import { formatDay, SHORT_DAY } from '../dayFormats';
import { listLetters } from '../letters';
import { employeesOf, getEmployee, getLocalTime, getSignedIn } from '../people';
import { hasHoursToApprove } from '../readTeamHours';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { needsRecalculation } from '../startJob';
import { getTimeOffRequests } from '../timeOff';
import { listForgottenDays } from '../timesheet';

/** The user's tasks, messages and alerts, and how many there are. */
export function todoRoutes(service: Service) {
  const router = Router();

  const readItems = (request: Request) => {
    const employee = getSignedIn(service, request);
    const { isManager } = settingsOf(employee);
    // The items are created on an account's first request and reused afterwards, because isDone
    // lives on these objects. The filter for managers therefore runs only at creation.
    const items =
      service.data.todoItems.get(employee.account_id) ??
      createTodoItems(findDays(service, request)).filter(
        ({ isForManagers }) => isManager || !isForManagers,
      );
    service.data.todoItems.set(employee.account_id, items);
    const forgottenDay = getForgottenDay(getLocalTime(service, request).toPlainDate()).toString();
    const unpaid = countWithoutBankAccount(service, request);
    const pending = isManager ? listPendingTimeOff(service, request) : [];
    // Changes the stored items in place. Without pending requests the time-off item keeps its old
    // text, but isOpen hides it then.
    for (const item of items) {
      if (item.about === 'bankAccounts') item.title = tellWithoutBankAccount(unpaid);
      if (item.about === 'timeOff' && pending[0]) {
        const day = Temporal.PlainDate.from(pending[0].from);
        Object.assign(item, tellPendingTimeOff(pending.length, tell(day)));
      }
    }
    const isOpen: Record<TodoSubject, boolean> = {
      forgottenDay: listForgottenDays(service, request).some(({ date }) => date === forgottenDay),
      form: !Object.keys(service.data.filledForms.get(employee.account_id)?.signatures ?? {})
        .length,
      recalculation: needsRecalculation(service, request),
      bankAccounts: unpaid > 0,
      timeOff: pending.length > 0,
      teamHours: isManager && hasHoursToApprove(service, request),
    };
    // Items without a subject pass, and stay until the user finishes them. The others also vanish
    // once their condition turns false.
    const openItems = items.filter(({ about }) => !about || isOpen[about]);
    const letter = listLetters(service, request).find(
      ({ openedBy }) => !openedBy.has(employee.account_id),
    );
    // The letter's task is built anew for each request and isn't among the stored items. The next
    // unopened letter follows once this one is opened.
    return letter ? [createTaskFor(service, request, letter), ...openItems] : openItems;
  };

  router.get('/ui/todo/:list', (request, response) => {
    const items = listOpenItems(readItems(request), request.params.list, languageOf(request));
    response.json({ items, _total_count: items.length });
  });

  router.post('/ui/todo/:list/:id/done', (request, response) => {
    const item = readItems(request).find(({ id }) => id === Number(request.params.id));
    if (!item) throw notFound(`The task ${request.params.id}`);
    // A flag on a letter's task would be lost with the next request, so the letter itself
    // remembers who opened it.
    if (item.letter) item.letter.openedBy.add(getSignedIn(service, request).account_id);
    else item.isDone = true;
    response.json({ id: item.id });
  });

  /** How many tasks wait for the user, by the counter types that the menu's items name. */
  router.get('/ui/navigation/counters', (request, response) => {
    // The language has no effect here, since only the number of items is used.
    response.json({ TODO: listOpenItems(readItems(request), 'todoList', 'en').length });
  });
  return router;
}

/** Counts the company's current employees who have no bank account. */
const countWithoutBankAccount = (service: Service, request: Request) =>
  employeesOf(service, service.sessions.require(request)).filter(
    ({ hasBankAccount, isTerminated }) => !hasBankAccount && !isTerminated,
  ).length;

/** The requests for time off that the user can approve, beginning with the earliest days off. */
function listPendingTimeOff(service: Service, request: Request) {
  const manager = getSignedIn(service, request);
  const today = getLocalTime(service, request).toPlainDate();
  // The manager is excluded by object identity, which requires getSignedIn and employeesOf to
  // return the same object for a person. Comparing the ISO dates as text sorts them by time:
  // "2025-03-09" comes before "2025-03-10".
  return employeesOf(service, service.sessions.require(request))
    .filter((person) => person !== manager)
    .flatMap((person) => getTimeOffRequests(service, person, today))
    .filter(({ status }) => status === 'PENDING')
    .sort((a, b) => a.from.localeCompare(b.from));
}

/**
 * Formats the day in all three languages at once, because items are stored before the reader's
 * language is known.
 */
const tell = (day: Temporal.PlainDate, options: Intl.DateTimeFormatOptions = SHORT_DAY) =>
  text(formatDay(day, 'en', options), formatDay(day, 'de', options), formatDay(day, 'fr', options));

/** The task to read a letter that the user hasn't opened yet. */
function createTaskFor(service: Service, request: Request, letter: Letter) {
  const moment = Temporal.Instant.from(letter.changed_at);
  // The local time zone decides the day: 23:30 UTC already belongs to the next day at UTC+1.
  const day = getLocalTime(service, request, undefined, moment).toPlainDate();
  return createLetterTask(letter, nameOfEmployee(getEmployee(service, letter.author)), tell(day));
}

/** Formats the days that the user's tasks, messages and alerts mention, counted from today. */
function findDays(service: Service, request: Request) {
  const today = getLocalTime(service, request).toPlainDate();
  // dayOfWeek runs from 1 for Monday to 7 for Sunday, so going back that many days reaches the
  // last Sunday before today: 3 days on a Wednesday, 7 on a Sunday.
  return {
    tellDay: (daysAgo: number) => tell(today.subtract({ days: daysAgo })),
    forgottenDay: tell(getForgottenDay(today)),
    weekEndedDaysAgo: today.dayOfWeek,
    payday: tell(Temporal.PlainDate.from(getPayday(getPayroll(countWeeks(today)))), {
      weekday: 'long',
      day: 'numeric',
      month: 'long',
    }),
  };
}

function listOpenItems(items: TodoItem[], list: string, language: Language) {
  return items
    .filter((item) => item.list === list && !item.isDone)
    .map(({ id, icon, isUrgent = false, title, detail, action, letter, about }) => ({
      id,
      letter_id: letter?.id,
      icon,
      urgent: isUrgent,
      ends_by_itself: about !== undefined,
      title: title[language],
      detail: detail[language],
      action: action && { label: action.label[language], url: action.url },
    }));
}
