/*
 * Draws the button that opens the filters panel and shows how many filters are active. The count
 * comes from the report's filters, and the button is disabled while a background export runs.
 */
import { localize } from '@tovu/i18n';
import type { Ref } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { classNames } from '../../../core/dom/domUtils';
import { useReport, useReportFrame } from '../../api/useReport';
import { isBackgroundExportInProcess } from '../../model/ReportState';
import { reportToggles } from '../../model/reportToggles';
import { countFilters } from './buildPillsConfig';
import { useReportFilters } from './useReportFilters';
import '../texts';

interface GlobalFiltersBarProps {
  /**
   * Has an effect only in the modern look.
   */
  isCompactButtons?: boolean;
  buttonRef?: Ref<HTMLButtonElement>;
}

/** The button that opens the filters of a report, with the number of active filters. */
export function GlobalFiltersBar({ isCompactButtons = false, buttonRef }: GlobalFiltersBarProps) {
  const { onShowFiltersPanel } = useReportFrame();
  const count = countFilters(useReportFilters());
  const isDisabled = useReport(isBackgroundExportInProcess);
  const label = localize('core.filters');
  // With 3 filters, the accessible name is the label followed by 3. With none, it is the label
  // alone, and the button shows no number instead of a 0.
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

/**
 * Reads the toggle on each render. The older look has one size, whatever `isCompact` says.
 */
const getModifiers = (isCompact: boolean) =>
  reportToggles.isModern()
    ? classNames(
        'm-squircle m-monochrome m-border',
        isCompact ? 'm-compact m-small-icon' : 'm-big-icon',
      )
    : 'm-small-icon';
