import type { HostUnloadOptions } from '../../../core/navigation/classicHost';

/** A page that the client can load and unload. Client parts of other teams provide such pages, too. */
export interface LoadableView {
  /** Renders the page into the layout. */
  load(): unknown;
  /** Removes the page. The page stays if this rejects with "dirty_check". */
  unload(options?: HostUnloadOptions): unknown;
}
