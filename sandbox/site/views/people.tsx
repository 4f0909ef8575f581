/*
 * Wraps the people page as the view for routes ending in `people`.
 */
import { PeoplePage } from '../pages/people/PeoplePage';
import { sitePage } from './sitePage';

export const people = sitePage(<PeoplePage />);
