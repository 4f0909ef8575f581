/*
 * Draws the button for one sort direction in one of two layouts. The direction picks the label,
 * icons and tracking id from LOOKS, and both layouts share the same button props. The left layout
 * adds a tick to a selected entry, while the other marks it by class alone.
 */
import { localize } from '@tovu/i18n';
import type { KeyboardEvent, MouseEvent } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Icon } from '../../components/icons/Icon';
import { classNames } from '../../core/dom/domUtils';
import { isDefined } from '../../runtime/objects/objectUtils';
import { reportToggles } from '../model/reportToggles';
import './ReportSortButton.css';
import './texts';

/**
 * The literal types make Direction the union of these three values.
 */
const DIRECTIONS = { ASC: 'asc', DESC: 'desc', UNSORTED: 'unsorted' } as const;
type Direction = (typeof DIRECTIONS)[keyof typeof DIRECTIONS];

interface ReportSortButtonProps {
  direction: Direction;
  /** Whether the column is sorted in the direction that this button stands for. */
  isSelected?: boolean;
  isIconsLeft?: boolean;
  title?: string;
  isMultiSortApplied?: boolean;
  /** The column's sort level, from 1. */
  multiSortLevel?: number;
  onClick?: (event: MouseEvent<HTMLButtonElement>) => void;
  onKeyDown?: (event: KeyboardEvent<HTMLButtonElement>) => void;
  /** The column's name, which completes the button's tracking id. */
  trackingIdPostfix?: string;
}

/** An entry in a column's menu that sorts the report by the column. */
export function ReportSortButton({
  direction,
  isSelected = false,
  isIconsLeft = false,
  title,
  isMultiSortApplied,
  multiSortLevel,
  onClick,
  onKeyDown,
  trackingIdPostfix = '',
}: ReportSortButtonProps) {
  // Unsorted has no look of its own and takes the ascending one, but data-sort-direction still
  // says "unsorted".
  const look = direction === DIRECTIONS.DESC ? LOOKS.desc : LOOKS.asc;
  // Needs both the caller's wish and the toggle. Without the toggle, isIconsLeft has no effect.
  const isLeft = isIconsLeft && reportToggles.hasFrozenFormats();
  // With hasPinnedDrops the new icon is used everywhere. Without it, only the left layout has it,
  // and only while no multi-sort is applied.
  const isNewIcon = reportToggles.hasPinnedDrops() || (isLeft && !isMultiSortApplied);
  const icon = <Icon icon={isNewIcon ? look.icon : look.classicIcon} />;
  const label = localize(look.label);
  const button = {
    title,
    onClick,
    onKeyDown,
    noPresetStyles: true,
    trackingId: look.trackingId + trackingIdPostfix,
    attrs: { 'data-sort-direction': direction },
  };
  // Here the icon and the sort level follow the label. A level shows whenever it is defined,
  // whether or not the entry is selected.
  if (!isLeft) {
    return (
      <StyledButton {...button} buttonClasses={classNames('btn-sort', isSelected && 'selected')}>
        {label} {icon}
        {isDefined(multiSortLevel) && <span className="c-multisort-level">{multiSortLevel}</span>}
      </StyledButton>
    );
  }
  return (
    <StyledButton
      {...button}
      // The menu finds its selected entry by the class "selected".
      buttonClasses={classNames('c-report-sort-button__btn', isSelected && 'm-selected selected')}
    >
      <span className="c-report-sort-button__label">
        <span className="c-report-sort-button__left-icon">
          {icon}
          {isDefined(multiSortLevel) && (
            <span className="c-report-sort-button__multisort-level">{multiSortLevel}</span>
          )}
        </span>
        {label}
      </span>
      {isSelected && <Tick />}
    </StyledButton>
  );
}
ReportSortButton.displayName = 'SortButton';
// Lets callers name a direction through the component itself.
ReportSortButton.DIRECTIONS = DIRECTIONS;

function Tick() {
  const tick = <Icon icon="icon-tick" />;
  // The wrapping span is present only with this toggle; otherwise the bare icon sits directly in
  // the button.
  if (!reportToggles.hasPinnedDrops()) return tick;
  return <span className="c-report-sort-button__right-icon">{tick}</span>;
}

/**
 * Declared below its use, which works because it is read only when a button renders, after the
 * module has run.
 */
const LOOKS = {
  asc: {
    label: 'reports.sortAsc',
    icon: 'icon-sorting-ascending',
    classicIcon: 'icon-ascending',
    trackingId: 'd2703f97-adeb-48cc-8d83-caab1574b605',
  },
  desc: {
    label: 'reports.sortDesc',
    icon: 'icon-sorting-descending',
    classicIcon: 'icon-descending',
    trackingId: '71f246c2-7368-46d6-8212-c162aa93c182',
  },
};
