/*
 * Shows a chart type as an icon button that is marked as pressed while the type is active. The
 * tooltip is also given to assistive technology as a description, but only if it is plain text
 * that differs from the label, so that nothing is read twice.
 */
import type { ReactNode } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { Tooltip } from '../../components/popovers/tooltips/Tooltip';
import { endForComponents } from '../../core/react/endForComponents';

interface ChartTypeButtonProps {
  icon: string;
  label: string;
  tooltip: ReactNode;
  isActive: boolean;
  /**
   * Reaches `IconButton` through the rest properties.
   */
  trackingId?: string;
  onClick: () => void;
}

export const ChartTypeButton = ({
  icon,
  label,
  tooltip,
  isActive,
  onClick,
  ...button
}: ChartTypeButtonProps) => (
  <Tooltip text={tooltip} isTabbable={false} isLongPress>
    <IconButton
      {...button}
      iconName={icon}
      ariaLabel={label}
      aria-pressed={isActive}
      modifiers={{ 'm-large': true, 'm-big-icon': true, 'm-active': isActive }}
      aria-description={typeof tooltip === 'string' && tooltip !== label ? tooltip : undefined}
      onClick={(event) => {
        // Keeps the click from the tooltip, which would take the focus.
        endForComponents(event);
        onClick();
      }}
    />
  </Tooltip>
);
