/*
 * Turns a list of declared tabs into a group of buttons that act as a single choice. The tab
 * component renders nothing itself: the row reads the props of its child elements and builds the
 * buttons from them. The owner holds the selection, so a click only reports the tab's id, and the
 * row changes when `selectedTab` does.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { hasNewLook } from '../../core/user/companyLook';
import { ButtonsGroup } from '../buttons/ButtonsGroup';
import { StyledButton } from '../buttons/StyledButton';
import './ButtonsTabs.css';

interface ButtonTabProps {
  /**
   * Must be unique within the row, since it is the button's key and what `selectedTab` is compared
   * with. It also replaces a missing `trackingId`.
   */
  id: string;
  /** The content of the tab's button. */
  children: ReactNode;
  trackingId?: string;
}

/** Declares a tab; `ButtonsTabs` renders it. */
export const ButtonTab = (_props: ButtonTabProps) => null;

interface ButtonsTabsProps {
  /** `ButtonTab` elements. */
  children?: ReactNode;
  /**
   * If it is unset or matches no tab, no button is selected.
   */
  selectedTab?: string;
  onTabChange?: (id: string) => void;
}

/** A row of buttons, one of which is selected. */
export function ButtonsTabs({ children, selectedTab, onTabChange }: ButtonsTabsProps) {
  const isNewLook = hasNewLook();
  // Drops text and empty values such as `false`, so tabs can be conditional. The type isn't
  // checked: the props of any element are read as those of a tab.
  const tabs = Children.toArray(children).filter((child) => isValidElement<ButtonTabProps>(child));
  return (
    <ButtonsGroup isFullWidthOnMobile>
      {tabs.map(({ props: { id, trackingId = id, children: content } }) => {
        const isSelected = id === selectedTab;
        return (
          <StyledButton
            key={id}
            trackingId={trackingId}
            modifiers="m-tab"
            primary={isNewLook && isSelected}
            buttonClasses={isSelected ? 'active' : undefined}
            attrs={{ 'aria-pressed': isSelected }}
            onClick={isSelected ? undefined : () => onTabChange?.(id)}
          >
            {content}
          </StyledButton>
        );
      })}
    </ButtonsGroup>
  );
}
ButtonsTabs.Tab = ButtonTab;
