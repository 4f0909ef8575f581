/*
 * Holds whether the back button is shown, which it is at first, and publishes the new value only
 * when it differs from the last one, so pages may repeat their call freely.
 */
import { type Handler, Observer } from '../events/Observer';

export const BACK_BUTTON_VISIBLITY_STATE = 'BACK_BUTTON_VISIBLITY_STATE';

/** Whether the breadcrumb shows its back button; the page that is open decides. */
export class BackButtonVisibility {
  isBackButtonShown = true;
  private readonly observer = new Observer({ events: [BACK_BUTTON_VISIBLITY_STATE] });

  publishVisibilityState(isShown = true) {
    if (isShown === this.isBackButtonShown) return;
    // Set before publishing, so that a handler that reads the field finds the new value.
    this.isBackButtonShown = isShown;
    this.observer.publish(BACK_BUTTON_VISIBLITY_STATE, isShown);
  }

  subscribe(event: string, handler: Handler) {
    this.observer.subscribe(event, handler);
  }

  unsubscribe(event: string, handler: Handler) {
    this.observer.unsubscribe(event, handler);
  }
}

export const BreadcrumbBackButtonVisibility = new BackButtonVisibility();
