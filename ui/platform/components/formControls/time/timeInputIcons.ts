import { localize } from '@tovu/i18n';
import {
  CustomIconBuilder,
  ICON_TYPE,
  type IconsConfig,
  SimpleIconBuilder,
} from '../baseInput/iconBuilders';
import type { DayHalf } from '../masks/typedTime';
import { AmPmButton } from './AmPmButton';
import { ManualIconComponent } from './ManualIconComponent';
import '../texts';

export interface TimeInputIconProps {
  isClockIconShown?: boolean;
  /** Whether the time was entered by hand. */
  isManual?: boolean;
  /** Whether the time belongs to the previous day. `isNext` is the same for the next day. */
  isPrevious?: boolean;
  isNext?: boolean;
  trackingId?: string;
}

interface AmPm {
  /** Whether the time is "am" or "pm". Missing on a 24-hour clock. */
  half?: DayHalf;
  isFixed?: boolean;
  onTurn: () => void;
}

/** The icons of a time field: the clock, "am" or "pm", and icons for edited times and other days. */
export function buildTimeInputIcons(props: TimeInputIconProps, ampm: AmPm): IconsConfig {
  const { isClockIconShown = true, isManual, isPrevious, isNext, trackingId } = props;
  const { half, isFixed, onTurn } = ampm;
  const amPm = new CustomIconBuilder()
    .setId('am-pm')
    .setComponent(AmPmButton)
    .setComponentProps({
      ampm: half,
      amPmChangeInstructions: localize(half === 'am' ? 'time.changeTimePM' : 'time.changeTimeAM'),
      disabled: isFixed,
      trackingId,
      handleAmPmClick: onTurn,
    })
    .setCanRender(() => half !== undefined)
    .setIsInReadonlyVisible(true);
  const clock = buildIcon('clock', 'icon-request', isClockIconShown);
  const previous = buildIcon('isPrevious', 'icon-double-caret-left', isPrevious);
  const next = buildIcon('isNext', 'icon-double-caret-right', isNext && !isPrevious);
  const manual = new CustomIconBuilder()
    .setId('manual')
    .setType(ICON_TYPE.CUSTOM_ICON)
    .setComponent(ManualIconComponent)
    .setCanRender(() => Boolean(isManual))
    .setIsInReadonlyVisible(true);
  return {
    right: { icons: [amPm.build(), clock.build()] },
    left: {
      icons: [
        previous.setIsInReadonlyVisible(true).build(),
        next.setIsInReadonlyVisible(true).build(),
        manual.build(),
      ],
    },
  };
}

function buildIcon(id: string, iconName: string, isRendered = false) {
  return new SimpleIconBuilder()
    .setId(id)
    .setIconName(iconName)
    .setCanRender(() => isRendered);
}
