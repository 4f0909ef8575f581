/*
 * Renders one tab that stands for the categories without room in the strip: a button with a
 * popover menu. The selected id is looked up among these categories alone, and the result decides
 * the label, the highlight and the counter together. A press on the button flips isOpen, the only
 * state kept here. A choice in the menu goes to onSelect, and the new selection comes back through
 * the props.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { ActionsList } from '../popovers/menus/ActionsList';
import { ActionsPopoverSeparator } from '../popovers/menus/ActionsPopoverSeparator';
import { SimplePopover } from '../popovers/panel/SimplePopover';
import { getCategoryAttributes } from './CategoryView';
import type { CategoryId, CategoryRecord } from './parseCategories';
import './texts';

const validator = new ModifiersValidator({ 'm-no-underline': true });

interface OverflowTabProps {
  categories: readonly CategoryRecord[];
  selectedId?: CategoryId;
  onSelect: (id: CategoryId) => void;
  /** Whether the button that lists hidden tabs also shows their number. */
  hasCounter: boolean;
  /**
   * Goes on the button that opens the list; each item uses the tracking id of its own category.
   */
  trackingId?: string;
  modifiers?: ModifiersValue;
}

/** Opens a list of the tabs that don't fit. Shows the title of the selected tab if it is one of them. */
export function OverflowTab({
  categories,
  selectedId,
  onSelect,
  hasCounter,
  trackingId,
  modifiers,
}: OverflowTabProps) {
  // Still null in the first render; the list opens only after a click, and the render that follows
  // finds the mounted button.
  const button = useRef<HTMLButtonElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  const selected = categories.find(({ id }) => id === selectedId);
  const label = selected?.title ?? localize('core.moreTabs');
  // A separator needs a later category in this list, not just a later group. With a and b in one
  // group and c in the next, a line follows b if c is listed too, but not if b is the last item
  // here.
  return (
    <div
      className={classNames(
        validator.getModifiers(modifiers),
        'c-page-tabs__tab',
        selected && 'm-contains-selected-tab',
      )}
    >
      <button
        ref={button}
        type="button"
        className="c-page-tabs__tab-button"
        aria-haspopup
        aria-expanded={isOpen}
        data-tracking-id={trackingId}
        onClick={() => setIsOpen(!isOpen)}
      >
        <span className="c-page-tabs__tab-button-text" title={label}>
          {label}
        </span>
        {hasCounter && (
          <span className="c-page-tabs__tab-button-counter">
            {getCounter(categories.length, selected !== undefined)}
          </span>
        )}
        <Icon icon="icon-field-dpd" />
      </button>
      <SimplePopover
        label={label}
        isOpen={isOpen}
        relativeTo={button.current}
        isThemeEnabled
        isScrollLargeContent
        onClose={() => setIsOpen(false)}
      >
        <ActionsList ariaLabel={label}>
          {categories.flatMap(
            ({ id, title, trackingId: tabTrackingId, groupId, ...place }, index) => [
              <Button
                key={id}
                noPresetStyles
                label={title}
                buttonClasses={id === selectedId ? 'selected' : undefined}
                trackingId={tabTrackingId}
                attrs={getCategoryAttributes(id)}
                onClick={() => onSelect(id)}
              />,
              place.isLastInTheGroup && !place.isLastGroup && index < categories.length - 1 && (
                <ActionsPopoverSeparator key={`group_end-${groupId}`} />
              ),
            ],
          )}
        </ActionsList>
      </SimplePopover>
    </div>
  );
}

/**
 * Counts what the menu offers besides the tab named by the label. Five categories give (5) under
 * the general label, but (4+) if the label is the title of a selected one. A lone selected
 * category gives no text, as nothing else is hidden.
 */
function getCounter(count: number, isSelectedNamed: boolean) {
  if (!isSelectedNamed) return ` (${count})`;
  return count > 1 ? ` (${count - 1}+)` : '';
}
