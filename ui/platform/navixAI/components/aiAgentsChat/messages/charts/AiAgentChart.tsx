import { localize } from '@tovu/i18n';
import { useMemo, useRef } from 'react';
import { ChartInner } from '../../../../../charts/ChartInner';
import type { ChartOptions } from '../../../../../charts/ChartOptions';
import { ChartPrintService } from '../../../../../charts/cards/ChartPrintService';
import { findChart } from '../../../../../charts/liveCharts';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import { Card2Body } from '../../../../../components/cards/Card2Body';
import { Card2Frame } from '../../../../../components/cards/Card2Frame';
import { MenuPopover } from '../../../../../components/popovers/menus/MenuPopover';
import { toDataAddress } from '../../../../../core/dom/toDataAddress';
import { Device } from '../../../../../core/shell/Device';
import { toCamelCase } from '../../../../../core/text/stringUtils';
import { ReportDataMode } from '../../../../../services/reports/reportTypes';
import { readRecord, readText } from '../replyContent';
import { CardSkeleton } from './CardSkeleton';
import './AiAgentChart.css';
import './texts';

export const AI_AGENT_CHART_TRACKING_IDS = {
  ACTIONS_MENU: 'da0d5955-4235-45a5-82bc-486f7cdf6e10',
  PRINT: '31fe9bd1-4cab-4e25-b4ef-ec4936364403',
  DOWNLOAD_PNG: 'df0255fa-1b10-473a-b632-5858de3b987e',
} as const;

/** Characters that a file's name can't contain. */
const NO_FILE_NAME = /[\\/*?"<>|:]/g;

/** The height of a chart whose options have none, in px. */
const OTHER_HEIGHT = 400;

interface AiAgentChartProps {
  /** Options from an agent, or nothing to show a placeholder. A new object replaces the chart by a new one. */
  chartOptions?: ChartOptions;
}

/** A chart that an agent has made. Its title stands in the card, not in the chart. */
export function AiAgentChart({ chartOptions }: AiAgentChartProps) {
  const root = useRef<HTMLDivElement>(null);
  const { title, chart } = useMemo(() => {
    const { title: caption, ...others } = chartOptions ?? {};
    return { title: readText(readRecord(caption).text), chart: others };
  }, [chartOptions]);

  if (!chartOptions) {
    return (
      <div className="c-ai-agent-highchart__skeleton">
        <CardSkeleton />
      </div>
    );
  }

  const print = () =>
    ChartPrintService.printChartsByReportRef({
      viewMode: ReportDataMode.CHARTS,
      isSingleChartMode: true,
      reportsFrameworkRef: root,
    });
  const download = () => {
    const name = toCamelCase(title.replace(NO_FILE_NAME, ''));
    ExportChartService.exportChartToPNG(root.current, name || 'aiAgentHighchart');
  };
  const toMenuItem = (label: string, trackingId: string, onClick: () => void) => ({
    component: StyledButton,
    props: { label, ariaLabel: label, trackingId, onClick, noPresetStyles: true },
  });
  return (
    <div ref={root} className="c-ai-agent-highchart">
      <Card2Frame>
        <Card2Body>
          <div className="c-ai-agent-highchart__header">
            <h3 className="c-ai-agent-highchart__title" data-chart-title="">
              {title}
            </h3>
            {!Device.mobile && (
              <MenuPopover
                ariaLabel={localize('core.actions')}
                iconClasses="icon-more-actions"
                trackingId={AI_AGENT_CHART_TRACKING_IDS.ACTIONS_MENU}
                menuItems={[
                  toMenuItem(localize('core.print'), AI_AGENT_CHART_TRACKING_IDS.PRINT, print),
                  toMenuItem(
                    localize('core.share.downloadPNG'),
                    AI_AGENT_CHART_TRACKING_IDS.DOWNLOAD_PNG,
                    download,
                  ),
                ]}
              />
            )}
          </div>
          {/* The element keeps its height while the chart measures it, so that the messages don't move. */}
          <div
            className="c-ai-agent-highchart__chart"
            style={{ minHeight: chart.chart?.height ?? OTHER_HEIGHT }}
          >
            <ChartInner chartOptions={chart} />
          </div>
        </Card2Body>
      </Card2Frame>
    </div>
  );
}

/** Exports drawn charts as pictures. */
const ExportChartService = {
  findChart,

  /** `fileName` has no extension. */
  async exportChartToPNG(container: Element | null, fileName = 'chart') {
    const chart = findChart(container);
    if (!chart) {
      console.error('ExportChartService: no chart was found in the container', container);
      return;
    }
    // A card shows the chart's title itself, so the chart's options have none.
    const shownTitle = container?.querySelector('[data-chart-title]')?.textContent?.trim();
    const title = shownTitle || chart.options.title?.text || undefined;
    try {
      const href = await toDataAddress(await chart.toPng({ title }));
      Object.assign(document.createElement('a'), { download: `${fileName}.png`, href }).click();
    } catch (error) {
      console.error('ExportChartService: Failed to export chart', error);
    }
  },
};
