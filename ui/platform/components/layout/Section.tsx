/*
 * Renders a titled block whose content can be folded, or tied to a checkbox in the title. Both
 * states belong to the parent: they come in as props, and user actions go out through callbacks.
 * Folding hides the children with a class and keeps them mounted, whereas deselecting removes them
 * along with their local state. The highlight is the one state held here, and a parent starts it
 * through `wrapperRef`.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useRandomId } from '../../core/react/hooks/useRandomId';
import { ExpandButton } from '../buttons/ExpandButton';
import { getLabelText } from '../formControls/control/getLabelText';
import { CheckBox } from '../selection/CheckBox';
import { useSectionHighlight } from './useHighlightedSection';
import './Section.css';

export interface SectionHandle {
  /** Highlights the section for a moment, to show the user where a link has led. */
  setSectionToHighlight(): void;
  /**
   * Null before the section is mounted and after it is removed.
   */
  getDomElement(): HTMLElement | null;
}

interface SectionProps {
  title?: ReactNode;
  /**
   * Without the title, its checkbox is gone too, and the expand button is named by the title's
   * text instead of by reference.
   */
  isShowSectionTitle?: boolean;
  /** Makes the title a checkbox. The section's content is shown while the checkbox is selected. */
  onToggle?: (isSelected: boolean) => void;
  /**
   * Has an effect only together with `onToggle`. If it is left out then, the content stays hidden.
   */
  isSelected?: boolean;
  isTogglerDisabled?: boolean;
  isExpandable?: boolean;
  /**
   * Ignored unless `isExpandable` is set, so a plain section can't be collapsed by it.
   */
  isExpanded?: boolean;
  /** Called when the user expands or collapses the section. The parent component sets `isExpanded`. */
  onChangeIsExpanded?: (isExpanded: boolean) => void;
  isRequired?: boolean;
  isRecentlyVisited?: boolean;
  wrapperRef?: Ref<SectionHandle>;
  children?: ReactNode;
}

/** A titled block of a page. */
export function Section({
  title,
  isShowSectionTitle = true,
  onToggle,
  isSelected,
  isTogglerDisabled = false,
  isExpandable = false,
  isExpanded = true,
  onChangeIsExpanded = reportMissingOwner,
  isRequired = false,
  isRecentlyVisited,
  wrapperRef,
  children,
}: SectionProps) {
  // Connects the expand button to the heading that names it, so it must differ between sections on
  // a page.
  const titleId = `section-title-id-${useRandomId()}`;
  const root = useRef<HTMLDivElement>(null);
  const { isSectionHighlighted, setSectionToHighlight } = useSectionHighlight();
  useImperativeHandle(wrapperRef, () => ({
    setSectionToHighlight,
    getDomElement: () => root.current,
  }));
  // The class list below calls a hook, so an early return above this point would break the order
  // of hooks.
  return (
    <div
      ref={root}
      className={classNames(
        'c-section',
        isSectionHighlighted && 'm-highlighted',
        isRecentlyVisited && 'm-recently-visited',
        useBackgroundModifiers(),
      )}
    >
      <div className="c-section__title-wrapper">
        {isExpandable && (
          <ExpandButton
            modifiers="m-compact m-extra-small-icon"
            isExpanded={isExpanded}
            onToggle={onChangeIsExpanded}
            ariaLabelledby={isShowSectionTitle ? titleId : undefined}
            ariaLabel={isShowSectionTitle ? undefined : getLabelText(title) || undefined}
          />
        )}
        {isShowSectionTitle && (
          <h3
            id={titleId}
            className={classNames('c-section__title', isRequired && 'm-fld-required')}
            data-test="title"
          >
            {onToggle ? (
              <CheckBox
                label={title}
                checked={isSelected}
                disabled={isTogglerDisabled}
                onChange={(isNowSelected) => onToggle(isNowSelected)}
              />
            ) : (
              title
            )}
          </h3>
        )}
      </div>
      <div
        className={classNames('c-section__content', isExpandable && !isExpanded && 'm-collapsed')}
      >
        {(!onToggle || isSelected) && children}
      </div>
    </div>
  );
}
Section.displayName = 'Section';

/**
 * Stands in for a missing `onChangeIsExpanded`. It runs on the click rather than on rendering, and
 * the section stays as it was.
 */
function reportMissingOwner() {
  console.error('Section is marked as expandable, but onChangeIsExpanded is not provided.');
}
