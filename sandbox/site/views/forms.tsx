/*
 * Wraps the forms page as the view for routes ending in `forms`.
 */
import { FormsPage } from '../pages/forms/FormsPage';
import { sitePage } from './sitePage';

export const forms = sitePage(<FormsPage />);
