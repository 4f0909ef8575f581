import { openPart } from '../../../components/popups/openPart';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { isOwnedByUser } from '../../popups/sharing/sharing';
import { type ActionProps, createAction } from './ReportAction';
import '../texts';

const isPersonal = ({ access }: Partial<Pick<ReportActionProps, 'access'>>) =>
  access?.type === SettingsAccessType.PERSONAL;

/** Whoever owns a view decides to whom it is sent. */
const canManageViewExtras = (view: Partial<Pick<ReportActionProps, 'access' | 'owner'>>) =>
  isPersonal(view) ||
  (view.access?.type === SettingsAccessType.PUBLIC && isOwnedByUser(view.owner));

type ScheduleProps = ActionProps<
  'onShowScheduleReportPopup',
  | 'isMyCompletedReportsSchedulable'
  | 'isDeliveryDestinationsSchedulable'
  | 'access'
  | 'isScheduleEnabled'
>;

export const scheduleReportAction = createAction<ScheduleProps>({
  id: 'SCHEDULE_REPORT',
  labelKey: 'reports.scheduleReport',
  isVisible: ({ isMyCompletedReportsSchedulable, isDeliveryDestinationsSchedulable }) =>
    Boolean(isMyCompletedReportsSchedulable || isDeliveryDestinationsSchedulable),
  isDisabled: (props) => !isPersonal(props),
  activeIcon: 'icon-schedule-export',
  isActive: (props) => isPersonal(props) && props.isScheduleEnabled === true,
  triggerAction: ({ onShowScheduleReportPopup }) => onShowScheduleReportPopup(),
});

const loadPayrollPopup = () => import('../../popups/payroll/DeliverWithPayrollPopupContainer');
/** There once somebody has opened it. */
let payrollPart: Awaited<ReturnType<typeof loadPayrollPopup>> | undefined;

type PayrollProps = ActionProps<
  'reportId' | 'settingsId' | 'onGetCurrentSettingsPersisted' | 'onSetIsDeliverWithPayrollEnabled',
  'currentSettingsLinks' | 'extensions' | 'access' | 'owner' | 'isDeliverWithPayrollEnabled'
>;

const isPayrollOffered = ({ currentSettingsLinks, extensions }: Partial<PayrollProps>) =>
  Boolean(currentSettingsLinks && extensions?.includes('deliver_with_payroll'));

export const deliverWithPayrollAction = createAction<PayrollProps>({
  id: 'DELIVER_WITH_PAY_ROLL',
  labelKey: 'reports.deliverWithPayroll',
  isVisible: isPayrollOffered,
  isDisabled: (props) => !canManageViewExtras(props),
  activeIcon: 'icon-deliver-with-payroll',
  isActive: (props) => canManageViewExtras(props) && props.isDeliverWithPayrollEnabled === true,
  triggerAction: (_props, popup) =>
    openPart(loadPayrollPopup(), (part) => {
      payrollPart = part;
      popup?.onOpen();
    }),
  buildPortal(props, { isOpened, onClose }) {
    if (!payrollPart || !isPayrollOffered(props)) return undefined;
    const { DeliverWithPayrollPopupContainer } = payrollPart;
    const { reportId, settingsId } = props;
    return (
      <PopupPortal id="deliver-with-payroll-popup" isOpened={isOpened} onClose={onClose}>
        <DeliverWithPayrollPopupContainer
          reportId={reportId}
          settingsId={settingsId}
          onSetIsDeliverWithPayrollEnabled={props.onSetIsDeliverWithPayrollEnabled}
          onReadView={props.onGetCurrentSettingsPersisted}
        />
      </PopupPortal>
    );
  },
});

type EmailProps = ActionProps<
  'onShowManageEmailSchedulesPopup',
  'currentSettingsLinks' | 'emailSettings' | 'access' | 'owner' | 'isActiveEmailConfig'
>;

export const manageEmailSchedulesAction = createAction<EmailProps>({
  id: 'MANAGE_EMAIL_SCHEDULES',
  labelKey: 'reports.manageEmailSchedules',
  isVisible: ({ currentSettingsLinks, emailSettings }) =>
    Boolean(currentSettingsLinks && emailSettings?.emailable),
  isDisabled: (props) => !canManageViewExtras(props),
  activeIcon: 'icon-email-schedule',
  isActive: (props) => canManageViewExtras(props) && props.isActiveEmailConfig === true,
  triggerAction: ({ onShowManageEmailSchedulesPopup }) => onShowManageEmailSchedulesPopup(),
});
