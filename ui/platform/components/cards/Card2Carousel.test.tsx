import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Card2Carousel } from './Card2Carousel';
import { countCardsPerPage, fitsIntoList, isOnPage } from './cardCarouselRules';

test.each([
  // width, cards, with an offset, cards on a page, a plain list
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

test('cards of other pages can’t be reached; widened at its end, the carousel stays there', async () => {
  const cards = ['A', 'B', 'C', 'D', 'E'].map((name) => (
    <button key={name} type="button">
      {name}
    </button>
  ));
  const draw = (width: number) => (
    <div style={{ width }}>
      <Card2Carousel trackingIds={{ backToFirstBtn: 'first', prevBtn: 'prev', nextBtn: 'next' }}>
        {cards}
      </Card2Carousel>
    </div>
  );
  const listReachable = () =>
    [...document.querySelectorAll('.c-card-carousel-slider-card-wrapper:not([inert])')]
      .map(({ textContent }) => textContent)
      .join('');
  const screen = await render(draw(600));
  await expect.element(page.getByText('1 of 3')).toBeVisible();
  expect(listReachable()).toBe('AB');
  const next = page.getByRole('button', { name: 'Next page' });
  await next.click();
  await vi.waitFor(() => expect(listReachable()).toBe('CD'));
  await next.click();
  await vi.waitFor(() => expect(listReachable()).toBe('DE'));
  await expect.element(next).toBeDisabled();

  await screen.rerender(draw(900));
  await expect.element(page.getByText('2 of 2')).toBeVisible();
  expect(listReachable()).toBe('CDE');
  await page.getByRole('button', { name: 'Back to the first page' }).click();
  await vi.waitFor(() => expect(listReachable()).toBe('ABC'));
  await expect.element(page.getByText('Total: 5 items')).toBeVisible();
});
