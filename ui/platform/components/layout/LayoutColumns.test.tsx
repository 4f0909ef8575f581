/*
 * Checks `LayoutColumns` by its classes, by its markup and by the number of columns that a browser
 * really makes at a given width. The last test covers the inline action of `FormGridItemCombo`,
 * whose class depends on the density.
 */
import { type ComponentProps, createElement } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { CompactOn } from '../density/Density';
import { FormGridItemCombo } from './FormGridItemCombo';
import { LayoutColumns } from './LayoutColumns';

type Props = ComponentProps<typeof LayoutColumns>;

// The order of the classes counts here, as the whole attribute is compared. The greedy last field
// works only with two columns, and the limit of four only without `layout`, so the row with
// `layout: 3` gets neither class.
test.each<[Props, string]>([
  [{}, 'l-cols m-auto'],
  [{ isAutoMax4Columns: true, isForm: true }, 'l-cols m-form m-auto m-auto-4-max'],
  [{ layout: 2, lastFieldGreedy: true }, 'l-cols m-cols-2 m-full-last-cell'],
  [{ layout: 3, lastFieldGreedy: true, isAutoMax4Columns: true }, 'l-cols m-cols-3'],
  [{ isDoubleColumn: true, noMaxWidth: true }, 'l-cols m-no-max-width m-double-column'],
  [
    { layout: 1, noPadding: true, isNoIndents: true, classNames: 'regions-list' },
    'l-cols m-no-padding m-no-indents m-cols-1 regions-list',
  ],
])('%o gives the classes %s', async (props, classes) => {
  const { container } = await render(createElement(LayoutColumns, props));
  expect(container.querySelector('div')).toHaveAttribute('class', classes);
  // The extra `fake` entry comes together with the class for the limit of four.
  expect(Boolean(container.querySelector('ul > .fake'))).toBe(classes.includes('m-auto-4-max'));
});

test('a cell takes over its child’s class; two ways to count columns are one too many', async () => {
  // Ignores both props: the layout reads them from the element to set up the cell.
  const Field = (_props: { itemClass?: string; notFormItem?: boolean }) => <b />;
  const { container } = await render(
    <CompactOn>
      <LayoutColumns isForm layout={1}>
        <Field itemClass="m-item-bottom" />
        {null}
        <Field notFormItem />
      </LayoutColumns>
    </CompactOn>,
  );
  // `null` gets no cell, and `notFormItem` leaves out the inner `div` that the other fields of a
  // form get.
  expect(container.innerHTML).toBe(
    '<div class="l-cols m-form m-cols-1 m-compact-size"><ul>' +
      '<li class="m-item-bottom"><div class="legacy-f-do-not-use"><b></b></div></li>' +
      '<li><b></b></li></ul></div>',
  );

  // React reports an error thrown while rendering to the console and the window as well. Both are
  // silenced, so that the expected error doesn't count as an unhandled one.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onError = (event: ErrorEvent) => event.preventDefault();
  window.addEventListener('error', onError);
  await expect(render(<LayoutColumns isDoubleColumn layout={1} />)).rejects.toThrow(
    /^Invalid configuration: both/,
  );
  window.removeEventListener('error', onError);
  vi.restoreAllMocks();
});

// Each entry holds the props, the width of the container and the expected columns. A fixed
// `layout` is an upper limit: three columns become two at 640 and one at 333. A double column
// stays double even at 328.
test.each<[Props, number, number]>([
  [{ layout: 1 }, 1000, 1],
  [{ layout: 2 }, 328, 1],
  [{ layout: 2 }, 480, 2],
  [{ layout: 3 }, 333, 1],
  [{ layout: 3 }, 640, 2],
  [{ layout: 3 }, 1001, 3],
  [{ layout: 3, noMaxWidth: true }, 2560, 3],
  [{ isDoubleColumn: true }, 328, 2],
  [{}, 328, 1],
  [{}, 1000, 4],
  [{}, 2560, 6],
  [{ isAutoMax4Columns: true }, 2560, 4],
])('%o at %i px: %i columns', async (props, width, count) => {
  // Seven fields are one more than the widest case has columns, so a full row is always reached.
  const fields = Array.from({ length: 7 }, (_, index) => (
    <input key={index} style={{ width: '100%' }} />
  ));
  const { container } = await render(
    <div style={{ width }}>{createElement(LayoutColumns, props, fields)}</div>,
  );
  const cells = [...container.querySelectorAll('li:not(.fake)')];
  // Cells of one column share their left edge, so the number of different edges is the number of
  // columns. Rounding evens out fractions of a pixel.
  const lefts = cells.map((cell) => Math.round(cell.getBoundingClientRect().left));
  expect(new Set(lefts).size).toBe(count);
  // The columns must also fit, without making the content wider than its container.
  expect(container.firstElementChild?.scrollWidth).toBeLessThanOrEqual(width);
});

test('an input beside its action', async () => {
  const combo = <FormGridItemCombo.InputInlineAction>field</FormGridItemCombo.InputInlineAction>;
  const { container } = await render(
    <>
      {combo}
      <CompactOn>{combo}</CompactOn>
    </>,
  );
  // Only the second one, in compact density, gets the modifier.
  expect([...container.children].map(({ className }) => className)).toEqual([
    'c-form-grid-item-combo',
    'm-input-combo-inline-action c-form-grid-item-combo m-compact-size',
  ]);
});
