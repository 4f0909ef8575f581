/*
 * Checks where the buttons of a form end up and in which order. The same form is rendered on a
 * plain page, in a popup without a footer, and in a popup and a side panel that have one. Only the
 * surroundings differ, so each change of place or order comes from FormActions finding a popup
 * around its row.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StyledButton } from '../buttons/StyledButton';
import { PopupWrapper } from '../popups/PopupWrapper';
import { SidePanel } from '../popups/SidePanel';
import { dynamicFooterPort } from '../popups/useDynamicFooter';
import { FormActions } from './FormActions';

beforeEach(() => User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } }));

const form = (
  <form aria-label="Shift">
    <FormActions>
      <StyledButton primary label="Save" />
      <StyledButton label="Cancel" />
    </FormActions>
  </form>
);
/**
 * Gives an empty list when the area is null, so a missing footer fails as a wrong list of labels
 * instead of throwing.
 */
const getButtons = (area: Element | null) =>
  [...(area?.querySelectorAll('.c-button') ?? [])].map((button) => button.textContent);

test('on a page the main action comes first, and phones share the width between all', async () => {
  await page.viewport(360, 640);
  const screen = await render(form);
  expect(getButtons(screen.getByRole('form').element())).toEqual(['Save', 'Cancel']);
  const boxes = page
    .getByRole('button')
    .elements()
    .map((button) => button.getBoundingClientRect());
  expect(boxes.map(({ height }) => height)).toEqual([44, 44]);
  const { left, right } = screen.getByRole('form').element().getBoundingClientRect();
  // The row spans the form from edge to edge: the first button starts at its left side and the
  // second ends at its right.
  expect([boxes[0]?.left, boxes[1]?.right]).toEqual([left, right]);
  expect(boxes[0]?.width).toBe(boxes[1]?.width);
  // Widens the viewport again, so that later tests don't run at phone size.
  await page.viewport(1280, 800);
});

test('in a popup they are its footer, which is followed like any other', async () => {
  // The spy has to be in place before the render, since the footer is followed as a result of
  // rendering. It still calls the real method.
  const follow = vi.spyOn(dynamicFooterPort, 'follow');
  const screen = await render(
    <PopupWrapper>
      <PopupWrapper.Body>{form}</PopupWrapper.Body>
    </PopupWrapper>,
  );
  const footer = document.querySelector('.c-popup__footer');
  expect(getButtons(footer)).toEqual(['Cancel', 'Save']);
  // The portal moves the buttons out of the form's element, so none may be left behind in it.
  expect(getButtons(screen.getByRole('form').element())).toEqual([]);
  expect(follow).toHaveBeenCalledWith({
    container: document.querySelector('.c-popup__body'),
    footer,
  });
});

test('they join a footer that is there already', async () => {
  await render(
    <>
      <PopupWrapper>
        <PopupWrapper.Body>{form}</PopupWrapper.Body>
        <PopupWrapper.Footer>
          <StyledButton label="Help" />
        </PopupWrapper.Footer>
      </PopupWrapper>
      <SidePanel>
        <SidePanel.Body>{form}</SidePanel.Body>
        <SidePanel.Footer />
      </SidePanel>
    </>,
  );
  // A portal appends to its container, so the existing button stays first and the form's reversed
  // buttons follow it.
  expect(getButtons(document.querySelector('.c-popup__footer'))).toEqual([
    'Help',
    'Cancel',
    'Save',
  ]);
  expect(getButtons(document.querySelector('.side-panel-footer'))).toEqual(['Cancel', 'Save']);
});
