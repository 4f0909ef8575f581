/*
 * Provides the page of one assignment for routes ending in `assignment`.
 */
import { AssignmentPage } from '../pages/assignments/AssignmentPage';
import { sitePage } from './sitePage';

export const assignment = sitePage(<AssignmentPage />);
