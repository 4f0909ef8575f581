import { useCallback, useEffect, useState } from 'react';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { DeliveryDestinationsService } from './DeliveryDestinationsService';
import { EXPORT_TYPE_RADIO_VALUES, type ExportOrDeliver } from './exportConstants';

interface DeliverySetting {
  exportTypeRadio: ExportOrDeliver;
  numberOfCopies: number | string;
  /** The first one until somebody chooses. */
  deliveryDestination?: number | string;
}

async function loadDestinations() {
  const { items } = await DeliveryDestinationsService.getDeliveryDestinations();
  return DeliveryDestinationsService.transformDeliveryDestinationsToOptions(items);
}

/** Whether the report goes to one of the company's destinations, to which, and how often. */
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
  const isDelivering = isEnabled && setting.exportTypeRadio === EXPORT_TYPE_RADIO_VALUES.DELIVER;
  return {
    deliverySetting: {
      ...setting,
      deliveryDestination: setting.deliveryDestination ?? data?.defaultDeliveryDestination,
    },
    deliveryDestinationOptions: data?.deliveryDestinationOptions,
    hasFailed: isError,
    isDelivering,
    load,
    change: (value: string | boolean, name = '') =>
      setSetting((others) => ({ ...others, [name]: value })),
  };
}
