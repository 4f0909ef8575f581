import { localize } from '@tovu/i18n';
import type { Chart } from '../../charts/Chart';
import { drawForPaper } from '../../charts/cards/drawForPaper';
import { findChart } from '../../charts/liveCharts';
import { printElement } from '../../core/dom/printUtils';
import { PIVOT_CHART_TYPES } from '../contract/chartRecords';
import type { PrintedTable } from '../contract/writtenTable';
import { CHART_PRINT_KIND } from '../rules/chartTypes';
import { EXPLORE_CONSTANTS } from '../rules/exploreConstants';
import { PRINTED_TABLE_STYLES, toTableMarkup } from './toTableMarkup';
import './ExplorePrintService.css';
import './texts';

/** What "data-chart-name" of a printed card says: whether it shows a table, cards or a chart. */
const { GRID } = EXPLORE_CONSTANTS.EXPLORE_VIEW_TYPES;
const { KPI } = PIVOT_CHART_TYPES;

const CARD_SELECTOR = '[data-print="true"]';

/** Prints copies of what the explorer shows. */
export const ExplorePrintService = {
  /**
   * All cards in an element, in their order. The explorer's own table comes as a whole, since the page
   * has only its lines in sight.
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
    print([isTableFirst && showTable(table, pageTitle), ...blocks]);
  },

  /** The one chart or set of cards in an element. */
  async printChart(selector: string, chart: Chart | undefined, kind: string) {
    const card = document.querySelector<HTMLElement>(selector);
    if (card) print([await copyContent(card, kind, { chart })]);
  },

  printTable(table: PrintedTable, title: string) {
    print([showTable(table, title)]);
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

/** Nothing for what has nothing to show. */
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

/** With styles of its own, which don't reach the page. */
function showTable(table: PrintedTable, text: string) {
  const block = document.createElement('div');
  block.className = 'c-explore-print m-table';
  const holder = document.createElement('div');
  // All texts in it are escaped.
  holder.attachShadow({
    mode: 'open',
  }).innerHTML = `<style>${PRINTED_TABLE_STYLES}table{font-size:${getFontSize(table)}px}</style>${toTableMarkup(table)}`;
  block.append(createTitle(text), holder);
  return block;
}

const FONT_SIZE = 14;
const MIN_FONT_SIZE = 5;
/** That many columns fit on a page in the usual size. */
const USUAL_COLUMNS = 8;

/** Wide tables are printed smaller. */
function getFontSize({ heads }: PrintedTable) {
  const columns = (heads[0] ?? []).reduce((sum, { columnSpan = 1 }) => sum + columnSpan, 0);
  const fitting = Math.round((FONT_SIZE * USUAL_COLUMNS) / Math.max(columns, 1));
  return Math.min(FONT_SIZE, Math.max(MIN_FONT_SIZE, fitting));
}
