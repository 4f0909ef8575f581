import { sitePage } from '../../parts/sitePage';
import { TodoPage } from './TodoPage';

export const todoList = sitePage(<TodoPage list="todoList" />);
export const mailbox = sitePage(<TodoPage list="mailbox" />);
export const palloAlerts = sitePage(<TodoPage list="palloAlerts" />);
export const checklists = sitePage(<TodoPage list="checklists" />);
