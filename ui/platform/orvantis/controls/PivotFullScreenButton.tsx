/*
 * Draws a toggle button without state of its own: a click only calls `onToggle`, and the icon and
 * pressed state change once the parent passes a new `isFullScreenApplied`.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import './texts';

interface PivotFullScreenButtonProps {
  /**
   * Only an explicit `false` hides the button, as `undefined` falls back to `true`.
   */
  isVisible?: boolean;
  isFullScreenApplied?: boolean;
  onToggle: () => void;
}

/** Shows the pivot explorer, its table or its charts in full screen. */
export const PivotFullScreenButton = ({
  isVisible = true,
  isFullScreenApplied = false,
  onToggle,
}: PivotFullScreenButtonProps) =>
  isVisible && (
    <IconButton
      iconName={isFullScreenApplied ? 'icon-minimize' : 'icon-full-screen'}
      ariaLabel={localize('reports.toggleFullScreen')}
      title={localize('reports.toggleFullScreen')}
      modifiers="m-monochrome"
      aria-pressed={isFullScreenApplied}
      onClick={onToggle}
    />
  );
