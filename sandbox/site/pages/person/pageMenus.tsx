import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { MenuPopover } from '../../../../ui/platform/components/popovers/menus/MenuPopover';
import { Popover } from '../../../../ui/platform/components/popovers/Popover';
import { JumpToEvents } from '../../../../ui/platform/core/events/JumpToEvents';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { VisitedPeople } from '../people/VisitedPeople';
import '../people/texts';
import './texts';

const ARROW = 'icon-field-dpd';

/** The modifiers of the buttons in the line below a person's name: only fingers need their edges. */
export const useButtonLook = () =>
  useIsMobileBreakpoint() ? 'm-box m-monochrome' : 'm-monochrome';

interface SectionsMenuProps {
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
      iconClasses={ARROW}
      label={localize('site.person.sections')}
      menuItems={sections.map((name, index) => ({
        component: StyledButton,
        props: { label: localize(`site.person.${name}`), onClick: () => onJump(index) },
      }))}
    />
  );
}

/** The same for the people visited last. */
export const VisitsMenu = () => (
  <Popover
    buttonClasses={useButtonLook()}
    iconClasses={ARROW}
    isAlignedWithButton
    label={localize('site.people.visited')}
  >
    <div className="site-person-visits">
      <VisitedPeople isListOnly />
    </div>
  </Popover>
);
