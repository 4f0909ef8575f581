import { FederatedBundleRef } from '../loaders/bundleRefs';
import { isObject } from '../objects/objectUtils';
import {
  FederatedConverterRef,
  FederatedExtraColumnSettingsFormRef,
  FederatedHRActionRef,
  FederatedLayoutRef,
  FederatedMarketplaceProductRef,
  FederatedQuickLinkActionRef,
} from './extensionRefs';
import { FederatedSkeletonRef, type Skeleton, type SkeletonRecord } from './skeletonRefs';
import { FederatedWidgetRef, type Widget } from './widgetRefs';

/** The paths of extensions, such as report layouts, in a module that another team deploys, by name. */
type Paths = Record<string, string | { path: string }>;

/** A module that another team builds and deploys, with its additions to the client, such as pages. */
export interface ManifestModule {
  name: string;
  version?: string;
  routes?: { baseUrl: string; view: string; skeleton?: Skeleton }[];
  reports?: { converters?: Paths; layouts?: Paths; extraColumnSettingsForms?: Paths };
  employeeQuickActions?: Paths;
  dashboards?: { widgets?: Record<string, Widget & { path: string }> };
  hrActions?: Paths;
  marketplaceProducts?: Paths;
}

type PathRef<Ref> = new (key: string, module: string, path: string, version?: string) => Ref;

/** Reads the configuration for `setup` from the page's JSON. `html` selects the element with the JSON. */
export function manifest({ html }: { html: string }) {
  const modules = readModules(document.querySelector(html)?.textContent);
  // If the page's JSON lists a module of another team several times, the last version applies.
  const versions = new Map(modules.map(({ name, version }) => [name, version]));

  function toRefs<Ref>(Ref: PathRef<Ref>, getPaths: (module: ManifestModule) => Paths | undefined) {
    return modules.flatMap((module) =>
      Object.entries(getPaths(module) ?? {}).flatMap(([key, entry]) => {
        const path = getPath(entry);
        return path ? [new Ref(key, module.name, path, versions.get(module.name))] : [];
      }),
    );
  }

  return {
    bundles: modules.flatMap((module) =>
      getRoutes(module).map(
        ({ baseUrl }) => new FederatedBundleRef(module.name, baseUrl, versions.get(module.name)),
      ),
    ),
    reports: {
      converters: toRefs(FederatedConverterRef, ({ reports }) => reports?.converters),
      layouts: toRefs(FederatedLayoutRef, ({ reports }) => reports?.layouts),
      extraColumnSettingsForms: toRefs(
        FederatedExtraColumnSettingsFormRef,
        ({ reports }) => reports?.extraColumnSettingsForms,
      ),
    },
    employeeQuickActions: toRefs(
      FederatedQuickLinkActionRef,
      (module) => module.employeeQuickActions,
    ),
    dashboards: {
      widgets: modules.flatMap(({ name: module, dashboards }) =>
        Object.entries(dashboards?.widgets ?? {})
          .filter(([, widget]) => getPath(widget))
          .map(
            ([name, widget]) =>
              new FederatedWidgetRef({ ...widget, name, module }, versions.get(module)),
          ),
      ),
    },
    hrActions: toRefs(FederatedHRActionRef, (module) => module.hrActions),
    marketplaceProducts: toRefs(
      FederatedMarketplaceProductRef,
      (module) => module.marketplaceProducts,
    ),
    skeleton: Object.assign({}, ...modules.flatMap(getSkeletons)) as SkeletonRecord,
  };
}

function readModules(text?: string | null): ManifestModule[] {
  try {
    const modules = JSON.parse(text || '[]');
    return Array.isArray(modules) ? modules.filter(isModule) : [];
  } catch {
    return [];
  }
}

function isModule(value: unknown): value is ManifestModule {
  return isObject(value) && typeof value.name === 'string';
}

// Lists a remote module's routes. Invalid ones are ignored, since other teams build the modules.

function getRoutes({ routes }: ManifestModule) {
  return Array.isArray(routes) ? routes.filter((route) => typeof route?.baseUrl === 'string') : [];
}

function getPath(entry: unknown) {
  const path = isObject(entry) ? entry.path : entry;
  return typeof path === 'string' ? path : undefined;
}

function getSkeletons(module: ManifestModule) {
  return getRoutes(module).map(({ baseUrl, view, skeleton }) =>
    new FederatedSkeletonRef(`${baseUrl}/${view}`, skeleton).toObject(),
  );
}
