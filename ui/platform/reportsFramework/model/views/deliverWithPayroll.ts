/*
 * Prepares payroll delivery settings for saving by filling in defaults and leaving out choices
 * without an id or type.
 */
import type { DeliverWithPayrollSettings } from '../../../services/reports/reportViewRecords';

/** The settings for delivering a report with payrolls, as saved: with defaults, without empty choices. */
export function serializeDeliverWithPayroll({
  delivery_policy,
  eligible_pay_period_profiles_list,
  eligible_payroll_types_list,
  delivery_frequency,
  ...settings
}: DeliverWithPayrollSettings): DeliverWithPayrollSettings {
  // The four choices are taken out of `settings` beforehand, so this spread can't bring an empty
  // one back. `||` turns 0 copies into 1, while `??` keeps a priority of 0.
  return {
    ...settings,
    enabled: settings.enabled ?? false,
    copies_number: settings.copies_number || 1,
    priority: settings.priority ?? 0,
    available_delivery_policies: settings.available_delivery_policies ?? [],
    available_pay_period_profiles_lists: settings.available_pay_period_profiles_lists ?? [],
    available_payroll_types_lists: settings.available_payroll_types_lists ?? [],
    ...(delivery_policy?.id && { delivery_policy }),
    ...(eligible_pay_period_profiles_list?.id && { eligible_pay_period_profiles_list }),
    ...(eligible_payroll_types_list?.id && { eligible_payroll_types_list }),
    ...(delivery_frequency?.type && { delivery_frequency }),
  };
}
