import type { PositionPriorities } from '../../../core/dom/positionUtils';

export const STYLE = {
  DEFAULT: 'default',
  WHITE: 'white',
  ERROR: 'error',
  WARNING: 'warning',
} as const;
export type TooltipStyle = (typeof STYLE)[keyof typeof STYLE];

export const TOOLTIP_MESSAGES_TYPE = { WARNING: 'warning', ERROR: 'error' } as const;
export type TooltipMessagesType =
  (typeof TOOLTIP_MESSAGES_TYPE)[keyof typeof TOOLTIP_MESSAGES_TYPE];

/** The icons that mark fields with warnings or errors. */
export const MESSAGE_ICONS: Readonly<Record<TooltipMessagesType, string>> = {
  warning: 'icon-attention-filled',
  error: 'icon-error-message-filled',
};

/** The ids of an open tooltip's title and text. */
export const TOOLTIP_ARIA_IDS = { TITLE: 'tooltipPopoverTextTitle', TEXT: 'tooltipPopoverText' };

export const TOOLTIP_POSITION_PRIORITIES: PositionPriorities = {
  top: 4,
  bottom: 3,
  left: 2,
  right: 1,
};
/** Messages about a field are shown below it if possible, so that they don't cover the field above. */
export const MESSAGE_POSITION_PRIORITIES: PositionPriorities = {
  bottom: 4,
  top: 3,
  right: 2,
  left: 1,
};
