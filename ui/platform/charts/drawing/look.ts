import { drawnColors } from '../chartColors';
import { getBrightness, readColor, toLight } from '../model/colors';

/** The page's colours and font for the charting library, which can't read style sheets. */
export interface Look {
  isDark: boolean;
  ink: string;
  second: string;
  /** The colour of a legend entry whose series the user has hidden. */
  disabled: string;
  line: string;
  /** The colour behind the chart, which also fills the gaps between the slices of a pie. */
  surface: string;
  hover: string;
  brand: string;
  /** The colours of series in turn, unless the chart's options have their own. */
  colors: string[];
  font: string;
}

/** Light text means that the chart stands on a dark background. On paper, the background is always white. */
export function readLook(container: Element, isPaper = false): Look {
  const style = getComputedStyle(container);
  const isDark = !isPaper && getBrightness(style.color) > 0.6;
  const read = (name: string, other: string) => style.getPropertyValue(name).trim() || other;
  const brand = resolveColor(
    container,
    isDark ? 'var(--color_theme_400, #ade2eb)' : read('--color-brand-edge', 'hsl(187 66% 36%)'),
  );
  return {
    isDark,
    ink: isDark ? '#fff' : read('--color-ink', '#16252b'),
    second: isDark ? 'rgba(255,255,255,0.8)' : read('--color-ink-second', '#4b5d66'),
    disabled: isDark ? 'rgba(255,255,255,0.6)' : read('--color-ink-disabled', '#7d8c94'),
    line: isDark ? 'rgba(255,255,255,0.2)' : read('--color-line', '#dfe6e9'),
    surface: isDark ? findSurface(container) : read('--color-surface', '#fff'),
    hover: isDark ? 'rgba(255,255,255,0.1)' : 'rgba(22,37,43,0.05)',
    brand,
    colors: [brand, ...(isDark ? drawnColors.map(toLight) : drawnColors)],
    // Removes characters that would break the attribute into which exported charts write the font.
    font: read('--font-family', 'system-ui, sans-serif').replace(/["'<>&]/g, ''),
  };
}

/** Has the browser calculate a colour, since design tokens may be mixed from other colours. */
function resolveColor(container: Element, color: string) {
  const probe = document.createElement('span');
  probe.style.color = color;
  container.append(probe);
  const resolved = getComputedStyle(probe).color;
  probe.remove();
  // Converts mixed colours, whose notation the charting library doesn't know.
  return readColor(resolved) ?? color;
}

function findSurface(element: Element | null): string {
  if (!element) return '#16252b';
  const { backgroundColor } = getComputedStyle(element);
  const isClear = backgroundColor === 'transparent' || backgroundColor.endsWith(', 0)');
  return isClear ? findSurface(element.parentElement) : (readColor(backgroundColor) ?? '#16252b');
}
