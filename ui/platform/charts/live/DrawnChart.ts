import { localize } from '@tovu/i18n';
import type { Chart, ExportOptions } from '../Chart';
import type { ChartOptions, PlotLineOptions } from '../ChartOptions';
import { getColorScale } from '../drawing/cellColors';
import { placePlotLines } from '../drawing/drawGraphics';
import { getAddedHeight, getLegendLength, listLegendEntries } from '../drawing/drawLegend';
import { drawScene } from '../drawing/drawScene';
import { findPoint } from '../drawing/drawTip';
import { getAxisTitle, layOut } from '../drawing/layout';
import { type Drawing, startDrawing } from '../drawing/library';
import { type Look, readLook } from '../drawing/look';
import { placeLabel } from '../drawing/placeLabel';
import type { Scene } from '../drawing/Scene';
import { getAmountWriter, getPointsName, listParts, writePlace } from '../drawing/writeTip';
import { CHART_INDEX, removeChart } from '../liveCharts';
import {
  type AxisModel,
  type ChartModel,
  type ChartState,
  type Extremes,
  getAxisKey,
  isKnownKind,
  type PointModel,
} from '../model/ChartModel';
import { openLevel } from '../model/drillDown';
import { canPress, getClickHandler } from '../model/kindOptions';
import { listTable } from '../model/listTable';
import { mergeOptions } from '../model/mergeOptions';
import { type AxisActions, readChart } from '../model/readChart';
import { isRecord, readNumber, toList } from '../model/values';
import '../texts';
import { ChartButtons } from './ChartButtons';
import { ChartLegend } from './ChartLegend';
import { type CellPlace, ChartTable } from './ChartTable';
import { writeFontFaces } from './exportFont';
import { toPicture } from './toPicture';
import { ZoomFrame } from './ZoomFrame';
import { findRanges, moveRanges } from './zoomRanges';
import './DrawnChart.css';

const OTHER_HEIGHT = 400;
const OTHER_WIDTH = 600;
/** The height of the line with the chart's back button, in px. Touch screens have larger buttons. */
const getHeadRoom = () => (matchMedia('(pointer: coarse)').matches ? 52 : 36);

/** What the chart shows: its own options, or a deeper level behind one of its points. */
interface Level {
  options: ChartOptions;
  state: ChartState;
  lines: Map<string, PlotLineOptions[]>;
  axes: Map<string, AxisActions>;
}

const toLevel = (options: ChartOptions): Level => ({
  options: { ...options, xAxis: copyAxes(options.xAxis), yAxis: copyAxes(options.yAxis) },
  state: { shown: new Map(), extremes: new Map(), zoom: new Map() },
  lines: new Map(),
  axes: new Map(),
});

/**
 * Callers write notes and ticks to the options of an axis, even if the chart's options have none. Thanks to
 * the copy, other charts that are drawn from the same options or defaults stay as they are.
 */
function copyAxes(axes: ChartOptions['xAxis']) {
  if (isRecord(axes)) return { ...axes };
  const list = toList(axes).map((axis) => (isRecord(axis) ? { ...axis } : axis));
  return list.length > 0 ? list : [{}];
}

interface SceneRequest {
  width: number;
  height: number;
  look: Look;
  isExport?: boolean;
  /** The title of an exported chart. */
  title?: string;
}

interface DrawOptions {
  isAnimated?: boolean;
  /** Whether drawing triggers no events. A `render` handler that sets the caption would call itself. */
  isSilent?: boolean;
}

/** A chart in an element. It stores what the user changes, and draws itself again after each change. */
export class DrawnChart implements Chart {
  private levels: [Level, ...Level[]];
  private scene?: Scene;
  private drawing?: Drawing;
  private readonly host = document.createElement('div');
  private readonly labels = document.createElement('div');
  private readonly table: ChartTable;
  private readonly legend: ChartLegend;
  private readonly buttons: ChartButtons;
  private readonly frame: ZoomFrame;
  private readonly observer: ResizeObserver;
  private fixedSize?: { width: number; height: number };
  private hasOwnHeight = false;
  private isDestroyed = false;
  private lastTouched?: PointModel;
  private isTouched = false;
  /** The ranges that the axes show without a zoom. */
  private fullRanges = new Map<string, Extremes>();

