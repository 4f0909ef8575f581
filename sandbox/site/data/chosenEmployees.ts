import type { EmployeeSelection } from '../../../ui/platform/services/selectorLists/selectorTypes';
import { read, siteService } from './siteService';

/** Whom a page is for; without a selection it is for everybody. */
export interface ChosenEmployees {
  selection: EmployeeSelection | null;
}

const SAMPLE = { selection: null };

/** The service keeps the choice of each page. */
export function chosenEmployeesOf(page: 'recalculation' | 'charts') {
  const path = `/ui/chosen-employees/${page}`;
  const load = () => read<ChosenEmployees>(path, SAMPLE);
  return {
    load,
    save: (selection: EmployeeSelection | null) =>
      siteService.confirm<ChosenEmployees>(siteService.put(path, { selection }), {
        sample: SAMPLE,
        readAnew: load,
        isSaved: (stored) => stored.selection?.id === selection?.id,
      }),
  };
}
