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
  /** Replaces the form's own check for a required value. */
  override validate(value: unknown, props: object) {
    return checkSelect({ value, props });
  }
}

export type SelectUnifiedControlProps = ComponentProps<typeof SelectUnifiedControl>;

export { SelectUnifiedControl as SelectControl };
