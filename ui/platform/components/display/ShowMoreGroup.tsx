/*
 * Switches between two ready-made renderings of the same items, where the caller decides what each
 * contains. `prepareGroups` returns both with their item counts, and the difference of the counts
 * decides whether a button is needed at all. The only state is `isExpanded`, which picks the
 * group, the label and the accessible name.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import { SHOW_MORE_BUTTON_TYPES, type ShowMoreButtonType } from './showMoreConstants';
import './ShowMoreGroup.css';
import './texts';

/** The collapsed and the expanded content, each with its number of items. */
export interface ShowMoreGroups {
  initialGroup: ReactNode;
  numberOfInitialItems: number;
  expandedGroup: ReactNode;
  numberOfExpandedItems: number;
}

interface ShowMoreGroupProps<Items> {
  itemsToShow: Items;
  /**
   * Runs on each render, also after each click on the button, so it should be cheap and free of
   * side effects.
   */
  prepareGroups: (items: Items) => ShowMoreGroups;
  isExpandedGrayBackground?: boolean;
  showMoreTrackingId?: string;
  isShowMoreAlignedWithText?: boolean;
  showLessLabel?: string;
  showMoreLabel?: string;
  buttonType?: ShowMoreButtonType;
}

/** The first items of a list, and a button that reveals the rest. */
export function ShowMoreGroup<Items>({
  itemsToShow,
  prepareGroups,
  isExpandedGrayBackground,
  showMoreTrackingId,
  isShowMoreAlignedWithText = false,
  showLessLabel,
  showMoreLabel,
  buttonType = SHOW_MORE_BUTTON_TYPES.DEFAULT,
}: ShowMoreGroupProps<Items>) {
  const [isExpanded, setIsExpanded] = useState(false);
  const groups = prepareGroups(itemsToShow);
  // With 3 initial and 10 expanded items, 7 are hidden and the default label is "Show 7 more". At
  // 0 or less, the expanded group is shown at once and there is no button.
  const hidden = groups.numberOfExpandedItems - groups.numberOfInitialItems;
  // An empty custom label falls back to the default one too, because of `||`.
  const label = isExpanded
    ? showLessLabel || localize('actions.showLess')
    : showMoreLabel || localize('core.showMore', [hidden]);
  return (
    <div
      className={classNames(
        'c-show-more-group',
        isExpandedGrayBackground && 'm-gray-background',
        isExpanded && 'm-expanded',
      )}
    >
      {isExpanded || hidden <= 0 ? groups.expandedGroup : groups.initialGroup}
      {hidden > 0 && (
        <IconButton
          modifiers={{
            'm-offset': isShowMoreAlignedWithText,
            'm-compact': buttonType === SHOW_MORE_BUTTON_TYPES.COMPACT,
          }}
          ariaLabel={
            isExpanded
              ? localize('actions.showLessItems')
              : localize('actions.showMoreItems', [hidden])
          }
          trackingId={showMoreTrackingId}
          onClick={() => setIsExpanded(!isExpanded)}
        >
          {label}
        </IconButton>
      )}
    </div>
  );
}
// Lets callers choose a button type through the component, without importing the constants.
ShowMoreGroup.BUTTON_TYPES = SHOW_MORE_BUTTON_TYPES;
