import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import type { PayrollFrequencyRecord } from '../../widgets/PayrollFrequency';

type Id = number | string;

/** A selected delivery policy or named list. Without an id, none is selected. */
export interface Choice {
  id?: Id;
  name?: string;
}

export interface DeliveryPolicy {
  id: Id;
  name: string;
  description?: string;
}

export interface DeliverWithPayrollRecord {
  enabled: boolean;
  delivery_policy?: Choice | null;
  /** The delivery policies that are active. */
  available_delivery_policies: DeliveryPolicy[];
  report_format?: string;
  available_report_formats?: { type: string; display_name: string }[];
  copies_number?: number;
  priority?: number | null;
  /** The list of profiles for which the view is delivered. Without it, the view is delivered for all. */
  eligible_pay_period_profiles_list?: Choice | null;
  eligible_payroll_types_list?: Choice | null;
  delivery_frequency?: PayrollFrequencyRecord;
}

/** A named list of pay period profiles, or of payroll types. */
export interface NamedList {
  id: Id;
  name: string;
  num_items?: number;
  /** Has a link for each action that the user may perform on the list. */
  _links?: { self?: string; edit?: string; delete?: string };
}

export interface NamedLists {
  items: NamedList[];
  _links?: { create?: string };
}

const getPath = (reportId: string, settingsId: number) =>
  `/ui/reports/${encodeURIComponent(reportId)}/settings/${settingsId}/deliver-with-payroll`;

class DeliverWithPayrollServiceClass extends DataService {
  getDeliverWithPayrollConfig(reportId: string, settingsId: number) {
    return this.getAvailableItems<DeliverWithPayrollRecord>(getPath(reportId, settingsId));
  }

  updateDeliverWithPayroll(reportId: string, settingsId: number, body: object) {
    return this.updateItem(getPath(reportId, settingsId), body);
  }

  /** Loads the settings of a view, or the named lists and their items, by the paths in `PAYROLL_LISTS`. */
  getAvailableItems<Answer>(path: string) {
    return this.read<Answer>(path, undefined, undefined, EXPLAINED_IN_PLACE);
  }

  createItem(path: string, body: object) {
    return this.post(path, body, undefined, EXPLAINED_IN_PLACE);
  }

  updateItem(path: string, body: object) {
    return this.put(path, body, undefined, EXPLAINED_IN_PLACE);
  }
}

export const DeliverWithPayrollService = new DeliverWithPayrollServiceClass();

/** A view's payroll delivery settings as they are saved, without a policy that is no longer active. */
export function toPayrollBody(record: DeliverWithPayrollRecord) {
  const { enabled, report_format, copies_number, delivery_frequency, delivery_policy } = record;
  const isActive = isPolicyActive(record);
  return {
    enabled,
    report_format,
    copies_number,
    delivery_frequency,
    priority: record.priority ?? 0,
    delivery_policy: isActive ? toReference(delivery_policy) : {},
    eligible_pay_period_profiles_list: toReference(record.eligible_pay_period_profiles_list),
    eligible_payroll_types_list: toReference(record.eligible_payroll_types_list),
  };
}

const toReference = (choice?: Choice | null) => (choice?.id ? { id: choice.id } : {});

export const isPolicyActive = ({
  delivery_policy: chosen,
  available_delivery_policies,
}: DeliverWithPayrollRecord) =>
  available_delivery_policies.some(({ id }) => String(id) === String(chosen?.id));
