import { localize } from '@tovu/i18n';
import { Observer } from '../collections/Observer';
import { classicHost } from '../navigation/classicHost';
import { Router } from '../router/Router';
import '../navigation/texts';

export const BACK_BUTTON_EVENTS = {
  /** Published with whether the back button is enabled. */
  BACK_BUTTON_STATE_CHANGE: 'BACK_BUTTON_STATE_CHANGE',
} as const;

/** What the back button does on a page that no link has led to: opens a route, or calls a function. */
export type BackFallback = string | (() => unknown);

/** Goes back, if possible: in the history of the classic site around the client, or else the client's. */
export class BackButtonServiceClass extends Observer {
  private isEnabledByHost = false;
  private fallback?: BackFallback;

  constructor() {
    super({ events: Object.values(BACK_BUTTON_EVENTS) });
  }

  start() {
    classicHost.onBackState(({ enabled }) => {
      this.isEnabledByHost = enabled;
      this.publishState(enabled);
    });
    Router.routeChange(() => this.publishState(this.isBackButtonEnabled));
  }

  get isBackButtonEnabled() {
    return classicHost.isInClassicHost() ? this.isEnabledByHost : this.isActive();
  }

  isActive() {
    return !Router.isFirstScreen();
  }

  goBack(isIgnoreLinked = false) {
    if (classicHost.isInClassicHost()) {
      classicHost.goBack();
    } else if (!isIgnoreLinked && Router.getStateProperty('isLinked')) {
      Router.back();
    } else if (typeof this.fallback === 'function') {
      this.fallback();
    } else if (this.fallback) {
      Router.navigate(this.fallback, { isLinked: false });
    } else {
      console.warn('Back fallback has not been provided. Using Router.back()');
      Router.back();
    }
  }

  /** The label that the linking page gave, or a general one. */
  getBackButtonLabel() {
    return Router.getStateProperty('backButtonLabel') || localize('core.backToList');
  }

  /** Sets what the back button does on a page that no link has led to. A later call replaces it. */
  registerFallback(fallback: BackFallback) {
    this.fallback = fallback;
  }

  clearFallback() {
    this.fallback = undefined;
  }

  private publishState(isEnabled: boolean) {
    this.publish(BACK_BUTTON_EVENTS.BACK_BUTTON_STATE_CHANGE, isEnabled);
  }
}

export const BackButtonService = new BackButtonServiceClass();
