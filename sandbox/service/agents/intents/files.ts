import { type Language, text } from '../../data/languages';
import type { Answer } from '../Answer';
import type { StoredFile } from '../Talk';
import { escapeMarkdown, writeTable } from '../writing';

/** Sums the columns of CSV files. The reply waits as if another service read the files. */
export function sumFiles(files: StoredFile[]): Answer {
  return {
    message: '',
    external: ({ say, language }) => ({
      message: files
        .map((file) => {
          const name = escapeMarkdown(file.file_name);
          const table = /\.csv$/i.test(file.file_name) && describeColumns(file, language);
          return table
            ? `**${name}**\n\n${writeTable([say(TEXTS.column), say(TEXTS.values), say(TEXTS.sum)], table)}`
            : say(TEXTS.unreadable, { name });
        })
        .join('\n\n'),
    }),
  };
}

/** Each column with its count of values and, where all of them are numbers, their sum. */
function describeColumns({ data }: StoredFile, language: Language) {
  const [titles = [], ...rows] = readRows(data.toString('utf8').replace(/^\uFEFF/, ''));
  return titles.map((title, index) => {
    const cells = rows.map((row) => row[index]?.trim() ?? '').filter(Boolean);
    const numbers = cells.map(toNumber);
    const isNumeric = cells.length > 0 && numbers.every(Number.isFinite);
    const sum = numbers.reduce((total, number) => total + number, 0);
    return [escapeMarkdown(title), cells.length, isNumeric ? sum.toLocaleString(language) : '–'];
  });
}

/** Reads "1,250.5" as well as "1250,5". */
function toNumber(cell: string) {
  const isDecimalComma = /^-?\d+,\d{1,2}$/.test(cell);
  return Number(isDecimalComma ? cell.replace(',', '.') : cell.replaceAll(',', ''));
}

/** Reads the rows of a CSV file. Values in quotes can contain separators and line breaks. */
function readRows(content: string) {
  const [head = ''] = content.split('\n');
  const separator = head.split(';').length > head.split(',').length ? ';' : ',';
  const rows: string[][] = [];
  let row: string[] = [];
  const cells = new RegExp(
    `(?:"((?:[^"]|"")*)"|([^${separator}\\r\\n]*))(${separator}|\\r?\\n|$)`,
    'g',
  );
  for (const [whole, quoted, plain = '', end] of content.matchAll(cells)) {
    if (!whole && !row.length) break;
    row.push(quoted?.replaceAll('""', '"') ?? plain);
    if (end === separator) continue;
    if (row.some(Boolean)) rows.push(row);
    row = [];
  }
  return rows;
}

const TEXTS = {
  column: text('Column', 'Spalte', 'Colonne'),
  values: text('Values', 'Werte', 'Valeurs'),
  sum: text('Sum', 'Summe', 'Somme'),
  unreadable: text(
    'I can only read CSV files, not **{name}**.',
    'Ich kann nur CSV-Dateien lesen, nicht **{name}**.',
    'Je ne lis que les fichiers CSV, pas **{name}**.',
  ),
};
