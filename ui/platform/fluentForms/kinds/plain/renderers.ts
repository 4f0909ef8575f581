import type { Renderers } from '../Renderers';
import {
  RenderCustomComp,
  RenderInfoInlineAlertComp,
  RenderInlineMessagesComp,
  RenderTextComp,
  RenderTextListItems,
} from './displayKinds';
import {
  RenderLinkInputComp,
  RenderPatternInputComp,
  RenderTextAreaComp,
  RenderTextBoxComp,
  RenderTextInputComp,
} from './textKinds';

export const renderers: Renderers<'plain'> = {
  'link-input': RenderLinkInputComp,
  pattern_input: RenderPatternInputComp,
  'text-area': RenderTextAreaComp,
  'text-box': RenderTextBoxComp,
  'text-input': RenderTextInputComp,

  custom: RenderCustomComp,
  'info-inline-alert': RenderInfoInlineAlertComp,
  'inline-messages': RenderInlineMessagesComp,
  text: RenderTextComp,
  'text-list-item': RenderTextListItems,
};
