import type { EmployeeSelection } from '../../../ui/platform/services/selectorLists/selectorTypes';
import { read, siteService } from './siteService';

/** The employees for whom a page is used. Without a selection, these are all employees. */
export interface ChosenEmployees {
  selection: EmployeeSelection | null;
}

const SAMPLE = { selection: null };

/** Loads and saves the selected employees. The service stores them for each page. */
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
