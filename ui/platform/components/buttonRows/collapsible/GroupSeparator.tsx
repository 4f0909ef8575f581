/*
 * Renders the separator as an empty span that is styled by classes alone.
 */
import type { Ref } from 'react';
import { classNames } from '../../../core/dom/domUtils';

interface GroupSeparatorProps {
  /**
   * When false, the span stays in the DOM with "m-hidden", so the ref keeps its element.
   */
  isShown?: boolean;
  isCompact?: boolean;
  ref?: Ref<HTMLSpanElement>;
}

/** The line between two groups of buttons. */
export const GroupSeparator = ({ isShown = true, isCompact = false, ref }: GroupSeparatorProps) => (
  <span
    ref={ref}
    className={classNames('c-collapsible-group__group-separator', {
      'm-hidden': !isShown,
      'm-compact-spacing': isCompact,
    })}
  />
);
GroupSeparator.displayName = 'withForwardRef(GroupSeparator)';
