import { User } from '@tovu/runtime';
import { ServerErrorHandler } from '../../core/http/ServerErrorHandler';
import type { RequestFailure } from '../../core/http/transport';
import { isPlainObject } from '../../runtime/objects/objectUtils';
import { DataService } from '../DataService';

export interface PayPeriodProfile {
  id: number;
  name: string;
  /** Whether the pay period profile is still in use. Users can select their own one in any case. */
  active: boolean;
  /** Whether this is the pay period profile of the signed-in user. */
  is_user_profile: boolean;
}

export interface PayPeriod {
  /** The period's first day, such as "2027-03-15". */
  start: string;
  end: string;
  /** Whether this is the first pay period of its profile. */
  first: boolean;
  last: boolean;
}

/** Selects the current pay period, the one before or after it, or the pay period of a date. */
export type PayPeriodChoice =
  { key: 'current' | 'next' | 'previous'; value: true } | { key: 'date'; value: string };

/** The service's error codes for a period that doesn't exist. Callers show this error themselves. */
const NO_PERIOD = [17420, 400];

/** Loads pay periods and their profiles. */
class PayPeriodsServiceClass extends DataService {
  private profiles?: PayPeriodProfile[];

  override errorHandler(failure: RequestFailure) {
    return this.isNoPeriod(failure) ? Promise.reject(failure) : ServerErrorHandler.handler(failure);
  }

  /** Whether the request has failed only because the pay period doesn't exist. */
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

  /** Loads a pay period, which is the first item of `pay_periods` in the response. */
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
