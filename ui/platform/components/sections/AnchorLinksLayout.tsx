/*
 * Lays out a record or form as titled sections in rows, with an optional menu that jumps to them.
 * The useSections hook supplies the sections, their state and their rows, while useSectionJumps
 * scrolls and moves focus, opening the target through toggle. The layout clones each section
 * element with its index, state and size. MovableParts gets the clones as one list, and the rows
 * are only places for them, matched by key, so a section can change rows without losing what was
 * typed in it.
 */
import { cloneElement, type Ref, useImperativeHandle, useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { MovableParts, usePlaceOf } from '../../core/react/MovableParts';
import { useCompactModifiers } from '../density/useDensity';
import { Spinner } from '../display/Spinner';
import { ThemeOverride } from '../theming/ThemeOverride';
import { AnchorLinksLayoutSection, getSectionTitle } from './AnchorLinksLayoutSection';
import { JumpToSection } from './JumpToSection';
import type { JumpOptions } from './SectionJumps';
import { BOUND_COMPONENTS_TYPE, SECTIONS_GROUP_ID } from './sectionConstants';
import { getWidthModifiers, syncRowHeights } from './sectionSizes';
import { type ExternalJumpToProps, useExternalJumpTo } from './useExternalJumpTo';
import { useSectionJumps } from './useSectionJumps';
import { type SectionsProps, useSections } from './useSections';
import './AnchorLinksLayout.css';

export interface AnchorLinksLayoutHandle {
  /** Brings the messages above the sections into view. */
  scrollToTop(): void;
  /** Expands a section, scrolls to it and focuses it. Resolves when the jump has ended. */
  scrollToItem(index: number, options?: JumpOptions): Promise<void>;
  /** Returns -1 if no section has the title. */
  getSectionIndexByTitle(title: string): number;
}

interface AnchorLinksLayoutProps extends SectionsProps, ExternalJumpToProps {
  /** Whether the layout of sections may scroll itself. Otherwise the page scrolls. */
  isAllowedOwnScroll?: boolean;
  /** Leaves room for the sticky part of the page's header. */
  isConsiderStickyHeader?: boolean;
  /** Lets the user change the sizes of sections that stand in columns. */
  isResizable?: boolean;
  /**
   * Has an effect only while the sections can be collapsed.
   */
  isShowExpandAllSections?: boolean;
  isSingleSectionViewRounded?: boolean;
  /** Shows a spinner until the form is loaded. */
  isFormHidden?: boolean;
  isInheritPaddings?: boolean;
  /** Shows the menu of links to the sections even if the sections can be collapsed. */
  isExpandMenu?: boolean;
  isLargeView?: boolean;
  isLightView?: boolean;
  /**
   * Applies to the menu and to the links back to it, so a lone section gets neither by default.
   */
  minSectionsToShowJumpTo?: number;
  ref?: Ref<AnchorLinksLayoutHandle>;
}

/** A long record or form in titled sections, with a menu of links to them. */
export function AnchorLinksLayout({
  isAllowedOwnScroll = true,
  isConsiderStickyHeader = false,
  isResizable = false,
  isShowExpandAllSections = false,
  isSingleSectionViewRounded = true,
  isFormHidden = false,
  isInheritPaddings = false,
  isExpandMenu = false,
  isLargeView = false,
  isLightView = false,
  minSectionsToShowJumpTo = 2,
  boundComponents,
  onExposeBoundComponents,
  ref,
  ...props
}: AnchorLinksLayoutProps) {
  const { isAccordionView = false, isMultiColumnLayout = false, isSingleSectionView } = props;
  const { sections, rows, numOfColumns, isCollapsible, ...layout } = useSections(props);
  const { toggle, changeSize } = layout;
  const { jumpTo, scrollToTop, focusJumpLink, ...refs } = useSectionJumps({
    count: sections.length,
    isAllowedOwnScroll,
    open: (index) => toggle(index, true),
  });
  // There is no dependency list, so the handle is renewed with each render and searches the
  // current elements.
  useImperativeHandle(ref, () => ({
    scrollToTop,
    scrollToItem: jumpTo,
    // Compares the title as the owner wrote it, before any capital letter is added: 'pay' is
    // found, but not the 'Pay' shown for it. Among equal titles the first one wins.
    getSectionIndexByTitle: (title) =>
      layout.allElements.findIndex(({ props: section }) => section.title === title),
  }));

  // One object feeds both the menu drawn here and the one handed to the owner, so both show the
  // same sections and state.
  const menu = {
    sections: sections.map(({ element: { props: section }, index, isExpanded }) => ({
      key: index,
      title: getSectionTitle(section),
      hasErrors: section.hasErrors,
      hasWarnings: section.hasWarnings,
      isExpanded,
    })),
    onMenuItemClick: jumpTo,
    isShowExpandAllSections: isShowExpandAllSections && isCollapsible,
    onToggleExpandSectionAll: layout.toggleAll,
    onSetJumpToContainerRef: refs.setMenu,
  };
  useExternalJumpTo(menu, { boundComponents, onExposeBoundComponents });
  // Four plain sections get a menu. The same four in an accordion get one only with isExpandMenu,
  // and a single section gets none at the default minimum of 2.
  const isMenuShown =
    (!isCollapsible || isExpandMenu) && sections.length >= minSectionsToShowJumpTo;
  const isExternalJumpTo = boundComponents?.includes(BOUND_COMPONENTS_TYPE.JUMP_TO);

  // In a single column, tile sizes and resize controls are off even with isResizable.
  const isTiled = isResizable && numOfColumns > 1;
  // Links back to the menu are left out on phones, and in an accordion unless the owner places the
  // menu. The actions object stays the same as long as its three functions do, so it gives the
  // memoized sections no cause to render again.
  const added = {
    isCollapsible,
    isSingleSectionView,
    isSingleSectionViewRounded,
    isResizable: isTiled,
    isShowSkipJumpLink:
      layout.allElements.length >= minSectionsToShowJumpTo &&
      !layout.isPhone &&
      (!isAccordionView || isExternalJumpTo),
    actions: useMemo(
      () => ({ toggle, changeSize, focusJumpLink }),
      [toggle, changeSize, focusJumpLink],
    ),
  };
  // Flattens the rows into one list: [Person, Address] and [Job, Pay] become four clones. Each
  // clone keeps its element's key, by which its row claims it. Values set here replace props of
  // the same name on the element, so isExpanded is what useSections decided, not the owner's raw
  // prop.
  const parts = rows.flatMap((row) => {
    const itemsWidthArr = row.map(({ size }) => size?.w);
    return (isTiled ? syncRowHeights(row) : row).map(({ element, index, isExpanded, size }) =>
      cloneElement(element, {
        ...added,
        sectionIndex: index,
        isExpanded,
        size,
        isAloneInRow: row.length === 1,
        widthModifier: isTiled
          ? getWidthModifiers({ w: size?.w, numOfColumns, itemsWidthArr })
          : undefined,
      }),
    );
  });

  const content = (
    <>
      {isFormHidden && <Spinner />}
      {isMenuShown && (
        <div className="l-anchor-links__menu">
          <JumpToSection {...menu} />
        </div>
      )}
      <div className="l-anchor-links__sections">
        <div ref={refs.messages} className="l-anchor-links__inline-messages">
          {layout.messages}
        </div>
        <div ref={refs.group} id={SECTIONS_GROUP_ID} className="l-anchor-links__sections-group">
          <ThemeOverride newTheme={isSingleSectionView ? SAME : LIGHT}>
            <MovableParts parts={parts}>
              {rows.map((row, index) => (
                <AnchorLinksLayoutSectionRow key={index} group={row} />
              ))}
            </MovableParts>
          </ThemeOverride>
        </div>
      </div>
    </>
  );
  // Switching isLightView while mounted puts the content under a different parent, so React mounts
  // the sections anew and uncontrolled fields lose their text.
  return (
    <div
      className={classNames(
        'l-anchor-links',
        {
          'm-resizable': isTiled,
          'm-relative-pos': !isAllowedOwnScroll,
          'm-under-mini-header':
            isConsiderStickyHeader &&
            !isAccordionView &&
            !isSingleSectionView &&
            !isMultiColumnLayout,
          'm-collapsible-widgets': isCollapsible,
          'm-multi-column': isMultiColumnLayout,
          'm-visible-spinner': isFormHidden,
          'm-padding-inherit': isInheritPaddings,
          'm-visible-jump-to': isMenuShown,
          'm-large-view': isLightView || isLargeView,
          'm-light-view': isLightView,
        },
        useCompactModifiers(),
        useVisualRefreshModifier(),
      )}
    >
      {isLightView ? <div className="l-anchor-links__box">{content}</div> : content}
    </div>
  );
}
AnchorLinksLayout.displayName = 'AnchorLinksLayout';
AnchorLinksLayout.Section = AnchorLinksLayoutSection;
AnchorLinksLayout.BOUND_COMPONENTS_TYPE = BOUND_COMPONENTS_TYPE;

/**
 * Both themes are kept outside the component, so ThemeOverride gets the same object at each
 * render.
 */
const SAME = {};
const LIGHT = { isDarkBackground: false };

type Sections = ReturnType<typeof useSections>['sections'];

/**
 * Renders an empty div, which MovableParts fills with the sections whose keys are given to
 * usePlaceOf. These must be the keys of the clones in parts. A row of one gets no class for its
 * number of items.
 */
function AnchorLinksLayoutSectionRow({ group }: { group: Sections }) {
  return (
    <div
      ref={usePlaceOf(group.map(({ element }) => String(element.key)))}
      className={classNames('l-anchor-links__sections-row', {
        'm-all-collapsed': group.every(({ isExpanded }) => !isExpanded),
        'm-2-items': group.length === 2,
        'm-3-items': group.length === 3,
      })}
    />
  );
}
