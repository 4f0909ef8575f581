/*
 * Shows a row of tabs in a dark or light theme and decides which tabs stand in the row. On phones
 * and in the dropdown view, all tabs go to the popover and no widths are needed. Otherwise
 * FittedStrip renders everything once, measureTabs reads the widths from the DOM, and
 * calculateTabsLayout divides the ids between row and popover. Measuring finds elements by class
 * name, so the selectors must match the markup of the inner components.
 */
import { localize } from '@tovu/i18n';
import type { ThemeObject } from '@tovu/runtime';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { useFittedRow } from '../../core/react/hooks/useFittedRow';
import { hasNewLook } from '../../core/user/companyLook';
import { isDarkColor } from '../../runtime/theme/colorUtils';
import { getOuterWidth } from '../buttonRows/collapsible/measureButtonWidths';
import { AutoSizer } from '../display/AutoSizer';
import { ThemeOverride } from '../theming/ThemeOverride';
import { useCurrentTheme } from '../theming/useCurrentTheme';
import { WithSkipToContent } from '../wrappers/WithSkipToContent';
import { CategoryListViewInner, type StripProps } from './CategoryListViewInner';
import { calculateTabsLayout, type TabsMeasures } from './calculateTabsLayout';
import {
  PAGE_LAYOUT_CONSTANTS,
  type PageAppearance,
  type PageStyling,
} from './pageLayoutConstants';
import type { CategoryId } from './parseCategories';
import './texts';

interface Frame {
  appearance?: PageAppearance;
  styling?: PageStyling;
}

export interface CategoryListViewProps extends Omit<StripProps, 'skipToContentRef'>, Frame {
  /** Whether a popover lists all tabs, as on phones. */
  isDropdownView?: boolean;
  /** Lets keyboard users jump to the tabs. */
  isAvailableForSkipToNav?: boolean;
}

interface SkipTarget {
  setSkipToContentRef: (element: HTMLElement | null) => void;
}

/**
 * Constants, so that ThemeOverride gets the same object as long as the answer stays the same.
 */
const DARK = { isDarkBackground: true };
const LIGHT = { isDarkBackground: false };

/** A row of tabs that suits the background behind it, whether dark or light. */
export const CategoryListView = WithSkipToContent({ title: () => localize('core.contentTabs') })(
  function CategoryListView({
    isDropdownView = false,
    appearance,
    styling,
    isAvailableForSkipToNav = true,
    setSkipToContentRef,
    ...props
  }: CategoryListViewProps & SkipTarget) {
    const isMobile = useIsMobileBreakpoint();
    // The dropdown view has no row of tabs to jump to.
    const isSkipTarget = isAvailableForSkipToNav && !isDropdownView;
    const stripProps = {
      ...props,
      skipToContentRef: isSkipTarget ? setSkipToContentRef : undefined,
    };
    // The hook runs outside the override that is being created, so it reads the surrounding theme
    // rather than the one chosen here.
    return (
      <ThemeOverride
        newTheme={isOnDarkSurface(useCurrentTheme(), { appearance, styling }) ? DARK : LIGHT}
      >
        {isDropdownView || isMobile ? (
          <CategoryListViewInner {...stripProps} isMobileView overflow={props.categories} />
        ) : (
          <FittedStrip {...stripProps} />
        )}
      </ThemeOverride>
    );
  },
);

/** Shows as many tabs as fit in the row. A popover lists the others. */
function FittedStrip(props: StripProps) {
  const { categories, selectedId, onEdit, gearIconMenuItems, categoryIconButtons } = props;
  const ids = categories.map(({ id }) => id);
  // The contents string sums up what affects widths: titles, group ends and which buttons exist.
  // Handlers and nodes are reduced to booleans, since a new function on each render doesn't change
  // a width; with just an edit button, the second list is [true, false, false]. The selected id is
  // left out, as it matters to arrange but not to measure.
  const { row, layout, handleResize } = useFittedRow({
    contents: JSON.stringify([
      categories.map(({ id, title, isLastInTheGroup }) => [id, title, isLastInTheGroup]),
      [onEdit, gearIconMenuItems?.length, categoryIconButtons].map(Boolean),
    ]),
    measure: (strip) => measureTabs(strip, ids),
    arrange: (measures, width) => calculateTabsLayout(ids, selectedId, measures, width),
  });
  // Before there is a layout, chosen is undefined and both lists contain all tabs, so that
  // everything to be measured is in the DOM. An empty list, by contrast, picks no tabs. The order
  // of the categories is kept.
  const pick = (chosen?: readonly CategoryId[]) =>
    chosen ? categories.filter(({ id }) => chosen.includes(id)) : categories;
  return (
    <>
      <AutoSizer isHeightDisabled onResize={handleResize} />
      <CategoryListViewInner
        {...props}
        rowRef={row}
        isMeasured={layout !== undefined}
        visible={pick(layout?.visibleCategoryIds)}
        overflow={pick(layout?.overflowCategoryIds)}
        isShowEditButtonLabel={layout?.isShowEditButtonLabel}
      />
    </>
  );
}

/** Measures the row while it contains all tabs, the popover's button and the labelled edit button. */
function measureTabs(strip: Element, ids: readonly CategoryId[]): TabsMeasures {
  // Rounds up so that lost fractions can't add up to an overfull row: three tabs of 80.4 pixels
  // count as 243, not 241.2.
  const getWidth = (element?: Element | null) => Math.ceil(getOuterWidth(element));
  const find = (selector: string) => getWidth(strip.querySelector(`.c-page-tabs__${selector}`));
  // The items are matched with ids by index below, so the row has to contain all tabs in the order
  // of ids.
  const tabs = [...strip.querySelectorAll('.c-page-tabs__list > li')];
  const overflowButtonWidth = find('controls .c-page-tabs__tab-button');
  // Taken from the first tab. If it is 100 wide with a text of 76, the padding is 24; a popover
  // button of 150 with a text of 90 then has 150 - 90 - 24 = 36 of extra width, beyond what a tab
  // with the same text would need.
  const tabPadding = find('list [role=tab]') - find('list .c-page-tabs__tab-button-text');
  return {
    categoryButtonsWidth: new Map(ids.map((id, index) => [id, getWidth(tabs[index])])),
    overflowButtonWidth,
    overflowButtonExtraWidth:
      overflowButtonWidth - find('controls .c-page-tabs__tab-button-text') - tabPadding,
    iconButtonsWidth: find('icon-buttons'),
    editLabelWidth: find('icon-buttons .c-icon-button__label'),
  };
}

function isOnDarkSurface(theme: ThemeObject, { appearance, styling }: Frame) {
  const { APPEARANCE, STYLING } = PAGE_LAYOUT_CONSTANTS;
  const isOnPicture = styling === STYLING.SVG_BACKGROUND;
  const isDashboard = appearance === APPEARANCE.DASHBOARD;
  const isFramed = isDashboard || appearance === APPEARANCE.WORKSPACE;
  // These two cases are light whatever the theme says: a dashboard in the new look, and a page
  // with neither a frame nor a picture.
  if ((isDashboard && hasNewLook()) || (!isFramed && !isOnPicture)) return false;
  // Compares with undefined because an explicit false is an answer too and must not fall through
  // to the header's colour.
  if (theme.isDarkBackground !== undefined) return theme.isDarkBackground;
  const headerColor = theme.header?.bgPrimaryColor;
  // Without a header colour, a workspace on a picture counts as dark, but one without a picture,
  // or a picture without a frame, as light.
  return headerColor ? isDarkColor(headerColor) : isFramed && isOnPicture;
}
