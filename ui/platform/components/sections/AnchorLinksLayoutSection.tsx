import { memo, type ReactNode, type RefObject, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { getKey, listChildren } from '../../core/react/listChildren';
import { capitalize } from '../../core/text/stringUtils';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { Button } from '../buttons/Button';
import { ErrorInlineAlert, WarningInlineAlert } from '../messages/InlineAlert';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';
import { useNewBrandingModifiers } from '../theming/themeModifiers';
import { ResizeControl } from './ResizeControl';
import { SkipToJumpLink } from './SkipToJumpLink';
import { ANCHOR_WIDGET_ATTRIBUTE, SECTION_ID_PREFIX } from './sectionConstants';
import { getSectionHeight, type SectionSize } from './sectionSizes';
import './AnchorLinksLayoutSection.css';

export interface SectionProps {
  title: string;
  /** Whether to turn the first letter of the section's title into a capital letter. */
  isTitleTextCapitalize?: boolean;
  children?: ReactNode;
  /** Identifies the section in callbacks such as `onChangeIsExpanded`. */
  name?: string;
  hasErrors?: boolean;
  hasWarnings?: boolean;
  isRequired?: boolean;
  /** Whether the section is expanded. Only used if `controlledExpandCollapse` is `DESKTOP_MODE_ONLY`. */
  isExpanded?: boolean;
  onChangeIsExpanded?: (isExpanded: boolean, name?: string) => void;
  size?: SectionSize;
  /** Rendered at the end of the section's header. */
  control?: ReactNode;
  /** Rendered after the section's title. */
  titleCustomContent?: ReactNode;
  adjustSizeTrackingId?: string;
  expandTrackingId?: string;
}

/** The functions of the layout that a section calls. */
export interface SectionActions {
  toggle(index: number, isExpanded: boolean): void;
  focusJumpLink(index: number): void;
  changeSize(index: number, size: SectionSize): void;
}

/** The props that the layout adds to a section. */
export interface PlacedSectionProps extends SectionProps {
  sectionIndex?: number;
  /** Whether the section can be collapsed. Otherwise it is always expanded. */
  isCollapsible?: boolean;
  isSingleSectionView?: boolean;
  isSingleSectionViewRounded?: boolean;
  isResizable?: boolean;
  isAloneInRow?: boolean;
  isShowSkipJumpLink?: boolean;
  widthModifier?: string;
  actions?: SectionActions;
}

/** The section's title as it is shown in its header and in the menu. */
export const getSectionTitle = ({ title, isTitleTextCapitalize }: SectionProps) =>
  isTitleTextCapitalize ? capitalize(title) : title;

/** One titled part of a long record. */
export const AnchorLinksLayoutSection = memo(function AnchorLinksLayoutSection({
  children,
  ...props
}: PlacedSectionProps) {
  const {
    sectionIndex = 0,
    isCollapsible = false,
    isExpanded = false,
    isSingleSectionView = false,
    isSingleSectionViewRounded,
    isRequired,
    isResizable = false,
    isShowSkipJumpLink = false,
    size,
    widthModifier,
    actions,
  } = props;
  const root = useRef<HTMLDivElement>(null);
  const contents = useRef<HTMLDivElement>(null);
  const isOpen = !isCollapsible || isExpanded;
  const height = isResizable ? getSectionHeight({ size, isExpanded: isOpen }) : undefined;
  const scrollerTabIndex = useScrollerTabIndex(height ? contents : NOTHING);
  const isRounded = Boolean(useNewBrandingModifiers().ROUNDED_CORNERS);
  return (
    <div
      ref={root}
      id={`${SECTION_ID_PREFIX}${sectionIndex}`}
      {...{ [ANCHOR_WIDGET_ATTRIBUTE]: 'true' }}
      // Lets a jump from the menu focus the section, which the Tab key skips.
      tabIndex={-1}
      className={classNames(
        useVisualRefreshModifier(),
        'l-anchor-links-section',
        {
          'm-has-required-fields': isRequired,
          'm-collapsed': !isOpen,
          'm-no-default-colors': isSingleSectionView,
          'm-no-border': isRounded,
          'm-rounded': isRounded && isSingleSectionViewRounded,
        },
        widthModifier,
      )}
    >
      <div className="l-anchor-links-section__box" style={{ height }}>
        {!isSingleSectionView && <Header {...props} isExpanded={isOpen} root={root} />}
        <div
          ref={contents}
          className="l-anchor-links-section__contents"
          tabIndex={height ? scrollerTabIndex : undefined}
        >
          {listChildren(children).map((child, position) => (
            <div key={getKey(child, position)} className="l-anchor-links-section__content">
              {child}
              {isShowSkipJumpLink && (
                <SkipToJumpLink onSkipToJumpClick={actions?.focusJumpLink} index={sectionIndex} />
              )}
            </div>
          ))}
        </div>
      </div>
    </div>
  );
}, areSectionsEqual);
AnchorLinksLayoutSection.displayName = 'AnchorLinksLayoutSection';

const NOTHING = { current: null };

/** Memoized, so that typing in the section doesn't render the header again. */
const Header = memo(function Header({
  name,
  hasErrors = false,
  hasWarnings = false,
  isCollapsible,
  isExpanded = false,
  isResizable,
  isAloneInRow = false,
  control,
  titleCustomContent,
  sectionIndex = 0,
  size,
  adjustSizeTrackingId,
  expandTrackingId,
  actions,
  root,
  ...props
}: Omit<PlacedSectionProps, 'children'> & { root: RefObject<HTMLDivElement | null> }) {
  const titleId = name && `anchor-title-id-${name}`;
  const title = getSectionTitle(props);
  return (
    <div
      className={classNames('l-anchor-links-section__header', {
        'm-no-title': !title,
        'm-has-resize-control': isResizable,
      })}
    >
      <div
        className={classNames('l-anchor-links-section__title', {
          'm-with-tooltip': titleCustomContent,
        })}
      >
        {isCollapsible && (
          <Button
            noPresetStyles
            buttonClasses={classNames('l-anchor-links-section__expand-btn', {
              'm-expanded': isExpanded,
            })}
            iconClasses="icon-link-arrow"
            ariaLabelledby={titleId}
            ariaLabel={title}
            attrs={{ 'aria-expanded': isExpanded }}
            trackingId={expandTrackingId}
            onClick={() => actions?.toggle(sectionIndex, !isExpanded)}
          />
        )}
        <div className="l-anchor-links-section__title-text">
          <h2 id={titleId}>{title}</h2>
          {hasErrors ? <ErrorInlineAlert /> : hasWarnings && <WarningInlineAlert />}
        </div>
        {titleCustomContent}
      </div>
      {control && <div className="l-anchor-links-section__ctrl-box">{control}</div>}
      {isResizable && isExpanded && actions && (
        <ResizeControl
          size={size}
          actions={actions}
          root={root}
          isAloneInRow={isAloneInRow}
          index={sectionIndex}
          trackingId={adjustSizeTrackingId}
        />
      )}
    </div>
  );
}, areSectionsEqual);

/** Compares the contents of props such as `size`, which are often new objects with the same content. */
function areSectionsEqual(previous: object, next: object) {
  return deepEqual(previous, next, { depth: 2 });
}
