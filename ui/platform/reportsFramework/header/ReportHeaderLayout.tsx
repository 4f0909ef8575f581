import { Config } from '@tovu/runtime';
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import { Router } from '../../core/router/Router';
import { isSmallReportSize, REPORT_SIZE_CLASSES, ReportSize } from '../model/reportSizes';
import { reportToggles } from '../model/reportToggles';
import './ReportHeaderLayout.css';

/** A field for a report inside something else, or a button that opens one. */
export type SearchMode = 'embedded' | 'mobile';

export interface ReportHeaderLayoutProps {
  backBtn?: ReactNode;
  title?: ReactNode;
  fullScreenBtn?: ReactNode;
  renderSearch?: (mode?: SearchMode) => ReactNode;
  inlineMessages?: ReactNode;
  actions?: ReactNode;
  pills?: ReactNode;
  /** The host's own, which stands right above the rows. */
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

/** Gives each piece of a report's head its place, in the order in which it is seen. */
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
      {/* Until the width is known, which is before anything is seen, no piece is rendered in vain. */}
      {isModern ? size && <Pieces {...props} /> : <ClassicLayout {...props} />}
    </div>
  );
}

const BLOCK = 'c-report-header-layout';

/** Where nothing stands above the pills, they need some air. */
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
 * What one looks at and what can be done share a row; what narrows the rows has the next. In narrower reports, what
 * can be done stands at the end of that one.
 */
function WideLayout(props: ReportHeaderLayoutProps) {
  const isNewest = reportToggles.hasPinnedDrops();
  const action = isNewest ? `${BLOCK}__action` : '';
  const desktopAction = isNewest ? `${action} only-desktop` : '';
  const assistant = <Assistant {...props} />;
  // Where the page has the title, the first row has room for them.
  const isPillsBeside = !props.hasTitleArea && !props.aboveRows;
  // The host's own needs the whole of its row.
  const isActionsLast = props.size === ReportSize.MEDIUM && !isPillsBeside && !props.aboveRows;
  // With their keys, they only change places, and keep the focus and what is open.
  const pills = !isPillsBeside && (
    <div key="pills" className={`${BLOCK}__pills-area`} data-test="ReportHeader-pills">
      {props.aboveRows}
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

/** On a phone, all that narrows the rows stands in one row, which is pulled sideways. */
function NarrowLayout(props: ReportHeaderLayoutProps) {
  const { isEmbeddedReport, hasTitleArea, renderSearch } = props;
  // Where the page has the title, the actions stand behind it.
  const isOneRow = !hasTitleArea && !isEmbeddedReport;
  return (
    <>
      <TitleArea {...props} />
      {/* Whoever chooses from a list has to find things in it, on a phone, too. */}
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
        {/* What filters the rows is changed more often than the view. */}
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

/** For companies that keep the look from before. Two pieces have two places, and are drawn in the one in sight. */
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
      {props.aboveRows}
    </>
  );
}
