/*
 * Renders `PreviewContainer` in a browser and checks what users get: positions, sizes, buttons and
 * texts. Fields are created by `CustomFormModel.customForm`, so the conversion of the service's
 * data is tested along with the preview. Sizes are read from the drawn page, and most expectations
 * compare them with the fitted width measured earlier in the same test, so they don't depend on
 * the space around the page.
 */
import { Config } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CustomFormModel } from './CustomFormModel';
import { PreviewContainer } from './PreviewContainer';
import { pinch } from './pinch.example';

// The submission date expected below, `03/09/2026`, depends on this format.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
// The viewport outlives a test, and pages are fitted to its width, so a narrow window would affect
// the next test.
afterEach(() => page.viewport(1280, 800));

const PORTRAIT = { width: 800, height: 1000 };
/**
 * Height by width is 0.5 here and 1.25 for `PORTRAIT`, so the ratio tells at whatever zoom which
 * size is in use.
 */
const LANDSCAPE = { width: 1000, height: 500 };

/**
 * Seven fields per row, 110 px apart, with 30 px from row to row. The labels take up no space, so
 * a field is as large as its value. The field with the id 1 can't be edited, and therefore isn't a
 * button.
 */
const createFields = (count: number) =>
  CustomFormModel.customForm(undefined, {
    id: 1,
    pages: [
      {
        number: 1,
        fields: Array.from({ length: count }, (_, id) => ({
          id,
          type: 'CHAR',
          label: `Name ${id}`,
          value: `Ann ${id}`,
          hide_label_on_form: true,
          label_size: { width: 0, height: 0 },
          size: { width: 100, height: 20 },
          position: { x: (id % 7) * 110, y: Math.floor(id / 7) * 30 },
          _access: { edit: id !== 1 },
        })),
      },
    ],
  }).pages[0]?.fields ?? [];

/** How far a field is rendered from its intended position on the page, and the page's width, in px. */
function measure(id: number) {
  const paper = document.querySelector('.c-preview')?.getBoundingClientRect() as DOMRect;
  const field = document.querySelector(`[data-field-id="${id}"]`)?.getBoundingClientRect();
  // This works only for pages of the size `PORTRAIT`. If the page is drawn 360 px wide, the scale
  // is 360 / 800 = 0.45, and field 299 is expected 5 * 110 * 0.45 = 247.5 px from the left edge.
  const scale = paper.width / PORTRAIT.width;
  const left = Math.abs((field?.left ?? 0) - paper.left - (id % 7) * 110 * scale);
  const top = Math.abs((field?.top ?? 0) - paper.top - Math.floor(id / 7) * 30 * scale);
  return { offset: left + top, width: Math.round(paper.width) };
}

test('each value stays in its box, however large the page is drawn', async () => {
  await page.viewport(360, 700);
  const fields = createFields(300);
  await render(<PreviewContainer fields={fields} size={PORTRAIT} />);
  const fitted = measure(299).width;
  expect(fitted).toBeLessThanOrEqual(360);
  const paper = document.querySelector('.c-preview') as HTMLElement;
  let rerenderCount = 0;
  // Counts changes to the DOM below the page, which zooming must not cause. The page's own element
  // is left out, because its transform changes with the zoom.
  const observer = new MutationObserver((changes) => {
    rerenderCount += changes.filter(({ target }) => target !== paper).length;
  });
  observer.observe(paper, { subtree: true, childList: true, attributes: true });
  pinch(100, 220);
  // The observer is called after the running script, so the count is complete only in a later
  // task.
  await new Promise((resolve) => setTimeout(resolve));
  expect(rerenderCount).toBe(0);
  const pinched = measure(299);
  expect(pinched.width).toBeGreaterThan(fitted * 1.7);
  expect(pinched.offset).toBeLessThan(1);

  // A phone's address bar changes only the height, but the document's page is fitted to the width.
  await page.viewport(360, 640);
  expect(measure(299).width).toBe(pinched.width);
  await page.viewport(700, 360);
  // The new fit needn't be there as soon as the viewport has changed, so the check is repeated
  // until it holds.
  await vi.waitFor(() => expect(measure(299).width).not.toBe(pinched.width));
  expect(measure(299).offset).toBeLessThan(1);
});

test('the next page has its own size, and the buttons keep to the limits', async () => {
  // The preview doesn't change `selectedIndex` itself, so an owner with state is needed for the
  // next page to appear.
  function Owner() {
    const [number, setNumber] = useState(1);
    return (
      <PreviewContainer
        size={number === 1 ? PORTRAIT : LANDSCAPE}
        pages={[{ number: 1 }, { number: 2 }]}
        selectedIndex={number}
        onPageSelect={setNumber}
        errors={{ pages: [{ number: 2, fields: [], hasErrors: true }] }}
      />
    );
  }
  await render(<Owner />);
  const getPaper = () => document.querySelector('.c-preview')?.getBoundingClientRect() as DOMRect;
  const fitted = getPaper().width;
  expect(getPaper().height / fitted).toBeCloseTo(PORTRAIT.height / PORTRAIT.width);
  // However often the button is pressed, the page must end at the limit of three times its fitted
  // width.
  for (let press = 0; press < 25; press++) {
    await page.getByRole('button', { name: 'Zoom in' }).click();
  }
  expect(getPaper().width).toBeCloseTo(fitted * 3, 0);
  await page.getByRole('button', { name: 'Next page' }).click();
  // Changing the page also resets the zoom. Both pages are fitted to the same available width, so
  // only the height differs.
  expect(getPaper().width).toBeCloseTo(fitted, 0);
  expect(getPaper().height / getPaper().width).toBeCloseTo(0.5);

  await page.getByRole('button', { name: 'Page 2 of 2' }).click();
  await expect
    .element(page.getByRole('menuitemradio', { name: 'Page 2, with errors' }))
    .toBeVisible();
});

