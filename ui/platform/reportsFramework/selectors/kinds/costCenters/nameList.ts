import { CostCenterService } from '../../../../services/costCenters/CostCenterService';

export const nameList = async (id: string) =>
  (await CostCenterService.getCostCenterListById(id)).name;
