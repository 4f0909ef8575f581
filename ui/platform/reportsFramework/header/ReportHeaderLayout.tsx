import { Config } from '@tovu/runtime';
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import { Router } from '../../core/router/Router';
import { REPORT_SIZE_CLASSES, ReportSize } from '../model/reportSizes';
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

/** Gives each piece of a report's head its place. Two have two places, and are drawn in the one in sight. */
export function ReportHeaderLayout(props: ReportHeaderLayoutProps) {
  const { size, isEmbeddedReport, renderSearch, pills } = props;
  const isNarrow = isSmall(size);
  // Whoever chooses from a list has to find things in it, on a phone, too.
  const hasField = isEmbeddedReport || !isNarrow;
  const Layout = reportToggles.isModern() ? ModernLayout : ClassicLayout;
  return (
    <Layout
      {...props}
      className={classNames(size && REPORT_SIZE_CLASSES[size], {
        'm-extra-top-indent': isAddExtraTopIndent(props),
      })}
      searchField={hasField && renderSearch?.(isEmbeddedReport ? 'embedded' : undefined)}
      searchButton={!hasField && renderSearch?.('mobile')}
      pillsBeside={!isNarrow && pills}
      pillsApart={isNarrow && pills}
    />
  );
}

const isSmall = (size?: ReportSize) => size === ReportSize.SMALL || size === ReportSize.XSMALL;

/** Where nothing stands above the pills, they need some air. */
export function isAddExtraTopIndent({
  size,
  hasTitleArea,
  isEmbeddedReport,
  hasAtLeastOnePill,
  hasCompactLayoutContentTopIndent,
}: Omit<ReportHeaderLayoutProps, 'ref'>) {
  if (!hasAtLeastOnePill || !isSmall(size)) return false;
  if (isEmbeddedReport) return !hasCompactLayoutContentTopIndent;
  return !hasTitleArea && !Config.isEmbedMode && !NavigationModel.hasThirdLevelNav(Router.ref);
}

interface PlacedProps extends ReportHeaderLayoutProps {
  className: string;
  searchField: ReactNode;
  searchButton: ReactNode;
  pillsBeside: ReactNode;
  pillsApart: ReactNode;
}

function ModernLayout(props: PlacedProps) {
  const block = 'c-report-header-layout';
  const isNewest = reportToggles.hasPinnedDrops();
  const action = isNewest ? `${block}__action` : '';
  const desktopAction = isNewest ? `${action} only-desktop` : '';
  const { navixAIReportsButton } = props;
  const assistant = (
    <div className={action} data-test="ReportHeader-navix-ai-reports">
      {navixAIReportsButton}
    </div>
  );
  return (
    <div ref={props.ref} className={classNames(block, props.className)}>
      {props.hasTitleArea && (
        <div className={`${block}__title-area`}>
          {props.backBtn}
          {props.title}
          {props.fullScreenBtn}
        </div>
      )}
      <div className={`${block}__messages-area`}>{props.inlineMessages}</div>
      <div className={`${block}__search-area`}>{props.searchField}</div>
      <div className={`${block}__main-area`}>
        <div className={`${block}__main-area-view-switcher`} data-test="ReportHeader-view-switcher">
          {props.viewSwitcher}
        </div>
        <div className={`${block}__main-area-separator`} />
        <div data-test="ReportHeader-filters-bar">{props.globalFiltersBar}</div>
        <div
          className={classNames(
            `${block}__main-area-extra`,
            !isNewest && 'm-report-modernization-105-disabled',
          )}
        >
          <div className={`${block}__main-area-pills`} data-test="ReportHeader-pills">
            {props.pillsBeside}
          </div>
          <div className={action} data-test="ReportHeader-mobile-search">
            {props.searchButton}
          </div>
          <div data-test="ReportHeader-validation-selectors">{props.validationSelectors}</div>
          {isNewest && assistant}
          <div className={desktopAction} data-test="ReportHeader-guided-analysis-button">
            {props.guidedAnalysisButton}
          </div>
          <div
            className={classNames(`${block}__main-area-mode-switcher`, action)}
            data-test="ReportHeader-mode-switcher"
          >
            {props.modeSwitcher}
          </div>
          <div className={desktopAction} data-test="ReportHeader-explore-button">
            {props.exploreButton}
          </div>
          <div className={desktopAction} data-test="ReportHeader-additional-settings">
            {props.additionalSetting}
          </div>
          {!isNewest && assistant}
          <div
            className={classNames(action, {
              [`${block}__actions-menu`]: navixAIReportsButton && reportToggles.hasColumnMoves(),
            })}
            data-test="ReportHeader-actions"
          >
            {props.actions}
          </div>
        </div>
      </div>
      <div className={`${block}__pills-area`} data-test="ReportHeader-pills">
        {props.pillsApart}
      </div>
    </div>
  );
}

/** For companies that keep the look from before. */
function ClassicLayout(props: PlacedProps) {
  const block = 'l-report-header-layout';
  return (
    <div ref={props.ref} className={classNames(block, props.className)}>
      {props.hasTitleArea && (
        <div className={`${block}__title-area`}>
          {props.backBtn}
          {props.title}
          {props.fullScreenBtn}
        </div>
      )}
      <div className={`${block}__messages-area`}>{props.inlineMessages}</div>
      <div className={`${block}__search-area`}>{props.searchField}</div>
      <div className={`${block}__pills-area`}>{props.pillsApart}</div>
      <div className={`${block}__bottom-area`}>
        {props.viewSwitcher}
        <div className="c-report-extra-buttons-content">
          <div className="c-report-pills">{props.pillsBeside}</div>
          <div className="c-report-mobile-search">{props.searchButton}</div>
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
    </div>
  );
}
