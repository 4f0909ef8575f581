import { memo, useMemo, useRef } from 'react';
import { useScrollerTabIndex } from '../../components/popups/useScrollerTabIndex';
import { Table } from '../../components/table/Table';
import type { TableColumn } from '../../components/table/TableColumn';
import { COLUMN_ALIGNMENT } from '../../components/table/tableConstants';
import type { RawChartRow } from '../contract/chartData';
import type { ChartModel } from '../rules/chartModel';
import { buildChartGrid } from './chartGrid';
import './ChartGridView.css';

interface ChartGridViewProps {
  chartId: number;
  chartModel: ChartModel;
  /** The height of the chart that the table replaces. */
  height: string;
}

/** Space below the table. Without it, rows cut off by the card's edge would look like the last ones. */
const ROOM_BELOW = '15px';

/** The numbers behind a chart as a table. Exports and prints find the table by its attributes. */
export const ChartGridView = memo(function ChartGridView({
  chartId,
  chartModel,
  height,
}: ChartGridViewProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const grid = useMemo(() => {
    const { columns, rows } = buildChartGrid(chartModel);
    return {
      columns: columns.map(
        ({ key, caption, isNumeric, write }): TableColumn<RawChartRow> => ({
          name: key,
          label: caption,
          alignment: isNumeric ? COLUMN_ALIGNMENT.RIGHT : undefined,
          cellRender: ({ data }) => write(data[key]),
        }),
      ),
      data: rows.map((row, place) => ({ ...row, place })),
    };
  }, [chartModel]);
  return (
    <div
      ref={scroller}
      id="exploreChartTable"
      className="c-explore-chart-grid"
      data-id={chartId}
      style={{ height: `calc(${height} - ${ROOM_BELOW})` }}
      tabIndex={useScrollerTabIndex(scroller)}
    >
      <Table {...grid} rowKey="place" isHeaderFixed />
    </div>
  );
});
