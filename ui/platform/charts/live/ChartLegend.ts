/*
 * Mirrors the chart's legend entries as toggle buttons that stay visually hidden until one gets
 * the focus. `show` fills the buttons and stores the style for the visible state, which `place`
 * applies on `focusin`. A click reports the opposite of the entry's state, and the new state
 * appears with the next `show`.
 */
import { localize } from '@tovu/i18n';
import { rovingFocusKeyDown } from '../../core/dom/rovingFocus';
import { listLegendEntries, writeEntry } from '../drawing/drawLegend';
import type { Scene } from '../drawing/Scene';
import { HIDDEN } from './ChartTable';
import '../texts';

/** The legend for keyboard and screen readers. While it has the focus, it covers the drawn legend. */
export class ChartLegend {
  readonly element = document.createElement('div');
  private style = '';

  constructor(private readonly onToggle: (id: string, isOn: boolean) => void) {
    this.element.className = 'c-chart-legend';
    this.element.setAttribute('role', 'group');
    this.element.style.cssText = HIDDEN;
    this.element.addEventListener('keydown', (event) =>
      rovingFocusKeyDown({ event, ref: { current: this.element } }),
    );
    this.element.addEventListener('focusin', this.place);
    this.element.addEventListener('focusout', ({ relatedTarget }) => {
      // `focusout` also bubbles up when the focus moves between two buttons, so the legend hides
      // only if the focus leaves the group or goes nowhere (`null`).
      if (!this.element.contains(relatedTarget as Node | null)) {
        this.element.style.cssText = HIDDEN;
      }
    });
  }

  show({ chart, model, layout, look }: Scene) {
    const entries = listLegendEntries(model);
    this.element.hidden = entries.length === 0;
    this.element.setAttribute('aria-label', localize('charts.legend'));
    this.style = `top:${layout.legendTop}px;background:${look.surface};color:${look.ink}`;
    const focused = this.buttons.indexOf(document.activeElement as HTMLButtonElement);
    // Buttons are added or removed at the end and otherwise reused, so that a focused button keeps
    // its focus when a toggle draws the chart again.
    while (this.buttons.length > entries.length) this.element.lastChild?.remove();
    while (this.buttons.length < entries.length) this.element.append(makeButton());
    for (const [index, button] of this.buttons.entries()) {
      const entry = entries[index];
      if (!entry) continue;
      const { id, isOn, series, point } = entry;
      button.textContent = writeEntry(chart, model, entry);
      button.ariaPressed = String(isOn);
      // Without a focused button, `focused` is -1 and the first button becomes the tab stop.
      button.tabIndex = index === Math.max(focused, 0) ? 0 : -1;
      button.style.setProperty('--entry-color', (point ?? series).color);
      // Assigning `onclick` replaces the handler of the last `show`; added listeners would pile up
      // and toggle with old states.
      button.onclick = () => this.onToggle(id, !isOn);
    }
  }

  private get buttons() {
    return [...this.element.children] as HTMLButtonElement[];
  }

  private place = ({ target }: FocusEvent) => {
    for (const button of this.buttons) button.tabIndex = button === target ? 0 : -1;
    this.element.style.cssText = this.style;
  };
}

function makeButton() {
  const button = document.createElement('button');
  button.type = 'button';
  return button;
}
