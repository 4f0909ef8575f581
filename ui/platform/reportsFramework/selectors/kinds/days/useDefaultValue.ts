import { useState } from 'react';

/**
 * A value or its default. That stays out of a field which somebody has emptied to type something else;
 * the second function notes whether it is empty.
 */
export function useDefaultValue(value: unknown, defaultValue: unknown) {
  const [isEmptied, setIsEmptied] = useState(false);
  const isMissing = value === undefined || value === null || value === '';
  const shown = isMissing && !(isEmptied && value === '') ? defaultValue : value;
  return [shown, setIsEmptied] as const;
}
