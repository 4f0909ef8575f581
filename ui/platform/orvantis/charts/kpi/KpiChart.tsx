/*
 * Turns a chart model into KPI cards and shows them with one tooltip for the whole list.
 * `useKpiTip` supplies the handlers and the place of the card whose tip is open, and that place is
 * an index into `cards`. The values arrive as finished text, so the cards' default formatter
 * leaves them as they are.
 */
import { memo, useMemo } from 'react';
import { LazyTooltipPopover } from '../../../components/popovers/tooltips/LazyTooltipPopover';
import { STYLE } from '../../../components/popovers/tooltips/tooltipConstants';
import { withColon } from '../../../core/text/punctuation';
import type { ChartModel } from '../../rules/chartModel';
import { KpiCard } from './KpiCard';
import { type KpiCardItem, listKpiCards } from './kpiCards';
import { useKpiTip } from './useKpiTip';
import './KpiChart.css';

/** A chart of key figures: a card for each value of its field, such as each cost center. */
export const KpiChart = memo(function KpiChart({ chartModel }: { chartModel: ChartModel }) {
  // Formatting runs again only for another model object, so a model that is changed in place would
  // keep its old cards.
  const cards = useMemo(() => listKpiCards(chartModel), [chartModel]);
  return (
    <KpiCards
      cards={cards}
      visibility={chartModel.savedChartSettings?.displaySettings?.visibility}
    />
  );
});

interface KpiCardsProps {
  cards: readonly KpiCardItem[];
  visibility?: { metricsTitle?: boolean };
}

/** KPI cards with a single tab stop. Arrow keys move between the cards, whose tooltips show details. */
export function KpiCards({ cards, visibility }: KpiCardsProps) {
  const { list, rootHandlers, listHandlers, tip } = useKpiTip();
  // If the list has become shorter than the tip's place, this is undefined and no tooltip is
  // rendered.
  const told = tip && cards[tip.place];
  // The longest value's number of characters goes to the stylesheet as one figure for all cards.
  // With "$0" and "$9,898.75" it is 9, and without cards the 1 keeps it from being -Infinity.
  const longest = Math.max(1, ...cards.map(({ metricValue }) => metricValue.length));
  return (
    <div className="c-kpi-chart" {...rootHandlers}>
      <div
        ref={list}
        className="c-kpi-chart__container"
        style={{ '--longest': longest }}
        {...listHandlers}
      >
        {cards.map(({ dimensionLabel, metricTitle, metricValue, valueColor }, place) => (
          <KpiCard
            key={place}
            dimensionLabel={dimensionLabel}
            valueColor={valueColor}
            metricLabel={metricTitle}
            value={metricValue}
            visibilitySettings={visibility}
          />
        ))}
      </div>
      {told && (
        <LazyTooltipPopover
          key={tip.place}
          {...tip.popoverProps}
          contentStyle={STYLE.WHITE}
          textTitle={told.dimensionLabel}
          text={<KpiTip card={told} />}
        />
      )}
    </div>
  );
}

/**
 * The card's own metric comes first, and the list is left out if there are no further metrics.
 */
const KpiTip = ({ card: { metricTitle, metricValue, cardTooltip } }: { card: KpiCardItem }) => (
  <>
    {withColon(metricTitle)} <strong>{metricValue}</strong>
    {cardTooltip.length > 0 && (
      <ul className="c-kpi-tip__rows">
        {cardTooltip.map(({ measureName, value }) => (
          <li key={measureName}>
            {withColon(measureName)} <strong>{value}</strong>
          </li>
        ))}
      </ul>
    )}
  </>
);
