import { createPauses } from '../../core/async/createPauses';
import { escapeText } from '../../core/text/escapeText';
import type { PrintedCell, PrintedTable } from '../contract/writtenTable';
import styles from './printedTable.css?inline';

export const PRINTED_TABLE_STYLES = styles;

/** In em. Each group around a header cell indents the cell by a further 1 em. */
const CELL_PADDING = 0.7;

/** The markup of a whole table, for printing or for an exported page. Texts from data are escaped. */
export async function toTableMarkup({ heads, lines }: PrintedTable) {
  const readLook = rememberLooks();
  const writeCell = (cell: PrintedCell) => {
    const { text, isHead, columnSpan = 1, rowSpan = 1, indent = 0, align, format } = cell;
    const look = `${format ? readLook(format) : ''}${
      indent ? `padding-inline-start:${CELL_PADDING + indent}em` : ''
    }`;
    const attributes = [
      align && align !== 'left' && ` class="${align}"`,
      columnSpan > 1 && ` colspan="${columnSpan}"`,
      rowSpan > 1 && ` rowspan="${rowSpan}"`,
      look && ` style="${escapeText(look)}"`,
    ];
    const tag = isHead ? 'th' : 'td';
    return `<${tag}${attributes.filter(Boolean).join('')}>${escapeText(text)}</${tag}>`;
  };
  const parts = ['<table><thead>'];
  for (const cells of heads) parts.push('<tr>', ...cells.map(writeCell), '</tr>');
  parts.push('</thead><tbody>');
  const pause = createPauses();
  for (const { isTotal, cells } of lines) {
    parts.push(isTotal ? '<tr class="total">' : '<tr>', ...cells.map(writeCell), '</tr>');
    await pause();
  }
  parts.push('</tbody></table>');
  return parts.join('');
}

/** Converts stored colours and fonts to CSS. The browser drops invalid values. */
function rememberLooks() {
  const looks = new Map<object, string>();
  return (format: NonNullable<PrintedCell['format']>) => {
    let look = looks.get(format);
    if (look === undefined) {
      const { style } = document.createElement('i');
      const { backgroundColor = '', color = '', fontFamily = '', fontSize = '' } = format;
      Object.assign(style, { backgroundColor, color, fontFamily, fontSize });
      look = style.cssText;
      looks.set(format, look);
    }
    return look;
  };
}
