import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { SimpleLink } from '../links/SimpleLink';
import './SkipToJumpLink.css';
import './texts';

interface SkipToJumpLinkProps {
  label?: string;
  /** The section's number, which the callback gets. */
  index: number;
  onSkipToJumpClick?: (index: number) => void;
}

/** Leads from the end of a section back to its link in the menu; seen only by who comes with the keyboard. */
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
