import { openPart } from '../../../components/popups/openPart';
import { AdditionalSettingsButton } from '../../filters/specialSettings/AdditionalSettingsButton';
import {
  ADDITIONAL_SETTINGS_APPEARANCE,
  type AdditionalSettingsButtonProps,
} from '../../filters/specialSettings/AdditionalSettingsButtonProps';
import { findAdditionalSettings } from '../../filters/specialSettings/settingsTypes';
import { type ActionProps, isBusy, type ReportAction } from './ReportAction';

type SettingsProps = ActionProps<'selectors' | 'onApplySelectors'>;

const isVisible = ({ selectors = [] }: Partial<SettingsProps>) =>
  findAdditionalSettings(selectors) !== undefined;

/** The settings of a special report, with the number of those that are active. */
export const additionalSettingsAction: ReportAction<SettingsProps> = {
  isVisible,
  isDisabled: isBusy,
  triggerAction: ({ selectors, onApplySelectors }) =>
    void openPart(
      import('../../filters/specialSettings/openAdditionalSettings'),
      ({ openAdditionalSettings }) =>
        void openAdditionalSettings({ getSelectors: () => selectors, onApply: onApplySelectors }),
    ),
  buildItem(props) {
    if (!isVisible(props)) return undefined;
    const button: AdditionalSettingsButtonProps = {
      appearance: ADDITIONAL_SETTINGS_APPEARANCE.MenuButton,
      selectors: props.selectors,
      onApply: props.onApplySelectors,
      disabled: isBusy(props),
    };
    return {
      component: AdditionalSettingsButton,
      props: { key: 'ADDITIONAL_SETTINGS', ...button },
    };
  },
};
