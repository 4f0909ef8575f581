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

/** The text's own frame has nothing of the page's style sheets. */
export function getContentStyle() {
  const page = getComputedStyle(document.documentElement);
  const values = THEMED.map((name) => `${name}: ${page.getPropertyValue(name)};`).join(' ');
  // The first has the marks of what is selected.
  // The font menu calls ours by the name that stored texts have for it.
  const fonts = fontFaces.replaceAll('Figtree Variable', 'DM Sans');
  return `${markers}${fonts}${letter}
    :root { ${values} }
    body { margin: 12px; color: var(--color-ink); font: 400 14px / 1.5 "DM Sans", var(--font-family); }`;
}
