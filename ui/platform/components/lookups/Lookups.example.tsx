/*
 * Shows lookups, selection popups and the risk factor popup over records held in memory, and
 * measures two of them. Typed text goes through `useDevices`, which answers late like a service,
 * while the tables get their pages from `searchTable`; both filter with `find`. The measurements
 * at the end locate their field by the name and label given in `SeveralOfMany`, so these must
 * change together.
 */
import { useMemo, useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl } from '../formControls/control/FormControl';
import { measureTyping } from '../formControls/measureTyping.example';
import { LayoutColumns } from '../layout/LayoutColumns';
import { PopupService } from '../popups/PopupService';
import { ViewPopupService } from '../popups/ViewPopupService';
import { nextFrame, timeEach } from '../table/longTable/measureFrames.example';
import type { LookupTableSettings } from './lookupTable';
import { MultiSelectLookup } from './MultiSelectLookup';
import { MultiSelectLookupContainer } from './MultiSelectLookupContainer';
import { RiskFactorLookupPopup } from './riskFactor/RiskFactorLookupPopup';
import { SingleSelectLookup, type SingleSelectLookupProps } from './SingleSelectLookup';
import { SingleSelectLookupControl } from './SingleSelectLookupControl';
import { takePage } from './searchInMemory';
import { SelectionPopup } from './selectionPopup/SelectionPopup';
import { useSuggestions } from './useSuggestions';

const KINDS = ['Crane', 'Forklift', 'Van', 'Trailer', 'Generator'];
/**
 * The value equals the index, so `DEVICES[7]` is the option for the value 7: 7 % 5 = 2 gives "Van
 * 0007", and 7 % 7 + 1 gives "Hall 1". The padding makes the order of the labels within a kind
 * match that of the numbers.
 */
const DEVICES = Array.from({ length: 5000 }, (_, index) => ({
  value: index,
  label: `${KINDS[index % KINDS.length]} ${String(index).padStart(4, '0')}`,
  place: `Hall ${(index % 7) + 1}`,
}));
const tableSettings: LookupTableSettings = {
  columns: [
    { name: 'label', label: 'Device', isSortable: true },
    { name: 'place', label: 'Place', isTransformOnMobile: true },
  ],
  rowKey: 'value',
  highlightColumns: ['label'],
};
/**
 * Ignores case and matches anywhere in the label. An empty text finds all 5,000.
 */
const find = (text: string) =>
  DEVICES.filter(({ label }) => label.toLowerCase().includes(text.toLowerCase()));
const searchTable: SingleSelectLookupProps['onTableSearch'] = (request) =>
  takePage(find(request.q), request);

/** Suggestions that arrive after a delay, like those of a service. */
function useDevices() {
  return useSuggestions(async (text, count) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    // `total` counts all matches, not just those returned. "crane 4" fits every fifth number from
    // 4000 to 4995, so the total is 200 however few are asked for.
    const found = find(text);
    return { options: found.slice(0, count), total: found.length };
  });
}

/**
 * Props of an example may replace the label and the popup's title, but not the suggestions or the
 * table, which are spread or set after them.
 */
function Device(props: Partial<SingleSelectLookupProps>) {
  const suggestions = useDevices();
  return (
    <SingleSelectLookup
      {...({ label: 'Device', popupTitle: 'Choose a device', ...props } as SingleSelectLookupProps)}
      {...suggestions}
      tableSettings={tableSettings}
      onTableSearch={searchTable}
    />
  );
}

/**
 * `value` and `chosenOption` have to describe the same record, here "Van 0007".
 */
export const OneOfMany = () => (
  <LayoutColumns isForm>
    <Device />
    <Device label="Device in use" value={7} chosenOption={DEVICES[7]} />
    <Device label="Required" isRequired placeholder="Type a name" />
  </LayoutColumns>
);

/**
 * The last field is required and empty, and sits in a `FormControl` with `displayErrors` to show
 * its error.
 */
