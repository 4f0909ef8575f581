/*
 * Renders one tab as a button in a list item and passes the tab's id to onSelect when clicked; the
 * parent decides which tab is selected and which one the Tab key reaches.
 */
import { classNames } from '../../core/dom/domUtils';
import { Button } from '../buttons/Button';
import type { CategoryId, CategoryRecord } from './parseCategories';

interface CategoryViewProps {
  category: CategoryRecord;
  isSelected: boolean;
  isTabStop: boolean;
  onSelect: (id: CategoryId) => void;
}

/** A single tab in a row of tabs. */
export function CategoryView({
  category: { id, title, trackingId, isLastInTheGroup, isLastGroup },
  isSelected,
  isTabStop,
  onSelect,
}: CategoryViewProps) {
  // The list item has no role of its own, so that the tablist directly owns the tab. A tabIndex of
  // -1 takes the button out of the Tab order but still lets scripts focus it, as the arrow keys
  // require. The last group gets no separator, since nothing follows it.
  return (
    <li
      role="none"
      className={classNames('c-page-tabs__tab', {
        'm-selected': isSelected,
        'm-last-in-group': isLastInTheGroup && !isLastGroup,
      })}
    >
      <Button
        noPresetStyles
        buttonClasses="c-page-tabs__tab-button"
        trackingId={trackingId}
        onClick={() => onSelect(id)}
        attrs={{
          role: 'tab',
          'aria-selected': isSelected,
          tabIndex: isTabStop ? undefined : -1,
          ...getCategoryAttributes(id),
        }}
      >
        <span className="c-page-tabs__tab-button-text" title={title}>
          {title}
        </span>
      </Button>
    </li>
  );
}

/** Attributes by which tours and tests find a tab, in the row or in the popover. */
export const getCategoryAttributes = (id: CategoryId) => ({ 'data-category': `category-${id}` });
