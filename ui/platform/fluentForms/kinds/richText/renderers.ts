import type { Renderers } from '../Renderers';
import { RenderTextEditorComp } from './textEditorKinds';

export const renderers: Renderers<'richText'> = {
  'text-editor': RenderTextEditorComp,
};
