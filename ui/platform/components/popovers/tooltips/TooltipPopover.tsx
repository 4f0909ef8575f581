import { $theme } from '@tovu/runtime';
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { PORTAL_IDS } from '../../../core/UiConstants';
import { isDarkColor } from '../../../runtime/theme/colorUtils';
import { useCurrentTheme } from '../../theming/useCurrentTheme';
import { type PopoverHandle, SimplePopover } from '../panel/SimplePopover';
import { TooltipPopoverContent } from './TooltipPopoverContent';
import { TooltipPopoverPopupView } from './TooltipPopoverPopupView';
import {
  MESSAGE_POSITION_PRIORITIES,
  STYLE,
  TOOLTIP_ARIA_IDS,
  TOOLTIP_POSITION_PRIORITIES,
  type TooltipStyle,
} from './tooltipConstants';
import { useOtherOpenings, useReopenAfterResize } from './tooltipOpenings';
import './TooltipPopover.css';

export interface TooltipPopoverProps {
  text: ReactNode;
  textTitle?: string;
  /** The title when the text is shown as a popup; without one it is `textTitle`. */
  popupTitle?: string;
  isOpen: boolean;
  onClose: () => void;
  /** Asks its owner to open it again after a short resize has closed it. */
  onReopen?: () => void;
  relativeTo?: Element | null;
  rootToIgnoreOutsideClick?: Element | null;
  contentStyle?: TooltipStyle;
  showCloseBtn?: boolean;
  isRestoreFocusOnCloseAfterScroll?: boolean;
  /** Leaves the focus where it is when the tooltip opens. */
  isFocusKept?: boolean;
  className?: string;
  isNotchHidden?: boolean;
  ref?: Ref<PopoverHandle>;
}

/** The panel of a tooltip, drawn while that is open. */
export function TooltipPopover({
  text,
  textTitle,
  popupTitle = textTitle,
  relativeTo,
  contentStyle = STYLE.DEFAULT,
  showCloseBtn,
  isFocusKept,
  onReopen,
  ref,
  ...popoverProps
}: TooltipPopoverProps) {
  const [popover, setPopover] = useSharedRef(ref);
  useOtherOpenings(popover);
  useReopenAfterResize(onReopen);

  // A tooltip in a popover stands in a theme without colours.
  const { secondaryColor = $theme.get().main?.secondaryColor } = useCurrentTheme().main ?? {};
  const isDefault = contentStyle === STYLE.DEFAULT;
  const isMessage = contentStyle === STYLE.ERROR || contentStyle === STYLE.WARNING;
  return (
    <SimplePopover
      {...popoverProps}
      ref={setPopover}
      portalId={PORTAL_IDS.TOOLTIP_PORTAL}
      positionPriorities={isMessage ? MESSAGE_POSITION_PRIORITIES : TOOLTIP_POSITION_PRIORITIES}
      relativeTo={relativeTo}
      supportingRelativeTo={relativeTo}
      isIncludePaddings={false}
      isAlignByBorders={false}
      popoverClasses={classNames('c-tooltip-popover', {
        [`m-style-${contentStyle}`]: !isDefault,
        'm-cm-dark': isDefault && isDarkColor(secondaryColor),
      })}
      role="dialog"
      ariaLabelledList={classNames(textTitle && TOOLTIP_ARIA_IDS.TITLE, TOOLTIP_ARIA_IDS.TEXT)}
      renderPopupView={() => <TooltipPopoverPopupView text={text} title={popupTitle} />}
    >
      <TooltipPopoverContent
        text={text}
        textTitle={textTitle}
        showCloseBtn={showCloseBtn}
        isFocusKept={isFocusKept}
      />
    </SimplePopover>
  );
}
TooltipPopover.STYLE = STYLE;
