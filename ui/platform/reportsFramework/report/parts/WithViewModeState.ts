/*
 * Supplies the density, the view mode, the list of charts and the handlers that change them. In
 * single chart mode most choices are sent to the host as a change to store, and come back through
 * `singleChartModeSettings`; otherwise they go to the report's own handlers. The density is the
 * exception: it lives in local state and in a user preference.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { PreferencesService } from '../../../services/PreferencesService';
import type { ReportDataMode } from '../../../services/reports/reportTypes';
import type { ReportApiProps } from '../../api/ReportApiProps';
import { reportToggles } from '../../model/reportToggles';
import type { ReportChartSetting } from '../../reportCharts/model/chartRecords';
import './texts';

const preferenceName = 'REPORT_COMPACT_VIEW';
const preferences = new PreferencesService();

type ViewModeProps = ReportApiProps & {
  /** Hears what to store, in the form in which the service has it. */
  onChangeSingleChartModeSettings?: (change: Record<string, unknown>) => void;
};

/** How dense the rows are. A host that shows one chart keeps itself what is shown of its report. */
export const WithViewModeState = wrapper('WithViewModeState', useViewModeState);

function useViewModeState(props: ViewModeProps) {
  const { isSingleChartMode, singleChartModeSettings, reportContext } = props;
  // The stored preference counts only if the toggle for frozen formats is on; otherwise rows start
  // out not compact.
  const [isCompactView, setIsCompactView] = useState(
    () => reportToggles.hasFrozenFormats() && Boolean(User.getPreference(preferenceName)?.value),
  );
  const shown = singleChartModeSettings?.viewMode;
  // Starts with the current mode, so mounting in `DATA` doesn't refresh. A change from `CHARTS` to
  // `DATA` does so once, and a rerun caused by a new `reportContext` finds both values equal and
  // does nothing.
  const last = useRef(shown);
  useEffect(() => {
    const isOther = last.current !== shown;
    last.current = shown;
    // Its rows weren't needed until now.
    if (isSingleChartMode && shown === 'DATA' && isOther) void reportContext.refreshReport();
  }, [isSingleChartMode, shown, reportContext]);

  const { charts, setCharts } = useChartTitles(props);

  // Does nothing outside single chart mode, so callers needn't check it first.
  const tellHost = (change: Record<string, unknown>) => {
    if (isSingleChartMode) props.onChangeSingleChartModeSettings?.(change);
  };
  const showNewChart = useEvent(async (chart: ReportChartSetting) => {
    tellHost({ view_mode: 'CHARTS', report_chart_settings_id: String(chart.id) });
    setCharts((known) => [...known, toTitle(chart)]);
  });
  return {
    isCompactView,
    chartSettings: charts,
    onChartSettingsCreate: showNewChart,
    onChartSettingsClone: showNewChart,
    onUpdateChartTitle: useEvent((chart: ReportChartSetting) =>
      setCharts((known) =>
        known.map((one) => (one.id === String(chart.id) ? toTitle(chart) : one)),
      ),
    ),
    viewMode: shown ?? props.viewMode,
    selectedChartId: singleChartModeSettings?.selectedChartSettingsId,
    onSingleChartChange: useEvent((id: string) =>
      tellHost({ view_mode: 'CHARTS', report_chart_settings_id: id }),
    ),
    onChangeReportDataMode: useEvent((mode: ReportDataMode) => {
      if (isSingleChartMode) tellHost({ view_mode: mode });
      else props.onChangeReportDataMode(mode);
    }),
    onOpenSavedSettingsById: useEvent(async (id: number) => {
      // The host alone opens the view here, by passing new settings. `onRunReportView` differs: it
      // tells the host and runs the view as well.
      if (isSingleChartMode) tellHost({ report_settings_id: String(id) });
      else await props.onOpenSavedSettingsById(id);
    }),
    onRunReportView: useEvent(async (id: number) => {
      tellHost({ report_settings_id: String(id) });
      await props.onRunReportView(id);
    }),
    onChangeReportDataDensity: useEvent(async (isCompact: boolean) => {
      // The preference is toggled and not set, so storing the density that already applies would
      // flip it.
      if (isCompact === isCompactView) return;
      // Applied before the request, so the rows change at once. If storing fails, the choice stays
      // on screen and the user gets a warning.
      setIsCompactView(isCompact);
      try {
        await preferences.togglePreference({ preferenceName });
      } catch (error) {
        console.error('The density of reports could not be stored.', error);
        reportContext.showWarning(localize('reports.densityErrorMessage'));
      }
    }),
  };
}

/**
 * Ids become strings because titles are looked up, and reported to the host, in that form.
 */
const toTitle = ({ id, chart_title }: ReportChartSetting) => ({ id: String(id), chart_title });

/** What a host that shows one chart can choose from. */
function useChartTitles({ isSingleChartMode, isChartable, reportKey, settingsId }: ViewModeProps) {
  const [charts, setCharts] = useState<{ id: string; chart_title: string }[]>([]);
  // Without a stored view there is nothing to ask for, and the list holds only charts created
  // here.
  const isListed = Boolean(isSingleChartMode && isChartable && settingsId);
  useEffect(() => {
    if (!isListed) return undefined;
    // Keeps a late answer for an earlier view from replacing the charts of the present one.
    let isCurrent = true;
    loadPart(import('../../reportCharts/data/ReportChartSettingsService'))
      .then((part) => part.ReportChartSettingsService.getChartSettings(reportKey, settingsId))
      .then(
        (loaded) => isCurrent && setCharts(loaded.map(toTitle)),
        (error) => console.error('The charts of the view could not be listed.', error),
      );
    return () => {
      isCurrent = false;
    };
  }, [isListed, reportKey, settingsId]);
  return { charts, setCharts };
}
