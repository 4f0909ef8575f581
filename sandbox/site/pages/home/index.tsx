/*
 * Wraps the start page with `sitePage` and exports the result as `home`.
 */
import { sitePage } from '../../parts/sitePage';
import { HomePage } from './HomePage';

export const home = sitePage(<HomePage />);
