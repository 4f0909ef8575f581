import { Config } from '@tovu/runtime';
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import { Router } from '../../core/router/Router';
import { isSmallReportSize, REPORT_SIZE_CLASSES, ReportSize } from '../model/reportSizes';
import { reportToggles } from '../model/reportToggles';
import { OneLineContext } from '../selectors/OneLineContext';
import './ReportHeaderLayout.css';

/** An embedded report has a search field, a report on a phone a button that opens one. */
export type SearchMode = 'embedded' | 'mobile';

export interface ReportHeaderLayoutProps {
  backBtn?: ReactNode;
  title?: ReactNode;
  fullScreenBtn?: ReactNode;
  renderSearch?: (mode?: SearchMode) => ReactNode;
  inlineMessages?: ReactNode;
  actions?: ReactNode;
  pills?: ReactNode;
  /** Content that the page around the report adds to the header, right above the rows. */
  aboveRows?: ReactNode;
  globalFiltersBar?: ReactNode;
  viewSwitcher?: ReactNode;
  modeSwitcher?: ReactNode;
  exploreButton?: ReactNode;
  guidedAnalysisButton?: ReactNode;
  additionalSetting?: ReactNode;
  validationSelectors?: ReactNode;
  navixAIReportsButton?: ReactNode;
  size?: ReportSize;
  hasTitleArea: boolean;
  isEmbeddedReport?: boolean;
  hasCompactLayoutContentTopIndent?: boolean;
  hasAtLeastOnePill?: boolean;
  ref?: Ref<HTMLDivElement>;
}

/** Arranges the parts of a report's header. The Tab key reaches them in the order of their positions. */
export function ReportHeaderLayout(props: ReportHeaderLayoutProps) {
  const { size, ref } = props;
  const isModern = reportToggles.isModern();
  const Pieces = isSmallReportSize(size) ? NarrowLayout : WideLayout;
  return (
    <div
      ref={ref}
      className={classNames(
        isModern ? BLOCK : 'l-report-header-layout',
        size && REPORT_SIZE_CLASSES[size],
        { 'm-extra-top-indent': isAddExtraTopIndent(props) },
      )}
    >
      {/* While the report's width is unknown, the header is invisible, so rendering its parts is useless. */}
      {isModern ? size && <Pieces {...props} /> : <ClassicLayout {...props} />}
    </div>
  );
}

const BLOCK = 'c-report-header-layout';

/** Whether the filter pills need space above them, since nothing else stands there. */
export function isAddExtraTopIndent({
  size,
  hasTitleArea,
  isEmbeddedReport,
  hasAtLeastOnePill,
  hasCompactLayoutContentTopIndent,
}: Omit<ReportHeaderLayoutProps, 'ref'>) {
  if (!hasAtLeastOnePill || !isSmallReportSize(size)) return false;
  if (isEmbeddedReport) return !hasCompactLayoutContentTopIndent;
  return !hasTitleArea && !Config.isEmbedMode && !NavigationModel.hasThirdLevelNav(Router.ref);
}

/**
 * The header of a wide report. The title, the search and the actions share a row, and the pills stand in the
 * next one. In narrower reports, the actions stand at the end of that second row.
 */
function WideLayout(props: ReportHeaderLayoutProps) {
  const isNewest = reportToggles.hasPinnedDrops();
  const action = isNewest ? `${BLOCK}__action` : '';
  const desktopAction = isNewest ? `${action} only-desktop` : '';
  const assistant = <Assistant {...props} />;
  // If the page shows the title, the header's first row has enough space for the filter pills.
  const isPillsBeside = !props.hasTitleArea && !props.aboveRows;
  // The actions stand at the end of the second row, unless content that the page adds fills this row.
  const isActionsLast = props.size === ReportSize.MEDIUM && !isPillsBeside && !props.aboveRows;
  // Due to their keys, pills and actions keep their focus and open popovers when their order changes.
  const pills = !isPillsBeside && (
    <div key="pills" className={`${BLOCK}__pills-area`} data-test="ReportHeader-pills">
      <OneLineContext value>{props.aboveRows}</OneLineContext>
      {props.pills}
    </div>
  );
  const actions = (
    <div key="actions" className={getExtraClasses(isNewest)}>
      <div data-test="ReportHeader-validation-selectors">{props.validationSelectors}</div>
      {isNewest && assistant}
      <div className={desktopAction} data-test="ReportHeader-guided-analysis-button">
        {props.guidedAnalysisButton}
      </div>
      <div className={desktopAction} data-test="ReportHeader-explore-button">
        {props.exploreButton}
      </div>
      <div
        className={classNames(`${BLOCK}__main-area-mode-switcher`, action)}
        data-test="ReportHeader-mode-switcher"
      >
        {props.modeSwitcher}
      </div>
      {!isNewest && assistant}
      <ActionsMenu {...props} />
      {props.fullScreenBtn}
    </div>
  );
  return (
    <>
      <TitleArea {...props} />
      <div className={`${BLOCK}__search-area`}>
        {props.renderSearch?.(props.isEmbeddedReport ? 'embedded' : undefined)}
      </div>
      <div className={`${BLOCK}__main-area`}>
        <ViewSwitcher {...props} />
        <div data-test="ReportHeader-filters-bar">{props.globalFiltersBar}</div>
        {isPillsBeside && (
          <div className={`${BLOCK}__main-area-pills`} data-test="ReportHeader-pills">
            {props.pills}
          </div>
        )}
      </div>
      <div className={classNames(`${BLOCK}__end`, { 'm-row': isActionsLast })}>
        {isActionsLast ? [pills, actions] : [actions, pills]}
      </div>
      <div className={`${BLOCK}__messages-area`}>{props.inlineMessages}</div>
    </>
  );
}

