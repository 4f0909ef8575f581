import { localize } from '@tovu/i18n';
import { buildMessage } from '../../core/text/messages';
import type {
  EmployeeSelection,
  SelectorCounters,
} from '../../services/selectorLists/selectorTypes';
import './texts';

/** Evaluates how many employees, groups and the like a selection of employees contains. */
export const SelectorCountersUtils = {
  /** An empty selection stands for all employees. */
  isSelectorFullyEmpty(selection?: Pick<EmployeeSelection, 'counters'> | null) {
    const { counters } = selection ?? {};
    if (!counters) return true;
    return !(
      counters.total ||
      counters.visible_saved_lists ||
      counters.visible_groups ||
      counters.visible_profiles ||
      counters.visible_service_accounts ||
      counters.visible_oauth_accounts ||
      counters.advanced_filter_configured
    );
  },

  /** Whether the selection contains more than single employees, such as groups or a filter. */
  isNeededToExpand: (counters: SelectorCounters) =>
    counters.advanced_filter_configured ||
    counters.visible_groups > 0 ||
    counters.visible_profiles > 0 ||
    counters.visible_saved_lists > 0 ||
    counters.visible_service_accounts > 0 ||
    counters.visible_oauth_accounts > 0,

  /** The number of accounts of each kind, as text. Empty if there are no accounts. */
  countAccounts({ visible, visible_service_accounts, visible_oauth_accounts }: SelectorCounters) {
    const employees = visible - visible_service_accounts - visible_oauth_accounts;
    const kinds: [string, number][] = [
      ['core.employeesSelectorTitle', employees],
      ['core.serviceAccountsSelectorTitle', visible_service_accounts],
      ['core.oauthAccountsSelectorTitle', visible_oauth_accounts],
    ];
    return kinds
      .filter(([, count]) => count > 0)
      .map(([key, count]) => buildMessage(localize(key), `(${count})`))
      .join(' ');
  },
};
