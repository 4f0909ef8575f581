/*
 * Draws one kind of chart as an icon button within a tooltip. It keeps no state: the caller
 * decides through `isActive` which button is pressed, and reacts to `onClick`.
 */
import { IconButton } from '../../../components/buttons/IconButton';
import { Tooltip } from '../../../components/popovers/tooltips/Tooltip';
import type { ChartTypeOption } from './chartTypeOptions';

interface ChartTypeButtonProps extends Pick<ChartTypeOption, 'label' | 'config'> {
  /**
   * Sets both `aria-pressed` and the active style.
   */
  isActive: boolean;
  onClick: () => void;
}

/** One of the kinds of chart. */
export const ChartTypeButton = ({ label, config, isActive, onClick }: ChartTypeButtonProps) => (
  <Tooltip text={config.tooltip} isTabbable={false} isLongPress>
    <IconButton
      iconName={config.icon}
      ariaLabel={label}
      aria-pressed={isActive}
      modifiers={{ 'm-large': true, 'm-big-icon': true, 'm-active': isActive }}
      onClick={onClick}
    />
  </Tooltip>
);
