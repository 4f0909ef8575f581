/*
 * Builds the SVG markup of a form page as one string: a paper-coloured background, the title above
 * a rule, the printed lines, then a labelled box for each field. Later elements paint over earlier
 * ones, so the background has to come first. Texts go through write, which escapes them; numbers
 * and styles are inserted as they are.
 */
import { escapeText } from '../../ui/platform/core/text/escapeText';
import type { PaperField, PaperPage } from './data/customForms';

const write = (x: number, y: number, text: string, style = 'font-size:13px') =>
  `<text x="${x}" y="${y}" style="${style}">${escapeText(text)}</text>`;

/** Draws a page of a form as if it were scanned. Each printed box fits its field to the pixel. */
export const drawPaper = ({ size: { width, height }, title, lines = [], fields }: PaperPage) => `
<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
  <rect width="${width}" height="${height}" fill="#fdfcf8"/>
  <g fill="#222" font-family="Georgia, 'Times New Roman', serif">
    ${write(72, 96, title, 'font-size:26px;font-weight:700')}
    <path d="M72 112H${width - 72}" stroke="#222" stroke-width="1.5"/>
    ${lines
      .map(({ x, y, text, isBold }) =>
        write(x, y, text, `font-size:15px${isBold ? ';font-weight:700' : ''}`),
      )
      .join('')}
    ${fields.map(drawBox).join('')}
  </g>
</svg>`;

function drawBox({ type, label = '', print = label, required, position, size }: PaperField) {
  const { x, y } = position;
  const { width, height } = size;
  const isMark = type === 'CHECKBOX' || type === 'RADIO_BUTTON';
  // The label of a mark stands to the right of its box and gets no star, even if the field is
  // required.
  const name = isMark
    ? write(x + width + 8, y + height - 4, print)
    : write(x, y - 8, print && required ? `${print} *` : print);
  // Checkboxes cover their printed border, other fields lie within it.
  const gap = isMark ? -0.75 : 0.5;
  // SVG caps rx at half the width, so a square box becomes a circle.
  const round = type === 'RADIO_BUTTON' ? ` rx="${width}"` : '';
  // A text field at x 100 that is 200 wide gets a rect from 99.5 that is 201 wide, so its 1px
  // stroke lies just outside the field.
  return `${name}<rect x="${x - gap}" y="${y - gap}" width="${width + 2 * gap}" height="${height + 2 * gap}"${round} fill="#fff" stroke="#555"/>`;
}
