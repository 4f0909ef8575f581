/*
 * Shows the charts that loadCharts returns, each in a card with its own print button and, if the
 * chart has a type, a menu for changing it. The field from useWho selects the employees, and a
 * change of its key mounts a new Loaded, which replaces the old charts. The element around the
 * loaded cards is kept in state, and the buttons that print all charts depend on it. A single card
 * prints through its own ref instead.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useRef, useState } from 'react';
import { ChartInner } from '../../../../ui/platform/charts/ChartInner';
import { ChartCard } from '../../../../ui/platform/charts/cards/ChartCard';
import { ChartPrintService } from '../../../../ui/platform/charts/cards/ChartPrintService';
import { ALL_CHART_TYPE_CONFIGS } from '../../../../ui/platform/charts/chartTypeCatalog';
import { IconButton } from '../../../../ui/platform/components/buttons/IconButton';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { MenuPopover } from '../../../../ui/platform/components/popovers/menus/MenuPopover';
import { ShareButton } from '../../../../ui/platform/components/share/ShareButton';
import { ReportDataMode } from '../../../../ui/platform/services/reports/reportTypes';
import {
  DRAWN_AS,
  type DrawnAs,
  loadCharts,
  type ReportChart,
  saveChartType,
} from '../../data/charts';
import { chosenEmployeesOf } from '../../data/chosenEmployees';
import { Loaded } from '../../parts/Loaded';
import { Subtitle } from '../../parts/Subtitle';
import { useWho } from '../../parts/useWho';
import { Waiting } from '../../parts/Waiting';
import { WaitingCharts } from '../../parts/WaitingChart';
import { ExplorerChartsLink } from './ExplorerChartsLink';
import './ChartsPage.css';
import './texts';

/**
 * Created once for the module, so each render of the page passes the same object to useWho.
 */
const choice = chosenEmployeesOf('charts');

/** Charts about all employees of the company, or about the selected ones. */
export function ChartsPage() {
  /** The element with the charts, from which they are printed. `null` until they have loaded. */
  const [cards, setCards] = useState<HTMLDivElement | null>(null);
  // When the key changes, React discards the old Loaded together with its charts and mounts a new
  // one. Without the key, charts of the previous selection would stay on the page.
  const { field, key } = useWho(choice);
  // The service takes a ref, but the page keeps the element in state, so the element is wrapped in
  // an object with `current`. The buttons are disabled while `cards` is null, so a click doesn't
  // pass an empty ref.
  const print = () =>
    ChartPrintService.printChartsByReportRef({
      viewMode: ReportDataMode.CHARTS,
      reportsFrameworkRef: { current: cards },
    });
  const title = localize('site.charts.title');
  // The header and the footer show the same actions. The print button needs `cards` to be state,
  // since filling a plain ref causes no render and the button would stay disabled. When the cards
  // unmount, React calls setCards with null, which disables the button again.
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
        <Subtitle>
          <ExplorerChartsLink />
        </Subtitle>
        <div className="site-charts__who">{field}</div>
        {/* The request for the charts doesn't name the selected employees, since the service has stored them. */}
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

/** A chart whose type the user can change. The service stores the type. */
function PrintableChart({ id, title, type: stored, chart }: ReportChart) {
  const card = useRef<HTMLDivElement>(null);
  // The stored type is just the initial value. A later change of the prop doesn't reach this state
  // while the card stays mounted.
  const [type, setType] = useState(stored);
  // Copies both levels that lead to the type, so the loaded options stay unchanged. A chart
  // without a type uses the loaded options as they are.
  const options = useMemo(
    () => (type ? { ...chart, chart: { ...chart.chart, type: DRAWN_AS[type] } } : chart),
    [chart, type],
  );
  // Sets the state before the request, so the chart is redrawn without waiting for the service.
  // The menu drops the returned promise, so a rejection that isn't caught here would go unhandled.
  const choose = async (next: DrawnAs) => {
    setType(next);
    // Ignores a failure, since a dialog reports it. The chart still has the chosen type.
    await saveChartType(id, next).catch(() => {});
  };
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
        headingLevel={2}
        renderActions={() => (
          <>
            {type && <TypeMenu title={title} type={type} onChoose={choose} />}
            <IconButton
              iconName="icon-print"
              ariaLabel={localize('site.charts.print', { title })}
              onClick={print}
            />
          </>
        )}
      >
        <ChartInner chartOptions={options} />
      </ChartCard>
    </div>
  );
}

interface TypeMenuProps {
  title: string;
  type: DrawnAs;
  onChoose: (type: DrawnAs) => void;
}

function TypeMenu({ title, type, onChoose }: TypeMenuProps) {
  // Keeps the catalog's order and drops types for which DRAWN_AS has no entry. The cast of `id` to
  // DrawnAs in the click handler relies on this filter.
  const configs = ALL_CHART_TYPE_CONFIGS.filter(({ id }) => Object.hasOwn(DRAWN_AS, id));
  return (
    <MenuPopover
      iconName={configs.find(({ id }) => id === type)?.icon}
      ariaLabel={localize('site.charts.type', { title })}
      menuItems={configs.map(({ id, label }) => ({
        component: StyledButton,
        props: {
          label,
          className: id === type ? 'selected' : undefined,
          onClick: () => onChoose(id as DrawnAs),
        },
      }))}
    />
  );
}

const LoadingCards = () => (
  <Waiting>
    <WaitingCharts />
  </Waiting>
);
