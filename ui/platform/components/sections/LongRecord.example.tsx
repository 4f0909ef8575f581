/*
 * Renders 40 sections with 10 text fields each, and registers measurements of it on `window` under
 * readable names. All 400 values live in one state object, so a change to one field renders the
 * whole component again, which makes typing a demanding case. The measurements find their elements
 * in the document, so the record has to be rendered before they run.
 */
import { useState } from 'react';
import { FormControl } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { measureTyping } from '../formControls/measureTyping.example';
import { LayoutColumns } from '../layout/LayoutColumns';
import { timeEach } from '../table/longTable/measureFrames.example';
import { AnchorLinksLayout } from './AnchorLinksLayout';

const SECTIONS = Array.from({ length: 40 }, (_, index) => index + 1);
const FIELDS = Array.from({ length: 10 }, (_, index) => index + 1);

/** A very long record, whose values are all in the state of one component. */
export function FortySections() {
  // Maps a field's name to its value. A field that was not changed yet has no entry.
  const [values, setValues] = useState<Record<string, string>>({});
  // Kept in a state whose setter is dropped, so that all fields get the same function in each
  // rendering. It needs no current values, because it updates from the old ones.
  const [change] = useState(() => (value: string, name = '') => {
    setValues((old) => ({ ...old, [name]: value }));
  });
  return (
    <FormControl>
      <AnchorLinksLayout isAccordionView isExpandMenu isShowExpandAllSections isInheritPaddings>
        {SECTIONS.map((section) => (
          <AnchorLinksLayout.Section
            key={section}
            name={`job-${section}`}
            title={`Job ${section} of Amélie`}
          >
            <LayoutColumns isForm>
              {FIELDS.map((field) => (
                <TextInputControl
                  key={field}
                  name={`field-${section}-${field}`}
                  label={`Task ${field}`}
                  value={values[`field-${section}-${field}`]}
                  onChange={change}
                />
              ))}
            </LayoutColumns>
          </AnchorLinksLayout.Section>
        ))}
      </AnchorLinksLayout>
    </FormControl>
  );
}

function measureFolding() {
  const buttons = document.querySelectorAll<HTMLElement>('.l-anchor-links-section__expand-btn');
  // Clicks 15 buttons, those at positions 5 to 19, each as a step of its own. The spread is needed
  // because a NodeList has neither `slice` nor `map`.
  return timeEach([...buttons].slice(5, 20).map((button) => () => button.click()));
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'All of 40 sections with 10 fields open': () =>
      timeEach([
        () => document.querySelector<HTMLElement>('.c-anchor-links-menu__expand-btn')?.click(),
      ]),
    'Typing there': () => measureTyping('field-20-5', 'Warehouse 4, early shift with Amélie'),
    'Folding a section there': measureFolding,
  },
});
