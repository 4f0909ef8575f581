/*
 * Registers the English texts of the charts with `addTexts` and exports the result, from which
 * components read them by group and key.
 */
import { addTexts } from '../core/i18n/addTexts';

/**
 * Only two kinds of chart have an entry in `tooltips`, and the keys there differ from the
 * `chart_type_` ones: the heat map is `heatMap` here but `chart_type_heat` above.
 */
export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  charts: {
    chart_type_hbar: 'Horizontal bar',
    chart_type_heat: 'Heat map',
    chart_type_line: 'Line',
    chart_type_pie: 'Pie',
    chart_type_vbar: 'Vertical bar',
    employeeMetricHistory: 'Employee metric history',
    legend: 'Legend',
    loadFailed: 'The chart can’t be shown',
    metricHBar: 'Metrics as horizontal bars',
    metricHistoryGraph: 'Metric history',
    metricPie: 'Metrics as a pie',
    metricVBar: 'Metrics as vertical bars',
    name: 'Name',
    noData: 'No data to show',
    resetZoom: 'Reset zoom',
    talentMatrix: 'Talent matrix',
    tooltips: {
      employeeMetricHistory: 'How one employee’s metrics have changed over time',
      heatMap: 'Two categories and how often they occur together, as colored cells',
    },
    unnamedChart: 'Chart',
    value: 'Value',
  },
  core: { back: 'Back', checkConnection: 'Check your connection, then try again.' },
  reports: {
    gridView: 'Side by side',
    listView: 'One below the other',
    xAxis: 'X-axis',
    yAxis: 'Y-axis',
  },
});
