/*
 * Checks how colours, templates and label markup from chart options become text and styles to
 * draw. A colour comes back in one `rgba(...)` form or as `undefined`, a template fills its
 * placeholders with escaped values, and markup becomes a flat list of pieces.
 */
import { expect, test } from 'vitest';
import { readColor } from './colors';
import { formatTemplate } from './formatTemplate';
import { readMarkup } from './markup';

test.each([
  ['red', 'rgba(255,0,0,1)'],
  ['#0F03', 'rgba(0,255,0,0.2)'],
  ['color-mix(in srgb, red, blue)', 'rgba(128,0,128,1)'],
  ['#010203', 'rgba(1,2,3,1)'],
  ['red"><script>alert(1)</script>', undefined],
  ['red;background:url(//x)', undefined],
  ['url(//x)', undefined],
  ['var(--x)', undefined],
  [7, undefined],
])('the colour %s passes as %s', (color, expected) => {
  expect(readColor(color)).toBe(expected);
});

const german = { thousandsSep: '.', decimalPoint: ',' };
const values = { point: { y: 1234.5, name: '<i>R&D</i>' }, value: Date.UTC(2027, 0, 14) };

// The comma in `,.1f` asks for the thousands separator, so 1234.5 gives `1.234,5` there but a
// plain `1235` with `.0f`. A path to nothing, or to an inherited member such as `constructor`,
// gives no text.
test.each([
  ['{point.y:,.1f} h', '1.234,5 h'],
  ['{point.y:.0f}', '1235'],
  ['{point.y}', '1.234,5'],
  ['<b>{point.name}</b>', '<b>&lt;i&gt;R&amp;D&lt;/i&gt;</b>'],
  ['{value:%Y-%m-%d}', '2027-01-14'],
  ['{point.missing.deeper}{point.constructor}', ''],
])('the template %s gives %s', (template, expected) => {
  expect(formatTemplate(template, values, german)).toBe(expected);
});

test('labels know line breaks, bold and colour, and nothing else', () => {
  expect(
    readMarkup(
      'a<br/><b style="color:red">b</b><img src=x onerror="alert(1)"><script>x</script>&lt;',
    ),
  ).toEqual([
    { text: 'a' },
    { text: '\n' },
    { text: 'b', isBold: true, color: 'rgba(255,0,0,1)' },
    { text: '<' },
  ]);
});
