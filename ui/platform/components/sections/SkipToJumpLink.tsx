import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { SimpleLink } from '../links/SimpleLink';
import './SkipToJumpLink.css';
import './texts';

interface SkipToJumpLinkProps {
  label?: string;
  /** The index of the section, which is passed to the callback. */
  index: number;
  onSkipToJumpClick?: (index: number) => void;
}

/** A link from the end of a section back to its link in the menu. Visible only while it has the focus. */
export const SkipToJumpLink = memo(function SkipToJumpLink({
  label = localize('core.skipToJumpLink'),
  index,
  onSkipToJumpClick,
}: SkipToJumpLinkProps) {
  return (
    <div className="c-skip-to-jump-link">
      <SimpleLink onClick={() => onSkipToJumpClick?.(index)}>{label}</SimpleLink>
    </div>
  );
});
