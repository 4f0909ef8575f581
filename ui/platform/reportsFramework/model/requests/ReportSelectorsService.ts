import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { getReportPath } from '../../../services/reports/reportAddresses';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { loadedSelectors, toBeSentSelectors } from '../selectors/selectorsTransform';

type SelectorsByName = Readonly<Record<string, ReportSelector>>;
interface SelectorsAnswer {
  selectors?: ReportSelector[] | Record<string, ReportSelector>;
}

/** What the parameters of a report offer, where it depends on one another. */
class ReportSelectorsServiceClass extends DataService {
  getData(reportKey: string, body: { selectors: ReportSelector[] }) {
    const path = `${getReportPath(reportKey)}/selectors`;
    return this.post<SelectorsAnswer>(path, body, undefined, EXPLAINED_IN_PLACE);
  }

  /** The others that may offer something else once the named one has changed. */
  getDependentSelectors(selectors: SelectorsByName, changedName: string) {
    return Object.entries(selectors)
      .filter(([name, selector]) => name !== changedName && selector.depends_on_selectors)
      .map(([name]) => name);
  }

  getSelectorParams(selectors: SelectorsByName) {
    return Object.values(selectors).map(({ parameters }) => parameters);
  }

  /** All of them with what they offer now. What is chosen stays. */
  async getSelectors(reportKey: string, selectors: SelectorsByName) {
    const current = Object.values(selectors);
    const answer = await this.getData(reportKey, { selectors: toBeSentSelectors(current) });
    return loadedSelectors(Object.values(answer.selectors ?? {}), current);
  }
}

export const ReportSelectorsService = new ReportSelectorsServiceClass();
