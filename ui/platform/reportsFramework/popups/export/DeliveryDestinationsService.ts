import { sortByProperty } from '../../../core/collections/listUtils';
import { readRecords } from '../../../core/collections/readRecords';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import type { Without } from '../../../services/reports/reportViewRecords';

/** A printer, a mailbox or a folder to which the company lets users send reports. */
export interface DeliveryDestination {
  id: number;
  display_name: string;
  /** The type of the destination in the user's language, such as "Printer". */
  type_name: string;
  [field: string]: unknown;
}

export interface DeliveryDestinationGroup {
  groupLabel: string;
  options: Without<DeliveryDestination, 'type_name'>[];
}

class DeliveryDestinationsServiceClass extends DataService {
  getDeliveryDestinations() {
    const path = '/ui/lookup/delivery-destinations';
    return this.read<{ items: DeliveryDestination[] }>(
      path,
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
  }

  /** Groups the destinations by type, and determines which one is selected by default. */
  transformDeliveryDestinationsToOptions(items?: readonly DeliveryDestination[] | null) {
    const groups = new Map<string, DeliveryDestinationGroup['options']>();
    for (const { type_name, ...destination } of readRecords(items)) {
      groups.set(type_name, [...(groups.get(type_name) ?? []), destination]);
    }
    const deliveryDestinationOptions: DeliveryDestinationGroup[] = [...groups.keys()]
      // Sorts by character codes, whatever the user's language: the first printer or folder is the default.
      .sort()
      .map((groupLabel) => ({ groupLabel, options: sortByName(groups.get(groupLabel) ?? []) }));
    const defaultDeliveryDestination = deliveryDestinationOptions[0]?.options[0]?.id;
    return { defaultDeliveryDestination, deliveryDestinationOptions };
  }
}

const sortByName = (destinations: DeliveryDestinationGroup['options']) =>
  sortByProperty(destinations, 'display_name');

export const DeliveryDestinationsService = new DeliveryDestinationsServiceClass();
