/*
 * Connects the `LoadView` event to a single `BundleLoader`, which gets each request together with
 * the number of retries.
 */
import { Event } from '../events/Event';
import { emitter } from '../events/emitter';
import { BundleLoader, type ViewRequest } from '../loaders/BundleLoader';
import type { BundleRef } from '../loaders/bundleRefs';

const RETRIES = 2;

/** Answers the questions for views. */
export class BundlesSetup {
  private readonly loader: BundleLoader;

  constructor(bundles: BundleRef[]) {
    this.loader = new BundleLoader(bundles);
  }

  /**
   * Must run once, since handlers add up in the emitter and can't be removed.
   */
  configure() {
    emitter.on(Event.LoadView, (request: ViewRequest) => {
      this.loader.handleLoadViewEvent(request, RETRIES);
    });
  }
}
