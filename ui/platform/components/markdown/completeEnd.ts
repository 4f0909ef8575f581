/**
 * A markdown text that may still grow, with its end as it will be read once the rest is there. The
 * head of a table would otherwise first stand there as text, and so would the signs of bold words.
 */
export function completeEnd(text: string) {
  const fences = text.match(/^ *(?:```|~~~)/gm)?.length ?? 0;
  // The name of a code block's language may still be on its way; in a block, signs mean nothing.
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
    // A box to tick is drawn once it is whole.
    .replace(/^(\s*(?:[-*+]|\d+[.)])\s)\[[ x]?$/i, '$1')
    // Of a link or a picture only the name is for reading.
    .replace(/!?\[([^[\]]*)(?:\]\([^)]*)?$/, '$1')
    // What is to be bold or code follows.
    .replace(/(^|\s)(?:\*{1,2}|`)$/, '$1');
  const [, sign] = /(?:^|[\s("'])(\*\*|`)(?!\s)(?:(?!\1).)+$/.exec(line) ?? [];
  return text.slice(0, start) + (sign ? line.replace(/[*\s]+$/, '') + sign : line);
}
