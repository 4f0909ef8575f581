/*
 * Draws a button with the number of children and leaves its clicks to bubble up to the chart,
 * which owns the folded state and passes it back in as a prop.
 */
import { localize } from '@tovu/i18n';
import type { HTMLAttributes } from 'react';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import './texts';

interface HierarchyChartToggleButtonProps {
  childCount: number;
  nodeId: number;
  isHasHiddenChildren?: boolean;
}

/** Says how many children a node has. All of it names the node, which the chart's click handler reads. */
export function HierarchyChartToggleButton({
  childCount,
  nodeId,
  isHasHiddenChildren = false,
}: HierarchyChartToggleButtonProps) {
  // The click handler looks only at the exact element clicked, not at its ancestors, so the icon
  // and the number need the id as well as the button.
  const named: HTMLAttributes<HTMLElement> & { 'data-node-id': number } = {
    'data-node-id': nodeId,
  };
  return (
    <Button
      noPresetStyles
      buttonClasses="c-toggle-child__button"
      ariaLabel={localize('core.countDirectlyBelow', { count: childCount })}
      attrs={{ ...named, 'aria-expanded': !isHasHiddenChildren }}
    >
      <Icon icon="icon-hide" className={isHasHiddenChildren ? 'hide' : 'show'} attrs={named} />
      <span {...named}>{childCount}</span>
    </Button>
  );
}
