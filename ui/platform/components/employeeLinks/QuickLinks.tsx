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
  /** Text beside the icon of the button for an employee's links, where the icon alone isn't understood. */
  label?: string;
  /** Whether a click on a link saves the page's state, for when the user returns. */
  isSavePageStateBeforeNavigate?: boolean;
  onOpen?: () => void;
  /** Called with the type of each action that the user has completed. */
  onActionCompleted?: (type: string) => void;
  /** A further CSS class for the button that opens an employee's links and actions. */
  className?: string;
  isSmallIcon?: boolean;
  isShowIconTitle?: boolean;
  isDisabled?: boolean;
  trackingId?: string;
  attrs?: ButtonAttributes;
}

/** The button that opens an employee's quick links and actions. */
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
      // Loads the popup's code on click, since most users never open it.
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

/** Enter and Space click the button. The row or page around it must not handle them as well. */
function keepPress(event: KeyboardEvent) {
  if (event.key === 'Enter' || event.key === ' ') event.stopPropagation();
}