  constructor(
    readonly index: number,
    readonly container: HTMLElement,
    options: ChartOptions,
    focused?: CellPlace,
  ) {
    this.levels = [toLevel(options)];
    this.table = new ChartTable({
      onFocus: this.showTip,
      onBlur: this.hideTip,
      onPress: (point) => {
        this.toggleSlice(point);
        this.press(point);
      },
    });
    this.legend = new ChartLegend(this.toggleEntry);
    this.buttons = new ChartButtons({ onResetZoom: this.resetZoom, onBack: this.goBack });
    this.frame = new ZoomFrame(this.host, {
      getRoom: () => (this.model?.options.chart?.zoomType ? this.layout : undefined),
      isMoving: this.isMoving,
      onZoom: this.zoom,
      onMoveStart: () => {
        this.moveStart = new Map(this.level.state.zoom);
      },
      onMove: this.move,
    });
    this.host.style.cssText = 'position:absolute;inset:0';
    this.host.setAttribute('aria-hidden', 'true');
    this.labels.className = 'c-chart-labels';
    this.host.addEventListener('pointerdown', ({ pointerType }) => {
      this.isTouched = pointerType === 'touch';
      // Removes the listener of the last touch, which is still there if `touchend` never arrived.
      this.host.removeEventListener('touchend', this.hideTip);
    });
    // A finger that scrolls past the chart hides the tooltip once the touch ends.
    this.host.addEventListener('pointercancel', () =>
      this.host.addEventListener('touchend', this.hideTip, { once: true }),
    );

    container.setAttribute(CHART_INDEX, String(index));
    if (getComputedStyle(container).position === 'static') container.style.position = 'relative';
    container.replaceChildren(
      this.host,
      this.frame.element,
      this.labels,
      this.buttons.element,
      this.table.element,
      this.legend.element,
    );
    this.hasOwnHeight = container.clientHeight > 0;
    this.giveHeight();
    this.draw();
    this.table.focus(focused);
    this.observer = new ResizeObserver(() => {
      const isNew =
        container.clientWidth !== this.chartWidth || container.clientHeight !== this.chartHeight;
      if (!this.fixedSize && isNew) this.draw({ isAnimated: false });
    });
    this.observer.observe(container);
  }

  private get level() {
    return this.levels.at(-1) ?? this.levels[0];
  }

  private get model() {
    return this.scene?.model;
  }

  private get layout() {
    return this.scene?.layout.plot;
  }

  get options() {
    return this.level.options;
  }

  get series() {
    return this.model?.series ?? [];
  }

  get xAxis() {
    return this.model?.xAxis ?? [];
  }

  get yAxis() {
    return this.model?.yAxis ?? [];
  }

  get types() {
    return [...new Set(this.series.map(({ type }) => type))];
  }

  get plotLeft() {
    return this.layout?.left ?? 0;
  }

  get plotTop() {
    return this.layout?.top ?? 0;
  }

  get plotWidth() {
    return this.layout?.width ?? 0;
  }

  get plotHeight() {
    return this.layout?.height ?? 0;
  }

  get chartWidth() {
    return this.scene?.layout.width ?? 0;
  }

  get chartHeight() {
    return this.scene?.layout.height ?? 0;
  }

  get focusedPlace() {
    return this.table.focusedPlace;
  }

  update(options: ChartOptions) {
    this.level.options = mergeOptions(this.level.options, options);
    this.giveHeight();
    this.draw();
  }

  setSize(width: number, height: number) {
    this.fixedSize = { width, height };
    this.draw({ isAnimated: false });
  }

  refit() {
    this.fixedSize = undefined;
    if (!this.hasOwnHeight) this.container.style.height = '';
    // The element may have got or lost a height of its own, for example at the end of a full screen.
    this.hasOwnHeight = this.container.clientHeight > 0;
    this.giveHeight();
    this.draw({ isAnimated: false });
  }

