import { cloneElement, isValidElement, type ReactNode } from 'react';
import { listChildren } from '../../../core/react/listChildren';
import { IconButtonCollapsible } from '../../buttons/IconButtonCollapsible';
import { isPushButton } from '../../buttons/withNoPresetStylesChildren';
import { ActionsPopoverSeparator } from './ActionsPopoverSeparator';

/** A menu's actions as a list, without empty entries and without separators after the last one. */
export function removeTrailingSeparators(children: ReactNode): ReactNode[] {
  const actions = listChildren(children);
  const last = actions.findLastIndex(
    (action) => !(isValidElement(action) && action.type === ActionsPopoverSeparator),
  );
  return actions.slice(0, last + 1);
}

/** An action as it is rendered in a menu, where push buttons lose their own look. */
export function toMenuEntry(action: ReactNode) {
  if (!isPushButton(action)) return action;
  return IconButtonCollapsible.convert(cloneElement(action, { noPresetStyles: true }));
}
