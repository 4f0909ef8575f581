/*
 * Links the names of the identity field kinds to the components that draw them, numbers first and
 * passwords after.
 */
import type { Renderers } from '../Renderers';
import {
  RenderAccountNationalIdNumbersCmp,
  RenderBSNInputComp,
  RenderDocumentIdComp,
  RenderNINInputComp,
  RenderSINInputComp,
  RenderSSNInputComp,
} from './nationalIdKinds';
import {
  RenderConfirmPasswordInputWithValidationComp,
  RenderCurrentPasswordInputWithValidationComp,
  RenderNewPasswordInputWithValidationComp,
  RenderPasswordInputComp,
} from './passwordKinds';

/**
 * The keys are the `uiType` names that field models carry, so renaming one cuts off the forms that
 * use it. A new kind needs its entry here as well as its component.
 */
export const renderers: Renderers<'identity'> = {
  bsn: RenderBSNInputComp,
  nin: RenderNINInputComp,
  sin: RenderSINInputComp,
  ssn: RenderSSNInputComp,
  'document-id': RenderDocumentIdComp,
  'national-id-numbers': RenderAccountNationalIdNumbersCmp,

  'confirm-password-input': RenderConfirmPasswordInputWithValidationComp,
  'current-password-input': RenderCurrentPasswordInputWithValidationComp,
  'new-password-input': RenderNewPasswordInputWithValidationComp,
  'password-input': RenderPasswordInputComp,
};
