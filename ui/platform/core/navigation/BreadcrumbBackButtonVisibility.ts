import { type Handler, Observer } from '../collections/Observer';

export const BACK_BUTTON_VISIBLITY_STATE = 'BACK_BUTTON_VISIBLITY_STATE';

/** Whether a back button is shown; the page that is open decides. */
export class VisibilityState {
  isBackButtonShown = true;
  private readonly observer: Observer;

  constructor(private readonly event = BACK_BUTTON_VISIBLITY_STATE) {
    this.observer = new Observer({ events: [event] });
  }

  publishVisibilityState(isShown = true) {
    if (isShown === this.isBackButtonShown) return;
    this.isBackButtonShown = isShown;
    this.observer.publish(this.event, isShown);
  }

  subscribe(event: string, handler: Handler) {
    this.observer.subscribe(event, handler);
  }

  unsubscribe(event: string, handler: Handler) {
    this.observer.unsubscribe(event, handler);
  }
}

export const BreadcrumbBackButtonVisibility = new VisibilityState();
