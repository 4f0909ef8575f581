/*
 * Keeps two HTML buttons for a chart and passes their clicks to the callbacks from the
 * constructor. Both are made once; `show` rewrites their texts and positions, then attaches just
 * those the state asks for. A click changes nothing here until the owner calls `show` again.
 */
import { localize } from '@tovu/i18n';
import type { ChartOptions } from '../ChartOptions';
import type { Box } from '../drawing/layout';
import { readColor } from '../model/colors';
import { readNumber } from '../model/values';
import '../texts';

interface ButtonActions {
  onResetZoom: () => void;
  onBack: () => void;
}

interface ButtonState {
  isZoomed: boolean;
  isDeep: boolean;
  plot: Box;
  width: number;
  drillUpButton?: NonNullable<ChartOptions['drilldown']>['drillUpButton'];
}

/** The buttons that reset a chart's zoom, and lead back from a drill-down. */
export class ChartButtons {
  readonly element = document.createElement('div');
  private readonly reset: HTMLButtonElement;
  private readonly back: HTMLButtonElement;

  constructor({ onResetZoom, onBack }: ButtonActions) {
    this.reset = makeButton('c-chart-button', onResetZoom);
    this.back = makeButton('c-chart-button m-back', onBack);
  }

  show({ isZoomed, isDeep, plot, width, drillUpButton }: ButtonState) {
    const { position, style } = drillUpButton ?? {};
    this.reset.textContent = localize('charts.resetZoom');
    // With a width of 600 and a plot 500 wide at left 50, `right` is 58px, which is 8px inside the
    // plot's edge.
    this.reset.style.cssText = `top:${plot.top + 8}px;right:${width - plot.left - plot.width + 8}px`;
    this.back.textContent = localize('core.back');
    const x = readNumber(position?.x) ?? 0;
    // A given `y` counts from the plot's top, while `x` counts from the container's left edge.
    const y = position ? plot.top + (readNumber(position.y) ?? 0) : 0;
    this.back.style.cssText = `left:${Math.max(x, 0)}px;top:${Math.max(y, 0)}px`;
    // Must follow `cssText`, which replaces all inline styles, including the color.
    this.back.style.color = readColor(style?.color) ?? '';
    const wanted = [isDeep && this.back, isZoomed && this.reset].filter(
      (button) => button !== false,
    );
    // Attaching the same buttons again would take the focus from them.
    const shown = [...this.element.children];
    if (shown.length === wanted.length && wanted.every((button, i) => button === shown[i])) return;
    this.element.replaceChildren(...wanted);
  }
}

function makeButton(className: string, onClick: () => void) {
  const button = document.createElement('button');
  button.type = 'button';
  button.className = className;
  button.addEventListener('click', onClick);
  return button;
}
