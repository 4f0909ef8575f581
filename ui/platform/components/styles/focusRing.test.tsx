/*
 * Tabs through controls on a dark surface and notes for each focus ring found whether it is white.
 * Controls directly on the dark surface need a white ring, those inside a white area another
 * colour.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Card2 } from '../cards/Card2';
import { SelectableCard } from '../cards/SelectableCard';
import { SelectableCardGroup } from '../cards/SelectableCardGroup';
import { ColorPalettePickerContainer } from '../colors/ColorPalettePickerContainer';
import { TextInput } from '../formControls/inputs/TextInput';
import { SimpleLink } from '../links/SimpleLink';
import { DarkBackgroundThemingComp } from '../theming/themeSurfaces';

test('on a dark surface the focus has a white ring, but for what lies on white', async () => {
  await render(
    <DarkBackgroundThemingComp>
      <SelectableCardGroup mode="multi" label="Shifts" value={{}} onChange={() => {}}>
        <SelectableCard name="early" label="Early" />
      </SelectableCardGroup>
      <TextInput label="Manager" value="Ioana" isReadOnly />
      <TextInput label="Phone" value="555" isClearable />
      <ColorPalettePickerContainer title="Limit" colorValue="#B51E00" onSetColorValue={() => {}} />
      <Card2>
        <Card2.Header title="Address">
          <SimpleLink href="#address">Edit</SimpleLink>
        </Card2.Header>
      </Card2>
    </DarkBackgroundThemingComp>,
  );
  const isWhite: Record<string, boolean> = {};
  // Twelve steps are an upper limit; the loop ends sooner when the focus returns to the body.
  for (let step = 0; step < 12; step += 1) {
    await userEvent.tab();
    const focused = document.activeElement;
    if (!focused || focused === document.body) break;
    // For composed controls, an element around the input has the focus ring.
    const ring = [focused, ...getParents(focused)].find(
      (element) => getComputedStyle(element).outlineStyle === 'solid',
    );
    // An input without an `aria-label` has no text either and is listed as `INPUT`. A later one
    // overwrites the entry of an earlier one.
    const name = focused.getAttribute('aria-label') || focused.textContent || focused.tagName;
    // A control without a solid outline gets no entry, so a missing ring fails the comparison
    // below.
    if (ring) isWhite[name] = getComputedStyle(ring).outlineColor === 'rgb(255, 255, 255)';
  }
  expect(isWhite).toEqual({
    Early: true,
    INPUT: true,
    Red: true,
    AddressEdit: true,
    Clear: false,
    Edit: false,
  });
});

/**
 * Lists the ancestors from the nearest outwards, so that the search finds the innermost ring
 * first.
 */
function getParents(element: Element): Element[] {
  const parent = element.parentElement;
  return parent ? [parent, ...getParents(parent)] : [];
}
