/*
 * Shows comboboxes in ordinary forms, in special states, with a long list and inside a popup. Most
 * examples go through the local ComboBox, which holds the value that SimpleComboBox reports, and
 * share the options in CITIES. Loading the module also sets `window.measurements`, whose typing
 * measurement refers to the field in FiveThousandEntries by its name.
 */
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl } from '../formControls/control/FormControl';
import { measureTyping } from '../formControls/measureTyping.example';
import { LayoutColumns } from '../layout/LayoutColumns';
import { PopupWrapper } from '../popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../popups/ViewPopupService';
import { CitizenshipControl } from './CitizenshipControl';
import { SimpleComboBox, type SimpleComboBoxProps } from './SimpleComboBox';
import { SimpleComboBoxControl } from './SimpleComboBoxControl';

/**
 * Values count from 1 in list order, so 3 is Amsterdam and 5 is Den Haag. Inserting a city shifts
 * the values that the examples below select.
 */
const CITIES = [
  'Aachen',
  'Amersfoort',
  'Amsterdam',
  'Den Bosch',
  'Den Haag',
  'Gdańsk',
  'Göteborg',
  'Łódź',
  'New Orleans',
  'New York',
  'Newark',
  'Newcastle upon Tyne',
  'São Paulo',
  'Zürich',
].map((label, index) => ({ label, value: index + 1 }));

/**
 * The given value is just the start. Props can switch off isHighlight, but value and onChange come
 * after them and can't be replaced.
 */
function ComboBox({ value: first, ...props }: SimpleComboBoxProps) {
  const [value, setValue] = useState(first);
  return <SimpleComboBox isHighlight {...props} value={value} onChange={setValue} />;
}

/**
 * Utrecht isn't one of CITIES, so the third field shows a value that only isAllowNew permits.
 */
export const ComboBoxes = () => (
  <LayoutColumns isForm>
    <ComboBox label="Place of work" options={CITIES} value={5} />
    <ComboBox label="Home town" options={CITIES} isRequired placeholder="Type to search" />
    <ComboBox
      label="City"
      options={CITIES}
      value="Utrecht"
      isAllowNew
      underneathText="Any other will do"
    />
  </LayoutColumns>
);

/**
 * Shift is required but starts without a value, inside a FormControl that displays errors.
 */
export const States = () => (
  <LayoutColumns isForm>
    <ComboBox label="Disabled" options={CITIES} value={5} isDisabled />
    <ComboBox label="Only to read" options={CITIES} value={5} isReadOnly />
    <FormControl displayErrors>
      <SimpleComboBoxControl label="Shift" options={CITIES} isRequired />
    </FormControl>
    <ComboBox label="Beside" isLeftLabel options={CITIES} value={3} />
  </LayoutColumns>
);

const JOBS = ['Picker', 'Packer', 'Forklift driver', 'Shift lead', 'Receptionist'];
/**
 * The leading number makes each label unique, as job and warehouse repeat after 45 entries. Index
 * 2345 gives "12345 Picker, Warehouse 6", and "house 4" occurs in 556 of the labels.
 */
const PEOPLE = Array.from({ length: 5000 }, (_, index) => ({
  label: `${index + 10_000} ${JOBS[index % JOBS.length]}, Warehouse ${(index % 9) + 1}`,
  value: index,
}));

/**
 * The name must stay equal to the one passed to measureTyping at the end.
 */
export const FiveThousandEntries = () => (
  <LayoutColumns isForm>
    <ComboBox label="Position" name="position" options={PEOPLE} value={2345} />
  </LayoutColumns>
);

/**
 * Both buttons just close the popup, and the chosen city is dropped. InPopup creates the element
 * without `close`, so the prop has to be optional.
 */
function TransferPopup({ close }: ShownInPopup) {
  return (
    <PopupWrapper onClose={() => close?.()}>
      <PopupWrapper.Header title="Transfer Amélie Novák" />
      <PopupWrapper.Body>
        <ComboBox label="To" options={CITIES} />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label="Cancel" onClick={() => close?.()} />
        <StyledButton label="Save" primary onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

const CITIZENSHIPS = ['Dutch', 'Norwegian', 'Polish', 'Romanian', 'Portuguese'].map(
  (display_name, index) => ({ id: index + 1, display_name }),
);
/**
 * Answers without a request, and with the same list for any employer.
 */
const getCitizenships = async () => ({ options: CITIZENSHIPS });

/**
 * The record needs the `citizen` entry, because InternationalFieldControl renders no field for an
 * entry that is absent. The 3 selects Polish.
 */
export function Citizenship() {
  const [codes, setCodes] = useState<Readonly<Record<string, unknown>>>({ citizen: 3 });
  return (
    <FormControl>
      <CitizenshipControl
        einId={1}
        getOptions={getCitizenships}
        value={codes}
        onChange={setCodes}
      />
    </FormControl>
  );
}

export const InPopup = () => (
  <StyledButton
    label="Transfer"
    onClick={() => ViewPopupService.showPopup({ componentElement: <TransferPopup /> })}
  />
);

// Measurements of typing in a combobox, which `npm run bench` runs and prints.
Object.assign(window, {
  measurements: {
    'Typing in a combobox of 5,000 entries': () => measureTyping('position', 'house 4'),
  },
});
