import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';

/** The selected value, also if it is wrapped in the object that lookups pass to `onChange`. */
export const readChosen = (value: unknown) =>
  value instanceof Object && 'value' in value ? value.value : value;

/** A required lookup needs a selected value. An empty list counts as none. */
export function checkChosen({ value, props }: Candidate<RequiredProps & { isReadOnly?: boolean }>) {
  const chosen = readChosen(value);
  // An empty list counts as missing, unless the lookup is read-only and nothing can be selected.
  const isThere = Array.isArray(chosen) ? chosen.length > 0 || props.isReadOnly : chosen;
  return checkRequired({ value: isThere, props });
}
