import type { Page } from '@playwright/test';

/** Lists elements that the keyboard reaches, but whose focus ring is hardly visible. */
export async function findFaintRings(page: Page): Promise<string[]> {
  // Presses a key, since browsers show all focus rings only to users of the keyboard.
  await page.keyboard.press('Tab');
  return page.evaluate(() => {
    type Color = number[];
    const canvas = document.createElement('canvas').getContext('2d', { willReadFrequently: true });

    /** Mixes colours that lie above each other. The lowest comes first. */
    function mix(colors: readonly string[]): Color {
      if (!canvas) return [];
      canvas.clearRect(0, 0, 1, 1);
      for (const color of colors) {
        canvas.fillStyle = color;
        canvas.fillRect(0, 0, 1, 1);
      }
      return [...canvas.getImageData(0, 0, 1, 1).data];
    }

    const getLuminance = ([red = 0, green = 0, blue = 0]: Color) => {
      const [r = 0, g = 0, b = 0] = [red, green, blue].map((channel) =>
        channel > 10 ? ((channel / 255 + 0.055) / 1.055) ** 2.4 : channel / 255 / 12.92,
      );
      return 0.2126 * r + 0.7152 * g + 0.0722 * b;
    };

    function listSurfaces(
      [x, y]: readonly [number, number],
      isBeside: (element: Element) => boolean,
    ) {
      const colors: string[] = [];
      for (const element of document.elementsFromPoint(x, y).filter(isBeside)) {
        const { backgroundColor } = getComputedStyle(element);
        colors.unshift(backgroundColor);
        if (mix([backgroundColor])[3] === 255) return colors;
      }
      return undefined;
    }

    /** The best contrast at the four sides of the focus ring, as far as they are within the window. */
    function getContrast(element: Element) {
      const { outlineColor, outlineOffset, outlineWidth } = getComputedStyle(element);
      const offset = Number.parseFloat(outlineOffset);
      // How far a point right beside the focus ring is from the element's edge, in px. The point is within
      // the element if the ring is, and otherwise outside.
      const gap = offset < 0 ? offset - 1 : offset + Number.parseFloat(outlineWidth) + 1;
      const { left, right, top, bottom } = element.getBoundingClientRect();
      const [x, y] = [(left + right) / 2, (top + bottom) / 2];
      const points = [
        [left - gap, y],
        [right + gap, y],
        [x, top - gap],
        [x, bottom + gap],
      ] as const;
      const contrasts = points.flatMap((point) => {
        const surfaces = listSurfaces(point, (other) => offset < 0 || !element.contains(other));
        if (!surfaces) return [];
        const ring = getLuminance(mix([...surfaces, outlineColor]));
        const around = getLuminance(mix(surfaces));
        return (Math.max(ring, around) + 0.05) / (Math.min(ring, around) + 0.05);
      });
      return contrasts.length > 0 ? Math.max(...contrasts) : 21;
    }

    const hasRing = (element: Element) => getComputedStyle(element).outlineStyle === 'solid';
    const hasHalo = (element: Element) =>
      getComputedStyle(element).boxShadow.includes('0px 0px 0px 3px');

    const reachable = [
      ...document.querySelectorAll<HTMLElement>(
        '.gallery__surface :is(a, button, input, select, textarea, summary, [tabindex])',
      ),
    ].filter(
      // Leaves out dialogs, which get the focus only for screen readers.
      (element) => element.tabIndex >= 0 && element.checkVisibility() && element.role !== 'dialog',
    );
    return reachable.slice(0, 80).flatMap((element) => {
      element.focus();
      if (document.activeElement !== element) return [];
      const around = [element, element.nextElementSibling ?? element];
      for (let parent = element.parentElement; parent && around.length < 7; ) {
        around.push(parent);
        parent = parent.parentElement;
      }
      if (around.some(hasHalo)) return [];
      const marked = around.find(hasRing);
      const contrast = marked ? getContrast(marked) : 0;
      if (contrast >= 3) return [];
      return `focus ${contrast.toFixed(1)}:1 on ${element.outerHTML.slice(0, 160)}`;
    });
  });
}
