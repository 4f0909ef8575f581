/*
 * Wraps `PeoplePage` with `sitePage` and exports the result as `people`.
 */
import { sitePage } from '../../parts/sitePage';
import { PeoplePage } from './PeoplePage';

export const people = sitePage(<PeoplePage />);
