/*
 * Renders groups of links as column sections, or as an accordion on phones, with an optional
 * header, card and footer of buttons. The width reported by the AutoSizer is kept in state and
 * decides the number of columns, the place of the card and whether a group with all its links
 * opens in a popup or in the page. The hook useSeeAll remembers which group is open and hands each
 * section the callback and ref of its button. Closing that view marks the group, so that its
 * button takes the focus in the next commit.
 */
import { localize } from '@tovu/i18n';
import { type ReactElement, type ReactNode, type Ref, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useIsMobileBreakpoint,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { listChildren } from '../../core/react/listChildren';
import { hasNewLook } from '../../core/user/companyLook';
import { Accordion } from '../display/Accordion';
import { AutoSizer } from '../display/AutoSizer';
import { IllustrativeIcon } from '../icons/IllustrativeIcon';
import { Toggle2 } from '../selection/Toggle2';
import { HubColumnLayout } from './HubColumnLayout';
import { HubLayoutFooter } from './HubLayoutFooter';
import { HubSection, HubSectionCollapsible } from './HubSection';
import { getHubColumnCount, type HubGroup, type HubLinkOptions } from './hubRecords';
import { SeeAllGroup } from './SeeAllGroup';
import { type HubSummaryCard, SummaryCardHub } from './SummaryCardHub';
import './HubLayout.css';
import './texts';
import '../wrappers/texts';

/** In px: on a narrower page of links, the card with further links stands below the groups of links. */
const HUB_COLUMN_DIRECTION_BREAKPOINT = 768;
/** In px: on a narrower page of links, a group with all its links opens in a popup. */
const HUB_SEE_ALL_POPUP_BREAKPOINT = 1024;

/**
 * Whether descriptions are shown is left out of the inherited options, because the layout holds
 * that in its own state and adds it to the options it passes down.
 */
interface HubLayoutProps extends Omit<HubLinkOptions, 'showLinkDescriptions'> {
  title?: ReactNode;
  description?: ReactNode;
  groups?: readonly HubGroup[];
  /** Whether long groups of links show only their first links, with a button for all links. */
  isSeeAllExpanded?: boolean;
  /**
   * Called with the group after its button is clicked. The layout opens the view itself, so the
   * owner needs no state for it.
   */
  onShowSeeAll?: (group: HubGroup) => void;
  onCloseSeeAll?: () => void;
  /** Precedes the name of a group of links in the title of its popup. */
  popupTitle?: string;
  showDescriptionsToggle?: boolean;
  descriptionsToggleInitValue?: boolean;
  emptyStateMessage?: string;
  /** Further links, in a card beside the groups of links. */
  card?: HubSummaryCard;
  cardImageSrc?: string;
  /** The number of columns on the page of links, by the minimum width of the page, in px. */
  columnBreakpoints?: Readonly<Record<number, number>>;
  /**
   * Elements rather than plain nodes, because the phone footer clones each button and extends its
   * modifiers.
   */
  actionButtons?: readonly ReactElement<{ modifiers?: ModifiersValue }>[];
  disablePaddings?: boolean;
}

/** The start page of an area, with links to all its pages. */
export function HubLayout({
  title,
  description,
  groups = [],
  isSeeAllExpanded = false,
  onShowSeeAll,
  onCloseSeeAll,
  popupTitle,
  onClickLink,
  renderCustomLinkAction,
  showDescriptionsToggle = false,
  descriptionsToggleInitValue = false,
  emptyStateMessage = localize('core.noDataToDisplay'),
  card,
  cardImageSrc,
  columnBreakpoints,
  actionButtons = [],
  disablePaddings = false,
}: HubLayoutProps) {
  // The initial value counts at the first render only; a later change of the prop doesn't move the
  // toggle.
  const [showLinkDescriptions, setShowLinkDescriptions] = useState(descriptionsToggleInitValue);
  // The window's width stands in until the AutoSizer reports the width of the layout, so the first
  // render already has a plausible number of columns.
  const [width, setWidth] = useState(() => window.innerWidth);
  const isMobile = useIsMobileBreakpoint();
  const isNewLook = hasNewLook();
  const linkOptions = { showLinkDescriptions, onClickLink, renderCustomLinkAction };
  // With no breakpoints passed, a width of 1400 gives two columns and one of 1700 gives three.
  const columnCount = getHubColumnCount(width, columnBreakpoints);

  const { openGroup, close, getSeeAllProps } = useSeeAll({ groups, onShowSeeAll, onCloseSeeAll });
  // Derived on each render, so an open group moves between popup and page as the width changes,
  // without being closed: at 900 it is in a popup, at 1200 in the page.
  const isPopup = width < HUB_SEE_ALL_POPUP_BREAKPOINT;
  // If isSeeAllExpanded is false, the spread adds nothing. The sections then get no onShowSeeAll,
  // which makes them show all their links without a button.
  const getContent = (group: HubGroup) => ({
    group,
    linkOptions,
    ...(isSeeAllExpanded && getSeeAllProps(group)),
  });

  // With the new look on phones, HubLayoutFooter takes over the buttons. The header must leave
  // them out then, or they would appear twice.
  const hasHeaderActions = actionButtons.length > 0 && !(isNewLook && isMobile);
  // An open group in the page replaces the columns, whereas a popup leaves them rendered beneath
  // it. This decides whether the button that opened the group is mounted anew on closing or was
  // there all along.
  return (
    <section
      className={classNames('c-hub-layout', useVisualRefreshModifier(), useBackgroundModifiers(), {
        'm-mobile': isMobile,
        'm-column-direction': width < HUB_COLUMN_DIRECTION_BREAKPOINT,
        'm-no-paddings': disablePaddings,
      })}
      aria-labelledby={title ? 'hub-layout-title' : undefined}
      aria-describedby={description ? 'hub-layout-description' : undefined}
    >
      <AutoSizer
        isHeightDisabled
        DEPRECATED_isMakeParentRelative
        onResize={(size) => setWidth(size.width)}
      />
      {(title || description || showDescriptionsToggle || hasHeaderActions) && (
        <header className="c-hub-layout__header">
          {title && (
            <h2 id="hub-layout-title" className="c-hub-layout__title">
              {title}
            </h2>
          )}
          {description && (
            <div id="hub-layout-description" className="c-hub-layout__description">
              {description}
            </div>
          )}
          {(showDescriptionsToggle || hasHeaderActions) && (
            <div className="c-hub-layout__actions">
              {showDescriptionsToggle && (
                <Toggle2
                  size="small"
                  label={localize('core.showDescriptions')}
                  labelPos="right"
                  checked={showLinkDescriptions}
                  onChange={setShowLinkDescriptions}
                />
              )}
              {hasHeaderActions && listChildren(actionButtons)}
            </div>
          )}
        </header>
      )}
      <div className="c-hub-layout__body">
        <div className="c-hub-layout__content">
          {!groups.length && (
            <div className="c-hub-layout__empty-state-message">
              <EmptyStateMessage emptyStateMessage={emptyStateMessage} />
            </div>
          )}
          {openGroup && (
            <SeeAllGroup
              group={openGroup}
              onClose={close}
              linkOptions={linkOptions}
              isPopup={isPopup}
              popupTitle={popupTitle}
              columnCount={columnCount}
            />
          )}
          {!isMobile && groups.length > 0 && !(openGroup && !isPopup) && (
            <HubColumnLayout columnCount={columnCount}>
              {groups.map((group, index) => (
                <HubSection key={group.id || index} {...getContent(group)} />
              ))}
            </HubColumnLayout>
          )}
          {isMobile && groups.length > 0 && (
            <Accordion isLight>
              {groups.map((group, index) => (
                <HubSectionCollapsible
                  key={group.id || index}
                  isLast={index === groups.length - 1}
                  {...getContent(group)}
                />
              ))}
            </Accordion>
          )}
        </div>
        {card && (
          <div className="c-hub-layout__summary-card">
            <SummaryCardHub card={card} imageSrc={cardImageSrc} />
          </div>
        )}
      </div>
      {isNewLook && isMobile && <HubLayoutFooter actionButtons={actionButtons} />}
    </section>
  );
}

/** The group whose links are all shown, with the callbacks to open and close it. */
function useSeeAll({
  groups,
  onShowSeeAll,
  onCloseSeeAll,
}: Pick<HubLayoutProps, 'onShowSeeAll' | 'onCloseSeeAll'> & { groups: readonly HubGroup[] }) {
  // Holds the id and not the group, so that the open view follows new data in the groups. If no
  // group has the id any more, openGroup is undefined and the columns show again.
  const [openId, setOpenId] = useState<string>();
  /** The id of the group that was closed. Its button gets the focus back once it is rendered again. */
  const leftId = useRef<string>(undefined);
  // The check for undefined comes before the search, as a group without an id would otherwise
  // match while nothing is open.
  return {
    openGroup: openId === undefined ? undefined : groups.find(({ id }) => id === openId),
    // The id is noted in a ref in the same handler that clears the state, so it is in place when
    // React attaches the button's ref in the commit that follows.
    close() {
      leftId.current = openId;
      setOpenId(undefined);
      onCloseSeeAll?.();
    },
    // Makes a new ref callback on each render. React therefore calls it again even for a button
    // that stayed mounted beneath the popup, and the focus returns in both kinds of view.
    getSeeAllProps: (group: HubGroup) => ({
      onShowSeeAll() {
        setOpenId(group.id);
        onShowSeeAll?.(group);
      },
      seeAllLinkRef: ((button) => {
        // React also calls the ref with null when it detaches it. Ignoring that call keeps the
        // mark until the button is attached.
        if (!button || leftId.current !== group.id) return;
        // Cleared before focusing, so that later renders, which attach the ref again, don't pull
        // the focus back to this button.
        leftId.current = undefined;
        button.focus();
      }) satisfies Ref<HTMLButtonElement>,
    }),
  };
}

const EmptyStateMessage = ({ emptyStateMessage }: { emptyStateMessage: string }) => (
  <div className="c-empty-state-message">
    <div className="c-empty-state-message__img">
      <IllustrativeIcon iconName={IllustrativeIcon.NAMES.EMPTY} />
    </div>
    <div className="c-empty-state-message__text">{emptyStateMessage}</div>
  </div>
);
