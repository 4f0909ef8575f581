/*
 * Provides the start page as `home`, and lists in `reads`, without calling them, three functions
 * that load data.
 */
import { loadTimeOff, loadWeek } from '../data/time';
import { loadOwnTodo } from '../data/todo';
import { HomePage } from '../pages/home/HomePage';
import { sitePage } from './sitePage';

export const home = sitePage(<HomePage />);
export const reads = [loadOwnTodo, loadWeek, loadTimeOff];
