/*
 * Draws the stored charts of a view as a grid of cards, under a header with actions for the whole
 * list. Records without an id are dropped and missing sizes filled in, then the layout arranges
 * the charts in as many columns as the measured width allows. When a card is resized, the layout
 * runs again with the change, and only the sizes that differ are sent on to be stored. The view
 * mode is kept here, while full screen and the highlighted chart belong to the parent.
 */
import { localize } from '@tovu/i18n';
import { memo, useMemo, useRef, useState } from 'react';
import { ChartsViewMode } from '../../charts/cards/ChartsViewMode';
import { ChartsViewModes } from '../../charts/cards/ChartsViewModes';
import { useFocusAfterRemoval } from '../../charts/cards/useFocusAfterRemoval';
import { useLaidOutCards } from '../../charts/cards/useLaidOutCards';
import { IconButton } from '../../components/buttons/IconButton';
import { Spinner } from '../../components/display/Spinner';
import { EmptyNotice } from '../../components/messages/EmptyNotice';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { classNames } from '../../core/dom/domUtils';
import { classicHost } from '../../core/navigation/classicHost';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { useResizeObserver } from '../../core/react/hooks/useResizeObserver';
import type { PivotChartRecord, StoredChart } from '../contract/chartRecords';
import {
  DEFAULT_CHARTS_COLUMNS,
  DEFAULT_CONTENT_HEIGHT,
  DEFAULT_CONTENT_WIDTH,
  NARROW_CHARTS_LIST_WIDTH,
  WIDE_CHARTS_LIST_WIDTH,
} from '../contract/exploreSettings';
import { PivotFullScreenButton } from '../controls/PivotFullScreenButton';
import { ExplorePrintService } from '../files/ExplorePrintService';
import { followExport } from '../files/followExport';
import { chartLayout, type ResizeChart } from './chartLayout';
import { ExploreChartCard, type ExploreChartCardProps } from './ExploreChartCard';
import { tellFailure } from './tellFailure';
import './ChartsList.css';
import '../controls/texts';
import './texts';

export interface ChartsListProps
  extends Omit<
    ExploreChartCardProps,
    'chart' | 'isSpotlighted' | 'isDisplayAdjustWidthButton' | 'onChartResize'
  > {
  /** All charts of the view, including hidden ones. */
  charts: readonly PivotChartRecord[];
  /** True until the pivot explorer's table has its first data. */
  isChartSettingsLoading: boolean;
  isChartsListFullScreen: boolean;
  onToggleIsChartsListFullScreen: () => void;
  /** The id of the highlighted chart. */
  spotlightId?: number;
  /** Opens the list in which the user manages all charts. */
  onSelectCharts: () => void;
}

