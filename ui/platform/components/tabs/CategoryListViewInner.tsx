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
  /** The entries of a settings menu, which takes the place of the edit button. */
  gearIconMenuItems?: readonly MenuItem[];
  /** Further buttons at the end of the strip. */
  categoryIconButtons?: ReactNode;
  tabPopoverBtnTrackingId?: string;
  /** "m-no-underline", for the popover's button. */
  modifiers?: ModifiersValue;
  /** The strip stands in a popup's header. */
  isCrudLayoutHeaderPopup?: boolean;
  skipToContentRef?: Ref<HTMLElement>;
}

interface CategoryListViewInnerProps extends StripProps {
  isMobileView?: boolean;
  visible?: readonly CategoryRecord[];
  overflow: readonly CategoryRecord[];
  isShowEditButtonLabel?: boolean;
  /** Until then, the strip holds all that it may have to show. */
  isMeasured?: boolean;
  rowRef?: Ref<HTMLDivElement>;
}

/** The strip: tabs, the popover with the others, and the buttons at its end. */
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
    // biome-ignore lint/a11y/noStaticElementInteractions: it hears the keys of the tabs.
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
        // React tells of the keys in an open menu, too, though that stands elsewhere in the page.
        if (!event.currentTarget.contains(event.target as Node)) return;
        rovingFocusKeyDown({
          event,
          ref: { current: event.currentTarget },
          excludedELements: [event.currentTarget.querySelector('.c-page-tabs__icon-buttons')],
        });
      }}
    >
      {visible.length > 0 && (
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: a list of tabs is one.
        <ul className="c-page-tabs__list" role="tablist">
          {visible.map((category, index) => (
            <CategoryView
              key={category.id}
              category={category}
              isSelected={category.id === selectedId}
              // Without a chosen tab, the keyboard comes in by the first.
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
