/*
 * Supplies the button that empties a field, as a component and as an item for the field's icons.
 * The item carries the given props along and hands them to the component when it is rendered. The
 * button holds no value itself: clearing is up to the `onClick` of its owner.
 */
import { localize } from '@tovu/i18n';
import type { MouseEvent } from 'react';
import { IconButton } from '../../buttons/IconButton';
import { useIsCompact } from '../../density/useDensity';
import { CustomIconBuilder, ICON_TYPE } from './iconBuilders';
import '../texts';

export interface ClearIconProps {
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  isDisabled?: boolean;
  trackingId?: string;
}

/** A button that clears the field around it. */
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
        // Runs before the handler and even without one, so a click here doesn't reach React click
        // handlers of the elements around the button.
        event.stopPropagation();
        onClick?.(event);
      }}
    />
  );
}
ClearIcon.displayName = 'ClearIcon';

/** Adds to a field's icons a button that clears the field. */
export const buildClearIcon = (componentProps: ClearIconProps) =>
  new CustomIconBuilder()
    .setId('clear')
    .setType(ICON_TYPE.BUTTON)
    .setComponent(ClearIcon)
    .setComponentProps(componentProps)
    .build();
