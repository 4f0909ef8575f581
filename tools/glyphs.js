/*
 * Turns a table of icon names into one style sheet at build time. Loading the virtual module reads
 * the table as text, and each match becomes a rule whose custom property holds the SVG file as a
 * data address.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, resolve } from 'node:path';

const SOURCE = resolve(import.meta.dirname, '../ui/platform/components/icons/glyphs.ts');
const ICONS = join(
  dirname(createRequire(import.meta.url).resolve('@tabler/icons/package.json')),
  'icons',
);

/** Vite plugin: `virtual:glyphs.css` contains the drawing of each glyph, by its class name. */
export function glyphs() {
  const name = 'virtual:glyphs.css';
  return {
    name: 'worvio:glyphs',
    // The leading null character marks the id as virtual, so that other plugins leave it alone.
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load(id) {
      if (id !== `\0${name}`) return undefined;
      // The table is read from disk, not imported, so changes to it would otherwise go unnoticed.
      this.addWatchFile(SOURCE);
      const table = [...readFileSync(SOURCE, 'utf8').matchAll(/'(icon-[\w-]+)': '([\w-]+)'/g)];
      const rules = table.map(
        // Adds the class name by which links on the classic site around the client show the same icon.
        ([, glyph, drawing]) =>
          `.${glyph},.classic-${glyph}{--glyph:url("${drawingAddress(drawing)}")}`,
      );
      return `@layer components{${rules.join('')}}`;
    },
  };
}

function drawingAddress(drawing) {
  // Goes first, because "-filled" is only recognised at the end: "x-filled-turned" becomes
  // "x-filled", then `filled/x.svg`, rotated by 90 degrees.
  const name = drawing.replace(/-turned$/, '');
  const isFilled = name.endsWith('-filled');
  const file = isFilled ? `filled/${name.slice(0, -7)}.svg` : `outline/${name}.svg`;
  // Quotes change last, since the earlier patterns match double ones, which would end the
  // `url("…")` around the address. A bare "#" would start a fragment.
  const svg = readFileSync(join(ICONS, file), 'utf8')
    .replace(/<!--.*?-->/gs, '')
    .replace('stroke-width="2"', 'stroke-width="1.75"')
    .replace(/\s*class="[^"]*"/g, '')
    .replace(/(<svg[^>]*>)(.*)(?=<\/svg>)/s, (all, start, shapes) =>
      name === drawing ? all : `${start}<g transform="rotate(90 12 12)">${shapes}</g>`,
    )
    .replace(/\s+/g, ' ')
    .replaceAll('"', "'")
    .replaceAll('#', '%23');
  return `data:image/svg+xml,${svg.trim()}`;
}
