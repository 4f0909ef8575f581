import type { Chart } from '../Chart';
import './drawForPaper.css';

/** In px, about the width of a page, so that texts keep their size on paper. */
export const PAPER_WIDTH = 700;

export interface PrintedChart {
  chart: Chart;
  title?: Element;
}

/** A chart in its current state below its title, for printing. */
export async function drawForPaper({ chart, title }: PrintedChart) {
  const block = document.createElement('div');
  block.className = 'printable-chart';
  const picture = document.createElement('div');
  picture.className = 'printable-chart__image';
  if (title) block.append(title);
  block.append(picture);
  try {
    const svg = await chart.toSvg({ width: PAPER_WIDTH, height: chart.chartHeight });
    picture.append(await toImage(svg).catch(() => toDrawing(svg)));
  } catch (error) {
    // A chart that can't be drawn doesn't keep the others from being printed.
    console.error(error);
  }
  return block;
}

async function toImage(svg: string) {
  const image = new Image();
  const bytes = Array.from(new TextEncoder().encode(svg), (byte) => String.fromCharCode(byte));
  image.src = `data:image/svg+xml;base64,${btoa(bytes.join(''))}`;
  image.alt = '';
  await image.decode();
  return image;
}

/** Inserts the SVG itself, for pages that don't allow images with data URLs. */
const toDrawing = (svg: string) =>
  document.importNode(new DOMParser().parseFromString(svg, 'image/svg+xml').documentElement, true);