  setCaption(text: string | null) {
    // Draws nothing if the caption is the same, as mostly when a `render` handler sets it again.
    if (text === (this.level.options.caption?.text ?? null)) return;
    this.level.options = mergeOptions(this.level.options, { caption: { text } });
    this.draw({ isAnimated: false, isSilent: true });
  }

  destroy() {
    if (this.isDestroyed) return;
    this.isDestroyed = true;
    this.observer.disconnect();
    this.drawing?.dispose();
    this.drawing = undefined;
    removeChart(this);
    this.container.removeAttribute(CHART_INDEX);
    if (!this.hasOwnHeight) this.container.style.height = '';
    this.container.replaceChildren();
  }

  async toSvg(options?: ExportOptions) {
    return (await this.toDrawing(options)).svg;
  }

  async toPng(options?: ExportOptions) {
    const { svg, width, height } = await this.toDrawing(options);
    return toPicture(svg, width, height);
  }

  /** An exported chart can be higher than requested, since its legend shows all names. */
  private async toDrawing(options: ExportOptions = {}) {
    const look = readLook(this.container, true);
    const size = this.getExportSize(options);
    const scene = this.buildScene({ ...size, look, title: options.title, isExport: true });
    const { width, height } = scene.layout;
    const drawing = startDrawing(null, width, height);
    try {
      // An exported chart has no buttons, so a plot line's label contains the texts of its buttons instead.
      const lines = scene.lines.map((placed) => {
        const text = placed.line.label?.element?.textContent?.trim();
        return text ? { ...placed, line: { ...placed.line, label: { text } } } : placed;
      });
      drawing.setOption(drawScene({ ...scene, lines }, false));
      const svg = drawing.renderToSVGString();
      const fonts = await writeFontFaces(svg);
      return { svg: svg.replace(/>/, () => `><style>${fonts}</style>`), width, height };
    } finally {
      drawing.dispose();
    }
  }

  /** The size of an exported chart. Hidden charts have no size yet, but they can be printed. */
  private getExportSize({ width, height }: ExportOptions) {
    return {
      width: width || this.chartWidth || OTHER_WIDTH,
      height: height || this.chartHeight || this.wantedHeight,
    };
  }

  private get wantedHeight() {
    return readNumber(this.options.chart?.height) ?? OTHER_HEIGHT;
  }

  /** Sets the height from the chart's options if the element has no height of its own. */
  private giveHeight() {
    if (!this.hasOwnHeight) this.container.style.height = `${this.wantedHeight}px`;
  }

  private draw({ isAnimated = true, isSilent = false }: DrawOptions = {}) {
    const { clientWidth, clientHeight } = this.container;
    const { width, height } = this.fixedSize ?? { width: clientWidth, height: clientHeight };
    if (this.isDestroyed || width === 0 || height === 0) return;
    const isFirst = !this.drawing;
    const scene = this.buildScene({ width, height, look: readLook(this.container) });
    this.scene = scene;
    if (this.level.state.zoom.size === 0) this.fullRanges = readRanges(scene);

    this.drawing ??= this.start(width, height);
    if (this.drawing.getWidth() !== width || this.drawing.getHeight() !== height) {
      this.drawing.resize({ width, height });
    }
    // Thanks to the `viewBox`, a printed chart adapts to its width on paper.
    this.host.querySelector('svg')?.setAttribute('viewBox', `0 0 ${width} ${height}`);
    const wantsAnimation = isAnimated && this.options.chart?.animation !== false;
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (scene.model.series.every(({ type }) => isKnownKind(type))) {
      this.drawing.setOption(drawScene(scene, wantsAnimation && !isCalm), { notMerge: true });
    } else {
      // Clears a chart that can't be drawn, since its table is shown instead.
      this.drawing.clear();
    }
    this.placeLabels(scene);
    this.fillTable(scene.model);
    this.legend.show(scene);
    this.buttons.show({
      isZoomed: this.level.state.zoom.size > 0,
      isDeep: this.levels.length > 1,
      plot: scene.layout.plot,
      width,
      drillUpButton: this.options.drilldown?.drillUpButton,
    });
    if (isSilent) return;
    const { load, render } = this.options.chart?.events ?? {};
    if (isFirst) call(load, this);
    call(render, this);
  }

