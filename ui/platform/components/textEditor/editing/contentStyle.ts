import fontFaces from '@fontsource-variable/figtree/wght.css?inline';
import markers from 'hugerte/skins/ui/oxide/content.min.css?inline';
import letter from '../reading/letter.css?inline';

const THEMED = [
  '--font-family',
  '--color-ink',
  '--color-ink-second',
  '--color-brand',
  '--color-line',
  '--color-line-strong',
];

/** The styles for the frame that contains the text: the page's style sheets don't apply there. */
export function getContentStyle() {
  const page = getComputedStyle(document.documentElement);
  const values = THEMED.map((name) => `${name}: ${page.getPropertyValue(name)};`).join(' ');
  // Stored texts call the client's own font "DM Sans", so the editor uses this name, too.
  const fonts = fontFaces.replaceAll('Figtree Variable', 'DM Sans');
  return `${markers}${fonts}${letter}
    :root { ${values} }
    body { margin: 12px; color: var(--color-ink); font: 400 14px / 1.5 "DM Sans", var(--font-family); }`;
}