test('fields are pressed with a finger, the mouse or keys, and two presses on one zoom', async () => {
  const handleField = vi.fn();
  const fields = createFields(4);
  await render(<PreviewContainer fields={fields} size={PORTRAIT} onFiledClick={handleField} />);
  const second = page.getByRole('button', { name: 'Name 2 Ann 2' });
  await second.click();
  await page.getByRole('button', { name: 'Name 3 Ann 3' }).click();
  // A click may be reported late, since a second press could still turn it into a zoom. Enter is
  // expected to work at once, so its call is checked below without waiting.
  await vi.waitFor(() => expect(handleField).toHaveBeenCalledTimes(2));
  // Two quick clicks on different fields count as two presses, in their order, and not as a double
  // click.
  expect(handleField.mock.calls.map(([field]) => field.id)).toEqual([2, 3]);
  (second.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  expect(handleField).toHaveBeenCalledTimes(3);
  // A field that the user can't fill in isn't a button, but its value is readable.
  expect(page.getByRole('button', { name: 'Name 1' }).query()).toBeNull();
  await expect.element(page.getByText('Ann 1')).toBeInTheDocument();

  const { width } = measure(0);
  await second.dblClick();
  // Leaves time for late calls. If the count is still 3 afterwards, neither press of the double
  // click was taken for a press on the field.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(handleField).toHaveBeenCalledTimes(3);
  // A precision of -1 allows a difference of less than 5 px. `measure` rounds both widths, and the
  // error of the first one is tripled.
  expect(measure(0).width).toBeCloseTo(width * 3, -1);
});

test('what was typed into a list is on paper, and a printed text is no button', async () => {
  const place = { size: { width: 200, height: 20 }, position: { x: 0, y: 0 } };
  // `Harbor` isn't one of the list's items, so it can't be found by an id and has to be shown as
  // typed.
  const list = { items: [{ id: 3, value: 'Yard' }], allow_new: true };
  const [sheet] = CustomFormModel.customForm(undefined, {
    id: 1,
    pages: [
      {
        number: 1,
        fields: [
          { ...place, id: 1, type: 'UNION', name: 'Place', list, value: 'Harbor' },
          { ...place, id: 2, type: 'LABEL', value: 'Sign <b>here</b>' },
          { ...place, id: 4, type: 'DATE_SUBMITTED', name: 'Sent', value: '2026-03-09' },
        ],
      },
    ],
  }).pages;
  await render(<PreviewContainer fields={sheet?.fields} size={PORTRAIT} onFiledClick={() => {}} />);
  // The field has no label, so its button is named by its visually hidden `name`, followed by the
  // value.
  await expect.element(page.getByRole('button', { name: 'Place Harbor' })).toBeInTheDocument();
  await expect.element(page.getByText('here')).toBeInTheDocument();
  // `PreviewField` renders a `LABEL` without `formItemEditable` as a plain element, although there
  // is a click handler.
  expect(page.getByRole('button', { name: 'here' }).query()).toBeNull();
  await expect.element(page.getByText('03/09/2026')).toBeInTheDocument();
});

test('a page that can’t be shown says so, and the pager stays', async () => {
  const PICTURE =
    'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"/>';
  function Owner() {
    const [number, setNumber] = useState(1);
    return (
      <PreviewContainer
        size={PORTRAIT}
        imageUrl={number === 1 ? 'data:image/png;base64,AAAA' : PICTURE}
        pages={[{ number: 1 }, { number: 2 }]}
        selectedIndex={number}
        onPageSelect={setNumber}
        isWaitForContentLoaded
      />
    );
  }
  await render(<Owner />);
  await expect.element(page.getByRole('alert')).toHaveTextContent('can’t be shown');
  const next = page.getByRole('button', { name: 'Next page' });
  await page.viewport(700, 800);
  // Measured after the resize, which may move the button as well. From here on, replacing the
  // notice by the picture must not move it away from under the user's pointer.
  const place = next.element().getBoundingClientRect().top;
  await next.click();
  await expect.element(page.getByRole('img', { name: 'Preview' })).toBeVisible();
  expect(page.getByRole('alert').query()).toBeNull();
  expect(next.element().getBoundingClientRect().top).toBe(place);
  // The window became narrower while the first page couldn't be shown. The second page still fits.
  const paper = document.querySelector('.c-preview')?.getBoundingClientRect();
  expect(paper?.width).toBeLessThanOrEqual(700);
});
