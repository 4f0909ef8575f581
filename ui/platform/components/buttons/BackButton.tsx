import { localize } from '@tovu/i18n';
import { BackButtonService, type BackFallback } from '../../core/navigators/BackButtonService';
import type { ModifiersValue } from '../../core/react/classNames';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import { hasNewLook } from '../../core/user/companyLook';
import { IconButton } from './IconButton';
import { withBackButtonState } from './withBackButtonState';
import './texts';

interface BackButtonProps {
  trackingId?: string;
  buttonClasses?: ModifiersValue;
  isDisabled?: boolean;
  /** The back button's label, in place of the one that the linking page has provided. */
  forcedLabel?: string;
  isHideLabel?: boolean;
  /** Whether the button stays visible, but disabled, if there is no page to go back to. */
  isShowDisabled?: boolean;
  /** Where to go if the user hasn't come from another page of the client. */
  fallback?: BackFallback;
}

export const BackButton = withBackButtonState(function BackButton({
  trackingId,
  buttonClasses,
  isDisabled = false,
  forcedLabel,
  isHideLabel = false,
  isShowDisabled = true,
  fallback,
}: BackButtonProps) {
  useEffectOnce(() => {
    if (fallback) BackButtonService.registerFallback(fallback);
    return () => BackButtonService.clearFallback();
  });
  if (isDisabled && !isShowDisabled) return null;
  return (
    <IconButton
      iconName={{ iconName: 'icon-back', modifiers: { 'm-desktop-middle': hasNewLook() } }}
      modifiers={buttonClasses}
      ariaLabel={localize('core.back')}
      isDisabled={isDisabled}
      trackingId={trackingId}
      onClick={() => BackButtonService.goBack()}
    >
      {!isHideLabel && (forcedLabel || BackButtonService.getBackButtonLabel())}
    </IconButton>
  );
});
