import { EXPLAINED_IN_PLACE } from '../../../../services/DataService';
import { CostCenterService } from '../../../../services/costCenters/CostCenterService';

export const nameList = async (id: string) =>
  (await CostCenterService.getCostCenterListById(id, EXPLAINED_IN_PLACE)).name;
