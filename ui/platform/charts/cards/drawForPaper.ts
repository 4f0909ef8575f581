import type { Chart } from '../Chart';
import './drawForPaper.css';

/** As wide as a page, so that texts keep their size on paper. */
export const PAPER_WIDTH = 700;

export interface PrintedChart {
  chart: Chart;
  title?: Element;
}

/** A chart as it is now, below its title. */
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
    // The others are printed all the same.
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

/** Some pages may not show pictures that come with their address. */
const toDrawing = (svg: string) =>
  document.importNode(new DOMParser().parseFromString(svg, 'image/svg+xml').documentElement, true);
