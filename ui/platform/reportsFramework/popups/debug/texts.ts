/*
 * Registers the texts of the debug popups, which import this module for that effect and look them
 * up through `localize`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { close: 'Close' },
  core: { info: 'Information' },
  reports: {
    backendType: 'Back-end type',
    dbPoolUsed: 'DB pool used',
    reportId: 'Report ID',
    reportLocation: 'Report location',
    sqlQuery: 'SQL queries',
    timeoutSettingUsed: 'Timeout setting used',
  },
});
