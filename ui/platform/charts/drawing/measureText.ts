let context: OffscreenCanvasRenderingContext2D | null | undefined;
const widths = new Map<string, number>();

export const LABEL_SIZE = 12;
export const LINE_HEIGHT = 16;

/** The width of a text in a font such as "12px Figtree", in px. */
export function measureText(text: string, font: string) {
  const key = `${font}|${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    context ??= new OffscreenCanvas(1, 1).getContext('2d');
    if (context) context.font = font;
    width = context?.measureText(text).width ?? text.length * 7;
    if (widths.size > 5_000) widths.clear();
    widths.set(key, width);
  }
  return width;
}

export type Measure = (text: string) => number;

/** Breaks a text between words; what doesn't fit into the lines ends in "…". */
export function wrapText(text: string, width: number, mostLines: number, measure: Measure) {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    let line = '';
    for (const word of paragraph.split(/\s+/)) {
      const longer = line ? `${line} ${word}` : word;
      if (line && measure(longer) > width) {
        lines.push(line);
        line = word;
      } else {
        line = longer;
      }
    }
    lines.push(line);
  }
  const kept = lines.slice(0, mostLines);
  const isCut = lines.length > kept.length;
  return kept
    .map((line, i) =>
      shorten(isCut && i === kept.length - 1 ? `${line} ${lines[i + 1]}` : line, width, measure),
    )
    .join('\n');
}

/** Cuts a text that is too wide, and ends it in "…". */
export function shorten(text: string, width: number, measure: Measure) {
  if (measure(text) <= width) return text;
  let [fits, tooLong] = [0, text.length];
  while (tooLong - fits > 1) {
    const middle = Math.floor((fits + tooLong) / 2);
    if (measure(`${text.slice(0, middle).trimEnd()}…`) <= width) fits = middle;
    else tooLong = middle;
  }
  return `${text.slice(0, Math.max(fits, 1)).trimEnd()}…`;
}
