/*
 * Maps each kind of field in the "records" group to the component that draws it.
 */
import type { Renderers } from '../Renderers';
import { RenderFileInputComp, RenderFileUploadComp } from './fileKinds';
import { RenderAddEntryFieldsCmp } from './RenderAddEntryFieldsCmp';
import { RenderAddressCmp } from './RenderAddressCmp';
import { RenderInputGroupsListComp } from './RenderInputGroupsListComp';
import { RenderPhoneNumberCmp } from './RenderPhoneNumberCmp';
import { RenderSimpleTableComp, RenderTableComp } from './tableKinds';

/**
 * Components are looked up by the field's type, as `renderKind` does with `renderers[uiType]`, so
 * a key must match that type exactly, including its hyphens or underscores.
 */
export const renderers: Renderers<'records'> = {
  add_entry: RenderAddEntryFieldsCmp,
  address: RenderAddressCmp,
  'file-input': RenderFileInputComp,
  'file-upload': RenderFileUploadComp,
  input_group_list: RenderInputGroupsListComp,
  phone_number: RenderPhoneNumberCmp,
  'simple-table': RenderSimpleTableComp,
  table: RenderTableComp,
};
