import { localize } from '@tovu/i18n';
import type { Chart } from '../../../charts/Chart';
import type { ChartOptions } from '../../../charts/ChartOptions';
import { chartNoDataUtils } from '../../../charts/chartNoDataUtils';
import { mergeOptions } from '../../../charts/model/mergeOptions';
import { heatMap, talentMatrix } from './drawMatrix';
import { bars, columns, lines, pie } from './drawPlot';
import { metricPie, ratingBars, ratingColumns, tendencyLines } from './drawRatings';
import type { ChartDrawing, ChartOptionsInput, PressedCategory } from './optionsInput';
import '../model/texts';

const DRAWINGS = new Map<string, ChartDrawing>([
  ['VBAR', columns],
  ['HBAR', bars],
  ['LINE', lines],
  ['PIE', pie],
  ['HEATMAP', heatMap],
  ['EMHLINE', tendencyLines],
  ['MHGLINE', tendencyLines],
  ['METRICPIE', metricPie],
  ['METRICHBAR', ratingBars],
  ['METRICVBAR', ratingColumns],
  ['TALENTMATRIX', talentMatrix],
]);

/** Builds the options with which a chart is drawn, from its settings, categories and series. */
export const chartOptionsBuilderFactory = {
  /** Returns `undefined` for an unknown chart type. */
  createBuilder(
    chartSetting: ChartOptionsInput['chartSetting'],
    chartFields: ChartOptionsInput['chartFields'],
    categories: ChartOptionsInput['categories'],
    series: ChartOptionsInput['series'],
  ) {
    const { chart_type } = chartSetting;
    const drawing = DRAWINGS.get(chart_type);
    if (!drawing) {
      console.warn(`${chart_type} is unknown chart type`);
      return undefined;
    }
    return new ChartOptionsBuilder(drawing, { chartSetting, chartFields, categories, series });
  },
};

class ChartOptionsBuilder {
  private onClick?: (pressed: PressedCategory[]) => void;

  constructor(
    private readonly drawing: ChartDrawing,
    private readonly input: ChartOptionsInput,
  ) {}

  /** Call this before `build`. Without a handler, clicks do nothing. */
  setPointClickEvent(onClick: (pressed: PressedCategory[]) => void) {
    this.onClick = onClick;
  }

  /** The options with which the chart is drawn, except its height. */
  build(): ChartOptions {
    const { drawing, input, onClick } = this;
    return mergeOptions(drawing.draw(input), {
      // The chart's card shows the title. Here, it only names the table for screen readers.
      title: { text: input.chartSetting.chart_title, floating: true, style: { opacity: 0 } },
      caption: { floating: true, style: { opacity: 0 } },
      chart: { events: { render: tellOfMissingData } },
      ...(onClick && {
        plotOptions: {
          series: {
            point: { events: { click: ({ point }) => onClick(drawing.readPress(point, input)) } },
          },
        },
      }),
    });
  }
}

function tellOfMissingData(chart: Chart) {
  const isEmpty =
    !chartNoDataUtils.hasNoChartTypes(chart) && !chartNoDataUtils.getFirstSeriesPointCount(chart);
  chart.setCaption(isEmpty ? localize('charts.a11y.renderingIssue') : null);
}
