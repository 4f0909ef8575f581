import { User } from '@tovu/runtime';
import { memo, useRef } from 'react';
import { FullScreenButton } from '../../components/buttons/FullScreenButton';
import { classNames } from '../../core/dom/domUtils';
import { onDemand } from '../../core/react/onDemand';
import { loadPart } from '../../runtime/loaders/loadPart';
import { buildPillsConfig } from '../filters/pills/buildPillsConfig';
import { GlobalFiltersBar } from '../filters/pills/GlobalFiltersBar';
import { PillsList } from '../filters/pills/PillsList';
import { AdditionalSettingsButton } from '../filters/specialSettings/AdditionalSettingsButton';
import { ValidationSelectors } from '../filters/validation/ValidationSelectors';
import { ReportLoadingState } from '../model/ReportState';
import { isXSmallReportSize, ReportSize } from '../model/reportSizes';
import { reportToggles } from '../model/reportToggles';
import { HeaderSearchComponent } from '../selectors/headerSearch/HeaderSearchComponent';
import { ReportActionsMenu } from './actions/ReportActionsMenu';
import { toActionProps } from './actions/toActionProps';
import { ExploreButton } from './ExploreButton';
import { buildModeSwitcherItems } from './modeSwitcherItems';
import { ReportHeaderLayout } from './ReportHeaderLayout';
import type { ReportHeaderProps } from './ReportHeaderProps';
import { ReportInlineMessages } from './ReportInlineMessages';
import { ReportModeSwitcher } from './ReportModeSwitcher';
import { ReportBackButton, ReportTitle } from './ReportTitle';
import { showManageViewsPopup } from './showManageViewsPopup';
import { useReportSize } from './useReportSize';
import { ReportViewSwitcher } from './views/ReportViewSwitcher';
import { getViewSwitcherWidth } from './views/viewSwitcherWidth';

// Few reports have them.
const NavixAIReportsButton = onDemand(
  async () => (await loadPart(import('../widgets/NavixAIReportsButton'))).NavixAIReportsButton,
);
const GuidedAnalysisButton = onDemand(
  async () =>
    (await loadPart(import('../insightsExplorer/guidedAnalysisButton/GuidedAnalysisButton')))
      .GuidedAnalysisButton,
);

