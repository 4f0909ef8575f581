import { localize } from '@tovu/i18n';
import type { Chart } from '../../charts/Chart';
import { drawForPaper, PAPER_WIDTH } from '../../charts/cards/drawForPaper';
import { findChart } from '../../charts/liveCharts';
import { printElement } from '../../core/dom/printUtils';
import { PIVOT_CHART_TYPES } from '../contract/chartRecords';
import type { PrintedTable } from '../contract/writtenTable';
import { CHART_PRINT_KIND } from '../rules/chartTypes';
import { EXPLORE_CONSTANTS } from '../rules/exploreConstants';
import { PRINTED_TABLE_STYLES, toTableMarkup } from './toTableMarkup';
import './ExplorePrintService.css';
import './texts';

/** The values of "data-chart-name" for cards that show a table, or KPI cards. */
const { GRID } = EXPLORE_CONSTANTS.EXPLORE_VIEW_TYPES;
const { KPI } = PIVOT_CHART_TYPES;

const CARD_SELECTOR = '[data-print="true"]';

/** Prints copies of the pivot explorer's table and charts. */
export const ExplorePrintService = {
  /**
   * Prints all cards in an element that show a table, a chart or key figures, in their order. The pivot
   * explorer's main table is passed as `table`, since the page contains only its visible rows.
   */
  async printALl(root: Element, reportTitle = '', table?: PrintedTable) {
    const pageTitle = localize('reports.insightExplorerTitle', [reportTitle]);
    const [first, ...others] = root.querySelectorAll<HTMLElement>(CARD_SELECTOR);
    if (!first) return;
    const isTableFirst = table && first.dataset.chartName === GRID;
    const cards = isTableFirst ? others : [first, ...others];
    const blocks = await Promise.all(
      cards.map((card) => copyCard(card, readCardTitle(card) ?? pageTitle)),
    );
    print([isTableFirst && (await showTable(table, pageTitle)), ...blocks]);
  },

  /** Prints the only chart, or the KPI cards, in an element. */
  async printChart(selector: string, chart: Chart | undefined, kind: string) {
    const card = document.querySelector<HTMLElement>(selector);
    if (card) print([await copyContent(card, kind, { chart })]);
  },

  async printTable(table: PrintedTable, title: string) {
    print([await showTable(table, title)]);
  },
};

function print(blocks: readonly (Element | false | undefined)[]) {
  const printed = blocks.filter((block) => block instanceof Element);
  if (!printed.length) return;
  const printingArea = document.createElement('div');
  printingArea.append(...printed);
  printElement({ printingArea });
}

const readCardTitle = (card: Element) =>
  card.querySelector('[data-chart-title]')?.getAttribute('title') || undefined;

async function copyCard(card: HTMLElement, text: string) {
  const title = createTitle(text);
  return copyContent(card, card.dataset.chartName, { chart: findChart(card), title });
}

/** `undefined` if the card has no content to print. */
async function copyContent(
  card: HTMLElement,
  kind: string | undefined,
  { chart, title }: { chart?: Chart; title?: Element },
) {
  if (kind === CHART_PRINT_KIND) return chart && drawForPaper({ chart, title });
  const content =
    kind === KPI
      ? card.querySelector('.c-kpi-chart')
      : kind === GRID && card.querySelector('.c-chart-card__body > div');
  if (!content) return undefined;
  const block = document.createElement('div');
  block.className = kind === KPI ? 'c-explore-print m-kpi' : 'c-explore-print';
  if (title) block.append(title);
  block.append(content.cloneNode(true));
  return block;
}

function createTitle(text: string) {
  const title = document.createElement('h2');
  title.dataset.chartTitle = '';
  title.textContent = text;
  return title;
}

/** A shadow root keeps the table's styles apart from the page. */
async function showTable(table: PrintedTable, text: string) {
  const block = document.createElement('div');
  block.className = 'c-explore-print m-table';
  const holder = document.createElement('div');
  const root = holder.attachShadow({ mode: 'open' });
  // This markup is safe, since all texts in it are escaped.
  root.innerHTML = `<style>${PRINTED_TABLE_STYLES}</style>${await toTableMarkup(table)}`;
  fitToPaper(root);
  block.append(createTitle(text), holder);
  return block;
}

const FONT_SIZE = 14;
/** Text in a smaller font would be unreadable. */
const MIN_FONT_SIZE = 5;

/** Enough rows to measure the width of a table. */
const MEASURED_LINES = 200;

/** A table that is too wide for a page gets a smaller font. */
function fitToPaper(root: ShadowRoot) {
  const table = root.querySelector('table');
  if (!table) return;
  const place = document.createElement('div');
  place.className = 'u-outside-viewport';
  place.style.width = `${PAPER_WIDTH}px`;
  const copy = place.attachShadow({ mode: 'open' });
  copy.innerHTML = `<style>${PRINTED_TABLE_STYLES}</style><table></table>`;
  const lines = [...table.rows];
  // Measures the first and the last lines, since the totals at the end have the longest numbers.
  const measured = new Set([...lines.slice(0, MEASURED_LINES), ...lines.slice(-MEASURED_LINES)]);
  copy.querySelector('table')?.append(...[...measured].map((line) => line.cloneNode(true)));
  document.body.append(place);
  const width = copy.querySelector('table')?.offsetWidth || PAPER_WIDTH;
  place.remove();
  const fitting = Math.floor((FONT_SIZE * PAPER_WIDTH) / width);
  table.style.fontSize = `${Math.min(FONT_SIZE, Math.max(MIN_FONT_SIZE, fitting))}px`;
}
