/*
 * Draws the column beside a week that sums up its events by type. The totals arrive already
 * counted; here the list is cut to the room there is, and each entry gets its label and amount
 * from the config of its type. Both buttons pass the first and last day of the week to their
 * callbacks.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { Icon } from '../icons/Icon';
import { getWeekDatesRange } from './calendarDays';
import type {
  CalendarCallbacks,
  CalendarWeek,
  EventTypesConfig,
  WeekTotalsEntry,
} from './calendarTypes';
import { getTotalsStyleClassName } from './eventStyles';
import { getTotalsKeyType } from './rangeTotals';
import './texts';

interface WeekTotalsProps extends Pick<CalendarCallbacks, 'onShowAllWeekEvents' | 'onShowWeek'> {
  week: CalendarWeek;
  /**
   * Missing or empty totals leave out the list and disable the report button, but the button to
   * the week still works.
   */
  weekTotals?: WeekTotalsEntry[];
  eventTypesConfig?: EventTypesConfig;
  maxVisibleEventsPerDay?: number;
}

/** The number of a week's events by type, with buttons to their report and to the week. */
export function WeekTotals({
  week,
  weekTotals = [],
  eventTypesConfig,
  maxVisibleEventsPerDay = 1,
  onShowAllWeekEvents,
  onShowWeek,
}: WeekTotalsProps) {
  // Each total counts the week's events of one type. Shows as many totals as the week has rows, including the
  // row of buttons to further events.
  const shown = weekTotals.slice(0, maxVisibleEventsPerDay + 1);
  // With seven totals and four event rows, five are listed and the report button says "2+".
  const more = weekTotals.length - shown.length;
  const range = getWeekDatesRange({ week });
  return (
    <div className="c-ec-default__week-content-totals">
      {shown.length > 0 && (
        <ul className="c-ec-default__totals-list">
          {shown.map((entry) => (
            <TotalsItem key={entry.eventType} entry={entry} eventTypesConfig={eventTypesConfig} />
          ))}
        </ul>
      )}
      <div className="c-ec-default__totals-btn-container">
        <button
          type="button"
          className="c-ec-default__totals-btn"
          disabled={weekTotals.length === 0}
          title={localize('core.viewReport')}
          aria-label={`${more > 0 ? `${more}+ ` : ''}${localize('core.viewReport')}`}
          onClick={() => onShowAllWeekEvents?.(range)}
        >
          {more > 0 && <span className="c-ec-default__totals-btn-amount">{more}+</span>}
          <Icon icon="icon-reports" />
        </button>
        {onShowWeek && (
          <button
            type="button"
            className="c-ec-default__totals-btn"
            title={localize('time.viewWeeklyCalendar')}
            aria-label={localize('time.viewWeeklyCalendar')}
            onClick={() => onShowWeek(range)}
          >
            <Icon icon="icon-week" />
          </button>
        )}
      </div>
    </div>
  );
}

interface TotalsItemProps {
  entry: WeekTotalsEntry;
  eventTypesConfig?: EventTypesConfig;
}

/**
 * One type can have several totals, with keys such as "A|12" and "A|14". The config is looked up
 * by the type within the key, while the full key tells the list items apart.
 */
function TotalsItem({ entry: { eventType, totalsData }, eventTypesConfig }: TotalsItemProps) {
  const config = eventTypesConfig?.[getTotalsKeyType(eventType)];
  // Without a formatter, or if it returns nothing, the plain amount is shown. A formatter may
  // leave out the label, which then comes from the config, but its amount is taken as it is.
  const { label = config?.label, amount } = config?.totalsConfig?.totalsFormatter?.(totalsData) ?? {
    amount: totalsData.amount,
  };
  // Without a style the item gets no class attribute at all, so m-color-coded stands only beside a
  // style class.
  const style = getTotalsStyleClassName({ eventStyle: totalsData.eventStyle });
  return (
    <li className={classNames(style, style && 'm-color-coded') || undefined}>
      <span className="c-ec-default__total-name">{label}</span>
      <span className="c-ec-default__total-value">{amount}</span>
    </li>
  );
}
