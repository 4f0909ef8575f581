import type { Renderers } from '../Renderers';
import { RenderFileInputComp, RenderFileUploadComp } from './fileKinds';
import { RenderAddressCmp } from './RenderAddressCmp';
import { RenderInputGroupsListComp } from './RenderInputGroupsListComp';
import { RenderPhoneNumberCmp } from './RenderPhoneNumberCmp';

export const renderers: Renderers<'records'> = {
  address: RenderAddressCmp,
  'file-input': RenderFileInputComp,
  'file-upload': RenderFileUploadComp,
  input_group_list: RenderInputGroupsListComp,
  phone_number: RenderPhoneNumberCmp,
};
