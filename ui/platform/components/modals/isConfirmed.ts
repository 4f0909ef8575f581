import { foldCase } from '../../core/text/stringUtils';

/** Whether the user has typed the required text. Spaces and capital letters don't matter. */
export function isConfirmed(typedText: string, confirmationText = '') {
  return normalize(typedText) === normalize(confirmationText) || !confirmationText;
}

const normalize = (text: string) => foldCase(text).replace(/\s/g, '');
