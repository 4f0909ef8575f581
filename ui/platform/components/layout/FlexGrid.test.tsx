/*
 * Checks `FlexGrid` and its parts at three levels: the classes that a set of props gives, the list
 * entries made from the children, and the positions measured in a browser at two window widths.
 * `List` is tested here too, as it treats its children in a similar way.
 */
import { type ComponentProps, createElement } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FlexGrid } from './FlexGrid';
import { List } from './List';

const { ALIGN, DIRECTIONS, FlexItem, FlexSeparator } = FlexGrid;
const { COLUMN } = DIRECTIONS;
const { MIDDLE, END, SPACE_BETWEEN } = ALIGN;

type GridProps = ComponentProps<typeof FlexGrid>;
/**
 * Sorted, so that the tests don't depend on the order in which classes are joined. A missing
 * element gives an empty array.
 */
const names = (element?: Element | null) => [...(element?.classList ?? [])].sort();

// The expected classes are in alphabetical order, to match `names`. Alignment classes name the
// horizontal side first: `END` and `MIDDLE` give `right-middle` in a row but `center-bottom` in a
// column, where the main axis is vertical. A mobile space of 0 adds no class.
test.each<[GridProps, string]>([
  [{}, 'c-flex m-left-top m-mob-left-top'],
  [{ mainAxisAlign: END, crossAxisAlign: MIDDLE }, 'c-flex m-mob-right-middle m-right-middle'],
  [
    { direction: COLUMN, mainAxisAlign: END, crossAxisAlign: MIDDLE },
    'c-flex m-center-bottom m-column m-mob-center-bottom',
  ],
  [
    { mainAxisAlign: SPACE_BETWEEN, crossAxisAlign: END, mainAxisAlignOnMobile: MIDDLE },
    'c-flex m-between-bottom m-mob-center-bottom',
  ],
  [
    { direction: COLUMN, mainAxisAlign: SPACE_BETWEEN, crossAxisAlign: END },
    'c-flex m-between-right m-column m-mob-between-right',
  ],
  // `SPACE_BETWEEN` has no effect across the grid's direction.
  [{ crossAxisAlign: SPACE_BETWEEN, crossAxisAlignOnMobile: MIDDLE }, 'c-flex m-mob-left-middle'],
  [
    {
      direction: COLUMN,
      spaceBetweenChildren: { mainAxis: 5, crossAxis: 10, mainAxisOnMobile: 0 },
    },
    'c-flex m-column m-h-space-10 m-left-top m-mob-left-top m-v-space-5',
  ],
  [
    { canShrinkChildren: false, canWrapChildren: true, canWrapChildrenOnMobile: true },
    'c-flex m-left-top m-mob-left-top m-mob-wrap m-no-shrink m-wrap',
  ],
])('%o gives the classes %s', async (props, classes) => {
  const { container } = await render(createElement(FlexGrid, props));
  expect(names(container.querySelector('ul')).join(' ')).toBe(classes);
});

test('every child is an entry of the list', async () => {
  const { container } = await render(
    <FlexGrid direction={COLUMN}>
      <b>one</b>
      {null}
      {false}
      <FlexItem canGrow={false} spaceBeforeItem={{ mainAxis: 8 }}>
        <b>two</b>
        <b>three</b>
      </FlexItem>
      <FlexSeparator isFullHeight />
    </FlexGrid>,
  );
  // `null` and `false` leave no entry. The one `FlexItem` gives two entries with the same classes,
  // since each of its children becomes an item. In a column, its space on the main axis is a
  // vertical one.
  const entries = [...(container.querySelector('ul')?.children ?? [])];
  expect(
    entries.map((entry) => [entry.localName, entry.textContent, names(entry).join(' ')]),
  ).toEqual([
    ['li', 'one', ''],
    ['li', 'two', 'm-grow-0 m-v-space-8'],
    ['li', 'three', 'm-grow-0 m-v-space-8'],
    ['li', '', 'm-full-height m-separator'],
  ]);
});

test('the children stand where they should, and elsewhere on phones', async () => {
  const box = { width: 30, height: 20 };
  const { container } = await render(
    <div style={{ width: 300 }}>
      <FlexGrid
        mainAxisAlign={SPACE_BETWEEN}
        mainAxisAlignOnMobile={END}
        spaceBetweenChildren={{ mainAxisOnMobile: 8 }}
      >
        <div style={box} />
        <FlexGrid spaceBetweenChildren={{ mainAxis: 20 }}>
          <div style={box} />
          <div style={box} />
        </FlexGrid>
      </FlexGrid>
    </div>,
  );
  const left = container.getBoundingClientRect().left;
  // Finds the three boxes only: the inner grid is a `ul`, so it doesn't match.
  const positions = () =>
    [...container.querySelectorAll('li > div')].map(
      (div) => div.getBoundingClientRect().left - left,
    );
  await page.viewport(1000, 600);
  // The inner grid is 30 + 20 + 30 = 80 wide and ends at 300, so its boxes start at 220 and 220 +
  // 50 = 270.
  expect(positions()).toEqual([0, 220, 270]);
  await page.viewport(400, 600);
  // Now everything is packed at the end with a gap of 8, so the first box starts at 220 - 8 - 30 =
  // 182. The inner grid sets no mobile space and keeps its 20.
  expect(positions()).toEqual([182, 220, 270]);
  // The window keeps its size after a test, so it is made wide again for the next one.
  await page.viewport(1280, 800);
});

test('a list has an entry for each child that is there', async () => {
  // `itemClass` is declared only so that it can be passed. `List` reads it from the props of the
  // element, and `Entry` ignores it.
  const Entry = ({ name }: { name: string; itemClass?: string }) => name;
  const { container } = await render(
    <List listClass="all" everyItemClass="every" liAttrs={{ role: 'none' }} itemIdName="name">
      {null}
      <Entry name="A" itemClass="first" />
      {false}
      {''}
      <Entry name="B" />
    </List>,
  );
  expect(container.innerHTML).toBe(
    '<ul class="all"><li role="none" class="every first">A</li><li role="none" class="every">B</li></ul>',
  );
});
