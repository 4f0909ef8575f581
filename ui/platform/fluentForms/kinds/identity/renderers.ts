import type { Renderers } from '../Renderers';
import {
  RenderBSNInputComp,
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
import { RenderAccountNationalIdNumbersCmp } from './RenderAccountNationalIdNumbersCmp';
import { RenderDocumentIdComp } from './RenderDocumentIdComp';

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
