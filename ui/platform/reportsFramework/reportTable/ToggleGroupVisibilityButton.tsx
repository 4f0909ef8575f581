/*
 * Draws an icon button with an optional level number beside it. It keeps no state: the parent
 * passes `isCollapsed` and has to change it in `onToggleGroupVisibility`.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, memo } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { reportToggles } from '../model/reportToggles';
import './ToggleGroupVisibilityButton.css';
import './texts';

interface ToggleGroupVisibilityButtonProps {
  /**
   * The present state, not the action: `true` gives the label that offers to expand.
   */
  isCollapsed: boolean;
  isDisabled?: boolean;
  /**
   * Any number is shown, even 0, because the check is for the type and not for a truthy value.
   */
  groupLevel?: number;
  /** The name of what the button collapses, such as a group. */
  name: string;
  /**
   * A new function on each render of the parent makes `memo` render the button again.
   */
  onToggleGroupVisibility: (event: MouseEvent<HTMLButtonElement>) => void;
}

/** Expands or collapses a group of rows, or all groups. */
export const ToggleGroupVisibilityButton = memo(function ToggleGroupVisibilityButton({
  isCollapsed,
  isDisabled,
  groupLevel,
  name,
  onToggleGroupVisibility,
}: ToggleGroupVisibilityButtonProps) {
  return (
    <div className="c-toggle-group-button">
      <IconButton
        iconName={isCollapsed ? 'icon-link-arrow' : 'icon-show'}
        modifiers={reportToggles.isModern() ? 'm-compact m-smallest-icon' : 'm-extra-small-icon'}
        isDisabled={isDisabled}
        ariaLabel={localize(isCollapsed ? 'reports.expandNamed' : 'reports.collapseNamed', [name])}
        trackingId="7f0ba4b2-ec39-48ab-bc48-cb8a0b78e7dc"
        onClick={onToggleGroupVisibility}
      />
      {typeof groupLevel === 'number' && (
        <span className="c-toggle-group-button__group-level">{groupLevel}</span>
      )}
    </div>
  );
});
