/*
 * Shows the cards with sample data, one exported component for each situation: several cards in a
 * grid, a card alone on its page, a pivot table's frame and the arrows for changed values. In the
 * first, a button hands the element around the cards to the print service, which looks for the
 * charts in it.
 */
import { useRef } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Tag } from '../../components/display/Tag';
import { ReportDataMode } from '../../services/reports/reportTypes';
import { ChartInner } from '../ChartInner';
import { kindSamples } from '../samples/chartSamples';
import { ChartCard } from './ChartCard';
import { ChartPrintService } from './ChartPrintService';
import { PivotCard } from './PivotCard';
import { VALUE_CHANGE_COLOR, VALUE_CHANGE_TYPE, ValueChangeArrow } from './ValueChangeArrow';

/**
 * The inner `min` lets a column get narrower than 420px where the container is. At 900px, two
 * columns fit, since 2 × 420 + 16 = 856, and each grows to 442px; at 400px, one column takes all
 * 400px.
 */
const grid = {
  display: 'grid',
  gap: 16,
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(100%, 420px), 1fr))',
} as const;

/** Three cards that are printed together. */
export function Cards() {
  const cards = useRef<HTMLDivElement>(null);
  // Passes the ref itself, which the service reads at the click, when the cards are mounted.
  const print = () =>
    ChartPrintService.printChartsByReportRef({
      viewMode: ReportDataMode.CHARTS,
      reportsFrameworkRef: cards,
    });
  return (
    <>
      <p style={{ marginBottom: 16 }}>
        <StyledButton onClick={print}>Print the charts</StyledButton>
      </p>
      <div ref={cards} style={grid}>
        <ChartCard title="People by department" onTitleClick={() => {}}>
          <ChartInner chartOptions={kindSamples.Column} />
        </ChartCard>
        <ChartCard
          title="Time off by type"
          renderActions={() => <IconButton iconName="icon-more-actions" ariaLabel="Actions" />}
        >
          <ChartInner chartOptions={kindSamples.Pie} />
        </ChartCard>
        <ChartCard
          title="Overtime in Łódź, København and Pătrăuți, by month and department"
          renderTag={() => <Tag label="Shared" />}
        >
          <ChartInner chartOptions={kindSamples.Line} />
        </ChartCard>
      </div>
    </>
  );
}

export const SingleChart = () => (
  <ChartCard title="Attendance by weekday and hour" onTitleClick={() => {}} isSingleChartMode>
    <ChartInner chartOptions={kindSamples.HeatMap} />
  </ChartCard>
);

export const Pivot = () => (
  <PivotCard renderActions={() => <IconButton iconName="icon-settings" ariaLabel="Settings" />}>
    <p>The table stands here.</p>
  </PivotCard>
);

/**
 * `NONE` gets no colour here, since its arrow is transparent and only leaves a gap before the 0%.
 */
export const Changes = () => (
  <p>
    <ValueChangeArrow changeType={VALUE_CHANGE_TYPE.GROWTH} color={VALUE_CHANGE_COLOR.GREEN} /> 12%{' '}
    <ValueChangeArrow changeType={VALUE_CHANGE_TYPE.DECREASE} color={VALUE_CHANGE_COLOR.RED} /> 3%{' '}
    <ValueChangeArrow changeType={VALUE_CHANGE_TYPE.NONE} /> 0%
  </p>
);
