/*
 * Builds the parts of a report's header from the report's state, frame and filters, and hands them
 * to `ReportHeaderLayout`, which decides where each one stands. The measured size and the feature
 * toggles determine labels, style modifiers and which parts exist. Search, audit and additional
 * settings read the same selectors and send changes through the same `apply`. Since the component
 * is memoized, it renders again for new props or for changes that its hooks report.
 */
import { User } from '@tovu/runtime';
import { memo, useRef, useState } from 'react';
import { FullScreenButton } from '../../components/buttons/FullScreenButton';
import { classNames } from '../../core/dom/domUtils';
import { onDemand } from '../../core/react/onDemand';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { useOwnedReport, useReport, useReportFrame } from '../api/useReport';
import { applySelectors } from '../filters/applySelectors';
import { buildPillsConfig } from '../filters/pills/buildPillsConfig';
import { GlobalFiltersBar } from '../filters/pills/GlobalFiltersBar';
import { PillsList } from '../filters/pills/PillsList';
import { useReportFilters } from '../filters/pills/useReportFilters';
import { AdditionalSettingsButton } from '../filters/specialSettings/AdditionalSettingsButton';
import { ValidationSelectors } from '../filters/validation/ValidationSelectors';
import { ReportLoadingState } from '../model/ReportState';
import { isSmallReportSize, isXSmallReportSize, ReportSize } from '../model/reportSizes';
import { reportToggles } from '../model/reportToggles';
import { HeaderSearchComponent } from '../selectors/headerSearch/HeaderSearchComponent';
import type { TypedSearches } from '../selectors/headerSearch/searchSelectors';
import { ReportActionsMenu } from './actions/ReportActionsMenu';
import { ExploreButton } from './ExploreButton';
import { ReportHeaderLayout } from './ReportHeaderLayout';
import type { ReportHeaderLook } from './ReportHeaderLook';
import { ReportInlineMessages } from './ReportInlineMessages';
import { ReportModeSwitcher } from './ReportModeSwitcher';
import { ReportBackButton, ReportTitle } from './ReportTitle';
import { useReportSize } from './useReportSize';
import { ReportViewSwitcher } from './views/ReportViewSwitcher';
import { getViewSwitcherWidth } from './views/viewSwitcherWidth';

// Buttons that few reports have are loaded on demand.
const NavixAIReportsButton = onDemand(
  async () => (await loadPart(import('../widgets/NavixAIReportsButton'))).NavixAIReportsButton,
);
const GuidedAnalysisButton = onDemand(
  async () =>
    (await loadPart(import('../insightsExplorer/guidedAnalysisButton/GuidedAnalysisButton')))
      .GuidedAnalysisButton,
);

