import { memo } from 'react';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { PatternMask } from '../masks/PatternMask';
import { HideableInput, type HideableInputProps } from './HideableInput';

export interface PatternInputProps extends HideableInputProps {
  /** "0" stands for a digit, "a" and "A" for a letter, "*" and "#" for either; the rest for itself. */
  pattern: string;
}

const DrawnPatternInput = ({ pattern, ...props }: PatternInputProps) => (
  <HideableInput {...props} textMask={new PatternMask(pattern)} />
);
DrawnPatternInput.displayName = 'PatternInput';

/** A text of a fixed shape, such as an identity number, which can be hidden from others. */
export const PatternInput = Object.assign(memo(DrawnPatternInput), baseInputStatics);
