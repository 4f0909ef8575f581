interface SharedPackage {
  get: () => Promise<() => unknown>;
  /** Makes modules of other teams prefer the client's copy of the package to their own. */
  loaded: 1;
  from: string;
  eager: boolean;
}

/** The packages that modules of other teams take from the client, by name and version. */
export const sharedScope: Record<string, Record<string, SharedPackage>> = {};

/** Offers the client's own instance of a package to modules of other teams. */
export function sharePackage(name: string, version: string, load: () => Promise<unknown>) {
  const get = async () => {
    const instance = await load();
    return () => instance;
  };
  sharedScope[name] = { [version]: { get, loaded: 1, from: 'worvio', eager: false } };
}
