/*
 * Serves four routes: three share one page, whose `list` must name the list to show, and
 * checklists have their own.
 */
import { ChecklistsPage } from '../pages/todo/ChecklistsPage';
import { TodoPage } from '../pages/todo/TodoPage';
import { sitePage } from './sitePage';

export const todoList = sitePage(<TodoPage list="todoList" />);
export const mailbox = sitePage(<TodoPage list="mailbox" />);
export const palloAlerts = sitePage(<TodoPage list="palloAlerts" />);
export const checklists = sitePage(<ChecklistsPage />);
