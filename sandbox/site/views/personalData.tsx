/*
 * Provides the personal data page for routes whose last part is `personal`.
 */
import { PersonalDataPage } from '../pages/profile/PersonalDataPage';
import { sitePage } from './sitePage';

export const personal = sitePage(<PersonalDataPage />);
