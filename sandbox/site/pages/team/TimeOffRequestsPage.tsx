import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { Router } from '../../../../ui/platform/core/router/Router';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../../../ui/platform/fluentForms/listPages/ListPageButton';
import type { ReportContext } from '../../../../ui/platform/reportsFramework/api/ReportContext';
import { EmbeddedPageReport } from '../../../../ui/platform/reportsFramework/report/EmbeddedPageReport';
import { approveTimeOff } from '../../data/time';
import { WaitingPage } from '../../layout/WaitingPage';
import { AWAY_VIEW, AwayLink } from '../../parts/AwayLink';
import { ReportPlace } from '../../parts/ReportPlace';
import { StatusCellConverter } from './StatusCellConverter';
import '../../parts/texts';
import './texts';
import './TimeOffRequestsPage.css';

const CONVERTERS = { 'request-external-status': StatusCellConverter };

/** On phones, this link stands above the list: the footer only has room for the Approve button. */
const AWAY = { id: 'away', isStatic: true, isIcon: false, component: AwayLink };

const approve = ({ reportContext }: ReportProps) =>
  ListPageActionHelper.handleRawEndRequest({
    reportContext,
    request: approveTimeOff(reportContext.getRowSelection().getSelectedRows()).then((count) => {
      const text = localize('site.timeOffRequests.approved', { count });
      return { user_messages: [{ severity: 'INFO', text }] };
    }),
  });

/** The team's requests for time off. Managers can approve several at once, or only look who is away. */
export function TimeOffRequestsPage() {
  const isNarrow = useIsMobileBreakpoint();
  const [view, setView] = useState(() => Number(Router.getParams().settingsId));
  const [approval] = useState(() => [
    {
      id: 'approve',
      isStatic: false,
      isIcon: false,
      component: ListPageActionHelper.buildButton({
        label: localize('site.timeOffRequests.approve'),
        isForSelection: true,
        onClick: approve,
      }),
    },
  ]);
  const title = localize('site.timeOffRequests.title');
  const isAwayShown = view === AWAY_VIEW;
  const followView = ({ reportContext }: { reportContext: ReportContext }) =>
    setView(Number(reportContext.getSettingsForExportPayload().id));
  const buttons = isNarrow ? approval : [AWAY, ...approval];
  return (
    <>
      {isNarrow && !isAwayShown && (
        <div className="site-away-above">
          <AwayLink />
        </div>
      )}
      <ReportPlace skeleton={<WaitingPage title={title} body="list" />}>
        <EmbeddedPageReport
          reportURI="/time/off/Requests"
          reportTitle={title}
          noRowsTitle={localize('site.timeOffRequests.noneWaiting')}
          isRenderMobileVersion={isNarrow}
          screenId="tovu.time.off.screen.UiScreen_TimeOffRequests"
          buttons={isAwayShown ? [] : buttons}
          onBeforeExecuteReport={() => followView}
          externalDataCellConverters={CONVERTERS}
        />
      </ReportPlace>
    </>
  );
}
