/*
 * Embeds the report of time off requests and adapts title, buttons and links to the view that is
 * open in it. The report tells the page its current view through followView, and that state
 * decides the rest: approving is offered outside the view of absent employees, and a link leads to
 * the respective other page. Approving sends the selected rows and turns the answer into a message
 * for the report's list.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../../../ui/platform/fluentForms/listPages/ListPageButton';
import type { ReportContext } from '../../../../ui/platform/reportsFramework/api/ReportContext';
import { EmbeddedPageReport } from '../../../../ui/platform/reportsFramework/report/EmbeddedPageReport';
import { approveTimeOff } from '../../data/time';
import { WaitingPage } from '../../layout/WaitingPage';
import { AwayLink, REQUESTS } from '../../parts/AwayLink';
import { ReportPlace } from '../../parts/ReportPlace';
import { SitePageLink } from '../../parts/SitePageLink';
import { StatusCellConverter } from './StatusCellConverter';
import '../../layout/texts';
import '../../parts/texts';
import './texts';
import './TimeOffRequestsPage.css';

/**
 * Assigns the converter to the cells of one external data type. Defined once here, the object
 * stays the same between renders.
 */
const CONVERTERS = { 'request-external-status': StatusCellConverter };

/** The id of the report's view with the employees who are away this week. */
const AWAY_VIEW = 112;

const RequestsLink = () => (
  <SitePageLink to={REQUESTS} className="site-card__link">
    {localize('site.timeOffRequests.title')}
  </SitePageLink>
);

/**
 * Both lists of links have the shape of the report's buttons, so they can be joined with the
 * Approve button in one array.
 */
const LINK_TO_REQUESTS = [
  { id: 'requests', isStatic: true, isIcon: false, component: RequestsLink },
];
const LINK_TO_AWAY = [{ id: 'away', isStatic: true, isIcon: false, component: AwayLink }];

/**
 * The request has to resolve to an object with `user_messages`, so the number of approved requests
 * is wrapped into one. With a count of 3, the English message reads "3 requests approved"; with 1,
 * the singular form is used.
 */
const approve = ({ reportContext }: ReportProps) =>
  ListPageActionHelper.handleRawEndRequest({
    reportContext,
    request: approveTimeOff(reportContext.getRowSelection().getSelectedRows()).then((count) => {
      const text = localize('site.timeOffRequests.approved', { count });
      return { user_messages: [{ severity: 'INFO', text }] };
    }),
  });

/**
 * The team's requests for time off. Managers can approve several at once. With `isForAway`, the page opens with
 * the employees who are away this week.
 */
export function TimeOffRequestsPage({ isForAway = false }) {
  const isNarrow = useIsMobileBreakpoint();
  // Starts as undefined on the ordinary page, where the view is unknown until the report names it.
  // That counts as not showing the absent employees.
  const [view, setView] = useState(isForAway ? AWAY_VIEW : undefined);
  // Built once through the state's initializer. Calling buildButton on each render could give
  // React a new component type each time, and it would then remount the button.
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
  const isAwayShown = view === AWAY_VIEW;
  // The title for absent employees needs both the page opened for them and their view still being
  // shown. If the user picks another view there, the title changes to that of the requests.
  const title = localize(isForAway && isAwayShown ? 'site.away' : 'site.timeOffRequests.title');
  // The id is converted to a number because it is compared strictly with AWAY_VIEW; the text "112"
  // would not match.
  const followView = ({ reportContext }: { reportContext: ReportContext }) =>
    setView(Number(reportContext.getSettingsForExportPayload().id));
  // The link is shown while the page is in the view it was opened for: absent employees with
  // `isForAway`, any other view without it. After a switch to the opposite kind of view, the link
  // would lead to what is already on screen, so it is dropped.
  const hasLink = isForAway === isAwayShown;
  // On phones, the footer has no room for a link beside the Approve button.
  const isLinkAbove = hasLink && isNarrow && !isForAway;
  const links = isForAway ? LINK_TO_REQUESTS : LINK_TO_AWAY;
  // With `isForAway`, a changed title replaces the report through its key. The new one receives
  // the chosen view as `settingsId`, so the user's choice survives the replacement. Without
  // `isForAway`, the title is constant, the report is kept and it gets no `settingsId`.
  return (
    <>
      {isLinkAbove && (
        <div className="site-away-above">
          <AwayLink />
        </div>
      )}
      <ReportPlace skeleton={<WaitingPage title={title} body="list" />}>
        <EmbeddedPageReport
          // A report keeps its first title, so another title needs a new report.
          key={title}
          reportURI="/time/off/Requests"
          settingsId={isForAway ? view : undefined}
          reportTitle={title}
          noRowsTitle={localize(`site.timeOffRequests.${isAwayShown ? 'noneAway' : 'noneWaiting'}`)}
          isRenderMobileVersion={isNarrow}
          screenId="tovu.time.off.screen.UiScreen_TimeOffRequests"
          buttons={[...(hasLink && !isLinkAbove ? links : []), ...(isAwayShown ? [] : approval)]}
          onBeforeExecuteReport={() => followView}
          externalDataCellConverters={CONVERTERS}
        />
      </ReportPlace>
    </>
  );
}
