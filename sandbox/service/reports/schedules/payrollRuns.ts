import type { Temporal } from 'temporal-polyfill';
import type { PayrollFrequencyRecord } from '../../../../ui/platform/reportsFramework/widgets/PayrollFrequency';
import { REGULAR_PAYROLL } from '../../data/payrolls';
import { type PayPeriodProfile, payPeriodProfiles } from '../../payPeriods';
import { getEmployee } from '../../people';
import type { Service } from '../../Service';
import { writeFile } from '../files/writeFile';
import { sendOut } from '../outbox';
import type { PayrollDelivery } from '../reportRecords';
import { isOnList, listPlaces } from './payrollDelivery';
import { exportFor, type Sending } from './sendReports';

/** People are paid in the morning, a week after their pay period. */
const PAY_TIME = '08:00';
const PAID_AFTER = { weeks: 1 };

/** Lists the pay period profiles, such as "Monthly", with whose payroll the report is sent this minute. */
export function listPayrollsWith(
  { service, view }: Sending,
  minute: Temporal.PlainDateTime,
): PayPeriodProfile[] {
  const { deliver_with_payroll: delivery } = view;
  const isTime = minute.toPlainTime().toString({ smallestUnit: 'minute' }) === PAY_TIME;
  if (!delivery?.enabled || !isTime) return [];
  const day = minute.toPlainDate();
  return payPeriodProfiles.filter(
    (profile) => isPayday(profile, day) && isDelivered(service, delivery, profile, day),
  );
}

function isPayday({ active, findStart }: PayPeriodProfile, day: Temporal.PlainDate) {
  const dayAfterPeriod = day.subtract(PAID_AFTER);
  return active && findStart(dayAfterPeriod).equals(dayAfterPeriod);
}

const NUMBERS = ['FIRST', 'SECOND', 'THIRD', 'FOURTH'];

/** Whether a report that is sent along with payrolls, at this frequency, is sent on this payday. */
export function isWithPayroll(
  { type, month, payroll_number, quarter_month, block_last }: PayrollFrequencyRecord,
  profile: PayPeriodProfile,
  day: Temporal.PlainDate,
) {
  const paydays = Array.from({ length: day.daysInMonth }, (_, index) => index + 1).filter((date) =>
    isPayday(profile, day.with({ day: date })),
  );
  const place = paydays.indexOf(day.day);
  const isLast = place === paydays.length - 1;
  const isNumber = payroll_number === 'LAST' ? isLast : payroll_number === NUMBERS[place];
  switch (type) {
    case 'ANNUAL':
      return Number(month) === day.month && isNumber;
    case 'QUARTERLY':
      return Number(quarter_month) === ((day.month - 1) % 3) + 1 && isNumber;
    case 'MONTHLY':
      return isNumber;
    case 'EVERY_SCHEDULED_MONTH_ODD_PAY':
      return place % 2 === 0;
    case 'EVERY_SCHEDULED_MONTH_EVEN_PAY':
      return place % 2 === 1;
    case 'EVERY_SCHEDULED_PAY':
      return !(block_last && isLast);
    default:
      return true;
  }
}

/**
 * Whether a report is sent along with the payroll of this day. The pay period profile, such as "Monthly",
 * says how often the payroll's employees are paid.
 */
function isDelivered(
  service: Service,
  delivery: PayrollDelivery,
  profile: PayPeriodProfile,
  day: Temporal.PlainDate,
) {
  const { eligible_pay_period_profiles_list, eligible_payroll_types_list } = delivery;
  return (
    isOnList(service, 'pay-period-profiles', eligible_pay_period_profiles_list, profile.id) &&
    isOnList(service, 'payroll-types', eligible_payroll_types_list, REGULAR_PAYROLL) &&
    isWithPayroll(delivery.delivery_frequency ?? {}, profile, day)
  );
}

/** Sends a view to the destinations of its delivery policy, with the rows that its owner may see. */
export async function sendWithPayroll(sending: Sending, profile: PayPeriodProfile) {
  const { service, view } = sending;
  const { deliver_with_payroll: delivery } = view;
  // Skips a report if its owner has turned off sending it with payrolls while other reports were sent.
  if (!delivery?.enabled) return;
  const owner = getEmployee(service, view.account_id);
  const { sheet, settings } = exportFor(sending, owner);
  const file = await writeFile(sheet, settings, { type: delivery.report_format ?? 'CSV' });
  for (const place of listPlaces(delivery)) {
    sendOut(service, {
      ...place,
      subject: view.name,
      text: `With the payroll “${profile.name}”`,
      run_as: owner.account_id,
      copies: delivery.copies_number ?? 1,
      files: [file],
    });
  }
}