  private buildScene({ width, height, look, isExport, title }: SceneRequest): Scene {
    const { options, state, lines } = this.level;
    const model = readChart(options, {
      state,
      width,
      height,
      colors: look.colors,
      isDark: look.isDark,
      getAxis: isExport ? this.makeAxis : this.getAxis,
    });
    const hasStrip =
      Boolean(options.colorAxis) && options.legend?.enabled !== false && getColorScale(model, look);
    const hasButton = this.levels.length > 1 && !isExport;
    const legendGrowth = isExport ? getAddedHeight({ chart: this, model, look }, width) : 0;
    const layout = layOut({
      chart: this,
      model,
      look,
      width,
      height: height + legendGrowth,
      legendGrowth,
      exportTitle: title,
      hasLegend: listLegendEntries(model).length > 0 || Boolean(hasStrip),
      legendLength: getLegendLength({ chart: this, model, look }),
      headRoom: hasButton && !options.drilldown?.drillUpButton?.position ? getHeadRoom() : 0,
    });
    const getAdded = (axis: AxisModel) => lines.get(getAxisKey(axis)) ?? [];
    const placed = placePlotLines({ model, layout }, getAdded);
    return { chart: this, model, layout, look, lines: placed, isPicture: isExport };
  }

  private start(width: number, height: number) {
    const drawing = startDrawing(this.host, width, height);
    drawing.on('click', (target) => {
      const point = this.model && findPoint(this.model, target);
      if (!point || this.frame.hasDragged) return;
      // The first tap on a point only shows its tooltip, as hovering does with a mouse.
      const isFirstTap = this.isTouched && this.lastTouched?.options !== point.options;
      this.lastTouched = point;
      if (!isFirstTap) this.press(point);
    });
    drawing.on('legendselectchanged', (event) => {
      const { name, selected } = event as { name: string; selected: Record<string, boolean> };
      this.toggleEntry(name, selected[name] === true);
    });
    return drawing;
  }

  private toggleEntry = (id: string, isOn: boolean) => {
    this.level.state.shown.set(id, isOn);
    this.draw();
  };

  /** Moves a slice out of its pie or back, as a click on the slice does. */
  private toggleSlice(point: PointModel) {
    const { type } = point.series;
    if (type === 'pie')
      this.drawing?.dispatchAction({ type: 'toggleSelect', ...this.toTarget(point) });
  }

  private toTarget({ series, index }: PointModel) {
    const drawn = this.series.filter(({ type }) => isKnownKind(type));
    return {
      seriesIndex: drawn.findIndex((one) => one.index === series.index),
      dataIndex: index,
    };
  }

  private press = (point: PointModel) => {
    if (!this.model) return;
    getClickHandler(this.model, point.series)?.({ chart: this, series: point.series, point });
    const options = openLevel(this.options, point);
    if (!options || this.isDestroyed) return;
    this.levels.push(toLevel(options));
    this.draw();
    call(options.chart?.events?.drilldown, this);
  };

  private goBack = () => {
    if (this.levels.length > 1) this.levels.pop();
    this.drawWithoutButton();
  };

  /**
   * Draws the chart after a click on "Back" or "Reset zoom". The button may disappear, so its keyboard focus
   * moves to the first value.
   */
  private drawWithoutButton() {
    const hadFocus = this.buttons.element.querySelector(':focus-visible') !== null;
    this.draw();
    if (hadFocus) this.table.focus({ row: 0, column: 0 });
  }

  private showTip = (point: PointModel) => {
    this.drawing?.dispatchAction({ type: 'showTip', ...this.toTarget(point) });
  };

  private hideTip = () => {
    this.drawing?.dispatchAction({ type: 'hideTip' });
    this.drawing?.dispatchAction({ type: 'updateAxisPointer', currTrigger: 'leave' });
  };

