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

/** The modifiers of buttons in the line below a page's title: only fingers need their edges. */
export const useButtonLook = () =>
  useIsMobileBreakpoint() ? 'm-box m-monochrome' : 'm-monochrome';

interface SectionsMenuProps {
  /** Their titles. */
  sections: readonly string[];
  /** Gets the number of a section. */
  onJump: (section: number) => void;
}

/** Leads to the sections of the page where there is no column that lists them. */
export function SectionsMenu({ sections, onJump }: SectionsMenuProps) {
  const button = useRef<HTMLButtonElement>(null);
  // The links at the end of each section lead back here.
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
