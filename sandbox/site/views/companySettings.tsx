/*
 * Provides the company settings, looked up as `home` within this module.
 */
import { CompanySettingsPage } from '../pages/settings/CompanySettingsPage';
import { sitePage } from './sitePage';

export const home = sitePage(<CompanySettingsPage />);
