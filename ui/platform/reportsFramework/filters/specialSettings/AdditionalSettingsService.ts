import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { SETTINGS_FORMS } from './settingsForms';
import { findAdditionalSettings, isAdditionalSettingsType } from './settingsTypes';

type Selectors = readonly ReportSelector[];

const getAdditionalSelectorType = (selectors: Selectors) => {
  const type = findAdditionalSettings(selectors)?.type;
  return type !== undefined && isAdditionalSettingsType(type) ? type : null;
};

/**
 * Some reports have additional settings, such as a font size, in a form of their own. They are stored as a
 * parameter of the report. If there are several, the first one applies.
 */
export const AdditionalSettingsService = {
  getSelector: findAdditionalSettings,
  getAdditionalSelectorType,

  /** Loads the form for a report's additional settings. */
  async getSettingsContent(selectors: Selectors) {
    const type = getAdditionalSelectorType(selectors);
    if (!type) return undefined;
    const { settingsContainers } = await import('./settingsContainers');
    return settingsContainers[type];
  },

  /** The number of a report's additional settings that are active. */
  countSettings(selectors: Selectors) {
    const selector = findAdditionalSettings(selectors);
    const type = getAdditionalSelectorType(selectors);
    if (!selector || !type) return 0;
    return SETTINGS_FORMS[type].sections.reduce((sum, { count }) => sum + count(selector), 0);
  },
};
