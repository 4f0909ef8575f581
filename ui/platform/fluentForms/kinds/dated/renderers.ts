/*
 * Maps each kind of dated field to the component that renders it. Importing this map loads all
 * these components, so forms without dated fields can skip them.
 */
import type { Renderers } from '../Renderers';
import { RenderEffectiveDatedGroupConfigFieldCmp } from './RenderEffectiveDatedGroupConfigFieldCmp';
import { RenderSimpleEffectiveDatedFieldCmp } from './RenderSimpleEffectiveDatedFieldCmp';
import { TTOCLookupField } from './TTOCLookupField';

export const renderers: Renderers<'dated'> = {
  effective_dated_group_config_field: RenderEffectiveDatedGroupConfigFieldCmp,
  'simple-effective-dated-field': RenderSimpleEffectiveDatedFieldCmp,
  ttoc_lookup: TTOCLookupField,
};
