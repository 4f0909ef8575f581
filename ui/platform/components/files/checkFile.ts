import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';

/** A required field needs a file with a name. Of several files, one with a name is enough. */
export function checkFile({ value, props }: Candidate<RequiredProps>) {
  return checkRequired({ value: [value].flat().some(hasName), props });
}

/** In records from the service, `display_name` is the name that the user gave the file. */
function hasName(value: unknown) {
  const { name, display_name } = Object(value);
  return String(name ?? display_name ?? '').trim() !== '';
}
