/*
 * Provides the completed reports for routes whose last part is `myCompleted`.
 */
import { CompletedReportsPage } from '../pages/reports/CompletedReportsPage';
import { sitePage } from './sitePage';

export const myCompleted = sitePage(<CompletedReportsPage />);
