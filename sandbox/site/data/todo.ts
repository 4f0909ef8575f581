import { loadCounters } from './counters';
import { readList, siteService } from './siteService';

export interface TodoItem {
  id: number;
  /** The letter that the task asks the user to read. */
  letter_id?: number;
  icon: string;
  urgent: boolean;
  /** Whether the service itself sees when the task is done, such as when a form was signed. */
  ends_by_itself?: boolean;
  title: string;
  detail: string;
  /** A link to the page where the user deals with the task, message or alert. */
  action?: { label: string; url: string };
}

export interface TodoItems {
  items: TodoItem[];
}

export type TodoList = 'todoList' | 'mailbox' | 'palloAlerts';

export const loadTodo = (list: TodoList) =>
  readList<TodoItems>(`/ui/todo/${list}`, { items: [{}] });
export const loadOwnTodo = () => loadTodo('todoList');

export const finishTodo = (list: TodoList, id: number): Promise<Partial<TodoItems>> =>
  siteService
    .confirm<Partial<TodoItems & Pick<TodoItem, 'id'>>>(
      siteService.post(`/ui/todo/${list}/${id}/done`),
      {
        sample: { id },
        readAnew: () => loadTodo(list),
        isSaved: ({ items }) => !items?.some((item) => item.id === id),
      },
    )
    // Loads the menu's counters again, which may have changed even if the response is lost.
    .finally(loadCounters);
