import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { MenuPopover } from '../../../ui/platform/components/popovers/menus/MenuPopover';
import { JumpToEvents } from '../../../ui/platform/core/events/JumpToEvents';
import { useIsMobileBreakpoint } from '../../../ui/platform/core/react/hooks/modifierHooks';
import { useIsLessThanBreakPoint } from '../../../ui/platform/core/react/hooks/windowResizeHooks';
import '../../../ui/platform/components/sections/texts';

/** Whether the window is too narrow for a column beside the sections. */
export const useHasNoColumn = () => useIsLessThanBreakPoint(1200);

/** Modifiers of buttons in the line below a page's title. Only phones show the buttons' borders. */
export const useButtonLook = () =>
  useIsMobileBreakpoint() ? 'm-box m-monochrome' : 'm-monochrome';

interface SectionsMenuProps {
  /** The titles of the page's sections, which the menu lists. */
  sections: readonly string[];
  /** Called with the index of the section that the user has chosen in the menu. */
  onJump: (section: number) => void;
}

/** A menu with the sections of the page, for windows that are too narrow for a column with them. */
export function SectionsMenu({ sections, onJump }: SectionsMenuProps) {
  const button = useRef<HTMLButtonElement>(null);
  // Links at the end of each section move the focus back to this menu's button.
  useEffect(() => {
    const focus = () => button.current?.focus();
    JumpToEvents.subscribe('SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS', focus);
    return () => void JumpToEvents.unsubscribe('SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS', focus);
  }, []);
  return (
    <MenuPopover
      buttonRef={button}
      buttonClasses={useButtonLook()}
      iconClasses="icon-field-dpd"
      label={localize('core.anchorLinkLayout.jumpTo')}
      menuItems={sections.map((label, index) => ({
        component: StyledButton,
        props: { label, onClick: () => onJump(index) },
      }))}
    />
  );
}
