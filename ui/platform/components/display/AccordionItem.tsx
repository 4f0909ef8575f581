/*
 * Renders one section of an accordion: a header with an expand button, an optional icon, the title
 * and a toolbar, and below it the body. The item has no state of its own: the button passes the
 * wanted state to `onToggle`, and the section changes when the owner renders it with another
 * `isExpanded`. Depending on the props, a collapsed body is either left out or kept in the page
 * with a modifier.
 */
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useRandomId } from '../../core/react/hooks/useRandomId';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { hasNewLook } from '../../core/user/companyLook';
import { ExpandButton } from '../buttons/ExpandButton';
import { Icon } from '../icons/Icon';

const validator = new ModifiersValidator({ 'm-small-padding': true });

interface AccordionItemProps {
  title: ReactNode;
  /** Called when the user clicks the header. The section itself changes only with `isExpanded`. */
  onToggle: (isExpanded: boolean) => void;
  /**
   * Without it, the section is collapsed, whatever `onToggle` was told.
   */
  isExpanded?: boolean;
  children?: ReactNode;
  /** Controls at the end of the section's header. */
  toolbar?: ReactNode;
  /** Whether the body stays mounted while the section is collapsed. */
  isKeepCollapsedContent?: boolean;
  isAddSeparators?: boolean;
  /**
   * Like `isAddSeparators`, this has no effect on an item with a named icon in the new look.
   */
  isWidget?: boolean;
  isDisabled?: boolean;
  /** The expanded section's share of the accordion's height, up to 1. With 0, it fits its content. */
  height?: number;
  /**
   * An icon without a name still gets its place in the header, but doesn't switch the item to the
   * icon style.
   */
  titleIcon?: { name?: string };
  /** A modifier for the section's body: "m-small-padding". */
  modifiers?: string;
  /**
   * Renamed to `itemClasses` below, as it would otherwise hide the imported function `classNames`.
   */
  classNames?: string;
  contentClasses?: string;
  onSetItemRef?: Ref<HTMLLIElement>;
}

/**
 * An open section with height 0.25 gets a flex basis of 25%. With height 0 or while collapsed, the
 * basis is 'auto', and height 0 also adds 'm-auto-height' in both states.
 */
export function AccordionItem({
  title,
  onToggle,
  isExpanded = false,
  children,
  toolbar,
  isKeepCollapsedContent,
  isAddSeparators,
  isWidget,
  isDisabled,
  height = 1,
  titleIcon,
  modifiers,
  classNames: itemClasses,
  contentClasses,
  onSetItemRef,
}: AccordionItemProps) {
  // Ties the expand button to the title, which serves as its accessible name. The random part
  // keeps the ids of several items on a page apart.
  const titleId = `accordion-item-title-id-${useRandomId()}`;
  const isIconStyle = titleIcon?.name && hasNewLook();
  return (
    <li
      ref={onSetItemRef}
      className={classNames(
        'c-accordion-item',
        isAddSeparators && !isIconStyle && 'm-separator',
        isExpanded && 'm-expanded',
        height === 0 && 'm-auto-height',
        isWidget && !isIconStyle && 'm-widget',
        isIconStyle && 'm-with-icon',
        itemClasses,
      )}
      style={{ flexBasis: isExpanded && height ? `${height * 100}%` : 'auto' }}
    >
      <div className="c-accordion-item__header">
        <ExpandButton
          isExpanded={isExpanded}
          onToggle={onToggle}
          isDisabled={isDisabled}
          modifiers="m-compact m-extra-small-icon"
          ariaLabelledby={titleId}
        />
        {titleIcon && (
          <div className="c-accordion-item__title-icon">
            <Icon icon={titleIcon.name} />
          </div>
        )}
        <div className="c-accordion-item__title" id={titleId} data-test="title">
          {title}
        </div>
        {toolbar && (
          <div className="c-accordion-item__toolbar" data-test="toolbar">
            {toolbar}
          </div>
        )}
      </div>
      {(isExpanded || isKeepCollapsedContent) && (
        <div
          className={classNames(
            'c-accordion-item__content',
            !isExpanded && 'm-collapsed',
            validator.getModifiers(modifiers),
            contentClasses,
          )}
          data-test="content"
        >
          {children}
        </div>
      )}
    </li>
  );
}
