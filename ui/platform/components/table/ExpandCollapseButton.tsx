import { ExpandButton } from '../buttons/ExpandButton';

interface ExpandCollapseButtonProps {
  isCollapsed: boolean;
  onClick?: () => void;
  modifiers?: string;
  ariaLabelledby?: string;
  expandedLabel?: string;
  collapsedLabel?: string;
  expandedTitle?: string;
  collapsedTitle?: string;
}

/** Collapses and expands a group of rows, or all groups. */
export const ExpandCollapseButton = ({
  isCollapsed,
  onClick,
  ...props
}: ExpandCollapseButtonProps) => (
  <ExpandButton {...props} isExpanded={!isCollapsed} onToggle={onClick} />
);
