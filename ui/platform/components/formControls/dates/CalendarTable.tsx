/*
 * Draws one calendar page as a grid, with a button in each cell that has a date. It keeps no
 * state: the parent passes the rows and the current date, and gets the date of a clicked cell
 * through `onPick`. The button for the cell of `current` has tabindex 0 and the others -1, so Tab
 * stops at one cell. The parent's keyboard code finds a button as a direct child of its `td` and
 * reads the column from the `td`, so this nesting has to stay.
 */
import { getLocalizedWeekdays } from '../../../core/dates/weekdays';
import { classNames } from '../../../core/dom/domUtils';
import { Button } from '../../buttons/Button';
import { type CalendarCell, isSameCell } from './calendarPages';
import type { CalendarView } from './DatePickerConstants';

/**
 * The keys are the values of `CalendarView`, so a new view needs an entry here.
 */
const VIEW_CLASSES = { days: '', months: 'm-month', years: 'm-year' };

interface CalendarTableProps {
  view: CalendarView;
  /**
   * An undefined cell is still drawn, as an empty `td`, so that the cells after it stay in their
   * columns.
   */
  rows: readonly (readonly (CalendarCell | undefined)[])[];
  /** A date within the calendar cell that is in the tab order. */
  current: string;
  /**
   * The parent decides what a pick means: it either selects the date or opens the next finer view,
   * as from years to months.
   */
  onPick: (date: string) => void;
}

/** The cells of one page of a calendar. */
export const CalendarTable = ({ view, rows, current, onPick }: CalendarTableProps) => (
  <div className="ctrl-calendar__month">
    {/* biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the cells of the grid contain buttons. */}
    <table className="c-date-picker__table" role="grid">
      {view === 'days' && (
        <thead>
          <tr>
            {getLocalizedWeekdays({ isForceLocale: true }).map(({ id, label, labelShort }) => (
              <th key={id} scope="col" abbr={label} className="c-date-picker__weekday">
                {labelShort}
              </th>
            ))}
          </tr>
        </thead>
      )}
      <tbody>
        {rows.map((row, place) => (
          <tr key={row.find((cell) => cell)?.date ?? place}>
            {row.map((cell, column) => (
              // biome-ignore lint/a11y/useFocusableInteractive: the button in the cell takes the focus.
              <td
                key={cell?.date ?? column}
                // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the cell contains a button.
                role="gridcell"
                aria-selected={cell?.isSelected}
                className={classNames('c-date-picker__day', VIEW_CLASSES[view], {
                  'out-of-period': !cell,
                  'outer disabled': cell?.isDisabled,
                  'today m-today': cell?.isToday,
                  'selected m-selected': cell?.isSelected,
                })}
              >
                {cell && (
                  <Button
                    noPresetStyles
                    buttonClasses="c-date-picker__day-button"
                    ariaLabel={cell.name}
                    disabled={cell.isDisabled}
                    attrs={{
                      'data-calendar-date': cell.date,
                      tabIndex: isSameCell(view, cell.date, current) ? 0 : -1,
                    }}
                    onClick={() => onPick(cell.date)}
                  >
                    <b>{cell.text}</b>
                  </Button>
                )}
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
