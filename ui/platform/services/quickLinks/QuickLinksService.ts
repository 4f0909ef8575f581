/*
 * Fetches quick links, quick actions and account data through the inherited `read`.
 * `getQuickLinks` and `getAccount` return the service's records unchanged, while the other methods
 * wait for the response and pass it through `QuickLinksConverter`. Ids are encoded before they
 * enter an address, so "a/5" becomes "a%2F5" and stays one segment of the path.
 */
import type { RequestOptions } from '../../core/http/requestTypes';
import { DataService } from '../DataService';
import {
  type AccountRecord,
  type EmployeeLinksRecord,
  type LinkRecord,
  QuickLinksConverter,
} from './QuickLinksConverter';

type Id = string | number;

/** Options for callers that show errors themselves. */
const QUIET: RequestOptions = { isReturnErrors: true, canShowOfflineModal: false };

/** Loads links and actions for an employee, a company or its payroll. */
class QuickLinksServiceClass extends DataService {
  getQuickLinks(accountId: Id, options: RequestOptions = { isReturnErrors: true }) {
    const path = `/ui/employees/${encodeURIComponent(accountId)}/quick-links`;
    return this.read<EmployeeLinksRecord>(path, undefined, undefined, options);
  }

  getAccount(accountId: Id, options?: RequestOptions) {
    const path = `/ui/employees/${encodeURIComponent(accountId)}`;
    return this.read<AccountRecord>(path, undefined, undefined, options);
  }

  /** Loads an employee's data, links and actions for a popup. The popup shows errors itself. */
  async getAccountQuickLinks(accountId: Id) {
    // Both requests start together, and the converter takes the answers as a pair in this order,
    // links before account. If either request fails, the whole call rejects, so the popup doesn't
    // get half of the data.
    return QuickLinksConverter.accountQuickLinks(
      await Promise.all([this.getQuickLinks(accountId, QUIET), this.getAccount(accountId, QUIET)]),
    );
  }

  async getCompanyQuickLinks(companyId: Id) {
    const { company_quick_links } = await this.read<{ company_quick_links?: LinkRecord[] }>(
      `/ui/companies/${encodeURIComponent(companyId)}/company-quick-links`,
    );
    // The list has a different field name in each of the three responses below, so each method
    // unpacks its own before the shared conversion.
    return QuickLinksConverter.quickLinks(company_quick_links);
  }

  async getPayrollQuickLinks(payrollId: Id) {
    const { payroll_quick_links } = await this.read<{ payroll_quick_links?: LinkRecord[] }>(
      `/ui/pay/payroll-quick-links?payroll_id=${encodeURIComponent(payrollId)}`,
    );
    return QuickLinksConverter.quickLinks(payroll_quick_links);
  }

  async getPayStatementQuickLinks(payStatementId: Id) {
    const { quick_links } = await this.read<{ quick_links?: LinkRecord[] }>(
      `/ui/pay-statements/${encodeURIComponent(payStatementId)}/quick-links`,
    );
    return QuickLinksConverter.quickLinks(quick_links);
  }
}

export const QuickLinksService = new QuickLinksServiceClass();
