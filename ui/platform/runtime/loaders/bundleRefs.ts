import { loadPart } from './loadPart';
import { loadRemoteModule, type ModuleRecord } from './loadRemoteModule';

/** A bundle of views that share a path. */
export interface BundleRef {
  path: string;
  /** Resolves with the view of the given name, or with `undefined`. */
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

/** Views of the client's own build. The loader imports the modules that may contain a view. */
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
