import type { Renderers } from '../Renderers';
import { RenderSingleSelectEmployeeLookupComp } from './employeeKinds';

export const renderers: Renderers<'reports'> = {
  'single-select-employee-lookup': RenderSingleSelectEmployeeLookupComp,
};
