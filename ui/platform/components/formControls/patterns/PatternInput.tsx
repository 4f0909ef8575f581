import { memo } from 'react';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { PatternMask } from '../masks/PatternMask';
import { HideableInput, type HideableInputProps } from './HideableInput';

export interface PatternInputProps extends HideableInputProps {
  /** "0" is a digit, "a" and "A" are letters, "*" and "#" are either. All other characters are fixed. */
  pattern: string;
}

const PatternInputView = ({ pattern, ...props }: PatternInputProps) => (
  <HideableInput {...props} textMask={new PatternMask(pattern)} />
);
PatternInputView.displayName = 'PatternInput';

/** A text with a fixed format, such as an identity number. The text can be hidden. */
export const PatternInput = Object.assign(memo(PatternInputView), baseInputStatics);
