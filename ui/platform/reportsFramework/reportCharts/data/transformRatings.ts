import { unique } from '../../../core/collections/listUtils';
import { escapeText } from '../../../core/text/escapeText';
import type { ChartDataRow } from '../model/chartRecords';
import { formatCategoryValue, listCategoryValues, readText } from './categoryValues';
import type { ChartDataInput, TransformData } from './transformInput';
import { describeCategories } from './transformRows';

/** The column that the chart counts, and a function that adds another column's value to tooltips. */
function getCountedFields({ chartSetting, chartTypes }: ChartDataInput) {
  const type = chartTypes?.find(({ type: name }) => name === chartSetting.chart_type);
  const listed = type?.secondary_category;
  const tell = (row: ChartDataRow) => (listed ? `<br/>${escapeText(row[listed])}` : '');
  return { counted: type?.primary_category, tell };
}

/** The data of a pie chart: the share of employees with each grade of a rating, such as "Potential". */
export const transformMetricPie: TransformData = (input) => {
  const { chartData, chartSetting } = input;
  const [category] = chartSetting.categories;
  const { tell } = getCountedFields(input);
  const values = listCategoryValues(chartData, category, { data_type: '', do_sort: true });
  const slices = values.map((value) => {
    const rows = chartData.filter((row) => readText(row, category?.id) === value);
    const name = formatCategoryValue('NUMERIC', 'NONE', value);
    return {
      name,
      y: (rows.length / chartData.length) * 100,
      tooltip: `<b>${escapeText(name)}</b>${rows.map(tell).join('')}`,
    };
  });
  return {
    categories: values,
    series: [{ id: category?.id, name: category?.label, showInLegend: true, data: slices }],
  };
};

/** The data of a bar chart: a bar for each rating of employees, such as "Potential", split by grades. */
export const transformMetricBars: TransformData = (input) => {
  const { categories } = input.chartSetting;
  const { counted, tell } = getCountedFields(input);
  const rows = unique(input.chartData, (row) => (counted ? row[counted] : row));
  return {
    categories: categories.map(({ label = '' }) => label),
    series: describeCategories(input).flatMap(({ category, format }, place) =>
      unique(rows.map((row) => readText(row, category.id))).map((value) => {
        const own = rows.filter((row) => readText(row, category.id) === value);
        const name = format(value);
        const title = `<span class="u-bold-font">${escapeText(name)}</span>`;
        return {
          name,
          // With null, the bars of other categories have no segment for this value, not even one of 0.
          data: categories.map((_, i) => (i === place ? own.length : null)),
          tooltip: title + own.map(tell).join(''),
        };
      }),
    ),
  };
};