/** The header on phones. The filters share one row, which scrolls sideways. */
function NarrowLayout(props: ReportHeaderLayoutProps) {
  const { isEmbeddedReport, hasTitleArea, renderSearch } = props;
  // If the page shows the title, the actions stand in the same row as the filters.
  const isOneRow = !hasTitleArea && !isEmbeddedReport;
  return (
    <>
      <TitleArea {...props} />
      {/* The user selects rows in embedded reports, and needs the search field there on phones, too. */}
      <div className={`${BLOCK}__search-area`}>
        {isEmbeddedReport && renderSearch?.('embedded')}
      </div>
      {!isOneRow && <NarrowActions {...props} />}
      <div
        className={classNames(`${BLOCK}__main-area`, {
          'm-up-to-edges': !isEmbeddedReport && !isOneRow,
        })}
      >
        <div data-test="ReportHeader-filters-bar">{props.globalFiltersBar}</div>
        {!isOneRow && <ViewSwitcher {...props} />}
        <div data-test="ReportHeader-validation-selectors">{props.validationSelectors}</div>
        <div className={`${BLOCK}__main-area-pills`} data-test="ReportHeader-pills">
          {props.pills}
        </div>
        {/* In a short row, the pills come first: they tell what the rows are about. */}
        {isOneRow && <ViewSwitcher {...props} />}
      </div>
      {isOneRow && <NarrowActions {...props} />}
      {props.aboveRows}
      <div className={`${BLOCK}__messages-area`}>{props.inlineMessages}</div>
    </>
  );
}

function NarrowActions(props: ReportHeaderLayoutProps) {
  const isNewest = reportToggles.hasPinnedDrops();
  const action = isNewest ? `${BLOCK}__action` : '';
  return (
    <div className={getExtraClasses(isNewest)}>
      <div className={action} data-test="ReportHeader-mobile-search">
        {!props.isEmbeddedReport && props.renderSearch?.('mobile')}
      </div>
      <Assistant {...props} />
      <div
        className={classNames(`${BLOCK}__main-area-mode-switcher`, action)}
        data-test="ReportHeader-mode-switcher"
      >
        {props.modeSwitcher}
      </div>
      {props.fullScreenBtn}
      <ActionsMenu {...props} />
    </div>
  );
}

const TitleArea = ({ hasTitleArea, backBtn, title }: ReportHeaderLayoutProps) =>
  hasTitleArea && (
    <div className={`${BLOCK}__title-area`}>
      {backBtn}
      {title}
    </div>
  );

const ViewSwitcher = ({ viewSwitcher }: ReportHeaderLayoutProps) => (
  <div className={`${BLOCK}__main-area-view-switcher`} data-test="ReportHeader-view-switcher">
    {viewSwitcher}
  </div>
);

const Assistant = ({ navixAIReportsButton }: ReportHeaderLayoutProps) => (
  <div
    className={reportToggles.hasPinnedDrops() ? `${BLOCK}__action` : ''}
    data-test="ReportHeader-navix-ai-reports"
  >
    {navixAIReportsButton}
  </div>
);

const ActionsMenu = ({ navixAIReportsButton, actions }: ReportHeaderLayoutProps) => (
  <div
    className={classNames(reportToggles.hasPinnedDrops() && `${BLOCK}__action`, {
      [`${BLOCK}__actions-menu`]: navixAIReportsButton && reportToggles.hasColumnMoves(),
    })}
    data-test="ReportHeader-actions"
  >
    {actions}
  </div>
);

const getExtraClasses = (isNewest: boolean) =>
  classNames(`${BLOCK}__main-area-extra`, !isNewest && 'm-report-modernization-105-disabled');

/** The header in the classic look. The positions of pills and search depend on the report's width. */
function ClassicLayout(props: ReportHeaderLayoutProps) {
  const { isEmbeddedReport, renderSearch, pills } = props;
  const block = 'l-report-header-layout';
  const isNarrow = isSmallReportSize(props.size);
  const hasField = isEmbeddedReport || !isNarrow;
  return (
    <>
      {props.hasTitleArea && (
        <div className={`${block}__title-area`}>
          {props.backBtn}
          {props.title}
          {props.fullScreenBtn}
        </div>
      )}
      <div className={`${block}__messages-area`}>{props.inlineMessages}</div>
      <div className={`${block}__search-area`}>
        {hasField && renderSearch?.(isEmbeddedReport ? 'embedded' : undefined)}
      </div>
      <div className={`${block}__pills-area`}>{isNarrow && pills}</div>
      <div className={`${block}__bottom-area`}>
        {props.viewSwitcher}
        <div className="c-report-extra-buttons-content">
          <div className="c-report-pills">{!isNarrow && pills}</div>
          <div className="c-report-mobile-search">{!hasField && renderSearch?.('mobile')}</div>
          <div className="c-report-filters-bar">{props.globalFiltersBar}</div>
          <div className="c-report-validation-selectors">{props.validationSelectors}</div>
          <div className="c-report-guided-analysis-button">{props.guidedAnalysisButton}</div>
          <div className="c-report-mode-switcher">{props.modeSwitcher}</div>
          <div className="c-report-explore-button">{props.exploreButton}</div>
          <div className="c-report-additional-settings">{props.additionalSetting}</div>
          <div>{props.navixAIReportsButton}</div>
          <div className="c-report-actions">{props.actions}</div>
        </div>
      </div>
      <OneLineContext value>{props.aboveRows}</OneLineContext>
    </>
  );
}
