import type { HostUnloadOptions } from '../../../core/navigation/classicHost';

/** A page as the shell sees it. Remote modules bring such views too. */
export interface LoadableView {
  /** Draws the page into the feature element. */
  load(): unknown;
  /** Takes the page away; a rejection with "dirty_check" keeps it. */
  unload(options?: HostUnloadOptions): unknown;
}
