import type { ComponentProps } from 'react';
import { bindToForm } from '../formControls/control/bindToForm';
import { checkSelect } from '../formControls/control/checks';
import { SelectUnified, type SelectUnifiedProps } from './SelectUnified';

/** A select that is bound to a form. */
export class SelectUnifiedControl extends bindToForm<unknown, SelectUnifiedProps>(
  'SelectControl',
  SelectUnified,
  checkSelect,
) {
  /** Uses only `checkSelect`, and not the general check for missing required values. */
  override validate(value: unknown, props: object) {
    return checkSelect({ value, props });
  }
}

export type SelectUnifiedControlProps = ComponentProps<typeof SelectUnifiedControl>;

export { SelectUnifiedControl as SelectControl };
