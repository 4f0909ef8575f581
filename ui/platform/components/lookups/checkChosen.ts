import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';

/** What is chosen, out of the record that lookups report it in. */
export const readChosen = (value: unknown) =>
  value instanceof Object && 'value' in value ? value.value : value;

/** A required lookup needs a choice; an empty list is none. */
export function checkChosen({ value, props }: Candidate<RequiredProps & { isReadOnly?: boolean }>) {
  const chosen = readChosen(value);
  // Who can't choose anything isn't asked to.
  const isThere = Array.isArray(chosen) ? chosen.length > 0 || props.isReadOnly : chosen;
  return checkRequired({ value: isThere, props });
}
