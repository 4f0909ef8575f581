/*
 * Renders a list of links to sections, with an optional heading and an optional button that
 * expands or collapses all of them. The owner holds the sections and their expanded state, and
 * gets clicks through callbacks. The menu itself only tracks which link is current and what its
 * button offers next. A click on a link passes through the link's own handler, which suppresses
 * the browser's navigation, then marks the entry and tells the owner its position.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, memo, type ReactNode, type Ref, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { ErrorInlineAlert, WarningInlineAlert } from '../messages/InlineAlert';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { JUMP_TO_LINK_ID_PREFIX, SECTIONS_GROUP_ID } from './sectionConstants';
import { useSectionInView } from './useSectionInView';
import './JumpToSection.css';
import './texts';

export interface JumpToMenuItem {
  /** The index of the section. */
  key: number;
  title: string;
  hasErrors?: boolean;
  hasWarnings?: boolean;
  isExpanded: boolean;
}

export interface JumpToSectionProps {
  sections?: readonly JumpToMenuItem[];
  /**
   * Gets the position of the item in `sections`, which is not read from the item's `key`.
   */
  onMenuItemClick?: (index: number) => void;
  isTitleVisible?: boolean;
  className?: string;
  /**
   * Adds the button that expands or collapses all sections. Without it, `onToggleExpandSectionAll`
   * is not called.
   */
  isShowExpandAllSections?: boolean;
  /** Called with true to expand all sections, and with false to collapse them. */
  onToggleExpandSectionAll?: (isExpanded: boolean) => void;
  /** A ref to the root element of the menu of links to sections. */
  onSetJumpToContainerRef?: Ref<HTMLDivElement>;
  trackingId?: string;
}

/** A menu of links to the sections of a long record. Not shown for a single section. */
export const JumpToSection = memo(function JumpToSection({
  sections = [],
  onMenuItemClick,
  isTitleVisible = true,
  className,
  isShowExpandAllSections = false,
  onToggleExpandSectionAll,
  onSetJumpToContainerRef,
  trackingId,
}: JumpToSectionProps) {
  const isShowExpandButton = useExpandOffer(sections);
  const [current, markCurrent] = useSectionInView(sections.length);
  // A single background modifier of any kind is enough for the dark variant.
  const isOnDark = useBackgroundModifiers().length > 0;
  const surface = [
    ...useVisualRefreshModifier(),
    ...Object.keys(modifiersToClassNames(useNewBrandingModifiers())),
  ];
  // This has to stay below the hooks: React needs the same hooks in each rendering, also when the
  // number of sections falls below two or rises again.
  if (sections.length < 2) return null;
  return (
    <LightBackgroundThemingComp>
      <div
        ref={onSetJumpToContainerRef}
        className={classNames('c-anchor-links-menu', surface, isOnDark && 'm-on-dark', className)}
      >
        {isTitleVisible && (
          <h2 className="c-anchor-links-menu__header">
            {localize('core.anchorLinkLayout.jumpTo')}
          </h2>
        )}
        {isShowExpandAllSections && (
          <JumpToExpandButton
            isShowExpandButton={isShowExpandButton}
            handleToggleAll={() => onToggleExpandSectionAll?.(isShowExpandButton)}
            trackingId={trackingId}
          />
        )}
        {sections.map(({ key, ...item }, index) => (
          <MenuItem
            key={key}
            {...item}
            index={index}
            isCurrent={index === current}
            onClick={() => {
              // The menu marks the link itself first, so the mark doesn't depend on whether the
              // owner passed a callback.
              markCurrent(index);
              onMenuItemClick?.(index);
            }}
          />
        ))}
      </div>
    </LightBackgroundThemingComp>
  );
}, deepEqual);

/** Whether the menu's button expands all sections. It only changes once all are expanded or collapsed. */
function useExpandOffer(sections: readonly JumpToMenuItem[]) {
  // With three sections, the button first offers to expand. Opening one or two of them changes
  // nothing. Once the third is open too, each `isExpanded` equals `isExpanding` (true), and the
  // offer turns to collapsing. It stays so until all three are closed.
  const [isExpanding, setIsExpanding] = useState(true);
  // The check of the length is needed because `every` is true for an empty list: the state would
  // flip in each pass, and rendering would not end.
  const isOpposite =
    sections.length > 0 && sections.every(({ isExpanded }) => isExpanded === isExpanding);
  // Setting the state while rendering makes React repeat this component at once, before the
  // outdated label is shown. The second pass doesn't flip again, since all sections now differ
  // from the new value.
  if (isOpposite) setIsExpanding(!isExpanding);
  return isExpanding;
}

interface JumpToExpandButtonProps {
  /** Whether the button expands all sections. Otherwise it collapses them. */
  isShowExpandButton?: boolean;
  handleToggleAll: () => void;
  trackingId?: string;
}

function JumpToExpandButton({
  isShowExpandButton = false,
  handleToggleAll,
  trackingId,
}: JumpToExpandButtonProps) {
  return (
    <button
      type="button"
      className="c-anchor-links-menu__expand-btn"
      aria-controls={SECTIONS_GROUP_ID}
      aria-expanded={!isShowExpandButton}
      aria-label={
        isShowExpandButton ? localize('core.expandAllTiles') : localize('core.collapseAllTiles')
      }
      data-tracking-id={trackingId}
      onClick={handleToggleAll}
    >
      {isShowExpandButton
        ? localize('core.anchorLinkLayout.expandAllWidgets')
        : localize('core.anchorLinkLayout.collapseAllWidgets')}
    </button>
  );
}

function MenuItem({
  index,
  title,
  hasErrors,
  hasWarnings,
  isCurrent,
  onClick,
}: Omit<JumpToMenuItem, 'key'> & { index: number; isCurrent: boolean; onClick: () => void }) {
  // Built from the position, so the id of a link changes if sections are inserted before it.
  const id = `${JUMP_TO_LINK_ID_PREFIX}${index}`;
  // Set only when an alert is rendered, so that `aria-describedby` doesn't refer to a missing
  // element.
  const statusId = hasErrors || hasWarnings ? `${id}-status` : undefined;
  // Errors win: a section with both errors and warnings shows just the error.
  const Alert = hasErrors ? ErrorInlineAlert : WarningInlineAlert;
  return (
    <div className="c-anchor-links-menu__item">
      <JumpToLink id={id} isCurrent={isCurrent} onClick={onClick} ariaDescribedBy={statusId}>
        {title}
      </JumpToLink>
      {statusId && <Alert modifiers="m-small-icon" attrs={{ id: statusId }} />}
    </div>
  );
}

interface JumpToLinkProps {
  id: string;
  /** Whether the user is reading the section of this link. */
  isCurrent: boolean;
  onClick: (event: MouseEvent) => void;
  ariaDescribedBy?: string;
  children: ReactNode;
}

function JumpToLink({ id, isCurrent, onClick, ariaDescribedBy, children }: JumpToLinkProps) {
  const handleClick = (event: MouseEvent) => {
    // Without this, following "#" would scroll the page to its top and change its address.
    event.preventDefault();
    event.stopPropagation();
    onClick(event);
  };
  return (
    // biome-ignore lint/a11y/useValidAnchor: sections have no address of their own.
    <a
      href="#"
      id={id}
      className="c-anchor-links-menu__link"
      aria-current={isCurrent || undefined}
      aria-describedby={ariaDescribedBy}
      onClick={handleClick}
    >
      {children}
    </a>
  );
}
