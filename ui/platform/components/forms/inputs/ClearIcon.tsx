/*
 * Draws a small button that asks the owner to empty a field: it passes the click on and leaves the
 * value alone. Its title and its accessible name are the same localized text.
 */
import { localize } from '@tovu/i18n';
import type { MouseEvent } from 'react';
import { IconButton } from '../../buttons/IconButton';
import { useIsCompact } from '../../density/useDensity';

export interface ClearIconProps {
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  isDisabled?: boolean;
  trackingId?: string;
}

/** Empties the field that it stands in. */
export function ClearIcon({ onClick, isDisabled, trackingId }: ClearIconProps) {
  const label = localize('core.icons.clearField');
  return (
    <IconButton
      iconName="icon-reject"
      title={label}
      ariaLabel={label}
      modifiers={['m-compact', useIsCompact() ? 'm-small-icon' : 'm-big-icon']}
      isDisabled={isDisabled}
      trackingId={trackingId}
      onClick={(event) => {
        // Stops the click even if there is no `onClick`, so that it doesn't reach handlers around
        // the button, such as that of the field's box.
        event.stopPropagation();
        onClick?.(event);
      }}
    />
  );
}
ClearIcon.displayName = 'ClearIcon';
