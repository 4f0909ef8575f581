import { User } from '@tovu/runtime';
import { ServerErrorHandler } from '../../core/http/ServerErrorHandler';
import type { RequestFailure } from '../../core/http/transport';
import { isPlainObject } from '../../runtime/objects/objectUtils';
import { DataService } from '../DataService';

export interface PayPeriodProfile {
  id: number;
  name: string;
  /** Only these can be chosen. */
  active: boolean;
  /** The signed-in person's own. */
  is_user_profile: boolean;
}

export interface PayPeriod {
  /** Days, such as "2027-03-15". */
  start: string;
  end: string;
  /** Of its profile. */
  first: boolean;
  last: boolean;
}

/** Which period is meant: one beside today's, or that of a day. */
export type PayPeriodChoice =
  { key: 'current' | 'next' | 'previous'; value: true } | { key: 'date'; value: string };

/** There is no such period; whoever asks for it says so. */
const NO_PERIOD = [17420, 400];

/** When people are paid, and for which days. */
class PayPeriodsServiceClass extends DataService {
  private profiles?: PayPeriodProfile[];

  override errorHandler(failure: RequestFailure) {
    return this.isNoPeriod(failure) ? Promise.reject(failure) : ServerErrorHandler.handler(failure);
  }

  /** Whether the service has no period there, and nothing has gone wrong. */
  isNoPeriod(failure: unknown) {
    return isPlainObject(failure) && NO_PERIOD.includes(readCode(failure));
  }

  async getPayPeriods() {
    if (this.profiles) return this.profiles;
    const path = `/v2/companies/${User.company?.id}/lookup/pay-period-profiles`;
    const { items } = await this.read<{ items?: PayPeriodProfile[] }>(path, {
      include_emp_profile: true,
    });
    this.profiles = items ?? [];
    return this.profiles;
  }

  /** The period is the first of the answer's. */
  getDateRange(profileId: number | string, { key, value }: PayPeriodChoice) {
    return this.read<{ pay_periods: PayPeriod[] }>('/ui/lookup/pay-periods', {
      profile_id: profileId,
      [key]: value,
    });
  }
}

function readCode({ responseJSON }: Record<string, unknown>) {
  const errors = isPlainObject(responseJSON) ? responseJSON.errors : undefined;
  const [first]: unknown[] = Array.isArray(errors) ? errors : [];
  return isPlainObject(first) ? Number(first.code) : Number.NaN;
}

export const PayPeriodsService = new PayPeriodsServiceClass();
