/*
 * Provides the company's documents page, which the client looks up as `documentUpload`.
 */
import { CompanyDocumentsPage } from '../pages/settings/CompanyDocumentsPage';
import { sitePage } from './sitePage';

export const documentUpload = sitePage(<CompanyDocumentsPage />);
