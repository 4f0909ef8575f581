import { saveFile } from '../../services/files/saveFile';
import { PIVOT_CHART_TYPES, type PivotChartType } from '../contract/chartRecords';
import type { PrintedTable } from '../contract/writtenTable';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { captureElement } from './captureElement';
import { collectStyles } from './collectStyles';
import { copyInSight } from './copyInSight';
import { createOwnPage } from './ownPage';
import { PRINTED_TABLE_STYLES, toTableMarkup } from './toTableMarkup';

/** The class names of KPI cards, whose styles are exported. Charts contain their own styles. */
const KPI_CLASSES = ['c-kpi', 'c-card', 'c-featured-content', 'u-visually-hidden'];

/** Exported pages always show a threshold's label, but not its buttons, which wouldn't work there. */
const THRESHOLD_STYLES =
  '.c-threshold-title>div{display:flex!important}' +
  '.c-threshold-title__close_button_wrapper,.c-threshold-title__info_button_wrapper{display:none!important}';

const KPI_IMAGE = { width: 1000, margin: 40, background: '#f8f8f8' };

interface ElementExport {
  /** The file's name with its extension. */
  filename?: string;
  selector: string;
  mimeType?: string;
  /** Needed only if the element's class names don't contain the chart type. */
  type?: PivotChartType;
}

/** Saves a chart or cards as a page that opens without the client. */
export async function exportElementAsHtml({
  filename = 'html_element.html',
  selector,
  mimeType,
  type,
}: ElementExport) {
  const element = document.querySelector<HTMLElement>(selector);
  if (!element) return;
  const copy = element.cloneNode(true) as HTMLElement;
  const kind = type ?? findType(copy);
  const isKpi = kind === PIVOT_CHART_TYPES.KPI;
  if (!isKpi) {
    // A drawn chart fills its element, whose size depends on the page. The copy needs a fixed size.
    const { offsetWidth: width, offsetHeight: height } = element;
    Object.assign(copy.style, {
      position: 'relative',
      inset: 'auto',
      width: `${width}px`,
      height: `${height}px`,
    });
    for (const control of copy.querySelectorAll('.c-chart-tip,.c-chart-button')) control.remove();
  }
  const hasThreshold = kind && PIVOT_CHART_TYPE_CONFIG[kind].thresholdConfig?.thresholdDisplay;
  const page = await createOwnPage({
    title: filename.replace(/\.html$/, ''),
    body: copy.outerHTML,
    styles: `${isKpi ? collectStyles(KPI_CLASSES) : ''}${hasThreshold ? THRESHOLD_STYLES : ''}`,
    source: element,
    mimeType,
  });
  await saveFile(page, filename);
}

const findType = ({ className }: Element) =>
  Object.values(PIVOT_CHART_TYPES).find((type) => className.includes(type));

/** Saves a whole table as a page that opens without the client. */
export async function exportTableAsHtml(table: PrintedTable, name: string) {
  const page = await createOwnPage({
    title: name,
    body: await toTableMarkup(table),
    styles: PRINTED_TABLE_STYLES,
  });
  await saveFile(page, `${name}.html`);
}

/** Saves the visible part of a long table as an image. */
export async function exportTableAsPng(box: HTMLElement, table: HTMLTableElement, name: string) {
  const copy = copyInSight(box, table);
  try {
    await saveFile(await captureElement(copy), `${name}.png`);
  } finally {
    copy.remove();
  }
}

/** Saves KPI cards as an image. They are laid out again in the width of a page. */
export async function exportKpiAsPng(selector: string, name = 'chart') {
  const cards = document.querySelector(`${selector} .c-kpi-chart`);
  if (!cards) return;
  const { width, margin, background } = KPI_IMAGE;
  const place = document.createElement('div');
  place.inert = true;
  place.style.cssText = 'position:fixed;left:-9999px;top:0';
  const copy = document.createElement('div');
  copy.style.cssText = `width:${width}px;padding:${margin}px;background:${background}`;
  copy.append(...Array.from(cards.children, (child) => child.cloneNode(true)));
  for (const body of copy.querySelectorAll<HTMLElement>('.c-card__body')) {
    body.style.boxShadow = 'none';
  }
  place.append(copy);
  // The image shows copies of the KPI cards. Next to the originals, they have the same colours.
  cards.append(place);
  try {
    const picture = await captureElement(copy, { backgroundColor: background });
    await saveFile(picture, `${name}.png`);
  } finally {
    place.remove();
  }
}

/** The maximum height of a table's image, in px. Browsers can't draw images that are much higher. */
const HIGHEST_GRID = 5000;

/** Saves the numbers behind a chart as an image. If the table is too high, only its visible part. */
export async function exportGridAsPng(chartId: number | string, name = 'Grid') {
  const place = `#exploreChartTable[data-id="${CSS.escape(String(chartId))}"]`;
  const box = document.querySelector<HTMLElement>(place);
  const table = box?.querySelector('table');
  if (!box || !table) return;
  if (table.offsetHeight > HIGHEST_GRID) await exportTableAsPng(box, table, name);
  else await saveFile(await captureElement(table), `${name}.png`);
}
