import { bindToForm } from '../control/bindToForm';
import { checkLink } from '../control/checks';
import { LinkInput, type LinkInputProps } from './LinkInput';
import { scrollAfterFocus } from './scrollAfterFocus';

/** A link input that is bound to a form, and checks email addresses. */
export class LinkInputControl extends bindToForm<string, LinkInputProps>(
  'LinkInputControl',
  scrollAfterFocus(LinkInput),
  checkLink,
) {}
