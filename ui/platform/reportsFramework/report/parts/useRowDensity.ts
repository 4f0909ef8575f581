/*
 * Keeps the chosen density in local state and stores it as a preference.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { PreferencesService } from '../../../services/PreferencesService';
import { useOwnedReport } from '../../api/useReport';
import { DENSITY_PREFERENCE, isCompactPreferred } from '../../model/rowDensity';
import './texts';

const preferences = new PreferencesService();

/** How dense the rows are, which the user chooses for all reports. */
export function useRowDensity() {
  const { reportContext } = useOwnedReport();
  const [isCompactView, setIsCompactView] = useState(isCompactPreferred);
  const onChangeReportDataDensity = useEvent(async (isCompact: boolean) => {
    // The service is told to toggle and gets no value, so a repeated choice must stop here or it
    // would flip the stored preference.
    if (isCompact === isCompactView) return;
    // Set before storing, so the rows change at once, and not taken back if storing fails.
    setIsCompactView(isCompact);
    try {
      await preferences.togglePreference({ preferenceName: DENSITY_PREFERENCE });
    } catch (error) {
      console.error('The density of reports could not be stored.', error);
      reportContext.showWarning(localize('reports.densityErrorMessage'));
    }
  });
  return { isCompactView, onChangeReportDataDensity };
}
