import type { Renderers } from '../Renderers';
import { RenderSingleSelectEmployeeLookupComp } from './employeeKinds';
import { RenderCustomFieldComp } from './RenderCustomFieldComp';

export const renderers: Renderers<'reports'> = {
  'custom-field': RenderCustomFieldComp,
  'single-select-employee-lookup': RenderSingleSelectEmployeeLookupComp,
};
