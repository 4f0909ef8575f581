/*
 * Passes clicks outside the popup's overlay on to one listener, which can be replaced at any time
 * without subscribing again.
 */
import { OutsideClickService } from '../../../core/dom/OutsideClickService';

/** Notifies a popup of clicks outside it. */
export class PopupOutsideClick {
  private handleClick: (event: MouseEvent) => void = () => {};
  private overlay?: Element;

  constructor(private readonly element: HTMLElement) {}

  onOutsideClick(listener: (event: MouseEvent) => void) {
    this.handleClick = listener;
  }

  subscribe() {
    const overlay = this.element.querySelector('._overlay') ?? undefined;
    // The same overlay keeps its subscription, while one that was replaced or removed is
    // unsubscribed before the new one is used.
    if (overlay === this.overlay) return;
    this.unSubscribe();
    this.overlay = overlay;
    if (overlay) OutsideClickService.subscribe(overlay, (event) => this.handleClick(event));
  }

  unSubscribe() {
    if (this.overlay) OutsideClickService.unsubscribe(this.overlay);
    this.overlay = undefined;
  }
}
