/** Escapes names and other texts, so that markdown shows them unchanged. */
export const escapeMarkdown = (words: string) => words.replace(/[\\`*_[\]<>#|~&]/g, '\\$&');

/** Formats hours such as "152:30". */
export function formatHours(minutes: number) {
  const whole = Math.round(minutes);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

export const toHours = (minutes: number) => Math.round(minutes / 6) / 10;

export function writeTable(titles: string[], rows: (string | number)[][]) {
  const toLine = (cells: (string | number)[]) => `| ${cells.join(' | ')} |`;
  // The first column contains text and is aligned left, the others contain numbers.
  const sides = titles.map((_, index) => (index ? '--:' : '---'));
  return [titles, sides, ...rows].map(toLine).join('\n');
}

/** A code block with chart options, which clients replace with the chart. */
export const drawChart = (options: object) => writeBlock('qnt-highcharts', JSON.stringify(options));

/** A flowchart with arrows along each path of names. A name that several paths contain appears once. */
export function drawPaths(paths: string[][]) {
  const names = [...new Set(paths.flat())];
  const boxes = names.map((name, index) => `  n${index}[${quote(name)}]`);
  const arrows = paths.map(
    (path) => `  ${path.map((name) => `n${names.indexOf(name)}`).join(' --> ')}`,
  );
  return writeBlock('mermaid', ['flowchart LR', ...boxes, ...arrows].join('\n'));
}

const quote = (words: string) => `"${words.replaceAll('"', '#quot;')}"`;
const writeBlock = (kind: string, content: string) => `\`\`\`${kind}\n${content}\n\`\`\``;

export interface Column {
  name: string;
  data: number[];
  type?: 'line';
}

/** A chart with a column, or a point on a line, for each of the `categories`. */
export const createChart = (
  title: string,
  unit: string,
  categories: string[],
  series: Column[],
) => ({
  chart: { type: 'column' },
  title: { text: title },
  legend: { enabled: series.length > 1 },
  plotOptions: { column: { stacking: 'normal' } },
  xAxis: { categories },
  yAxis: { title: { text: unit } },
  series,
});
