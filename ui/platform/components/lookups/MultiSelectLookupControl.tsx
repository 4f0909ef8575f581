import { bindTextToForm } from '../formControls/control/bindTextToForm';
import { checkChosen, readChosen } from './checkChosen';
import { MultiSelectLookup, type MultiSelectLookupProps } from './MultiSelectLookup';

type Bound = Omit<MultiSelectLookupProps, 'value'> & { value?: unknown };

/** The form's value is either the list of values or the object that the lookup passes to `onChange`. */
const BoundLookup = ({ value, ...props }: Bound) => (
  <MultiSelectLookup {...props} value={readChosen(value) as readonly unknown[] | null} />
);

/** A lookup for several records that is bound to a form. */
export class MultiSelectLookupControl extends bindTextToForm<unknown, Bound>(
  'MultiSelectLookupControl',
  BoundLookup,
  checkChosen,
) {}
