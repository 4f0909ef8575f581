/*
 * Shows two ways of using charts outside a full report page. `Alone` embeds a report reduced to
 * one chart. `OfTheHost` keeps the chart settings in its own state, receives the component that
 * draws them from InlineReport, and renders it with callbacks that write back to that state.
 */
import { type ComponentType, useState } from 'react';
import { InlineReport } from '../report/InlineReport';
import type { ReportChartSetting } from './model/chartRecords';

const HEIGHT = { height: 420, display: 'flex', flexDirection: 'column' } as const;

/** One chart of a report, as high as its host. */
export const Alone = () => (
  <div style={HEIGHT}>
    <InlineReport
      reportURI="SUCCESSION"
      settingsId={-1}
      isEmbeddedReport
      isSingleChartMode
      singleChartModeSettings={{ viewMode: 'CHARTS', selectedChartSettingsId: '2' }}
    />
  </div>
);

const HOURS: ReportChartSetting = {
  ...{ id: 'hours', chart_type: 'VBAR', chart_title: 'Hours by department' },
  categories: [{ id: 'Department', operation: 'NONE' }],
  metrics: [{ id: 'Hours', operation: 'SUM' }],
  _links: { update: 'here', delete: 'here' },
};

/** Charts that their host keeps itself. */
export function OfTheHost() {
  const [charts, setCharts] = useState([HOURS, { ...HOURS, id: 'jobs', chart_type: 'PIE' as const }]);
  // Stays undefined until InlineReport hands over its components, so the charts appear only after
  // the report has rendered.
  const [pieces, setPieces] = useState<{ REPORT_EXTERNAL_CHARTS?: ComponentType<object> | null }>();
  const Charts = pieces?.REPORT_EXTERNAL_CHARTS as ComponentType<object> | undefined;
  const keep = {
    chartSettings: charts,
    onUpdateAll: setCharts,
    // `with` and `toSpliced` return new arrays. Changing the old one in place would give React the
    // same reference and no new render.
    onUpdate: (index: number, chart: ReportChartSetting) =>
      setCharts((all) => all.with(index, chart)),
    onDelete: (index: number) => setCharts((all) => all.toSpliced(index, 1)),
  };
  return (
    <>
      {Charts && <Charts {...keep} />}
      <InlineReport
        reportURI="DETAILED_HOURS"
        settingsId={-1}
        boundComponents={['REPORT_EXTERNAL_CHARTS']}
        onExposeBoundComponents={setPieces}
      />
    </>
  );
}
