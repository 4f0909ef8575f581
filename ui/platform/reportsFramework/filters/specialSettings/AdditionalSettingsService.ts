import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { isAdditionalSettingsType, SETTINGS_FORMS } from './settingsForms';

type Selectors = readonly ReportSelector[];

const getSelector = (selectors: Selectors) =>
  selectors.find(({ type }) => isAdditionalSettingsType(type));

const getAdditionalSelectorType = (selectors: Selectors) => {
  const type = getSelector(selectors)?.type;
  return type !== undefined && isAdditionalSettingsType(type) ? type : null;
};

/** Finds the settings of a special report among its parameters. The first ones count. */
export const AdditionalSettingsService = {
  getSelector,
  getAdditionalSelectorType,

  /** The form, whose code comes when it is first opened. */
  async getSettingsContent(selectors: Selectors) {
    const type = getAdditionalSelectorType(selectors);
    if (!type) return undefined;
    const { settingsContainers } = await import('./settingsContainers');
    return settingsContainers[type];
  },

  /** How many settings are active. */
  countSettings(selectors: Selectors) {
    const selector = getSelector(selectors);
    const type = getAdditionalSelectorType(selectors);
    if (!selector || !type) return 0;
    return SETTINGS_FORMS[type].sections.reduce((sum, { count }) => sum + count(selector), 0);
  },
};
