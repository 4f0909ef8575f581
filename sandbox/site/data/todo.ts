import { loadCounters } from './counters';
import { read, siteService } from './siteService';

export interface TodoItem {
  id: number;
  icon: string;
  urgent: boolean;
  title: string;
  detail: string;
  /** Where the person deals with it. */
  action?: { label: string; url: string };
}

export interface TodoItems {
  items: TodoItem[];
}

export type TodoList = 'todoList' | 'mailbox' | 'palloAlerts' | 'checklists';

export const loadTodo = (list: TodoList) => read<TodoItems>(`/ui/todo/${list}`, { items: [{}] });

export async function finishTodo(list: TodoList, id: number): Promise<Partial<TodoItems>> {
  // Also when its answer is lost.
  await siteService.post(`/ui/todo/${list}/${id}/done`).finally(loadCounters);
  return {};
}
