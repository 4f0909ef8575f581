/*
 * Feeds one observable value with the current page, from messages in a classic host and from the
 * router elsewhere. The value is undefined until `start` has run, and in a classic host until the
 * first message comes.
 */
import { ObservableValue } from '../../../core/collections/ObservableValue';
import { classicHost } from '../../../core/navigation/classicHost';
import { Router } from '../../../core/router/Router';
import { onClassicMessage } from './classicMessages';

type PageListener = (page?: string, previous?: string) => void;

/** Tracks the page that the user is on: the client's route, or the address of a classic page. */
class CurrentPageTrackerClass {
  private readonly page = new ObservableValue<string | undefined>(undefined);
  private isStarted = false;

  start() {
    // A second call would register the page source again.
    if (this.isStarted) return;
    this.isStarted = true;
    if (classicHost.isInClassicHost()) {
      onClassicMessage('MSG_HCM_CURRENT_PAGE_LINK', ({ blendedUrl }) => this.page.next(blendedUrl));
      return;
    }
    const follow = () => this.page.next(Router.getFullPath());
    // Takes the present route at once, as `routeChange` is registered afterwards for later moves.
    follow();
    Router.routeChange(follow);
  }

  getPage() {
    return this.page.value;
  }

  subscribe(listener: PageListener) {
    return this.page.subscribe(listener);
  }

  unsubscribe(listener: PageListener) {
    this.page.unsubscribe(listener);
  }
}

export const CurrentPageTracker = new CurrentPageTrackerClass();
