import { classNames } from '../../core/dom/domUtils';

interface DayCell {
  /** False for cells that hold a week's totals. */
  isWeekDay?: boolean;
  isOutOfRange?: boolean;
  isWeekEnd?: boolean;
}

export const getDayCellClassNames = ({ isWeekDay = true, isOutOfRange, isWeekEnd }: DayCell) =>
  isWeekDay
    ? classNames(isWeekEnd && 'm-weekend', isOutOfRange && 'm-not-in-range') || undefined
    : 'm-totals';
