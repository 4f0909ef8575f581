import { loadPart } from './loadPart';
import { loadRemoteModule, type ModuleRecord } from './loadRemoteModule';

/** Code that renders pages. The routes of its pages begin with the same path, such as "dashboard/home". */
export interface BundleRef {
  path: string;
  /** Resolves with the view that renders a page, or with `undefined` if the bundle doesn't contain it. */
  load: (view: string) => Promise<unknown>;
}

export class FederatedBundleRef implements BundleRef {
  constructor(
    readonly module: string,
    readonly path: string,
    readonly version?: string,
  ) {}

  async load(view: string) {
    const record = await loadRemoteModule(this.module, this.path, this.version);
    return record[view];
  }
}

/** Pages from the client's own build. The loader imports the modules that may contain a page's view. */
export class StaticBundleRef implements BundleRef {
  readonly path: string;

  constructor(
    path: string,
    private readonly loader: (view: string) => Promise<ModuleRecord>[],
  ) {
    this.path = path.replace('/app.js', '');
  }

  async load(view: string) {
    const records = await Promise.all(this.loader(view).map(loadPart));
    return records.find((record) => record[view])?.[view];
  }
}
