/*
 * Shows a form with three foldable sections of two required text fields each. The Employment
 * fields alone start out empty, so that saving has something to report. The button and the form's
 * submission both run the same function, which turns on the display of errors, waits for the
 * validation and then asks the form to take the focus.
 */
import { useRef, useState } from 'react';
import { FormActions } from '../buttonRows/FormActions';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl, type FormControlHandle } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { LayoutColumns } from '../layout/LayoutColumns';
import { AnchorLinksLayout } from './AnchorLinksLayout';

const { Section } = AnchorLinksLayout;

const RECORD = {
  Person: ['First name', 'Last name'],
  Address: ['Street', 'City'],
  Employment: ['Job', 'Manager'],
};

/** The "Save" button expands the section in which a required field is empty. */
export function Form() {
  const form = useRef<FormControlHandle>(null);
  // Keeps errors hidden until the first save. Nothing sets it back to false, so they are displayed
  // from then on.
  const [isChecked, setIsChecked] = useState(false);
  const save = async () => {
    setIsChecked(true);
    // Awaited, so that the form is asked for focus only after the validation has ended.
    await form.current?.validate();
    form.current?.focus(true);
  };
  return (
    <FormControl ref={form} displayErrors={isChecked} onSubmit={save}>
      <AnchorLinksLayout isAccordionView isExpandMenu isShowExpandAllSections isInheritPaddings>
        {Object.entries(RECORD).map(([title, labels]) => (
          <Section key={title} name={title} title={title}>
            <LayoutColumns isForm>
              {labels.map((label) => (
                <TextInputControl
                  key={label}
                  name={label}
                  label={label}
                  value={title === 'Employment' ? '' : `${label} of Amélie`}
                  required
                />
              ))}
            </LayoutColumns>
          </Section>
        ))}
      </AnchorLinksLayout>
      <FormActions>
        <StyledButton label="Save" primary onClick={save} />
      </FormActions>
    </FormControl>
  );
}
