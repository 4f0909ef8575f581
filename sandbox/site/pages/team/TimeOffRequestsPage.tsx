import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../../../ui/platform/fluentForms/listPages/ListPageButton';
import { EmbeddedPageReport } from '../../../../ui/platform/reportsFramework/report/EmbeddedPageReport';
import { approveTimeOff } from '../../data/time';
import { WaitingPage } from '../../layout/WaitingPage';
import { AwayLink } from '../../parts/AwayLink';
import { ReportPlace } from '../../parts/ReportPlace';
import { StatusCellConverter } from './StatusCellConverter';
import '../../parts/texts';
import './texts';

const CONVERTERS = { 'request-external-status': StatusCellConverter };

const approve = ({ reportContext }: ReportProps) =>
  ListPageActionHelper.handleRawEndRequest({
    reportContext,
    request: approveTimeOff(reportContext.getRowSelection().getSelectedRows()).then((count) => {
      const text = localize('site.timeOffRequests.approved', { count });
      return { user_messages: [{ severity: 'INFO', text }] };
    }),
  });

/** What the team has asked for. Who may, approves several at once. */
export function TimeOffRequestsPage() {
  const [buttons] = useState(() => [
    { id: 'away', isStatic: true, isIcon: false, component: AwayLink },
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
  const isNarrow = useIsMobileBreakpoint();
  const title = localize('site.timeOffRequests.title');
  return (
    <ReportPlace skeleton={<WaitingPage title={title} body="list" />}>
      <EmbeddedPageReport
        reportURI="/time/off/Requests"
        reportTitle={title}
        isRenderMobileVersion={isNarrow}
        screenId="tovu.time.off.screen.UiScreen_TimeOffRequests"
        buttons={buttons}
        externalDataCellConverters={CONVERTERS}
      />
    </ReportPlace>
  );
}
