import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import type { PayrollFrequencyRecord } from '../../widgets/PayrollFrequency';

type Id = number | string;

/**
 * An option for sending a report with each payroll: a policy that says where the report goes, or a list of
 * payroll types or pay period profiles. Without an id, none is selected.
 */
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
  /** The active delivery policies, which say where the report is sent, such as to a printer. */
  available_delivery_policies: DeliveryPolicy[];
  report_format?: string;
  available_report_formats?: { type: string; display_name: string }[];
  copies_number?: number;
  priority?: number | null;
  /** The pay period profiles with whose payrolls the report is sent. If missing, with all payrolls. */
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

  /** Loads a report's settings for delivery with payroll, or saved lists of payroll types or profiles. */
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

/** The settings to save for sending a report with payrolls, without a delivery policy that is inactive. */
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
