import { User } from '@tovu/runtime';
import { memo } from 'react';
import { FullScreenButton } from '../../components/buttons/FullScreenButton';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import type { ReportActionProps } from '../api/ReportActionProps';
import { isLoading, ReportLoadingState } from '../model/ReportState';
import { isXSmallReportSize, ReportSize } from '../model/reportSizes';
import { reportToggles } from '../model/reportToggles';
import { HeaderSearchComponent } from '../selectors/headerSearch/HeaderSearchComponent';
import { NavixAIReportsButton } from '../widgets/NavixAIReportsButton';
import { ReportActionsMenu } from './actions/ReportActionsMenu';
import { buildModeSwitcherItems } from './modeSwitcherItems';
import { ReportHeaderLayout } from './ReportHeaderLayout';
import type { ReportHeaderProps } from './ReportHeaderProps';
import { ReportInlineMessages } from './ReportInlineMessages';
import { ReportModeSwitcher } from './ReportModeSwitcher';
import { ReportBackButton, ReportTitle } from './ReportTitle';
import { useReportSize } from './useReportSize';
import { ReportViewSwitcher } from './views/ReportViewSwitcher';
import { getViewSwitcherWidth } from './views/viewSwitcherWidth';

/** The head of a report: what one looks at, what it has to say, the search, and all that can be done. */
export const ReportHeader = memo(function ReportHeader(props: ReportHeaderProps) {
  const { isShowReportTitle = true, isShowFullScreenButton = true, isEmbeddedReport } = props;
  const { settingsId, selectors, filters, onApplyGlobalFilters, reportAIAgentId } = props;
  const { ref, size } = useReportSize(props.resizeObserver);
  const applySelectors = useEvent((changed: ReportSelector[]) =>
    onApplyGlobalFilters({ selectors: changed, filters }),
  );
  const isCompactButtons = size === ReportSize.LARGE;
  const modifiers = getActionModifiers(size);
  const isBackgroundExportInProcess = props.loadingState === ReportLoadingState.BACKGROUND_EXPORT;
  const hasModes =
    reportToggles.hasFrozenFormats() || Boolean(props.isDisplayModeSwitcher && props.isChartable);
  const hasModesInMenu = hasModes && isXSmallReportSize(size);
  // Nothing fills the place of the pills yet.
  const hasAtLeastOnePill = false;

  return (
    <ReportHeaderLayout
      {...{ ref, size, isEmbeddedReport, hasAtLeastOnePill }}
      hasCompactLayoutContentTopIndent={props.hasCompactLayoutContentTopIndent}
      hasTitleArea={isShowReportTitle || isShowFullScreenButton}
      backBtn={<ReportBackButton isVisible={isShowReportTitle} onBack={props.onBack} />}
      title={
        <ReportTitle
          title={props.title}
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
          {...{ selectors, modifiers, mode }}
          onApplySelectors={applySelectors}
        />
      )}
      inlineMessages={<ReportInlineMessages {...props} />}
      viewSwitcher={
        <ReportViewSwitcher
          {...props}
          {...{ isCompactButtons, reportSize: size, reportSettingsId: settingsId }}
          size={getViewSwitcherWidth(size, hasAtLeastOnePill)}
          onChangeSavedSettings={props.onOpenSavedSettingsById}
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
          {...toActionProps(props)}
          {...{ isBackgroundExportInProcess, modifiers, onApplySelectors: applySelectors }}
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

/** What the actions read of a report. */
const toActionProps = (
  props: ReportHeaderProps,
): Omit<ReportActionProps, 'onApplySelectors' | 'isBackgroundExportInProcess'> => ({
  ...props,
  reportId: props.reportKey,
  groupsCount: props.groups?.length ?? 0,
  isExecuting: isLoading(props.loadingState),
  isLoadingPrevented: props.loadingState === ReportLoadingState.LOADING_PREVENTED,
  isScheduleEnabled: Boolean(props.schedule?.enabled),
  isDeliverWithPayrollEnabled: Boolean(props.deliverWithPayrollSettings?.enabled),
});

/** The look of the buttons that stand at the end of the head. */
function getActionModifiers(size?: ReportSize) {
  if (!reportToggles.hasPinnedDrops()) return '';
  return classNames(size === ReportSize.LARGE && 'm-compact', 'm-big-icon m-border m-squircle');
}
