import { bindToForm } from '../control/bindToForm';
import { scrollAfterFocus } from '../inputs/scrollAfterFocus';
import { PatternInput, type PatternInputProps } from './PatternInput';

/** A text with a fixed format in a form. */
export class PatternInputControl extends bindToForm<string, PatternInputProps>(
  'PatternInputControl',
  scrollAfterFocus(PatternInput),
) {}
