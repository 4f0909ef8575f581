/*
 * Runs forms inside popups in a real browser, and checks their width on a phone, their unsaved
 * changes and clicks on a button that moves. Popups are opened through `ViewPopupService` and not
 * through `render`, so the page and a popup can each hold a form at the same time. The small
 * components at module level supply fields with state of their own, since the tests pass no values
 * to them.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { StyledButton } from '../buttons/StyledButton';
import { LayoutColumns } from '../layout/LayoutColumns';
import { SSNInput } from '../nationalIds/nationalIdInputs';
import { setUpPopupPage } from '../popups/fakePage';
import { PopupWrapper } from '../popups/PopupWrapper';
import { ViewPopupService } from '../popups/ViewPopupService';
import { FormControl } from './control/FormControl';
import { DatePickerControl } from './dates/DatePickerControl';
import { InputsGroup } from './inputs/InputsGroup';
import { TextInput } from './inputs/TextInput';
import { TextInputControl } from './inputs/TextInputControl';
import { NumInputControl } from './numbers/NumInputControl';

setUpPopupPage();

test('a form with columns fits into a popup on a phone', async () => {
  await page.viewport(360, 700);
  const componentElement = (
    <PopupWrapper>
      <PopupWrapper.Body>
        <LayoutColumns isForm layout={2}>
          <TextInput label="First name" />
          <TextInput label="Last name" />
        </LayoutColumns>
      </PopupWrapper.Body>
    </PopupWrapper>
  );
  ViewPopupService.showPopup({ componentElement });
  for (const label of ['First name', 'Last name']) {
    const field = page.getByLabelText(label);
    await expect.element(field).toBeInTheDocument();
    // Both edges are checked, since a field in a second column could start inside the window and
    // still end beyond its 360 pixels.
    const { left, right } = field.element().getBoundingClientRect();
    expect(left).toBeGreaterThan(0);
    expect(right).toBeLessThan(360);
  }
  await page.viewport(1280, 800);
});

test('a form of the page keeps its guard, though a popup was open when it came', async () => {
  ViewPopupService.show(
    <PopupWrapper>
      <FormWithName label="Name of the filter" />
    </PopupWrapper>,
  );
  await expect.element(page.getByLabelText('Name of the filter')).toBeVisible();
  // This form mounts after the popup's, so the order of mounting alone would make it the latest
  // one.
  await render(<FormWithName label="First name" />);
  await userEvent.fill(page.getByLabelText('First name'), 'Zoë');
  await vi.waitFor(() => expect(DirtyStateService.isDirty).toBe(true));
  // The changed form is the page's and the popup's is still untouched, so only the overall flag is
  // set.
  expect(DirtyStateService.isLatestDirty).toBe(false);
  await userEvent.fill(page.getByLabelText('Name of the filter'), 'Late');
  await vi.waitFor(() => expect(DirtyStateService.isLatestDirty).toBe(true));
  ViewPopupService.close();
  // The popup's form is gone together with its text "Late", but "Zoë" is still unsaved on the
  // page.
  expect(DirtyStateService.isDirty).toBe(true);
});

/** A number field, below which an error appears after an entry and moves the rest of the form down. */
function TeamField({ label }: { label: string }) {
  // An entry of 7 makes the size truthy and brings up the lead error, while `null` and 0 leave the
  // list of errors empty.
  const [size, setSize] = useState<number | null>(null);
  return (
    <>
      <NumInputControl label={label} value={size} isApplyChangeOnBlur onChange={setSize} />
      <InputsGroup groupLabel="Lead" errors={size ? ['Choose a lead'] : []} />
    </>
  );
}

function SSNField({ label }: { label: string }) {
  const [number, setNumber] = useState('');
  return <SSNInput label={label} value={number} onChange={setNumber} />;
}

test.each([
  ['goes', NumInputControl, '7'],
  ['comes', DatePickerControl, '0315'],
  ['comes below a choice', TeamField, '7'],
  ['comes as a warning', SSNField, '12345'],
])(
  'a press on Save counts, though a complaint above it %s with the focus',
  async (how, Field, typed) => {
    const save = vi.fn();
    // The required number field is empty at first, so its complaint is there from the start and
    // goes with the entry of 7: the button moves up. In the other cases a message appears and
    // pushes the button down.
    const isGoing = how === 'goes';
    const componentElement = (
      <PopupWrapper>
        <PopupWrapper.Body>
          <FormControl displayErrors>
            <Field label="Answer" required={isGoing} isApplyChangeOnBlur />
            <StyledButton label="Save" onClick={save} />
          </FormControl>
        </PopupWrapper.Body>
      </PopupWrapper>
    );
    ViewPopupService.showPopup({ componentElement });
    await userEvent.type(page.getByLabelText('Answer'), typed);
    const button = page.getByRole('button', { name: 'Save' });
    // Kept for the last check, since a click on a button that stayed in place would prove nothing
    // here.
    const { top, height } = button.element().getBoundingClientRect();
    // Clicks near the button's edge, so that the mouse is no longer on it once the button has moved.
    const position = { x: 10, y: isGoing ? height - 3 : 3 };
    // Pressing takes the focus from the field, and the 150 ms before the release leave time for
    // the message to change in between.
    await userEvent.click(button, { delay: 150, position });
    expect(save).toHaveBeenCalledTimes(1);
    await vi.waitFor(() => expect(button.element().getBoundingClientRect().top).not.toBe(top));
  },
);

const FormWithName = ({ label }: { label: string }) => (
  <FormControl>
    <TextInputControl name="name" label={label} />
  </FormControl>
);
