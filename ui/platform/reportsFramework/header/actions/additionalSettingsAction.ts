import {
  ADDITIONAL_SETTINGS_APPEARANCE,
  AdditionalSettingsButton,
  type AdditionalSettingsButtonProps,
} from '../../filters/specialSettings/AdditionalSettingsButton';
import { AdditionalSettingsService } from '../../filters/specialSettings/AdditionalSettingsService';
import { openAdditionalSettings } from '../../filters/specialSettings/openAdditionalSettings';
import { type ActionProps, isBusy, type ReportAction } from './ReportAction';

type SettingsProps = ActionProps<'selectors' | 'onApplySelectors'>;

const isVisible = ({ selectors = [] }: Partial<SettingsProps>) =>
  AdditionalSettingsService.getSelector(selectors) !== undefined;

/** The settings of a special report, with the number of those that are active. */
export const additionalSettingsAction: ReportAction<SettingsProps> = {
  isVisible,
  isDisabled: isBusy,
  triggerAction: ({ selectors, onApplySelectors }) =>
    void openAdditionalSettings({ getSelectors: () => selectors, onApply: onApplySelectors }),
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
