/*
 * Checks how a text is cut into plain and highlighted pieces, and that nothing is lost when a
 * pattern can't be used.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { HighlightedText } from './HighlightedText';

// Pieces alternate, starting with a plain one that is empty if the text begins with a match.
// Matches don't overlap, so 'aa' is found once in 'aaa'. The pattern '1?' matches '1' and then
// nothing before 'a', which ends the search and leaves 'a1' plain. Without a search, there are no
// inner spans.
test.each([
  ['Pay and payroll', { highlight: 'pay' }, ['', 'Pay', ' and ', 'pay', 'roll']],
  ['1.5 or 105 (net)', { highlight: '1.5' }, ['', '1.5', ' or 105 (net)']],
  ['105 (net)', { highlight: '(net)' }, ['105 ', '(net)', '']],
  ['İzin, IŞIK', { highlight: 'i' }, ['', 'İ', 'z', 'i', 'n, ', 'I', 'Ş', 'I', 'K']],
  ['I\u0307stanbul', { highlight: 'istanbul' }, ['', 'I\u0307stanbul', '']],
  ['Hauptstraße 3', { highlight: 'STRASSE' }, ['Haupt', 'straße', ' 3']],
  ['aaa', { highlight: 'aa' }, ['', 'aa', 'a']],
  ['a1 b22', { highlight: 'b', highlightRegExp: '\\d+' }, ['a', '1', ' b', '22', '']],
  ['1a1', { highlightRegExp: '1?' }, ['', '1', 'a1']],
  ['plain', {}, []],
])('%s with %j', async (text, props, pieces) => {
  const { container } = await render(<HighlightedText text={text} {...props} />);
  const spans = [...container.querySelectorAll('span > span')];
  expect(spans.map((span) => span.textContent)).toEqual(pieces);
  expect(spans.every((span, index) => span.matches('.highlight') === (index % 2 === 1))).toBe(true);
  // Joined together, the pieces give the text unchanged, with its own case and accents.
  expect(container.textContent).toBe(text);
});

test('an invalid pattern leaves the text as it is', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { container } = await render(<HighlightedText text="a(b" highlightRegExp="(" />);
  // The text stands directly in the outer span, without pieces.
  expect(container.innerHTML).toBe('<span class="highlighted-text" title="a(b">a(b</span>');
  expect(log).toHaveBeenCalled();
  log.mockRestore();
});
