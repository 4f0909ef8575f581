/*
 * Loads the delivery settings of a view together with both kinds of named lists, then shows the
 * popup that edits them. A loading popup stands in until everything has arrived. Saving turns the
 * edited record into a request body, sends it and then tells the caller whether delivery is
 * enabled. If loading or saving the settings fails, the view is looked up again before the error
 * goes on to the popup.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useState } from 'react';
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { readRecords } from '../../../core/collections/readRecords';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { lookForView } from '../../model/views/isViewGone';
import { LoadingPopup } from '../LoadingPopup';
import { DeliverWithPayrollPopup } from './DeliverWithPayrollPopup';
import {
  DeliverWithPayrollService,
  type NamedLists,
  toPayrollBody,
} from './DeliverWithPayrollService';
import { PAYROLL_LISTS, type PayrollListType } from './payrollLists';
import './texts';

interface DeliverWithPayrollProps extends EditedPopupProps {
  reportId: string;
  settingsId: number;
  /** Called after a save. `isEnabled` says whether the view is delivered with payrolls. */
  onSetIsDeliverWithPayrollEnabled: (isEnabled: boolean) => void;
  /** Reads the view again, so that the report notices when the view has been deleted. */
  onReadView: () => Promise<unknown>;
}

/**
 * Also passed to the popup for reloading one type, so first and later loads give the same shape.
 */
async function loadLists(type: PayrollListType): Promise<NamedLists> {
  const { path } = PAYROLL_LISTS[type];
  const lists = await DeliverWithPayrollService.getAvailableItems<Partial<NamedLists>>(path);
  // Keeps `_links`, which decide whether a list can be created, and replaces just the items.
  return { ...lists, items: readRecords(lists.items) };
}

/** Sets whether a view is delivered with payrolls, and with which payrolls. */
export function DeliverWithPayrollPopupContainer({
  reportId,
  settingsId: openId,
  onSetIsDeliverWithPayrollEnabled,
  onReadView,
  ...props
}: DeliverWithPayrollProps) {
  // Keeps the view's id for the popup, since the report gets another id if the view is deleted.
  const [settingsId] = useState(openId);
  // Throws the same error again after the lookup, so callers still see the failure. As it never
  // returns a value, `catch(notice)` leaves the type of the loaded settings as it was.
  const notice = useEvent(async (error: unknown): Promise<never> => {
    await lookForView(error, onReadView);
    throw error;
  });
  const load = useCallback(async () => {
    // The three requests run at the same time, and one failure fails the whole load. Only the
    // settings belong to the view, so only their failure leads to `notice`.
    const [opened, payrollTypes, payPeriodProfiles] = await Promise.all([
      DeliverWithPayrollService.getDeliverWithPayrollConfig(reportId, settingsId).catch(notice),
      loadLists('PAYROLL_TYPES_LIST'),
      loadLists('PAY_PERIOD_PROFILES_LIST'),
    ]);
    return {
      opened: {
        ...opened,
        available_delivery_policies: readRecords(opened.available_delivery_policies),
      },
      openedLists: {
        PAYROLL_TYPES_LIST: payrollTypes,
        PAY_PERIOD_PROFILES_LIST: payPeriodProfiles,
      },
    };
  }, [reportId, settingsId, notice]);
  const loading = useAsync(load);
  if (!loading.data) {
    return (
      <LoadingPopup
        title={localize('reports.deliverWithPayroll')}
        width="small"
        failureTitle={localize('reports.payrollDeliveryNotLoaded')}
        loading={loading}
        close={props.close}
      />
    );
  }
  return (
    <DeliverWithPayrollPopup
      {...props}
      {...loading.data}
      onLoadLists={loadLists}
      onSave={async (record) => {
        // Leaves out the available options, which are only for display, and sends a missing
        // priority as 0.
        const body = toPayrollBody(record);
        await DeliverWithPayrollService.updateDeliverWithPayroll(reportId, settingsId, body).catch(
          notice,
        );
        // Runs only after a successful update, since `notice` throws again on a failure.
        onSetIsDeliverWithPayrollEnabled(record.enabled);
      }}
    />
  );
}
