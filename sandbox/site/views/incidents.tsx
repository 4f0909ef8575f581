/*
 * Wraps the incidents page as the view for routes ending in `incidents`.
 */
import { IncidentsPage } from '../pages/incidents/IncidentsPage';
import { sitePage } from './sitePage';

export const incidents = sitePage(<IncidentsPage />);
