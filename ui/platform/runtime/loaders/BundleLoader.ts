import type { AskRequest } from '../events/ask';
import { newDebugger } from '../newDebugger';
import type { BundleRef } from './bundleRefs';
import { getErrorMessage, isLoadFailure } from './isLoadFailure';

/** A request for the view that renders a page, by the view path of its route and by its name. */
export type ViewRequest = AskRequest<{ path: string; view: string }>;

const RETRY_PAUSE = 1500;

const debug = newDebugger('Platform::BundleLoader');

/** Finds the views that render pages, in the bundles of the client and of other teams. */
export class BundleLoader {
  constructor(private readonly bundles: BundleRef[]) {}

  /** Responds to a request for a view. Code that fails to load is requested up to `retriesLeft` more times. */
  async handleLoadViewEvent(request: ViewRequest, retriesLeft: number): Promise<void> {
    const { path, view } = request.payload;
    debug(`📦 Loading '${path}' to open '${view}'`);
    const reject = (reason: string) =>
      request.reject({
        key: 'VIEW_NOT_FOUND',
        message: `View #${path}/${view} was not found.${reason}`,
      });
    try {
      const found = await this.loadView(request.payload);
      if (found) request.resolve(found);
      else reject('');
    } catch (error) {
      if (retriesLeft > 0 && isLoadFailure(error)) {
        await new Promise((resolve) => setTimeout(resolve, RETRY_PAUSE));
        return this.handleLoadViewEvent(request, retriesLeft - 1);
      }
      reject(` Stack message: ${getErrorMessage(error)}`);
    }
  }

  /** Returns the first view with this name in the page bundles that belong to the path. */
  async loadView({ path, view }: ViewRequest['payload']) {
    for (const bundle of this.findBundlesByPath(path)) {
      const found = await bundle.load(view);
      if (found) return found;
    }
    return undefined;
  }

  findBundlesByPath(path: string) {
    return this.bundles.filter((bundle) => bundle.path === path);
  }
}
