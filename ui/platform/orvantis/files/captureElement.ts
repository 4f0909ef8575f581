import { writeFontFaces } from '../../charts/live/exportFont';
import { loadPart } from '../../runtime/loaders/loadPart';

interface CaptureOptions {
  backgroundColor?: string;
  /** Pixels of the image for each CSS pixel. 2 looks sharp on dense screens and on paper. */
  scale?: number;
}

/** An image of an element. Scrolled content is drawn from its beginning. */
export async function captureElement(
  element: HTMLElement,
  { backgroundColor = '#fff', scale = 2 }: CaptureOptions = {},
) {
  const [{ domToBlob }, cssText] = await Promise.all([
    loadPart(import('modern-screenshot')),
    writeFontFaces(element.textContent ?? ''),
  ]);
  return domToBlob(element, {
    width: element.offsetWidth,
    height: element.offsetHeight,
    backgroundColor,
    scale,
    font: { cssText },
  });
}
