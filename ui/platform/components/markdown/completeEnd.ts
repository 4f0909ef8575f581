/**
 * Completes the end of a markdown text that may still grow, as if the rest had arrived. Otherwise the header
 * of a table would first appear as text, and so would the symbols around bold words.
 */
export function completeEnd(text: string) {
  const fences = text.match(/^ *(?:```|~~~)/gm)?.length ?? 0;
  // In an open code block, symbols are plain text. The block's first line is removed while incomplete.
  if (fences % 2) return text.replace(/^ *(?:```|~~~).*$(?!\n)/m, '');
  return completeTable(text) ?? completeWords(text);
}

function completeTable(text: string) {
  const rows = /(?:^|\n)((?:\|.*(?:\n|$))+)$/.exec(text)?.[1];
  if (!rows) return undefined;
  const [head = '', line = '', ...others] = rows.trimEnd().split('\n');
  if (others.length || !/^[|\s:-]*$/.test(line)) return text;
  const columns = head
    .trim()
    .replace(/^\||\|$/g, '')
    .split(/(?<!\\)\|/);
  const before = text.slice(0, -rows.length);
  return columns.join('').trim() ? `${before}${head}\n|${'-|'.repeat(columns.length)}` : before;
}

function completeWords(text: string) {
  const start = text.lastIndexOf('\n') + 1;
  const line = text
    .slice(start)
    // Removes the beginning of a checkbox until all of its symbols have arrived.
    .replace(/^(\s*(?:[-*+]|\d+[.)])\s)\[[ x]?$/i, '$1')
    // Of an incomplete link or image, only the name is shown.
    .replace(/!?\[([^[\]]*)(?:\]\([^)]*)?$/, '$1')
    // Symbols at the end, before bold words or code that haven't arrived yet, are removed.
    .replace(/(^|\s)(?:\*{1,2}|`)$/, '$1');
  const [, sign] = /(?:^|[\s("'])(\*\*|`)(?!\s)(?:(?!\1).)+$/.exec(line) ?? [];
  return text.slice(0, start) + (sign ? line.replace(/[*\s]+$/, '') + sign : line);
}
