/*
 * Wraps the new employee page as the view for `newEmployee` routes.
 */
import { NewEmployeePage } from '../pages/newEmployee/NewEmployeePage';
import { sitePage } from './sitePage';

export const newEmployee = sitePage(<NewEmployeePage />);
