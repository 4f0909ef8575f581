import { type ReactNode, type Ref, useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { rovingFocusKeyDown } from '../../core/dom/rovingFocus';
import type { ModifiersValue } from '../../core/react/classNames';
import { mergeRefs } from '../../core/react/hooks/commonHooks';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { useColorModeModifier } from '../colorMode/ColorMode';
import type { MenuItem } from '../popovers/menus/menuLevels';
import { CategoryListViewIconButtons } from './CategoryListViewIconButtons';
import { CategoryView } from './CategoryView';
import { OverflowTab } from './OverflowTab';
import type { CategoryId, CategoryRecord } from './parseCategories';
import './tabBase.css';
import './CrudPageCategories.css';

export interface StripProps {
  categories: readonly CategoryRecord[];
  selectedId?: CategoryId;
  onSelectCategory?: (id: CategoryId) => void;
  onEdit?: () => void;
  editTabsBtnTrackingId?: string;
  isShowEditTabsOnMobileView?: boolean;
  /** The items of the settings menu that replaces the edit button beside the tabs. */
  gearIconMenuItems?: readonly MenuItem[];
  /** Additional buttons at the end of the row of tabs. */
  categoryIconButtons?: ReactNode;
  tabPopoverBtnTrackingId?: string;
  /** "m-no-underline" removes the line below the button that lists hidden tabs. */
  modifiers?: ModifiersValue;
  isCrudLayoutHeaderPopup?: boolean;
  skipToContentRef?: Ref<HTMLElement>;
}

interface CategoryListViewInnerProps extends StripProps {
  isMobileView?: boolean;
  visible?: readonly CategoryRecord[];
  overflow: readonly CategoryRecord[];
  isShowEditButtonLabel?: boolean;
  /** Whether the widths of the tabs are known. Until then, the row contains all tabs and buttons. */
  isMeasured?: boolean;
  rowRef?: Ref<HTMLDivElement>;
}

/** A row of tabs, with a popover for those that don't fit, and buttons at the end. */
export function CategoryListViewInner({
  selectedId,
  onSelectCategory,
  onEdit,
  editTabsBtnTrackingId,
  isShowEditTabsOnMobileView = true,
  gearIconMenuItems,
  categoryIconButtons,
  tabPopoverBtnTrackingId,
  modifiers,
  isCrudLayoutHeaderPopup,
  skipToContentRef,
  isMobileView = false,
  visible = [],
  overflow,
  isShowEditButtonLabel = true,
  isMeasured = true,
  rowRef,
}: CategoryListViewInnerProps) {
  const ref = useMemo(() => mergeRefs(rowRef, skipToContentRef), [rowRef, skipToContentRef]);
  const select = (id: CategoryId) => {
    if (id !== selectedId) onSelectCategory?.(id);
  };
  const isInStrip = visible.some(({ id }) => id === selectedId);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the tabs.
    <div
      ref={ref}
      className={classNames(
        useVisualRefreshModifier(),
        'c-page-tabs',
        isCrudLayoutHeaderPopup && 'm-negative-side-margin',
        isMobileView && 'm-mobile-view',
        useBackgroundModifiers(),
        useColorModeModifier(),
      )}
      onKeyDown={(event) => {
        // Ignores keys in an open menu: React reports them here, although the menu is elsewhere in the page.
        if (!event.currentTarget.contains(event.target as Node)) return;
        rovingFocusKeyDown({
          event,
          ref: { current: event.currentTarget },
          excludedELements: [event.currentTarget.querySelector('.c-page-tabs__icon-buttons')],
        });
      }}
    >
      {visible.length > 0 && (
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the list contains tabs.
        <ul className="c-page-tabs__list" role="tablist">
          {visible.map((category, index) => (
            <CategoryView
              key={category.id}
              category={category}
              isSelected={category.id === selectedId}
              // If no tab in the row is selected, the Tab key focuses the first one.
              isTabStop={category.id === selectedId || (!isInStrip && index === 0)}
              onSelect={select}
            />
          ))}
        </ul>
      )}
      <div className="c-page-tabs__controls">
        {overflow.length > 0 && (
          <OverflowTab
            categories={overflow}
            selectedId={isMeasured ? selectedId : undefined}
            onSelect={select}
            hasCounter={!isMobileView}
            trackingId={tabPopoverBtnTrackingId}
            modifiers={modifiers}
          />
        )}
        <CategoryListViewIconButtons
          onEdit={isMobileView && !isShowEditTabsOnMobileView ? undefined : onEdit}
          trackingId={editTabsBtnTrackingId}
          menuItems={gearIconMenuItems}
          isMobileView={isMobileView}
          isShowEditButtonLabel={isShowEditButtonLabel}
        >
          {categoryIconButtons}
        </CategoryListViewIconButtons>
      </div>
    </div>
  );
}
