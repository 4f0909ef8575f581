/*
 * Maps each kind of the `richText` group to its component: three come with a list of tags or
 * placeholders, and `text-editor` is the plain one.
 */
import type { Renderers } from '../Renderers';
import {
  RenderOfferLetterEditorWithPlaceholdersCmp,
  RenderTextAreaWithTagsCmp,
  RenderTextEditorWithTagsCmp,
} from './taggedTextKinds';
import { RenderTextEditorComp } from './textEditorKinds';

export const renderers: Renderers<'richText'> = {
  'offer-letter-editor-with-placeholders': RenderOfferLetterEditorWithPlaceholdersCmp,
  'text-area-with-tags': RenderTextAreaWithTagsCmp,
  'text-editor': RenderTextEditorComp,
  'text-editor-with-tags': RenderTextEditorWithTagsCmp,
};
