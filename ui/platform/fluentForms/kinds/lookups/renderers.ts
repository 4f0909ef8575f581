import type { Renderers } from '../Renderers';
import { RenderSingleSelectLookupComp } from './RenderSingleSelectLookupComp';
import { RenderTimeOffSingleSelectLookupComp } from './RenderTimeOffSingleSelectLookupComp';

export const renderers: Renderers<'lookups'> = {
  'single-select-lookup': RenderSingleSelectLookupComp,
  time_off_single_select_lookup: RenderTimeOffSingleSelectLookupComp,
};
