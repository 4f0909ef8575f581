import type { ComboValue } from '../comboBoxes/comboBoxUtils';
import { bindTextToForm } from '../formControls/control/bindTextToForm';
import { checkChosen, readChosen } from './checkChosen';
import { SingleSelectLookup, type SingleSelectLookupProps } from './SingleSelectLookup';

type Bound = Omit<SingleSelectLookupProps, 'value'> & { value?: unknown };

/** The form's value is either the plain value or the object that the lookup passes to `onChange`. */
const BoundLookup = ({ value, ...props }: Bound) => (
  <SingleSelectLookup
    {...(props as SingleSelectLookupProps)}
    value={readChosen(value) as ComboValue}
  />
);

/** A lookup for one record that is bound to a form. */
export class SingleSelectLookupControl extends bindTextToForm<unknown, Bound>(
  'SingleSelectLookupControl',
  BoundLookup,
  checkChosen,
) {}
