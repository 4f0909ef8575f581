/*
 * Offers three ways to have a report delivered: by schedule, with each payroll, and by email
 * schedules. What the report supports decides whether an entry is shown, and the access type and
 * owner of the view decide whether it is enabled. Two of the actions hand the report to a function
 * that shows their popup. The payroll action instead stores the loaded code in a module variable
 * and calls onOpen, after which PayrollPopup renders from that variable.
 */
import { openPart } from '../../../components/popups/openPart';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import { useOwnedReport, useReport } from '../../api/useReport';
import type { ReportState } from '../../model/ReportState';
import { isOwnedByUser } from '../../popups/sharing/sharing';
import { showManageEmailSchedules, showScheduleReport } from '../showSchedulePopups';
import { type ActionPopupState, createAction } from './ReportAction';
import '../texts';

/**
 * A view without access data doesn't count as personal, so the actions that depend on this stay
 * disabled.
 */
const isPersonal = ({ access }: ReportState) => access?.type === SettingsAccessType.PERSONAL;

/** Whether the user owns the view, since only the owner decides who receives it. */
const canManageViewExtras = (state: ReportState) =>
  isPersonal(state) ||
  (state.access?.type === SettingsAccessType.PUBLIC && isOwnedByUser(state.owner));

export const scheduleReportAction = createAction({
  id: 'SCHEDULE_REPORT',
  labelKey: 'reports.scheduleReport',
  // One of the two kinds of scheduling is enough for the entry to appear.
  isVisible({ getState }) {
    const { isMyCompletedReportsSchedulable, isDeliveryDestinationsSchedulable } = getState();
    return Boolean(isMyCompletedReportsSchedulable || isDeliveryDestinationsSchedulable);
  },
  // Stricter than the other two actions, which use canManageViewExtras: a public view is refused
  // here even if the user owns it.
  isDisabled: ({ getState }) => !isPersonal(getState()),
  disabledReasonKey: 'reports.saveViewForYourself',
  activeIcon: 'icon-schedule-export',
  // Repeats the condition of isDisabled, so that an entry the user can't use isn't marked as
  // active, even if the view has an enabled schedule.
  isActive: ({ getState }) => isPersonal(getState()) && Boolean(getState().schedule?.enabled),
  triggerAction: (report) => void showScheduleReport(report),
});

const loadPayrollPopup = () => import('../../popups/payroll/DeliverWithPayrollPopupContainer');
/** The code of the popup that sets up the delivery of a report with each payroll, once it has loaded. */
let payrollPart: Awaited<ReturnType<typeof loadPayrollPopup>> | undefined;

/**
 * Shared by the action and its popup, so both follow the same rule. A missing list of extensions
 * counts as not offered.
 */
const isPayrollOffered = ({ currentSettingsLinks, extensions }: ReportState) =>
  Boolean(currentSettingsLinks && extensions?.includes('deliver_with_payroll'));

export const deliverWithPayrollAction = createAction({
  id: 'DELIVER_WITH_PAY_ROLL',
  labelKey: 'reports.deliverWithPayroll',
  isVisible: ({ getState }) => isPayrollOffered(getState()),
  // Allows a personal view and also a public one that the user owns.
  isDisabled: ({ getState }) => !canManageViewExtras(getState()),
  disabledReasonKey: 'reports.saveViewForYourself',
  activeIcon: 'icon-deliver-with-payroll',
  isActive: ({ getState }) =>
    canManageViewExtras(getState()) && Boolean(getState().deliverWithPayrollSettings?.enabled),
  triggerAction: (_report, popup) =>
    openPart(loadPayrollPopup(), (part) => {
      // Comes before onOpen, since PayrollPopup returns null while this is unset and setting it
      // causes no render by itself.
      payrollPart = part;
      popup?.onOpen();
    }),
  Popup: PayrollPopup,
});

function PayrollPopup({ isOpened, onClose }: ActionPopupState) {
  const { actions, getHost } = useOwnedReport();
  // Read through the hook, so an open popup gets the new id when the report switches to another
  // view.
  const settingsId = useReport((state) => state.settingsId);
  const isOffered = useReport(isPayrollOffered);
  // The hooks have to run before this return, or their number would change between renders. The
  // popup also disappears if the state stops offering the delivery while it is open.
  if (!payrollPart || !isOffered) return null;
  const { DeliverWithPayrollPopupContainer } = payrollPart;
  return (
    <PopupPortal id="deliver-with-payroll-popup" isOpened={isOpened} onClose={onClose}>
      <DeliverWithPayrollPopupContainer
        reportId={getHost().reportKey}
        settingsId={settingsId}
        onSetIsDeliverWithPayrollEnabled={actions.onSetIsDeliverWithPayrollEnabled}
        onReadView={actions.onGetCurrentSettingsPersisted}
      />
    </PopupPortal>
  );
}

export const manageEmailSchedulesAction = createAction({
  id: 'MANAGE_EMAIL_SCHEDULES',
  labelKey: 'reports.manageEmailSchedules',
  isVisible({ getState }) {
    // Needs both a view with links and a report that can be sent by email; if either is missing,
    // the entry is hidden.
    const { currentSettingsLinks, emailSettings } = getState();
    return Boolean(currentSettingsLinks && emailSettings?.emailable);
  },
  isDisabled: ({ getState }) => !canManageViewExtras(getState()),
  disabledReasonKey: 'reports.saveViewForYourself',
  activeIcon: 'icon-email-schedule',
  // The comparison with true turns a missing flag into false, so the result is a plain boolean.
  isActive: ({ getState }) =>
    canManageViewExtras(getState()) && getState().isActiveEmailConfig === true,
  triggerAction: (report) => void showManageEmailSchedules(report),
});
