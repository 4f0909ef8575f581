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
  /** Stands in for the label that the linking page gave. */
  forcedLabel?: string;
  isHideLabel?: boolean;
  /** Keeps the button in sight while it has nowhere to lead. */
  isShowDisabled?: boolean;
  /** Where to go when no page of the client led here. */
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
