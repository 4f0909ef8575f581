/*
 * Checks the geometry of treemap tiles and word clouds with plain numbers, without drawing
 * anything. Results keep the order of the input, so that each can be compared with its size or
 * word.
 */
import { expect, test } from 'vitest';
import { placeTiles } from './placeTiles';
import { placeWords } from './placeWords';

test('tiles fill their box, each as large as its size says', () => {
  const box = { left: 10, top: 20, width: 300, height: 200 };
  const tiles = placeTiles(
    [1, 0, 6, 3, Number.NaN, 2].map((size) => size || 0),
    box,
  );
  // The box has 300 × 200 = 60,000 square px for sizes that add up to 12, so a size of 1 gets 5000
  // and a size of 6 gets 30,000.
  const areas = tiles.map((tile) => (tile ? Math.round(tile.width * tile.height) : 0));
  expect(areas).toEqual([5000, 0, 30_000, 15_000, 0, 10_000]);
  for (const tile of tiles) {
    if (!tile) continue;
    // The box ends at 10 + 300 = 310 and 20 + 200 = 220. The small excess allows for rounding
    // errors of added fractions.
    expect(tile.left + tile.width).toBeLessThanOrEqual(310.001);
    expect(tile.top + tile.height).toBeLessThanOrEqual(220.001);
    expect(Math.max(tile.width / tile.height, tile.height / tile.width)).toBeLessThan(4);
  }
});

test('no word lies over another or leaves the box', () => {
  const words = Array.from({ length: 30 }, (_, i) => ({
    text: 'w'.repeat(3 + (i % 9)),
    weight: 30 - i,
  }));
  const box = { width: 500, height: 300 };
  const placed = placeWords(words, box, (text, size) => text.length * size * 0.6);
  const found = placed.filter((word) => word !== undefined);
  expect(found).toHaveLength(30);
  for (const [i, one] of found.entries()) {
    expect(one.x - one.width / 2).toBeGreaterThanOrEqual(0);
    expect(one.x + one.width / 2).toBeLessThanOrEqual(box.width);
    const isOver = found.some(
      (other, k) =>
        k !== i &&
        Math.abs(one.x - other.x) < (one.width + other.width) / 2 &&
        Math.abs(one.y - other.y) < (one.size + other.size) / 2,
    );
    expect(isOver).toBe(false);
  }
});