/** The charts that are stored with a view, in rows below its table. */
export const ChartsListContainer = memo(function ChartsListContainer({
  charts,
  isChartSettingsLoading,
  isChartsListFullScreen,
  onToggleIsChartsListFullScreen,
  spotlightId,
  onSelectCharts,
  ...card
}: ChartsListProps) {
  // Needed twice: its width decides the number of columns, and it is the element that gets
  // printed. It sits on the outer section because that is drawn even while the list is loading or
  // empty.
  const root = useRef<HTMLDivElement>(null);
  // Null while the spinner or the empty notice stands in for the list, because the ul isn't
  // mounted then.
  const list = useRef<HTMLUListElement>(null);
  const [viewMode, setViewMode] = useState<ChartsViewMode>(ChartsViewMode.GRID);
  // Leaving full screen restores the grid, as the view mode can be changed in full screen only.
  if (!isChartsListFullScreen && viewMode !== ChartsViewMode.GRID) setViewMode(ChartsViewMode.GRID);
  const { columnCount, sizeClass } = useColumns(root, viewMode);
  // Still holds the hidden charts, in the order of the charts prop. Both the drawing and the
  // resizing start from this array, so they work with the same sizes.
  const sized = useMemo(() => charts.flatMap(addSizes), [charts]);
  const shown = useLaidOutCards(sized, columnCount, chartLayout.layOut);
  useFocusAfterRemoval(list, shown);
  const isInHost = classicHost.isInClassicHost();

  // Lays out all charts again with the change and stores what differs. One change can touch
  // several charts, since charts in a row share their height. If the widths were 1, 1, 2 and
  // become 2, 1, 2, only the first chart is sent, with its id and contentWidth.
  const resize: ResizeChart = useEvent((change) => {
    const { field } = change;
    // The comparison goes by position, so it relies on the layout returning the charts in the
    // order of sized. Filled-in defaults count as the old value: a chart stored without a size
    // isn't sent if it ends up at the default.
    const changes = chartLayout
      .layOut(sized, columnCount, change)
      .filter((chart, place) => chart[field] !== sized[place]?.[field])
      .map((chart) => ({ id: chart.id, [field]: chart[field] }));
    void tellFailure(card.onUpdatePivotChart(changes, false));
  });

  return (
    <section ref={root} className="c-explore-charts-list">
      <div className="c-explore-charts-list__header">
        <h2>{localize('reports.savedCharts')}</h2>
        {shown.length < charts.length && (
          <span className="c-explore-charts-list__count">
            {localize('reports.someChartsShown', [shown.length, charts.length])}
          </span>
        )}
        <div className="c-explore-charts-list__actions">
          {isChartsListFullScreen && (
            <ChartsViewModes chartsViewMode={viewMode} onViewModeChange={setViewMode} />
          )}
          <PivotFullScreenButton
            isVisible={!isInHost}
            isFullScreenApplied={isChartsListFullScreen}
            onToggle={onToggleIsChartsListFullScreen}
          />
          <IconButton
            iconName="icon-print"
            modifiers="m-monochrome"
            ariaLabel={localize('core.print')}
            title={localize('core.print')}
            isDisabled={!shown.length}
            onClick={() =>
              root.current && void followExport(ExplorePrintService.printALl(root.current))
            }
          />
          <IconButton
            iconName="icon-edit"
            isDisabled={card.isReadOnly || !charts.length}
            onClick={onSelectCharts}
          >
            {localize('reports.manageExistingCharts')}
          </IconButton>
        </div>
      </div>
      {isChartSettingsLoading && <Spinner />}
      {!isChartSettingsLoading && !shown.length && (
        <EmptyNotice illustration="pie-chart">{localize('reports.noChartsOnPage')}</EmptyNotice>
      )}
      {!isChartSettingsLoading && shown.length > 0 && (
        <ul
          ref={list}
          className={classNames('c-explore-charts-container', viewMode)}
          style={{ gridTemplateColumns: `repeat(${columnCount}, minmax(0, 1fr))` }}
        >
          {shown.map((chart) => {
            // Without a spotlight no card is blurred. With spotlightId 7, card 7 stands out and
            // card 8 is blurred. The content of a blurred card is inert, so a click on it lands on
            // the list item, which calls onToggleSpotlight without an id and so ends the
            // highlighting.
            const isBlurred = spotlightId !== undefined && spotlightId !== chart.id;
            return (
              // biome-ignore lint/a11y/useKeyWithClickEvents: the highlighted chart has a button for this action.
              <li
                key={chart.id}
                className={classNames(
                  'c-explore-charts-container__item',
                  `m-span-${chart.contentWidth}`,
                  sizeClass,
                  { 'm-spotlight': spotlightId === chart.id, 'm-blurred': isBlurred },
                )}
                style={{ gridColumn: chartLayout.getSpan(chart, columnCount) }}
                onClick={() => isBlurred && card.onToggleSpotlight()}
              >
                <div inert={isBlurred}>
                  <ErrorBoundary>
                    <ExploreChartCard
                      {...card}
                      chart={chart}
                      isSpotlighted={spotlightId === chart.id}
                      isDisplayAdjustWidthButton={shown.length > 1 && columnCount > 1}
                      onChartResize={resize}
                    />
                  </ErrorBoundary>
                </div>
              </li>
            );
          })}
        </ul>
      )}
    </section>
  );
});

/** Charts that were stored without a size get the default size. */
function addSizes({ id, contentWidth, contentHeight, ...chart }: PivotChartRecord): StoredChart[] {
  // A chart without an id can't be keyed or updated, so it is left out: flatMap turns the empty
  // array into nothing. The sizes below use || so that a stored 0 gets the default too, where ??
  // would keep it.
  if (id === undefined) return [];
  return [
    {
      ...chart,
      id,
      visible: Boolean(chart.visible),
      contentWidth: contentWidth || DEFAULT_CONTENT_WIDTH,
      contentHeight: contentHeight || DEFAULT_CONTENT_HEIGHT,
    },
  ];
}

/** How many charts fit side by side into the available width. */
function useColumns(root: { readonly current: HTMLElement | null }, viewMode: ChartsViewMode) {
  const isMobile = useIsMobileBreakpoint();
  // Until the first measurement the width equals the narrow limit. Only smaller widths count as
  // narrow, so the list doesn't start in a single column unless the breakpoint is mobile.
  const [width, setWidth] = useState(NARROW_CHARTS_LIST_WIDTH);
  useResizeObserver(root, (size) => setWidth(size.width));
  const isWide = width > WIDE_CHARTS_LIST_WIDTH;
  const isNarrow = isMobile || width < NARROW_CHARTS_LIST_WIDTH;
  // Narrow is tested first, so the mobile breakpoint gives one column whatever the width. A width
  // that equals a limit doesn't pass it.
  const ofWidth = isNarrow ? 1 : isWide ? 3 : DEFAULT_CHARTS_COLUMNS;
  // List mode overrides only the column count; the size class still follows the width.
  return {
    columnCount: viewMode === ChartsViewMode.LIST ? 1 : ofWidth,
    sizeClass: isWide ? 'm-big-size' : !isNarrow && 'm-middle-size',
  };
}
