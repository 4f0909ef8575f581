import type { Renderers } from '../Renderers';
import { RenderAddressCmp } from './RenderAddressCmp';

export const renderers: Renderers<'records'> = {
  address: RenderAddressCmp,
};
