/*
 * Two buttons for the gallery that open the chart form and the list of charts with made-up data.
 * Changes to the list live in a ref.
 */
import { useRef } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { openChartForm } from './area/openChartForm';
import { fakeChart } from './fakeCharts';
import { openManageCharts } from './manage/openManageCharts';
import type { ReportChartSetting } from './model/chartRecords';

/**
 * Shared by both examples. The limits differ by type: a heat map needs exactly two categories, a
 * pie takes one at most.
 */
const OF_PEOPLE = {
  reportId: 'PEOPLE',
  chartTypes: [
    { type: 'VBAR', categories_max: 3, metrics_max: 3 },
    { type: 'LINE', categories_max: 2, metrics_max: 3 },
    { type: 'PIE', categories_max: 1, metrics_max: 1 },
    { type: 'HEATMAP', categories_min: 2, categories_max: 2, metrics_max: 1 },
  ],
  onCancel: () => SidePanelService.close(),
};
const TITLES = [
  'People by job',
  'A chart with a title that is much longer than the panel in which it stands is wide',
  'Hired by year',
];

/** An example for the gallery of components: the form for a new chart. What users enter isn't stored. */
export function FormOfCharts() {
  return (
    <StyledButton
      label="Make a chart"
      onClick={() => openChartForm({ ...OF_PEOPLE, isExternalChangeHandling: true })}
    />
  );
}

export function ListOfCharts() {
  // Gives the ids 1, 2 and -3, with only the second chart hidden. The ref keeps edits while the
  // example is mounted, also when the panel is closed.
  const charts = useRef<readonly ReportChartSetting[]>(
    TITLES.map((chart_title, index) =>
      fakeChart({
        chart_title,
        id: index < 2 ? index + 1 : -3,
        visible: index !== 1,
        _links: { update: 'update', delete: 'delete' },
      }),
    ),
  );
  const open = () =>
    openManageCharts(() => ({
      ...OF_PEOPLE,
      maxChartsPerReport: 2,
      // Reads the ref on each call, so it returns the latest update.
      getChartSettings: () => charts.current,
      onEdit: async () => {},
      async onUpdate(chartSettings) {
        // Stores the whole list it gets and answers without messages, as if saving had worked.
        charts.current = chartSettings;
        return { chartSettings, messages: [] };
      },
    }));
  return <StyledButton label="Manage charts" onClick={open} />;
}
