import { localize } from '@tovu/i18n';
import { type KeyboardEvent, useRef, useState } from 'react';
import { messagePort } from '../../core/http/messagePort';
import { joinClassNames } from '../../core/react/classNames';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ButtonAttributes } from '../buttons/ButtonProps';
import { IconButton } from '../buttons/IconButton';
import { getQuickLinksTitle } from './getQuickLinksTitle';
import '../../core/http/texts';

export { getQuickLinksTitle } from './getQuickLinksTitle';

export interface QuickLinksProps {
  accountId: string | number;
  popupTitle?: string;
  /** A word beside the icon, for places in which that alone isn't understood. */
  label?: string;
  /** Keeps the state of the page for the user's return from where a link leads. */
  isSavePageStateBeforeNavigate?: boolean;
  onOpen?: () => void;
  /** Gets the type of the action. */
  onActionCompleted?: (type: string) => void;
  /** Joins the modifiers of the button. */
  className?: string;
  isSmallIcon?: boolean;
  isShowIconTitle?: boolean;
  isDisabled?: boolean;
  trackingId?: string;
  attrs?: ButtonAttributes;
}

/** Opens where one can go from an employee, and what one can do there. */
export function QuickLinks({
  label,
  onOpen,
  className,
  isSmallIcon,
  isShowIconTitle = true,
  isDisabled = false,
  trackingId,
  attrs,
  ...popupProps
}: QuickLinksProps) {
  const [isOpening, setIsOpening] = useState(false);
  const button = useRef<HTMLButtonElement>(null);
  const open = async () => {
    onOpen?.();
    setIsOpening(true);
    try {
      // Page headers have this button, and most people never press it.
      const { openQuickLinks } = await loadPart(import('./quickLinks/openQuickLinks'));
      if (button.current) openQuickLinks(popupProps);
    } catch (error) {
      console.error(error);
      messagePort.error({ content: localize('core.connectionLost') });
    } finally {
      setIsOpening(false);
    }
  };
  return (
    <IconButton
      buttonRef={button}
      iconName="icon-employee-links"
      title={isShowIconTitle ? getQuickLinksTitle() : ''}
      modifiers={joinClassNames(className, isSmallIcon ? 'm-small-items' : '')}
      isDisabled={isDisabled}
      trackingId={trackingId}
      attrs={{ 'aria-label': getQuickLinksTitle(), ...attrs }}
      aria-busy={isOpening || undefined}
      onKeyDown={keepPress}
      onClick={open}
    >
      {label}
    </IconButton>
  );
}
QuickLinks.displayName = 'QuickLinks';

/** The keys that press the button are no concern of the row or page around it. */
function keepPress(event: KeyboardEvent) {
  if (event.key === 'Enter' || event.key === ' ') event.stopPropagation();
}
