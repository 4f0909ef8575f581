/** A cell that begins like a formula is kept from running. */
function toCell(value: string | number) {
  const text = typeof value === 'string' && /^[=+\-@]/.test(value) ? `'${value}` : String(value);
  return `"${text.replaceAll('"', '""')}"`;
}

export const toCsvLine = (cells: (string | number)[]) => cells.map(toCell).join(',');

/** The mark at the beginning tells spreadsheets that the text is UTF-8. */
export const toCsvFile = (lines: string[]) => `\uFEFF${lines.join('\r\n')}\r\n`;
