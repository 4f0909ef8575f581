/*
 * Renders some content with an icon button beside it, whose tooltip opens on a click or through
 * hovering. `useTooltip` supplies the open state and the handlers, and its `popoverProps` go on to
 * the lazily loaded panel, which is mounted only while `isOpen` is true. The button is the panel's
 * anchor, so the tooltip is placed beside the icon and not beside the content.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useRef } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { joinClassNames } from '../../../core/react/classNames';
import { IconButton } from '../../buttons/IconButton';
import { LazyTooltipPopover } from './LazyTooltipPopover';
import type { TooltipPopoverProps } from './TooltipPopover';
import { useTooltip } from './useTooltip';
import '../Popover.css';
import './ContextInfo.css';
import '../texts';

/**
 * An `iconType` that isn't a key here falls back to `default`.
 */
const ICONS: Record<string, string> = {
  default: 'icon-question',
  info: 'icon-info-announcement',
};

export interface ContextInfoWithTooltipProps
  extends Pick<
    TooltipPopoverProps,
    'text' | 'textTitle' | 'contentStyle' | 'isRestoreFocusOnCloseAfterScroll'
  > {
  /** The content that the tooltip explains. */
  children?: ReactNode;
  /**
   * If it isn't set, the label comes from `textTitle`: the title "Rules" gives "Additional
   * information: Rules".
   */
  ariaLabel?: string;
  /** The icon that shows the tooltip: "default" for a question mark, "info" for an i. */
  iconType?: string;
  isDisabled?: boolean;
  trackingId?: string;
  modifiersIconButton?: string;
  styleModifications?: {
    hasField?: boolean;
    hasLabel?: boolean;
    isControlFullWidth?: boolean;
    isCenterAlignItems?: boolean;
  };
  isShowCloseBtn?: boolean;
}

/** A small icon beside some content that shows an explanation. */
export function ContextInfoWithTooltip({
  children,
  ariaLabel,
  iconType = 'default',
  isDisabled = false,
  trackingId,
  modifiersIconButton,
  styleModifications = {},
  isShowCloseBtn = true,
  ...tooltipProps
}: ContextInfoWithTooltipProps) {
  // The panel gets `current` during rendering, so the button must be mounted before `isOpen` turns
  // true. Until then the ref holds null.
  const button = useRef<HTMLButtonElement>(null);
  // The hover handlers belong on the element around both the button and the panel, not on the
  // button alone.
  const { isOpen, toggle, hoverHandlers, popoverProps } = useTooltip({ isDisabled });
  const { hasField, hasLabel, isControlFullWidth, isCenterAlignItems } = styleModifications;
  return (
    <div
      className={classNames('context-info-with-text', {
        'm-has-field': hasField,
        'm-has-label': hasLabel,
        'm-control-field-full': isControlFullWidth,
        'm-center-align-items': isCenterAlignItems,
      })}
    >
      {children}
      <div className="context-info__tooltip portal-dropdown" {...hoverHandlers}>
        <IconButton
          buttonRef={button}
          iconName={ICONS[iconType] ?? ICONS.default}
          modifiers={joinClassNames('m-small-icon', modifiersIconButton)}
          ariaLabel={ariaLabel ?? getLabel(tooltipProps.textTitle)}
          trackingId={trackingId}
          isDisabled={isDisabled}
          onClick={toggle}
        />
        {isOpen && (
          <LazyTooltipPopover
            {...tooltipProps}
            {...popoverProps}
            relativeTo={button.current}
            showCloseBtn={isShowCloseBtn}
          />
        )}
      </div>
    </div>
  );
}

/**
 * An empty title counts as none, which avoids a label that ends in a bare colon.
 */
const getLabel = (title?: string) =>
  title
    ? localize('core.tooltip.additionalInformation', { TITLE: title })
    : localize('core.additionalInformation');
