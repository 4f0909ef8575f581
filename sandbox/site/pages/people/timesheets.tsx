/*
 * Exports `RecalculationPage`, wrapped with `sitePage`, under the name `timesheets`.
 */
import { sitePage } from '../../parts/sitePage';
import { RecalculationPage } from './RecalculationPage';

export const timesheets = sitePage(<RecalculationPage />);
