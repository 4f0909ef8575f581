import { foldCase } from '../../core/text/stringUtils';

/** Neither blanks nor capitals matter. */
export function isConfirmed(typedText: string, confirmationText = '') {
  return normalize(typedText) === normalize(confirmationText) || !confirmationText;
}

const normalize = (text: string) => foldCase(text).replace(/\s/g, '');
