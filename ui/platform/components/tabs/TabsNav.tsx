import { localize } from '@tovu/i18n';
import { type KeyboardEvent, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { rovingFocusKeyDown } from '../../core/dom/rovingFocus';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useFittedRow } from '../../core/react/hooks/useFittedRow';
import { getOuterWidth } from '../buttonRows/collapsible/measureButtonWidths';
import { Button } from '../buttons/Button';
import { AutoSizer } from '../display/AutoSizer';
import { Icon } from '../icons/Icon';
import { ActionsList } from '../popovers/menus/ActionsList';
import { SimplePopover } from '../popovers/panel/SimplePopover';
import './tabBase.css';
import './TabsNav.css';
import './texts';

export interface TabsNavItem {
  id: string;
  label: string;
  /** The tracking id of the tab while it is in the popover that lists the tabs on narrow screens. */
  navigateTrackingId?: string;
}

interface TabsNavProps {
  items: readonly TabsNavItem[];
  selectedItemId?: string;
  onNavigate: (id: string) => void;
  /** The tracking id of the button that replaces the tabs on narrow screens. */
  openPopoverTrackingId?: string;
}

/** Tabs without panels, for navigation. If they don't fit, a single button opens a list of them. */
export function TabsNav(props: TabsNavProps) {
  const { row, layout, handleResize } = useFittedRow({
    contents: JSON.stringify(props.items.map(({ id, label }) => [id, label])),
    // Rounds the width of the tabs down, since browsers round fractions of a pixel in different ways.
    measure: (nav) => Math.floor(getOuterWidth(nav.querySelector('ul'))),
    arrange: (tabsWidth, width) => ({ isCompact: width < tabsWidth }),
  });
  return (
    <div ref={row} className={classNames('c-new-tabs-nav', useBackgroundModifiers())}>
      <AutoSizer isHeightDisabled DEPRECATED_isMakeParentRelative onResize={handleResize} />
      {layout?.isCompact ? <TabsButton {...props} /> : <TabsRow {...props} />}
    </div>
  );
}

function TabsRow({ items, selectedItemId, onNavigate }: TabsNavProps) {
  const selected = items.find(({ id }) => id === selectedItemId);
  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    rovingFocusKeyDown({ event, ref: { current: event.currentTarget } });
    // Clicks the tab if the user presses Space, which browsers don't do for a link.
    if (event.key !== ' ' || !(event.target instanceof HTMLElement)) return;
    event.preventDefault();
    event.target.click();
  };
  return (
    <ul
      className="c-new-tabs-nav__tabs"
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the list contains tabs.
      role="tablist"
      aria-orientation="horizontal"
      onKeyDown={handleKeyDown}
    >
      {items.map(({ id, label }, position) => {
        const isSelected = id === selected?.id;
        const isTabStop = selected ? isSelected : position === 0;
        return (
          <li
            key={id}
            role="presentation"
            className={classNames('c-new-tabs-nav__tab', isSelected && 'm-selected')}
          >
            {/* biome-ignore lint/a11y/useValidAnchor: style sheets of the service expect tabs to be links. */}
            <a
              href="#"
              className="c-new-tabs-nav__tab-button"
              role="tab"
              aria-selected={isSelected}
              tabIndex={isTabStop ? 0 : -1}
              onClick={(event) => {
                event.preventDefault();
                onNavigate(id);
              }}
            >
              <span className="c-new-tabs-nav__tab-button-text">{label}</span>
            </a>
          </li>
        );
      })}
    </ul>
  );
}

function TabsButton({ items, selectedItemId, onNavigate, openPopoverTrackingId }: TabsNavProps) {
  const [isOpen, setIsOpen] = useState(false);
  const text = useRef<HTMLSpanElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const label = items.find(({ id }) => id === selectedItemId)?.label;
  return (
    <div className={classNames('c-new-tabs-nav__tab', 'm-selected', isOpen && 'm-active')}>
      <button
        ref={button}
        type="button"
        className="c-new-tabs-nav__tab-button m-popover"
        aria-label={label ? undefined : localize('core.moreTabs')}
        aria-haspopup
        aria-expanded={isOpen}
        data-tracking-id={openPopoverTrackingId}
        onClick={() => setIsOpen(!isOpen)}
      >
        <span ref={text} className="c-new-tabs-nav__tab-button-text">
          {label}
        </span>
        <Icon icon="icon-field-dpd" />
      </button>
      <SimplePopover
        isOpen={isOpen}
        relativeTo={text.current}
        supportingRelativeTo={button.current?.querySelector('.c-icon')}
        rootToIgnoreOutsideClick={button.current}
        onClose={() => setIsOpen(false)}
      >
        <ActionsList listClasses="m-ignore-top-padding">
          {items.map(({ id, label: title, navigateTrackingId }) => (
            <Button
              key={id}
              noPresetStyles
              label={title}
              buttonClasses={id === selectedItemId ? 'selected' : undefined}
              trackingId={navigateTrackingId}
              onClick={() => onNavigate(id)}
            />
          ))}
        </ActionsList>
      </SimplePopover>
    </div>
  );
}