/** The header of a report: title, views, messages, search, filters and actions. */
export const ReportHeader = memo(function ReportHeader({
  isShowReportTitle = true,
  isShowFullScreenButton = true,
  hasCompactLayoutContentTopIndent,
  onBack,
  onViewChange,
  aboveRows,
  parametersAboveRows,
}: ReportHeaderLook) {
  // `ref` must reach the layout's root element, which is what gets measured. Until the width is
  // known, `size` is undefined, and the modern layout renders an empty root.
  const { ref, size } = useReportSize();
  const report = useOwnedReport();
  const { reportKey, reportTitle, isEmbeddedReport, isDisplayViewSubViewSwitcher } =
    useReportFrame();
  // The title is the first that isn't empty: the group label, then the title from the frame, then
  // the one in the state. `hasTemplates` is converted to a boolean because React would print a
  // bare length of 0 as text in the header.
  const shown = useReport((state) => ({
    title: state.navigationStructure?.groupLabel || reportTitle || state.reportTitle,
    isDisplayTimeStamp: state.displayTimeStamp,
    canExplore: state.insightExplorer,
    hasTemplates: Boolean(state.templates?.length),
    isLoaded: state.loadingState === ReportLoadingState.LOADED,
    agentId: state.reportAIAgentId,
  }));
  const filters = useReportFilters();
  const { selectors } = filters;
  const apply = (changed: ReportSelector[]) => applySelectors(report, changed);

  const isCompactButtons = !isSmallReportSize(size);
  // In the older look the modifiers are empty and buttons have no labels, whatever the size.
  const hasNewestLook = reportToggles.hasPinnedDrops();
  const modifiers = hasNewestLook ? getActionModifiers(size) : '';
  // The border has its own toggle and is left out in small reports. It applies only to the mode
  // switcher and the actions menu, which get `framed`; the other buttons get `modifiers`. With
  // both toggles on, a LARGE report that isn't small gets 'm-compact m-small-icon m-squircle
  // m-monochrome m-border'.
  const isFramed = reportToggles.hasFrozenFormats() && !isSmallReportSize(size);
  const framed = classNames(modifiers, isFramed && 'm-border');
  // If there is enough space, buttons have a label beside the icon.
  const hasLabel = hasNewestLook && !isSmallReportSize(size);
  // The parameters matter only together with the content above the rows, so without that content
  // they are withheld, even if the page passes them.
  const pillsConfig = buildPillsConfig(filters, aboveRows ? parametersAboveRows : undefined);
  // Used twice below: for the space above the pills and for the width of the view switcher.
  const { hasAtLeastOnePill } = pillsConfig;
  // One map for the whole life of the header. The layouts place the search at different positions,
  // so it is mounted anew when a resize switches the layout; a map kept inside the search would be
  // lost then. Changing the map doesn't cause a render.
  const [typedSearches] = useState<TypedSearches>(() => new Map());
  // Shared by the filters bar, which gets it as its button's ref, and the list of pills, so that
  // the pills can reach that button.
  const filtersButtonRef = useRef<HTMLButtonElement>(null);
  // Decides between two places for the modes: in the smallest reports they move into the actions
  // menu, otherwise they have their own switcher. Both uses must follow this one flag, or the
  // modes would appear twice or not at all.
  const hasModesInMenu = isXSmallReportSize(size);

  // A part given as `false` renders nothing, but its wrapper in the layout may remain. Not every
  // layout places every part: the modern one for phones leaves out the explorer and the guided
  // analysis, and only the classic one shows the additional settings. An element that isn't placed
  // is never mounted.
  return (
    <ReportHeaderLayout
      ref={ref}
      size={size}
      isEmbeddedReport={isEmbeddedReport}
      hasAtLeastOnePill={hasAtLeastOnePill}
      hasCompactLayoutContentTopIndent={hasCompactLayoutContentTopIndent}
      hasTitleArea={isShowReportTitle || isShowFullScreenButton}
      backBtn={<ReportBackButton isVisible={isShowReportTitle} onBack={onBack} />}
      title={
        <ReportTitle
          title={shown.title}
          // A report with a switcher to neighbouring reports is the main report of its page.
          isOfPage={isDisplayViewSubViewSwitcher}
          isVisible={isShowReportTitle}
          isDisplayTimeStamp={shown.isDisplayTimeStamp}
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
          onApplySelectors={apply}
          modifiers={modifiers}
          typed={typedSearches}
          mode={mode}
        />
      )}
      globalFiltersBar={
        <GlobalFiltersBar isCompactButtons={isCompactButtons} buttonRef={filtersButtonRef} />
      }
      pills={<PillsList pillsConfig={pillsConfig} filtersButtonRef={filtersButtonRef} />}
      aboveRows={aboveRows}
      validationSelectors={<ValidationSelectors selectors={selectors} onApply={apply} />}
      inlineMessages={<ReportInlineMessages />}
      viewSwitcher={
        <ReportViewSwitcher
          isCompactButtons={isCompactButtons}
          reportSize={size}
          size={getViewSwitcherWidth(size, hasAtLeastOnePill)}
          onViewChange={onViewChange}
        />
      }
      modeSwitcher={
        !hasModesInMenu && <ReportModeSwitcher hasLabel={hasLabel} modifiers={framed} />
      }
      exploreButton={
        shown.canExplore && <ExploreButton hasLabel={hasLabel} modifiers={modifiers} />
      }
      guidedAnalysisButton={
        !isEmbeddedReport &&
        shown.hasTemplates && (
          <GuidedAnalysisButton
            reportKey={reportKey}
            onGetIsDirtyOrFilterChanged={report.actions.onGetIsDirtyOrFilterChanged}
            onCustomNavigateWithDirtyCheck={report.actions.onCustomNavigateWithDirtyCheck}
            isDisabled={!shown.isLoaded}
            hasLabel={hasLabel}
            modifiers={modifiers}
          />
        )
      }
      additionalSetting={
        <AdditionalSettingsButton
          selectors={selectors}
          modifiers={modifiers}
          appearance="icon-button"
          onApply={apply}
        />
      }
      navixAIReportsButton={
        User.isToggleEnabled('NAVIX_AI_CONVERSATIONAL_REPORTING') &&
        shown.agentId && (
          <NavixAIReportsButton
            agentId={shown.agentId}
            isCompactButtons={isCompactButtons}
            isIconOnly={size === ReportSize.XSMALL || size === ReportSize.SMALL}
          />
        )
      }
      actions={<ReportActionsMenu hasModes={hasModesInMenu} modifiers={framed} />}
    />
  );
});

/**
 * May stand below the component because it is called only during rendering, when the module has
 * been evaluated. An unknown size gets the big icons, like every size except LARGE.
 */
const getActionModifiers = (size?: ReportSize) =>
  size === ReportSize.LARGE
    ? 'm-compact m-small-icon m-squircle m-monochrome'
    : 'm-big-icon m-squircle m-monochrome';
