/*
 * Connects a report with a host that owns the choice between one chart and the rows. The choice
 * comes in through `singleChartModeSettings`, and requests to change it go out through
 * `onChangeSingleChartModeSettings`. The list of chart titles is kept here: it is loaded for the
 * view, then adjusted as charts are added or renamed.
 */
import { useEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { type SingleChart, useOwnedReport, useReport } from '../../api/useReport';
import { useStable } from '../../api/useStable';
import { openNewChartForm } from '../../reportCharts/area/openChartForm';
import type { ReportChartSetting } from '../../reportCharts/model/chartRecords';

type SingleChartHost = Pick<
  ReportApiInputProps,
  'isSingleChartMode' | 'singleChartModeSettings' | 'onChangeSingleChartModeSettings'
>;

/** For pages that show one chart of a report at a time, and store which one. */
export function useSingleChart(host: SingleChartHost) {
  const { isSingleChartMode, singleChartModeSettings } = host;
  const report = useOwnedReport();
  const { reportContext } = report;
  const shown = singleChartModeSettings?.viewMode;
  // Starts with the first mode, so a page that opens on 'DATA' causes no extra refresh. A change
  // from 'CHARTS' or from nothing to 'DATA' does.
  const last = useRef(shown);
  useEffect(() => {
    const isOther = last.current !== shown;
    last.current = shown;
    // Loads the rows, which weren't needed while only a chart was visible.
    if (isSingleChartMode && shown === 'DATA' && isOther) void reportContext.refreshReport();
  }, [isSingleChartMode, shown, reportContext]);

  const { charts, setCharts } = useChartTitles(isSingleChartMode);
  // Changes nothing here: the host has to pass the new choice back as props.
  const show = useEvent((id: string) => {
    if (!isSingleChartMode) return;
    host.onChangeSingleChartModeSettings?.({ view_mode: 'CHARTS', report_chart_settings_id: id });
  });
  const showNewChart = useEvent(async (chart: ReportChartSetting) => {
    show(String(chart.id));
    setCharts((known) => [...known, toTitle(chart)]);
  });
  // The hooks in this object have to run on each render, so the check for single chart mode waits
  // until the return.
  const singleChart: SingleChart = useStable({
    viewMode: shown,
    chartSettings: charts,
    selectedChartId: singleChartModeSettings?.selectedChartSettingsId,
    onSingleChartChange: show,
    onChartSettingsClone: showNewChart,
    onUpdateChartTitle: useEvent((chart: ReportChartSetting) =>
      setCharts((known) =>
        known.map((one) => (one.id === String(chart.id) ? toTitle(chart) : one)),
      ),
    ),
    onShowCreateChartPanel: useEvent(
      () => void openNewChartForm(report, { onCreate: showNewChart }),
    ),
  });
  return isSingleChartMode ? singleChart : undefined;
}

/**
 * Ids become strings, so that 7 and '7' match when a title is updated.
 */
const toTitle = ({ id, chart_title }: ReportChartSetting) => ({ id: String(id), chart_title });

/** The charts of the view, for pages that show one chart at a time. */
function useChartTitles(isSingleChartMode?: boolean) {
  const { reportKey } = useOwnedReport().getHost();
  const settingsId = useReport((state) => state.settingsId);
  const isChartable = useReport((state) => state.chartable);
  const [charts, setCharts] = useState<{ id: string; chart_title: string }[]>([]);
  // Without a settings id or a chartable report nothing is requested, and titles already listed
  // stay.
  const isListed = Boolean(isSingleChartMode && isChartable && settingsId);
  useEffect(() => {
    if (!isListed) return undefined;
    // Cleared on cleanup, so a late answer for a former view can't replace the titles of the
    // present one.
    let isCurrent = true;
    // A failure of the import or of the request ends in the same handler, which logs it and leaves
    // the list alone.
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
