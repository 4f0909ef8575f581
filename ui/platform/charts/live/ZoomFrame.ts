import type { Box } from '../drawing/layout';
import { LEAST_DRAG, type Stretch } from './zoomRanges';

interface FrameActions {
  /** The plot's area, or `undefined` while the chart can't be zoomed. */
  getRoom: () => Box | undefined;
  /** Whether a drag moves the plot instead of marking an area. */
  isMoving: (event: PointerEvent) => boolean;
  onZoom: (stretch: Stretch) => void;
  onMoveStart: () => void;
  onMove: (shift: [number, number]) => void;
}

/** The frame that the user draws over the plot with a mouse to zoom in. Touches scroll the page. */
export class ZoomFrame {
  readonly element = document.createElement('div');
  private start?: { x: number; y: number; isMoving: boolean };
  /** Whether the mouse was dragged. The click event at the end of a drag has to be ignored. */
  hasDragged = false;

  constructor(
    private readonly surface: HTMLElement,
    private readonly actions: FrameActions,
  ) {
    this.element.className = 'c-chart-zoom-frame';
    this.element.hidden = true;
    surface.addEventListener('pointerdown', this.begin);
    surface.addEventListener('pointermove', this.draw);
    surface.addEventListener('pointerup', this.end);
    surface.addEventListener('pointercancel', this.cancel);
  }

  private begin = (event: PointerEvent) => {
    this.hasDragged = false;
    const room = this.actions.getRoom();
    if (!room || event.pointerType === 'touch' || event.button !== 0) return;
    const { x, y } = this.getPlace(event);
    const isInside =
      x >= room.left && x <= room.left + room.width && y >= room.top && y <= room.top + room.height;
    if (!isInside) return;
    this.start = { x, y, isMoving: this.actions.isMoving(event) };
    if (this.start.isMoving) this.actions.onMoveStart();
  };

  private draw = (event: PointerEvent) => {
    if (!this.start) return;
    const { x, y } = this.getPlace(event);
    const shift: [number, number] = [x - this.start.x, y - this.start.y];
    if (!this.hasDragged && Math.max(...shift.map(Math.abs)) < LEAST_DRAG) return;
    if (!this.hasDragged) this.surface.setPointerCapture(event.pointerId);
    this.hasDragged = true;
    this.surface.classList.add('m-dragged');
    if (this.start.isMoving) {
      this.actions.onMove(shift);
      return;
    }
    const { left, top, right, bottom } = this.getStretch(x, y);
    this.element.hidden = false;
    this.element.style.cssText = `left:${left}px;top:${top}px;width:${right - left}px;height:${bottom - top}px`;
  };

  private end = (event: PointerEvent) => {
    const { x, y } = this.getPlace(event);
    const isFrame = this.start && !this.start.isMoving && this.hasDragged;
    const stretch = this.getStretch(x, y);
    this.cancel();
    if (isFrame) this.actions.onZoom(stretch);
  };

  private cancel = () => {
    this.start = undefined;
    this.surface.classList.remove('m-dragged');
    this.element.hidden = true;
  };

  private getPlace({ clientX, clientY }: PointerEvent) {
    const { left, top } = this.surface.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  }

  private getStretch(x: number, y: number): Stretch {
    const { left = 0, top = 0, width = 0, height = 0 } = this.actions.getRoom() ?? {};
    const { x: startX, y: startY } = this.start ?? { x, y };
    const cut = (value: number, from: number, size: number) =>
      Math.min(Math.max(value, from), from + size);
    const [x1, x2] = [startX, cut(x, left, width)].sort((a, b) => a - b) as [number, number];
    const [y1, y2] = [startY, cut(y, top, height)].sort((a, b) => a - b) as [number, number];
    // A mostly horizontal drag takes the plot's whole height, a mostly vertical one its whole width.
    const isFlat = y2 - y1 < Math.max(2 * LEAST_DRAG, (x2 - x1) / 3);
    const isSteep = !isFlat && x2 - x1 < (y2 - y1) / 3;
    return {
      left: isSteep ? left : x1,
      right: isSteep ? left + width : x2,
      top: isFlat ? top : y1,
      bottom: isFlat ? top + height : y2,
    };
  }
}
