/*
 * Maps the type ids of text, date, choice and display fields to the components that render them.
 * It only connects the ids to components defined in the neighbouring modules, grouped here in the
 * same way.
 */
import type { Renderers } from '../Renderers';
import {
  RenderCheckBoxComp,
  RenderCheckboxGroupComp,
  RenderRadioButtonGroupComp,
  RenderRadioInputComp,
  RenderSingleSelectInputComp,
  RenderToggleComp,
} from './choiceKinds';
import { RenderDatePickerComp, RenderWeek } from './dateKinds';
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

/**
 * The keys are the ids that a form uses, so their spelling has to stay, including the underscore
 * in pattern_input where others have hyphens. The samples use the same keys, so renaming one means
 * changing both.
 */
export const renderers: Renderers<'plain'> = {
  'link-input': RenderLinkInputComp,
  pattern_input: RenderPatternInputComp,
  'text-area': RenderTextAreaComp,
  'text-box': RenderTextBoxComp,
  'text-input': RenderTextInputComp,

  datepicker: RenderDatePickerComp,
  week: RenderWeek,

  'check-box': RenderCheckBoxComp,
  'check-box-group': RenderCheckboxGroupComp,
  'radio-button-group': RenderRadioButtonGroupComp,
  'radio-input': RenderRadioInputComp,
  'single-select': RenderSingleSelectInputComp,
  toggle: RenderToggleComp,

  custom: RenderCustomComp,
  'info-inline-alert': RenderInfoInlineAlertComp,
  'inline-messages': RenderInlineMessagesComp,
  text: RenderTextComp,
  'text-list-item': RenderTextListItems,
};
