/*
 * Wraps the hours page as the view for routes ending in `hours`.
 */
import { HoursPage } from '../pages/people/HoursPage';
import { sitePage } from './sitePage';

export const hours = sitePage(<HoursPage />);
