/*
 * Shows a card for each report that loadOverview returns and, below them, the user's own charts.
 * The card of CHARTED_REPORT also hands out two of the report's components, and the user's charts
 * appear once these have arrived. One of the two supplies the actions that open the chart form and
 * the filters, so the buttons for these stay disabled until then. A change goes through
 * saveOwnCharts, whose result is passed to the `save` function from Loaded as the new charts.
 */
import { localize } from '@tovu/i18n';
import { type ComponentProps, type ComponentType, useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { IllustrativeIcon } from '../../../../ui/platform/components/icons/IllustrativeIcon';
import { Link } from '../../../../ui/platform/components/links/Link';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import type { ReportActionsApi } from '../../../../ui/platform/reportsFramework/api/ReportActionsApi';
import type { ExternalReportCharts } from '../../../../ui/platform/reportsFramework/boundComponents/ExternalReportCharts';
import type { ReportQuickActions } from '../../../../ui/platform/reportsFramework/boundComponents/ReportQuickActions';
import { FilterTab } from '../../../../ui/platform/reportsFramework/model/filters/FilterTab';
import { InlineReport } from '../../../../ui/platform/reportsFramework/report/InlineReport';
import type {
  ChartSettingDto,
  ReportChartSetting,
} from '../../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { CHARTED_REPORT, loadOverview, saveOwnCharts } from '../../data/overview';
import { AwayLink } from '../../parts/AwayLink';
import { Loaded } from '../../parts/Loaded';
import { Subtitle } from '../../parts/Subtitle';
import type { Save } from '../../parts/useStored';
import { Waiting } from '../../parts/Waiting';
import { WaitingChart } from '../../parts/WaitingChart';
import { ExplorerChartsLink } from './ExplorerChartsLink';
import './OverviewPage.css';
import './texts';

type Overview = Awaited<ReturnType<typeof loadOverview>>;
/**
 * The argument of InlineReport's callback, derived from its props. The callback is optional, so
 * NonNullable has to remove undefined first.
 */
type Pieces = Parameters<
  NonNullable<ComponentProps<typeof InlineReport>['onExposeBoundComponents']>
>[0];

/** Charts of the most important reports, and charts that the user has created. */
export const OverviewPage = () => (
  <PageLayout>
    <PageLayout.Header title={localize('site.overview.title')} />
    <PageLayout.Content>
      <Subtitle>
        <AwayLink />
      </Subtitle>
      <Loaded load={loadOverview} skeleton={<LoadingCards />}>
        {(overview, save) => <Charts {...overview} save={save} />}
      </Loaded>
    </PageLayout.Content>
  </PageLayout>
);

function Charts({ reports, charts, save }: Overview & { save: Save<Overview> }) {
  // Kept here because one of the cards supplies the pieces and OwnCharts, which is rendered beside
  // the cards, uses them.
  const [pieces, setPieces] = useState<Pieces>();
  return (
    <>
      <div className="site-overview">
        {reports.map((report) => (
          <ReportCard
            key={report.reportId}
            {...report}
            onExposePieces={report.reportId === CHARTED_REPORT ? setPieces : undefined}
          />
        ))}
      </div>
      {pieces && <OwnCharts pieces={pieces} charts={charts} save={save} />}
    </>
  );
}

type ReportCardProps = Overview['reports'][number] & {
  /**
   * Given just to the card whose components the page needs. Without it, the report isn't asked for
   * any components.
   */
  onExposePieces?: (pieces: Pieces) => void;
};

function ReportCard({ reportId, chartId, title, onExposePieces }: ReportCardProps) {
  // State without a setter keeps one object for as long as the card is mounted, so InlineReport
  // gets the same settings at each render.
  const [settings] = useState({ viewMode: 'CHARTS', selectedChartSettingsId: chartId } as const);
  // The report's URI and the texts use the id as it is, but the link uses it in lower case:
  // DETAILED_HOURS leads to `reports/library/detailed_hours`.
  return (
    <div className="site-overview__report">
      <InlineReport
        reportURI={`/library/${reportId}`}
        isEmbeddedReport
        isHeaderHidden
        isSingleChartMode
        singleChartModeSettings={settings}
        boundComponents={onExposePieces && ['REPORT_EXTERNAL_CHARTS', 'REPORT_QUICK_ACTIONS']}
        onExposeBoundComponents={onExposePieces}
      />
      {/* Covers the report's spinner. The style sheet shows it only while the report loads. */}
      <div className="site-overview__waiting" aria-hidden="true">
        <WaitingChart title={title} />
      </div>
      <div className="site-overview__foot">
        <Link to={`reports/library/${reportId.toLowerCase()}`}>
          {localize(`site.overview.open.${reportId}`)}
        </Link>
        <span>{localize(`site.overview.covers.${reportId}`)}</span>
      </div>
    </div>
  );
}

/**
 * The size of each added chart. It is spread after the chart's own fields, so it replaces a size
 * that comes from the form.
 */
const SIZE = { report_chart_width: 1, report_chart_height: 4 };
/** A card needs these links to offer changes. The page itself makes the changes. */
const LINKS = { update: 'overview', delete: 'overview' };

interface OwnChartsProps extends Pick<Overview, 'charts'> {
  pieces: Pieces;
  save: Save<Overview>;
}

/** The user's own charts. The page stores them, and the report renders them. */
function OwnCharts({ pieces, charts: stored, save }: OwnChartsProps) {
  /** The changed charts, which are shown while they are being saved. */
  const [unsaved, setUnsaved] = useState<Overview['charts']>();
  // Undefined means that nothing is unsaved, whereas an empty list is a real value. When the user
  // deletes the last chart, `unsaved` is `[]`, and the page shows no charts at once.
  const charts = unsaved ?? stored;
  const [actions, setActions] = useState<ReportActionsApi>();
  /** Saves charts for the form, which stays open meanwhile and shows a failure itself. */
  const keep = (next: Overview['charts'], isToldInForm = true) =>
    save(saveOwnCharts(next, stored, { isToldInForm }).then((kept) => ({ charts: kept })));
  // Saves changes that are made on the cards, without the form. The list has to be a new array,
  // since it is compared by identity below. For a deletion, toSpliced returns such a copy and
  // leaves the current charts unchanged.
  const keepAtOnce = async (next: Overview['charts']) => {
    setUnsaved(next);
    // Catches a failure so that the next step runs in that case too, and the page returns to the
    // stored charts. Clearing the state before the save has ended would bring the old charts back
    // for a moment.
    await keep(next, false).catch(() => {});
    // A newer change may have been made meanwhile. If the user makes change A and then B, the end
    // of A finds B here and leaves it, and the end of B clears it.
    setUnsaved((newest) => (newest === next ? undefined : newest));
  };
  // The id and the links come last, so they replace any that the form's chart brings along. The
  // promise is returned, so the form can wait for the end of the save.
  const add = useEvent((chart: ChartSettingDto) =>
    keep([...charts, { ...chart, ...SIZE, id: crypto.randomUUID(), _links: LINKS }]),
  );
  /** Another tab may have changed or deleted the form's chart, so the chart is found by its id. */
  const update = useEvent((chart: ReportChartSetting) => {
    // Without this check, map would silently lose a chart that is no longer in the list. With the
    // charts a and b, saving b replaces it in its place, and saving c gives a, b, c.
    const isKept = charts.some(({ id }) => id === chart.id);
    return keep(
      isKept ? charts.map((old) => (old.id === chart.id ? chart : old)) : [...charts, chart],
    );
  });
  // The page passes no `reportId`, so the type leaves that prop out. The component can be missing,
  // hence the check before it is rendered.
  const List = pieces?.REPORT_EXTERNAL_CHARTS as ComponentType<
    Omit<ComponentProps<typeof ExternalReportCharts>, 'reportId'>
  > | null;
  const Actions = pieces?.REPORT_QUICK_ACTIONS as ComponentType<
    ComponentProps<typeof ReportQuickActions>
  > | null;
  // One element for two places: beside the heading if there are charts, and in the notice if there
  // are none. The conditions exclude each other, so it appears once.
  const button = (
    <StyledButton
      label={localize('site.overview.add')}
      iconClasses="icon-plus"
      disabled={!actions}
      onClick={() => actions?.openNewChart(add)}
    />
  );
  // Actions is rendered even if there are no charts. It supplies the actions, without which the
  // user couldn't add the first chart.
  return (
    <section className="site-overview__own">
      {Actions && <Actions onSetReportActions={setActions} />}
      <div className="site-overview__head">
        <h2>{localize('site.overview.own')}</h2>
        {charts.length > 0 && (
          <div className="site-overview__buttons">
            {/* Clicking a bar filters the charts. With this button, the user can remove the filters. */}
            <StyledButton
              label={localize('site.overview.filters')}
              iconClasses="icon-filter"
              disabled={!actions}
              onClick={() => actions?.openFilters?.(FilterTab.COLUMN)}
            />
            {button}
          </div>
        )}
      </div>
      {charts.length === 0 && (
        <div className="site-overview__nothing">
          <IllustrativeIcon iconName="pie-chart" />
          <div>
            <strong>{localize('site.overview.nothingYet')}</strong>
            <p>{localize('site.overview.nothing')}</p>
            <ExplorerChartsLink />
          </div>
          {button}
        </div>
      )}
      {List && charts.length > 0 && (
        <List
          chartSettings={charts}
          onUpdate={(_: number, chart: ReportChartSetting) => update(chart)}
          onUpdateAll={keepAtOnce}
          onDelete={(index: number) => keepAtOnce(charts.toSpliced(index, 1))}
        />
      )}
    </section>
  );
}

/**
 * Uses the class names of the loaded cards, even for the empty foot, so the same styles apply
 * before and after loading. The number of placeholders is fixed and doesn't depend on the reports.
 */
const LoadingCards = () => (
  <div className="site-overview">
    {[1, 2, 3].map((place) => (
      <div key={place} className="site-overview__report">
        <Waiting>
          <WaitingChart />
        </Waiting>
        <div className="site-overview__foot" />
      </div>
    ))}
  </div>
);
