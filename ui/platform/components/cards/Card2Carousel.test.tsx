/*
 * Checks the carousel on two levels: first the paging rules with plain numbers, then the mounted
 * component at given widths. In the mounted tests each card is a letter, so a string such as "CD"
 * tells which cards are within reach. Resizing rerenders the same tree and thus keeps the chosen
 * page.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Card2Carousel } from './Card2Carousel';
import { countCardsPerPage, fitsIntoList, isOnPage } from './cardCarouselRules';

// The two rows with 770 px differ only in the offset, which makes room for a third card per page.
test.each([
  // The width, the number of cards, whether they have an offset, cards per page, whether all fit
  [900, 3, false, 3, true],
  [900, 4, false, 3, false],
  [700, 3, false, 2, false],
  [600, 2, false, 2, true],
  [500, 2, false, 1, false],
  [770, 5, true, 3, false],
  [770, 5, false, 2, false],
])('%i px for %i cards, offset: %s', (width, cards, hasOffset, perPage, isList) => {
  expect(countCardsPerPage(width, hasOffset)).toBe(perPage);
  expect(fitsIntoList(width, cards)).toBe(isList);
});

// Pages count from 1 and cards from 0. A third page that began at 6 would hold a single card, so
// it begins at 7 - 3 = 4 and repeats cards 4 and 5 of the second page.
test('the last of three pages with seven cards is full', () => {
  const listPage = (number: number) =>
    Array.from({ length: 7 }, (_, index) => index).filter((index) =>
      isOnPage(index, { page: number, pageCount: 3, perPage: 3, cardCount: 7 }),
    );
  expect([1, 2, 3].map(listPage)).toEqual([
    [0, 1, 2],
    [3, 4, 5],
    [4, 5, 6],
  ]);
});

/**
 * The letters serve as keys, so they must differ from each other.
 */
const mount = (width: number, names = 'ABCDE', isFixedCardWidthWithOffset = false) => (
  <div style={{ width }}>
    <Card2Carousel
      trackingIds={{ backToFirstBtn: 'first', prevBtn: 'prev', nextBtn: 'next' }}
      isFixedCardWidthWithOffset={isFixedCardWidthWithOffset}
    >
      {[...names].map((name) => (
        <button key={name} type="button">
          {name}
        </button>
      ))}
    </Card2Carousel>
  </div>
);
const next = page.getByRole('button', { name: 'Next page' });

/** Expects that exactly the named cards can be clicked, and that they are visible as a whole. */
async function expectReachable(names: string) {
  // Repeats the checks until they pass, since the slider takes time to move.
  await vi.waitFor(() => {
    const room = document.querySelector('.c-slider__viewport')?.getBoundingClientRect();
    const reachable = [
      ...document.querySelectorAll('.c-card-carousel-slider-card-wrapper:not([inert])'),
    ];
    expect(reachable.map(({ textContent }) => textContent).join('')).toBe(names);
    // A precision of -1 allows a difference of less than 5 px.
    expect(reachable[0]?.getBoundingClientRect().left).toBeCloseTo(room?.left ?? 0, -1);
    expect(reachable.at(-1)?.getBoundingClientRect().right).toBeCloseTo(room?.right ?? 0, -1);
  });
}

test('cards of other pages can’t be reached; one that was in sight stays so at another width', async () => {
  const screen = await render(mount(600));
  await expect.element(page.getByText('1 of 3')).toBeVisible();
  await expectReachable('AB');
  await next.click();
  await expectReachable('CD');
  await next.click();
  await expectReachable('DE');
  await expect.element(next).toBeDisabled();

  // The page chosen last begins with D, at index 3. Three per page put D on page 2, and one per
  // page on page 4. Back at 600 px, page 3 returns as it was chosen, although page 2 with C and D
  // would show D as well.
  await screen.rerender(mount(900));
  await expect.element(page.getByText('2 of 2')).toBeVisible();
  await expectReachable('CDE');
  await screen.rerender(mount(300));
  await expect.element(page.getByText('4 of 5')).toBeVisible();
  await expectReachable('D');
  await screen.rerender(mount(600));
  await expect.element(page.getByText('3 of 3')).toBeVisible();
  await expectReachable('DE');
  await page.getByRole('button', { name: 'Back to first page' }).click();
  await expectReachable('AB');
  await expect.element(page.getByText('Total: 5 items')).toBeVisible();
});

test('with cards of a fixed width, the last page is reached however wide the carousel is', async () => {
  await render(mount(1200, 'ABCDEFG', true));
  await expectReachable('ABC');
  await next.click();
  await expectReachable('DEF');
  await next.click();
  await expect.element(page.getByText('3 of 3')).toBeVisible();
  await expectReachable('EFG');
});

test('where the pressed button can’t stay, the focus goes on behind it', async () => {
  await render(mount(900));
  // Five cards make two pages at this width, so this press leads to the last page and disables the
  // button itself.
  (next.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('2 of 2')).toHaveFocus();
  // Going back from the text leads to the button for the first page, as the one for the next page
  // is disabled. Pressing it removes it, so the text must get the focus again.
  await userEvent.tab({ shift: true });
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('1 of 2')).toHaveFocus();
});
