import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';

/** A required file has a name; of several, one will do. */
export function checkFile({ value, props }: Candidate<RequiredProps>) {
  return checkRequired({ value: [value].flat().some(hasName), props });
}

/** Records of the service carry the name that people gave. */
function hasName(value: unknown) {
  const { name, display_name } = Object(value);
  return String(name ?? display_name ?? '').trim() !== '';
}
