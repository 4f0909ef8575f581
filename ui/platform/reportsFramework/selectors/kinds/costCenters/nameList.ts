/*
 * Fetches a saved cost center list by id and returns its name; a failed request rejects for the
 * caller.
 */
import { CostCenterService } from '../../../../services/costCenters/CostCenterService';
import { EXPLAINED_IN_PLACE } from '../../../../services/DataService';

export const nameList = async (id: string) =>
  (await CostCenterService.getCostCenterListById(id, EXPLAINED_IN_PLACE)).name;
