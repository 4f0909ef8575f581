import type { Renderers } from '../Renderers';
import { RenderSimpleEffectiveDatedFieldCmp } from './RenderSimpleEffectiveDatedFieldCmp';

export const renderers: Renderers<'dated'> = {
  'simple-effective-dated-field': RenderSimpleEffectiveDatedFieldCmp,
};
