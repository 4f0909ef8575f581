/*
 * Renders the weekday titles above the calendar's days, as `Header` for the full layout and
 * `HeaderSmall` for the small one. Both show the short names in capitals, keep the full name as a
 * tooltip, and add a last column if the weeks' totals are shown.
 */
import type { getLocalizedWeekdays } from '../../core/dates/weekdays';
import { classNames } from '../../core/dom/domUtils';
import { withBackgroundDecider } from '../theming/themeSurfaces';
import { type ThemedProps, withThemedStyles } from '../theming/withThemedStyles';
import { EVENTS_CALENDAR_CONSTANTS } from './calendarConstants';
import { getHeaderStyle } from './themedCalendar';

/**
 * Follows what `getLocalizedWeekdays` returns, so renaming a field there fails to compile where
 * the titles read it.
 */
export type Weekdays = ReturnType<typeof getLocalizedWeekdays>;

interface TitlesProps {
  weekdays: Weekdays;
  isShowWeekTotals?: boolean;
}

/**
 * Applied outside of rendering, since wrapping during a render would make a new component each
 * time, which React would mount from scratch.
 */
const themed = withThemedStyles<TitlesProps>(getHeaderStyle);

/**
 * The optional chaining lets a theme without `main` through, with `undefined` as the color.
 */
export const Header = withBackgroundDecider((theme) => theme.main?.primaryColor)(
  themed(({ weekdays, isShowWeekTotals, className }: TitlesProps & ThemedProps) => (
    <div className="c-ec-default__header">
      <ul className="c-ec-default__column-titles">
        {weekdays.map(({ id, label, labelShort }) => (
          <li key={id} className={className}>
            <span className="c-ec-default__column-name" title={label}>
              {labelShort.toUpperCase()}
            </span>
          </li>
        ))}
        {isShowWeekTotals && (
          <li className={classNames('m-week-totals', className)}>
            <span className="c-ec-default__column-name">
              {EVENTS_CALENDAR_CONSTANTS.WEEK_TOTALS_TITLE}
            </span>
          </li>
        )}
      </ul>
    </div>
  )),
);

/**
 * Unlike `Header`, this one isn't wrapped in `withBackgroundDecider`.
 */
export const HeaderSmall = themed(
  ({ weekdays, isShowWeekTotals, className }: TitlesProps & ThemedProps) => (
    <ul className="c-ec-small__header">
      {weekdays.map(({ id, label, labelShort }) => (
        <li key={id} className={className} title={label}>
          {labelShort.toUpperCase()}
        </li>
      ))}
      {isShowWeekTotals && (
        <li className={classNames('m-week-totals', className)}>
          {/* The title is only for screen readers: in many languages, "week" is wider than the column. */}
          <span className="u-visually-hidden">{EVENTS_CALENDAR_CONSTANTS.WEEK_TOTALS_TITLE}</span>
        </li>
      )}
    </ul>
  ),
);
