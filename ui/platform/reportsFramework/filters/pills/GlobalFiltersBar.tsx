import { localize } from '@tovu/i18n';
import type { Ref } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { classNames } from '../../../core/dom/domUtils';
import { reportToggles } from '../../model/reportToggles';
import { countFilters, type ReportFilters } from './buildPillsConfig';
import '../texts';

interface GlobalFiltersBarProps extends Omit<ReportFilters, 'selectors'> {
  selectors?: ReportFilters['selectors'];
  isDisabled?: boolean;
  isCompactButtons?: boolean;
  onShowFiltersPanel: () => void;
  buttonRef?: Ref<HTMLButtonElement>;
}

/** The button that opens the filters of a report, with the number of those that count. */
export function GlobalFiltersBar({
  selectors = [],
  filters,
  customFilter,
  isDisabled,
  isCompactButtons = false,
  onShowFiltersPanel,
  buttonRef,
}: GlobalFiltersBarProps) {
  const count = countFilters({ selectors, filters, customFilter });
  const label = localize('core.filters');
  return (
    <IconButton
      iconName="icon-filter"
      ariaLabel={count > 0 ? `${label} ${count}` : label}
      title={label}
      modifiers={getModifiers(isCompactButtons)}
      isDisabled={isDisabled}
      trackingId="c1f6f9af-8230-4751-a70b-3d12c35dbcce"
      buttonRef={buttonRef}
      onClick={() => onShowFiltersPanel()}
    >
      {count > 0 && String(count)}
    </IconButton>
  );
}

const getModifiers = (isCompact: boolean) =>
  reportToggles.isModern()
    ? classNames(
        'm-squircle m-monochrome m-border',
        isCompact ? 'm-compact m-small-icon' : 'm-big-icon',
      )
    : 'm-small-icon';
