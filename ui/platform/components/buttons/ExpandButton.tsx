/*
 * Renders an `IconButton` whose arrow, name and `aria-expanded` follow `isExpanded`. The component
 * holds no state: a click reports the opposite value through `onToggle`, and nothing changes until
 * the parent passes the new value back.
 */
import { localize } from '@tovu/i18n';
import type { MouseEvent } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from './IconButton';
import './texts';

interface ExpandButtonProps
  extends Pick<
    IconButtonProps,
    'ariaLabel' | 'ariaControls' | 'ariaLabelledby' | 'trackingId' | 'isDisabled' | 'modifiers'
  > {
  isExpanded?: boolean;
  /** Receives the state after the click. The parent component stores it and passes it as `isExpanded`. */
  onToggle?: (isExpanded: boolean) => void;
  collapsedTitle?: string;
  expandedTitle?: string;
  collapsedLabel?: string;
  expandedLabel?: string;
}

/** A button that expands and collapses a section. */
export function ExpandButton({
  isExpanded = false,
  onToggle,
  collapsedTitle = localize('core.expand'),
  expandedTitle = localize('core.collapse'),
  collapsedLabel,
  expandedLabel,
  ariaLabel,
  modifiers,
  ...props
}: ExpandButtonProps) {
  const label = isExpanded ? expandedLabel : collapsedLabel;
  // A button with a visible label or `ariaLabelledby` gets no title, as that would name it twice.
  // This is decided for the current state: with just `collapsedLabel` given, the expanded button
  // has no label and falls back to `expandedTitle`.
  const isNamed = Boolean(label || props.ariaLabelledby);
  const title = isNamed ? undefined : isExpanded ? expandedTitle : collapsedTitle;
  const toggle = (event: MouseEvent) => {
    // Keeps the click from also triggering a surrounding element, such as a table row that opens
    // on a click.
    event.preventDefault();
    event.stopPropagation();
    onToggle?.(!isExpanded);
  };
  return (
    <IconButton
      {...props}
      iconName={{ iconName: 'icon-link-arrow', modifiers: { 'm-rotate-90': isExpanded } }}
      modifiers={joinClassNames('m-expand-button', modifiers)}
      ariaLabel={ariaLabel ?? title}
      title={title}
      aria-expanded={isExpanded}
      onClick={toggle}
    >
      {label}
    </IconButton>
  );
}
