/*
 * Puts the parts of a configuration into effect: extensions and page bundles answer requests,
 * headers go into the shared `$headers` store, and skeletons are logged. `setup` first constructs
 * an object for each part that is present, then runs their `configure` methods in list order.
 * Requests for views go from the emitter to a `BundleLoader`, which settles them itself.
 */
import { Event } from '../events/Event';
import { emitter } from '../events/emitter';
import { BundleLoader, type ViewRequest } from '../loaders/BundleLoader';
import type { BundleRef } from '../loaders/bundleRefs';
import { newDebugger } from '../newDebugger';
import { $headers } from '../stores/headers';
import {
  DashboardSetup,
  EmployeeQuickActionsSetup,
  HRActionsSetup,
  MarketplaceProductsSetup,
  type NamedRef,
  PageLayoutsSetup,
  type ReportExtensions,
  ReportFrameworkSetup,
  type WidgetRef,
} from './registries';
import type { SkeletonRecord } from './skeletonRefs';

export interface SetupConfiguration {
  bundles?: BundleRef[];
  reports?: ReportExtensions;
  employeeQuickActions?: NamedRef[];
  dashboards?: { widgets?: WidgetRef[] };
  hrActions?: NamedRef[];
  pageLayouts?: NamedRef[];
  marketplaceProducts?: NamedRef[];
  skeleton?: SkeletonRecord;
  api?: { headers?: Record<string, string> };
}

/** Registers additions to the client, such as report layouts. Of each type, only the first call counts. */
export function setup({
  bundles,
  reports,
  employeeQuickActions,
  dashboards,
  hrActions,
  pageLayouts,
  marketplaceProducts,
  skeleton,
  api,
}: SetupConfiguration) {
  // A part left out leaves `undefined` in the list, which the loop skips, while an empty list is
  // truthy and still gets its registry. The constructors run before the first `configure`, so
  // errors about names are logged ahead of the registrations.
  const registries = [
    bundles && new BundlesSetup(bundles),
    reports && new ReportFrameworkSetup(reports),
    employeeQuickActions && new EmployeeQuickActionsSetup(employeeQuickActions),
    dashboards && new DashboardSetup(dashboards.widgets),
    hrActions && new HRActionsSetup(hrActions),
    pageLayouts && new PageLayoutsSetup(pageLayouts),
    marketplaceProducts && new MarketplaceProductsSetup(marketplaceProducts),
    skeleton && new SkeletonSetup(skeleton),
    api && new ApiSetup(api.headers),
  ];
  for (const registry of registries) registry?.configure();
}

/** Adds the headers that every request carries from now on. */
class ApiSetup {
  constructor(private readonly headers: Record<string, string> = {}) {}

  configure() {
    const debug = newDebugger('Setup::API');
    for (const [name, value] of Object.entries(this.headers)) {
      debug(`Setting header '${name}': '${value}'`);
    }
    // The new values come last, so they win: a call with just `Accept-Language: de-DE` replaces an
    // earlier `en-US` and keeps an earlier `X-Container`.
    $headers.set({ ...$headers.get(), ...this.headers });
  }
}

/**
 * Counts the tries after the first, so code that fails to load is requested up to three times,
 * with pauses of 1.5 seconds.
 */
const RETRIES = 2;

/** Responds to requests for the view that renders a page by loading it from a bundle of code. */
class BundlesSetup {
  private readonly loader: BundleLoader;

  constructor(bundles: BundleRef[]) {
    this.loader = new BundleLoader(bundles);
  }

  configure() {
    emitter.on(Event.LoadView, (request: ViewRequest) => {
      // The promise isn't awaited, since the loader reports the result through the request's own
      // `resolve` and `reject`.
      this.loader.handleLoadViewEvent(request, RETRIES);
    });
  }
}

/** Only logs which skeletons exist, since the hosting page renders them. */
class SkeletonSetup {
  constructor(private readonly skeletons: SkeletonRecord) {}

  configure() {
    const debug = newDebugger('Setup::Skeleton');
    let count = 0;
    for (const [key, { skeleton }] of Object.entries(this.skeletons)) {
      // A route without a skeleton still has an entry, since `toObject` writes its key with
      // `undefined`.
      if (!skeleton) {
        debug(`✖ No skeleton found for key '${key}'`);
        continue;
      }
      count += 1;
      debug(
        `✔ Registering skeleton '${key}' with variant '${skeleton.variant}' (customSkeletonHide=${skeleton.customSkeletonHide})`,
      );
    }
    debug(`✔ ${count} skeleton${count === 1 ? '' : 's'} registered`);
  }
}