export const States = () => (
  <LayoutColumns isForm>
    <Device label="Disabled" value={7} chosenOption={DEVICES[7]} isDisabled />
    <Device label="Only to read" value={7} chosenOption={DEVICES[7]} isReadOnly />
    <FormControl displayErrors>
      <SingleSelectLookupControl
        label="Missing"
        isRequired
        onTableSearch={searchTable}
        tableSettings={tableSettings}
      />
    </FormControl>
  </LayoutColumns>
);

/**
 * Choosing all 5,000 from the start gives the measurement of ticks its large selection.
 */
const ALL = DEVICES.map(({ value }) => value);

/**
 * The second lookup is controlled, so it shows a new choice once `onChange` has stored it. Its
 * page of 200 rows is what `measureTicks` waits for.
 */
export function SeveralOfMany() {
  const suggestions = useDevices();
  const [value, setValue] = useState<readonly unknown[] | null>(ALL);
  return (
    <LayoutColumns isForm>
      <MultiSelectLookupContainer
        label="Devices"
        listOptions={DEVICES}
        tableSettings={tableSettings}
      />
      <MultiSelectLookup
        {...suggestions}
        value={value}
        tableSettings={tableSettings}
        name="all-devices"
        label="Devices to check"
        popupTitle="Choose devices"
        rowsOnPage={200}
        onTableSearch={searchTable}
        onChange={(choices) => setValue(choices.value)}
      />
    </LayoutColumns>
  );
}

/**
 * The popup is opened directly, without a field, and allows two devices at most. It also has a
 * button of its own beside the usual ones.
 */
export const LimitedChoice = () => (
  <StyledButton
    label="Choose two devices"
    onClick={() =>
      ViewPopupService.showPopup({
        componentElement: (
          <SelectionPopup
            isMultiSelection
            isShowCancel
            title="Devices for Zoé Lefèvre"
            limitSelectionConfig={{
              max: 2,
              limitInfoMessage: '{available} of {max} devices left',
              limitExceededMessage: 'Choose {max} devices at most.',
            }}
            customButtonsConfig={[
              { id: 'new', label: 'Add a device', primary: false, onClick: () => {} },
            ]}
            tableSettings={tableSettings}
            onSearch={searchTable}
          />
        ),
      })
    }
  />
);

const RISK_FACTORS = ['Country', 'Kind of business', 'Way of payment'];

export function RiskFactors() {
  const [name, setName] = useState('Choose a value');
  // Choosing a value renders this component again, and the memo keeps the same array across those
  // renders. Values start at 1, so "Country" is 1.
  const options = useMemo(
    () => RISK_FACTORS.map((label, index) => ({ label, value: index + 1 })),
    [],
  );
  // If `onSelect` gets no value, the button's text becomes empty.
  const popup = (
    <RiskFactorLookupPopup
      riskFactorOptions={options}
      onSelect={(value) => setName(value?.factor_value_name ?? '')}
    />
  );
  return (
    <StyledButton
      label={name}
      onClick={() => ViewPopupService.showPopup({ componentElement: popup })}
    />
  );
}

const findBoxes = () =>
  document.querySelectorAll<HTMLElement>('.c-selection-popup__table input[type=checkbox]');

/**
 * Opens the popup of "Devices to check", times 20 clicks on its checkboxes and closes it again.
 * `SeveralOfMany` must be on the page.
 */
async function measureTicks() {
  document.querySelector<HTMLElement>('[aria-label="Browse Devices to check"]')?.click();
  // The rows arrive some frames after the click. More than 200 boxes means that the 200 rows are
  // there along with the box ahead of them.
  while (findBoxes().length <= 200) await nextFrame();
  // Leaves out the first box, which is the one beyond the 200 rows, and takes the next 20.
  const ticks = [...findBoxes()].slice(1, 21).map((box) => () => box.click());
  const result = await timeEach(ticks);
  // Closes the popup after the timing, so that this work isn't counted and the next measurement
  // finds the page without it.
  PopupService.closeAll({ isCloseGlobalPanelPopups: true });
  return result;
}

// Measurements of lookups with 5,000 records, which `npm run bench` runs and prints.
Object.assign(window, {
  measurements: {
    'Typing in a lookup that holds 5,000': () => measureTyping('all-devices', 'crane 4'),
    'Ticking one of 200 rows, 5,000 chosen': measureTicks,
  },
});
