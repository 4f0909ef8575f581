import type { Renderers } from '../Renderers';
import { RenderSingleSelectLookupComp } from './RenderSingleSelectLookupComp';

export const renderers: Renderers<'lookups'> = {
  'single-select-lookup': RenderSingleSelectLookupComp,
};