/** The head of a report: what one looks at, what it has to say, the search, and all that can be done. */
export const ReportHeader = memo(function ReportHeader(props: ReportHeaderProps) {
  const { isShowReportTitle = true, isShowFullScreenButton = true, isEmbeddedReport } = props;
  const { settingsId, selectors, filters, onApplyGlobalFilters, reportAIAgentId } = props;
  const { ref, size } = useReportSize(props.resizeObserver);
  const actionProps = toActionProps(props);
  const { isBackgroundExportInProcess, onApplySelectors } = actionProps;
  const isCompactButtons = size === ReportSize.LARGE;
  const modifiers = getActionModifiers(size);
  const hasModes =
    reportToggles.hasFrozenFormats() || Boolean(props.isDisplayModeSwitcher && props.isChartable);
  const hasModesInMenu = hasModes && isXSmallReportSize(size);
  const pillsConfig = buildPillsConfig(props);
  const { hasAtLeastOnePill } = pillsConfig;
  const filtersButtonRef = useRef<HTMLButtonElement>(null);
  const filterProps = {
    selectors,
    filters,
    customFilter: props.customFilter,
    isDisabled: isBackgroundExportInProcess,
    onShowFiltersPanel: props.onShowFiltersPanel,
  };

  return (
    <ReportHeaderLayout
      ref={ref}
      size={size}
      isEmbeddedReport={isEmbeddedReport}
      hasAtLeastOnePill={hasAtLeastOnePill}
      hasCompactLayoutContentTopIndent={props.hasCompactLayoutContentTopIndent}
      hasTitleArea={isShowReportTitle || isShowFullScreenButton}
      backBtn={<ReportBackButton isVisible={isShowReportTitle} onBack={props.onBack} />}
      title={
        <ReportTitle
          title={props.title}
          // Only reports with pages of their own lead to their neighbours.
          isOfPage={props.isDisplayViewSubViewSwitcher}
          isVisible={isShowReportTitle}
          isDisplayTimeStamp={props.displayTimeStamp}
        />
      }
      fullScreenBtn={
        isShowFullScreenButton && (
          <FullScreenButton classNames={classNames('c-report-full-screen', modifiers)} />
        )
      }
      renderSearch={(mode) => (
        <HeaderSearchComponent
          selectors={selectors}
          onApplySelectors={onApplySelectors}
          modifiers={modifiers}
          mode={mode}
        />
      )}
      globalFiltersBar={
        <GlobalFiltersBar
          {...filterProps}
          isCompactButtons={isCompactButtons}
          buttonRef={filtersButtonRef}
        />
      }
      pills={
        <PillsList
          {...filterProps}
          pillsConfig={pillsConfig}
          filtersButtonRef={filtersButtonRef}
          onApplyGlobalFilters={onApplyGlobalFilters}
          onChangeCustomFilterToggle={props.onChangeCustomFilterToggle}
        />
      }
      validationSelectors={<ValidationSelectors selectors={selectors} onApply={onApplySelectors} />}
      inlineMessages={<ReportInlineMessages {...props} />}
      viewSwitcher={
        <ReportViewSwitcher
          {...props}
          isCompactButtons={isCompactButtons}
          reportSize={size}
          reportSettingsId={settingsId}
          size={getViewSwitcherWidth(size, hasAtLeastOnePill)}
          onChangeSavedSettings={props.onOpenSavedSettingsById}
          onShowManageViewsPopup={(group) => showManageViewsPopup(props, group)}
          onReportViewChange={props.onViewChange}
        />
      }
      modeSwitcher={
        !hasModesInMenu && (
          <ReportModeSwitcher
            {...props}
            isRenderMobileVersion={false}
            isVisible={hasModes}
            isDisabled={isBackgroundExportInProcess}
            modifiers={modifiers}
          />
        )
      }
      exploreButton={
        props.canExplore && (
          <ExploreButton
            {...props}
            isDisabled={!props.currentSettingsLinks?.insight_explorer_view}
            modifiers={modifiers}
          />
        )
      }
      guidedAnalysisButton={
        !isEmbeddedReport &&
        Boolean(props.templates?.length) && (
          <GuidedAnalysisButton
            {...props}
            isDisabled={props.loadingState !== ReportLoadingState.LOADED}
            modifiers={modifiers}
          />
        )
      }
      additionalSetting={
        <AdditionalSettingsButton
          selectors={selectors}
          modifiers={modifiers}
          appearance="icon-button"
          onApply={onApplySelectors}
        />
      }
      navixAIReportsButton={
        User.isToggleEnabled('NAVIX_AI_CONVERSATIONAL_REPORTING') &&
        reportAIAgentId && (
          <NavixAIReportsButton
            agentId={reportAIAgentId}
            isCompactButtons={isCompactButtons}
            isIconOnly={size === ReportSize.XSMALL || size === ReportSize.SMALL}
          />
        )
      }
      actions={
        <ReportActionsMenu
          {...actionProps}
          modifiers={modifiers}
          modeSwitcherItems={
            hasModesInMenu
              ? buildModeSwitcherItems({ ...props, isBackgroundExportInProcess })
              : undefined
          }
        />
      }
    />
  );
});

/** The look of the buttons that stand at the end of the head. */
function getActionModifiers(size?: ReportSize) {
  if (!reportToggles.hasPinnedDrops()) return '';
  return classNames(
    size === ReportSize.LARGE ? 'm-compact m-small-icon' : 'm-big-icon',
    'm-border m-squircle',
  );
}
