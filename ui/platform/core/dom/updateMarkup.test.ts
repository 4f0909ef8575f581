/*
 * Renders markup twice into the same element, with changes by a user and a component in between,
 * and checks which nodes survive.
 */
import { expect, test } from 'vitest';
import { updateMarkup } from './updateMarkup';

test('what is the same stays, with what its user has done to it', () => {
  const place = document.createElement('div');
  updateMarkup(place, '<details><p>a</p></details><p id="own"></p><ol start="2"><li>1</li></ol>x');
  const [details, own, list] = place.children;
  details?.toggleAttribute('open');
  own?.append('drawn');
  // The list loses `start`, which isn't among the attributes that may stay, so it is replaced. The
  // text "x" is surplus and goes.
  const next = '<details><p>ab<b>c</b></p></details><p id="own"></p><ol><li>1</li></ol>';
  updateMarkup(place, next);
  expect(place.innerHTML).toBe(
    next.replace('<details>', '<details open="">').replace('></p><ol', '>drawn</p><ol'),
  );
  expect([...place.children].map((child) => [details, own, list].includes(child))).toEqual([
    true,
    true,
    false,
  ]);
});
