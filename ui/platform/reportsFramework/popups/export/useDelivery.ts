import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useState } from 'react';
import { Modal } from '../../../components/modals/Modal';
import { explainFailure } from '../../../core/http/explainFailure';
import { isRefusal } from '../../../core/http/isRefusal';
import { useAsync } from '../../../core/react/hooks/useAsync';
import type { ReportRefusal } from '../../../services/reports/executionResponseConfig';
import { ReportExportService } from '../../model/requests/ReportExportService';
import { DeliveryDestinationsService } from './DeliveryDestinationsService';
import { EXPORT_TYPE_RADIO_VALUES, type ExportOrDeliver } from './exportConstants';
import './texts';

interface DeliverySetting {
  exportTypeRadio: ExportOrDeliver;
  numberOfCopies: number | string;
  /** The destination to which the report is delivered: the first one until the user selects another. */
  deliveryDestination?: number | string;
}

async function loadDestinations() {
  const { items } = await DeliveryDestinationsService.getDeliveryDestinations();
  return DeliveryDestinationsService.transformDeliveryDestinationsToOptions(items);
}

/** Whether the report is delivered to a destination of the company, to which, and in how many copies. */
export function useDelivery(isEnabled: boolean) {
  const { data, isError, refresh } = useAsync(loadDestinations, { isLazy: true });
  const load = useCallback(() => void refresh().catch(console.error), [refresh]);
  useEffect(() => {
    if (isEnabled) load();
  }, [isEnabled, load]);
  const [setting, setSetting] = useState<DeliverySetting>({
    exportTypeRadio: EXPORT_TYPE_RADIO_VALUES.EXPORT,
    numberOfCopies: 1,
  });
  const [reason, setReason] = useState<string>();
  const isDelivering = isEnabled && setting.exportTypeRadio === EXPORT_TYPE_RADIO_VALUES.DELIVER;
  const deliveryDestination = setting.deliveryDestination ?? data?.defaultDeliveryDestination;

  /** Delivers the report. Resolves with whether that has succeeded. */
  async function deliver(jobUrl: string, file: { show_header: unknown; page_break_group: number }) {
    setReason(undefined);
    const endProgress = Modal.progress({ title: localize('core.processing') });
    try {
      await ReportExportService.executeDeliverTo(`${jobUrl}/deliver`, {
        destination_id: deliveryDestination,
        num_copies: setting.numberOfCopies,
        ...file,
      });
      return true;
    } catch (error) {
      console.error(error);
      setReason(explainDelivery(error));
      return false;
    } finally {
      endProgress();
    }
  }

  return {
    deliverySetting: { ...setting, deliveryDestination },
    /** The reason why the report wasn't delivered. */
    reason,
    deliver,
    deliveryDestinationOptions: data?.deliveryDestinationOptions,
    hasFailed: isError,
    isDelivering,
    load,
    change: (value: string | boolean, name = '') =>
      setSetting((others) => ({ ...others, [name]: value })),
  };
}

/** Explains to the user why a report couldn't be sent to a printer or another destination. */
function explainDelivery(failure: unknown) {
  const refusal = Object(failure) as ReportRefusal;
  if (refusal.isReachedLimitOfBGExecution) return localize('reports.deliverToBusy');
  if (refusal.isExecutionCanBeScheduled) return localize('reports.deliverToTooLong');
  return isRefusal(failure)
    ? explainFailure(failure, localize('reports.deliverToRefused')).join(' ')
    : localize('reports.deliverToUnknown');
}
