import type { Renderers } from '../Renderers';
import {
  RenderBSNInputComp,
  RenderNINInputComp,
  RenderSINInputComp,
  RenderSSNInputComp,
} from './nationalIdKinds';

export const renderers: Renderers<'identity'> = {
  bsn: RenderBSNInputComp,
  nin: RenderNINInputComp,
  sin: RenderSINInputComp,
  ssn: RenderSSNInputComp,
};
