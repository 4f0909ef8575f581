/*
 * Keeps the options for finding cost centers as its own properties and hands itself to
 * CostCenterService as both context and options. The service reads the properties during each
 * call, so a value changed through setProviderKey takes effect from the next request on. The
 * constructor fills the properties through the same method. No result is stored here.
 */
import type { CostCenterContext } from './CostCenterContext';
import {
  COST_CENTER_SEARCH_LIMIT,
  CostCenterService,
  type CostCenterTreeOptions,
  type DefaultViewFlags,
} from './CostCenterService';

type Fields = CostCenterContext & CostCenterTreeOptions & DefaultViewFlags;

/** Finds cost centers for a picker. The properties say where to search, and can change at any time. */
export class CostCenterProvider implements Fields {
  /**
   * The explicit undefined makes this an own property, which setProviderKey requires before it
   * accepts the name.
   */
  costCenterIndex: Fields['costCenterIndex'] = undefined;
  displayStyle = -1;
  isCustomForm: Fields['isCustomForm'] = undefined;
  isCustomFormInHR: Fields['isCustomFormInHR'] = undefined;
  hrActionID: Fields['hrActionID'] = undefined;
  timeOffRequestDate: Fields['timeOffRequestDate'] = undefined;
  accountId: Fields['accountId'] = undefined;
  ein: Fields['ein'] = undefined;
  isTimesheet: Fields['isTimesheet'] = undefined;
  timesheetId: Fields['timesheetId'] = undefined;
  date: Fields['date'] = undefined;
  isMCCView = false;
  isSCCView = false;
  isMSCCView = false;
  includePositions = true;
  includeRoot = false;
  limitcc = false;
  lazyLoad = true;
  parentId: string | number = -1;
  mcc = false;
  includePTO: boolean | undefined = false;
  isBasicScheduler: Fields['isBasicScheduler'] = undefined;
  isExpenseAttribute = false;
  expenseAttributeId: Fields['expenseAttributeId'] = null;

  constructor(fields: Fields = {}) {
    for (const [name, value] of Object.entries(fields)) {
      // Skipping undefined keeps the defaults: a limitcc of undefined leaves false in place.
      if (value !== undefined) this.setProviderKey(name, value);
    }
  }

  get searchLimit() {
    return COST_CENTER_SEARCH_LIMIT;
  }

  costCenterSearch(text?: string, id?: string | number) {
    return CostCenterService.costCenterSearch(this, text, id);
  }

  costCenterSearchById(id: string | number) {
    return this.costCenterSearch('', id);
  }

  getRights() {
    return CostCenterService.getRights(this, this);
  }

  getCostCenterTree() {
    return CostCenterService.getCostCenterTree(this, this);
  }

  /** Sets one of the options for finding cost centers, such as `accountId`. Ignores unknown names. */
  setProviderKey(name: string, value: unknown) {
    // Methods and the searchLimit getter live on the prototype, so hasOwn turns their names away
    // and they can't be overwritten.
    if (Object.hasOwn(this, name)) Reflect.set(this, name, value);
  }
}
