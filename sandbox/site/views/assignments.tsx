/*
 * Provides the page of all assignments for routes ending in `assignments`.
 */
import { AssignmentsPage } from '../pages/assignments/AssignmentsPage';
import { sitePage } from './sitePage';

export const assignments = sitePage(<AssignmentsPage />);
