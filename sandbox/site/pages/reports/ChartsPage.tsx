import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { ChartInner } from '../../../../ui/platform/charts/ChartInner';
import { ChartCard } from '../../../../ui/platform/charts/cards/ChartCard';
import { ChartPrintService } from '../../../../ui/platform/charts/cards/ChartPrintService';
import { IconButton } from '../../../../ui/platform/components/buttons/IconButton';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { ShareButton } from '../../../../ui/platform/components/share/ShareButton';
import { ReportDataMode } from '../../../../ui/platform/services/reports/reportTypes';
import { loadCharts, type ReportChart } from '../../data/charts';
import { chosenEmployeesOf } from '../../data/chosenEmployees';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { useWho } from '../../parts/useWho';
import './ChartsPage.css';
import './texts';

const choice = chosenEmployeesOf('charts');

/** The company in pictures, or some of its people. */
export function ChartsPage() {
  /** There are none until they have come. */
  const [cards, setCards] = useState<HTMLDivElement | null>(null);
  const { field, key } = useWho(choice);
  const print = () =>
    ChartPrintService.printChartsByReportRef({
      viewMode: ReportDataMode.CHARTS,
      reportsFrameworkRef: { current: cards },
    });
  const title = localize('site.charts.title');
  const actions = {
    icons: <ShareButton pages={[{ link: location.href, qrTitle: title }]} />,
    buttons: (
      <StyledButton
        label={localize('site.charts.printAll')}
        iconClasses="icon-print"
        disabled={!cards}
        onClick={print}
      />
    ),
  };
  return (
    <PageLayout>
      <PageLayout.Header title={title}>
        <PageLayout.Header.HeaderActions {...actions} />
      </PageLayout.Header>
      <PageLayout.Content>
        <div className="site-charts__who">{field}</div>
        {/* The service knows the choice. */}
        <Loaded key={key} load={loadCharts} skeleton={<LoadingCards />}>
          {({ charts }) => (
            <div ref={setCards} className="site-charts">
              {charts.map((chart) => (
                <PrintableChart key={chart.id} {...chart} />
              ))}
            </div>
          )}
        </Loaded>
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions {...actions} />
      </PageLayout.Footer>
    </PageLayout>
  );
}

function PrintableChart({ title, chart }: ReportChart) {
  const card = useRef<HTMLDivElement>(null);
  const print = () =>
    ChartPrintService.printChartsByReportRef({
      viewMode: ReportDataMode.CHARTS,
      isSingleChartMode: true,
      reportsFrameworkRef: card,
    });
  return (
    <div ref={card}>
      <ChartCard
        title={title}
        renderActions={() => (
          <IconButton
            iconName="icon-print"
            ariaLabel={localize('site.charts.print', { title })}
            onClick={print}
          />
        )}
      >
        <ChartInner chartOptions={chart} />
      </ChartCard>
    </div>
  );
}

const LoadingCards = () => (
  <div className="site-charts">
    {[1, 2, 3, 4].map((place) => (
      <div key={place} className="site-charts__loading">
        <Skeleton lines={6} />
      </div>
    ))}
  </div>
);
