/*
 * Defines a menu action without `createAction`, since its entry is an `AdditionalSettingsButton`
 * and not a plain button. It therefore does its own checks for visibility and for a busy report.
 * Whether the settings are opened by `triggerAction` or from the menu entry, changes end in
 * `applySelectors`.
 */
import { openPart } from '../../../components/popups/openPart';
import { applySelectors } from '../../filters/applySelectors';
import { AdditionalSettingsButton } from '../../filters/specialSettings/AdditionalSettingsButton';
import {
  ADDITIONAL_SETTINGS_APPEARANCE,
  type AdditionalSettingsButtonProps,
} from '../../filters/specialSettings/AdditionalSettingsButtonProps';
import { findAdditionalSettings } from '../../filters/specialSettings/settingsTypes';
import { isBusy } from '../../model/ReportState';
import type { ReportAction } from './ReportAction';

/** Opens a report's additional settings. The label contains the number of active settings. */
export const additionalSettingsAction: ReportAction = {
  isVisible: ({ getState }) => findAdditionalSettings(getState().selectors) !== undefined,
  isDisabled: ({ getState }) => isBusy(getState()),
  triggerAction: (report) =>
    void openPart(
      import('../../filters/specialSettings/openAdditionalSettings'),
      ({ openAdditionalSettings }) =>
        void openAdditionalSettings({
          // A function instead of a value, so that the settings are read when they are needed and
          // not fixed while the module loads.
          getSelectors: () => report.getState().selectors,
          onApply: (selectors) => applySelectors(report, selectors),
        }),
    ),
  buildItem(report) {
    // `buildItem` has to return `undefined` for a report without additional settings, because the
    // menu relies on this to skip the entry.
    if (!additionalSettingsAction.isVisible?.(report)) return undefined;
    const button: AdditionalSettingsButtonProps = {
      appearance: ADDITIONAL_SETTINGS_APPEARANCE.MenuButton,
      selectors: report.getState().selectors,
      // Receives the report itself, not the selectors captured above, so applying works on the
      // report's current state.
      onApply: (selectors) => applySelectors(report, selectors),
      disabled: additionalSettingsAction.isDisabled(report),
    };
    return {
      component: AdditionalSettingsButton,
      props: { key: 'ADDITIONAL_SETTINGS', ...button },
    };
  },
};