  private getAxis = (key: string) => {
    const { axes } = this.level;
    const axis = axes.get(key) ?? this.makeAxis(key);
    axes.set(key, axis);
    return axis;
  };

  private makeAxis = (key: string): AxisActions => ({
    setExtremes: (min, max) => {
      this.level.state.extremes.set(key, { min, max });
      this.draw();
    },
    addPlotLine: (line) => {
      const lines = this.level.lines.get(key) ?? [];
      const others = lines.filter(({ id }) => id === undefined || id !== line.id);
      this.level.lines.set(key, [...others, line]);
      this.draw({ isAnimated: false });
    },
  });

  private isMoving = (event: PointerEvent) => {
    const { panning, panKey = 'ctrl' } = this.options.chart ?? {};
    const isOn = typeof panning === 'object' ? panning.enabled !== false : panning;
    return Boolean(isOn) && this.level.state.zoom.size > 0 && event[`${panKey}Key`];
  };

  private moveStart = new Map<string, Extremes>();

  private move = (shift: [number, number]) => {
    if (!this.scene) return;
    const { layout, model } = this.scene;
    this.level.state.zoom = moveRanges(layout, model, this.moveStart, this.fullRanges, shift);
    this.draw({ isAnimated: false });
  };

  private zoom = (stretch: Parameters<typeof findRanges>[2]) => {
    if (!this.scene) return;
    const ranges = findRanges(this.scene.model, this.scene.layout, stretch);
    for (const [key, range] of ranges) this.level.state.zoom.set(key, range);
    this.draw();
  };

  private resetZoom = () => {
    this.level.state.zoom.clear();
    this.drawWithoutButton();
  };

  /** Places labels that contain buttons. They stand beside their plot line, in front of the drawing. */
  private placeLabels({ lines, layout }: Scene) {
    const placed = lines.flatMap((line) => {
      const { element } = line.line.label ?? {};
      return element ? [{ line, element }] : [];
    });
    const elements = placed.map(({ element }) => element);
    const isSame =
      elements.length === this.labels.childElementCount &&
      elements.every((element, i) => element === this.labels.children[i]);
    // Inserting the elements again would take the focus from their buttons.
    if (!isSame) this.labels.replaceChildren(...elements);
    for (const { line, element } of placed) {
      element.style.position = 'absolute';
      Object.assign(element.style, placeLabel(line, layout, element));
    }
  }

  private fillTable(model: ChartModel) {
    const { title, caption } = model.options;
    const [axis] = model.xAxis;
    const [first] = model.series;
    const pointsName = first && getPointsName(model, first);
    // The title of a value axis describes the points' values, not their names.
    const axisTitle = axis && axis.type !== 'value' && getAxisTitle(axis);
    const names = {
      name: pointsName || axisTitle || localize('charts.name'),
      value: localize('charts.value'),
    };
    // In a card, the chart's title stands in the card and not in the drawing.
    const cardTitle = this.container.closest('.c-chart-card')?.querySelector('[data-chart-title]');
    const texts = [title?.text || cardTitle?.textContent, caption?.text].filter(Boolean).join('. ');
    const writers = new Map(model.series.map((one) => [one, getAmountWriter(model, one)]));
    const pressed = new Set(model.series.filter((one) => canPress(model, one)));
    this.table.show({
      title: texts || localize('charts.unnamedChart'),
      table: listTable(
        model.series,
        names,
        (point) => writePlace(model, point) || point.key,
        (point) => listParts(this, model, point),
      ),
      write: (point) => writers.get(point.series)?.(point) ?? '',
      canPress: (point) => pressed.has(point.series),
      isVisible: model.series.some(({ type }) => !isKnownKind(type)),
    });
  }
}

/** Options from the service may have texts in place of event handlers. */
const call = (handler: ((chart: Chart) => void) | undefined, chart: Chart) =>
  typeof handler === 'function' && handler(chart);

const readRanges = ({ layout }: Scene) =>
  new Map(
    [...layout.axes.keys()].map((axis) => [getAxisKey(axis), { min: axis.min, max: axis.max }]),
  );
