import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { getReportPath } from '../../../services/reports/reportAddresses';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { loadedSelectors, toBeSentSelectors } from '../selectors/selectorsTransform';

type SelectorsByName = Readonly<Record<string, ReportSelector>>;
interface SelectorsAnswer {
  selectors?: ReportSelector[] | Record<string, ReportSelector>;
}

/** Loads the options of a report's parameters, some of which depend on other parameters. */
class ReportSelectorsServiceClass extends DataService {
  getData(reportKey: string, body: { selectors: ReportSelector[] }) {
    const path = `${getReportPath(reportKey)}/selectors`;
    return this.post<SelectorsAnswer>(path, body, undefined, EXPLAINED_IN_PLACE);
  }

  /** Names of the other parameters whose options may change together with the given parameter. */
  getDependentSelectors(selectors: SelectorsByName, changedName: string) {
    return Object.entries(selectors)
      .filter(([name, selector]) => name !== changedName && selector.depends_on_selectors)
      .map(([name]) => name);
  }

  getSelectorParams(selectors: SelectorsByName) {
    return Object.values(selectors).map(({ parameters }) => parameters);
  }

  /** All parameters with their current options. The user's selections stay. */
  async getSelectors(reportKey: string, selectors: SelectorsByName) {
    const current = Object.values(selectors);
    const answer = await this.getData(reportKey, { selectors: toBeSentSelectors(current) });
    return loadedSelectors(Object.values(answer.selectors ?? {}), current);
  }
}

export const ReportSelectorsService = new ReportSelectorsServiceClass();
