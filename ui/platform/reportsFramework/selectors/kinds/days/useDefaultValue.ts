import { useState } from 'react';

/**
 * Returns the value of a field, or its default, and a function that notes whether the field is empty. A field
 * that the user has cleared to type another value stays empty.
 */
export function useDefaultValue(value: unknown, defaultValue: unknown) {
  const [isEmptied, setIsEmptied] = useState(false);
  const isMissing = value === undefined || value === null || value === '';
  const shown = isMissing && !(isEmptied && value === '') ? defaultValue : value;
  return [shown, setIsEmptied] as const;
}
