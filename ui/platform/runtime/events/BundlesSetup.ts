/*
 * Passes each `LoadView` event to one shared `BundleLoader`, with the number of retries.
 */
import { BundleLoader, type ViewRequest } from '../loaders/BundleLoader';
import type { BundleRef } from '../loaders/bundleRefs';
import { Event } from './Event';
import { emitter } from './emitter';

const RETRIES = 2;

/** Answers the questions for views. */
export class BundlesSetup {
  private readonly loader: BundleLoader;

  constructor(bundles: BundleRef[]) {
    this.loader = new BundleLoader(bundles);
  }

  /**
   * Call this once: the emitter keeps every handler, so a second call would handle each request
   * twice.
   */
  configure() {
    emitter.on(Event.LoadView, (request: ViewRequest) => {
      this.loader.handleLoadViewEvent(request, RETRIES);
    });
  }
}
