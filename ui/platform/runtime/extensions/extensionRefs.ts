/*
 * Describes extensions by a display name and a `load` method, so that a registry can find and load
 * them without knowing where their code is. Static references call a function they were given;
 * federated ones pass a module, path and version to `loadRemoteModule`. The classes in between add
 * a `name` or a `type` and build the display name from it, and the exported classes at the end
 * give each kind of extension its own name.
 */
import { loadRemoteModule } from '../loaders/loadRemoteModule';

/**
 * May return the code itself or a promise of it.
 */
type Loader = () => unknown;

/** An addition to the client, such as a layout for reports. Its code is loaded when it is requested. */
export interface ExtensionRef {
  /** The extension's name in debug messages. */
  displayName: string;
  /**
   * Creating a reference loads nothing; the work starts with this call.
   */
  load: () => Promise<unknown>;
}

/** An extension whose code is passed to `setup`. */
export class StaticExtensionRef implements ExtensionRef {
  constructor(
    readonly displayName: string,
    private readonly loader: Loader,
  ) {}

  /**
   * Being async, it turns a thrown error into a rejection and waits for a promise that `loader`
   * returns.
   */
  async load() {
    return this.loader();
  }
}

/** An extension from a module that another team builds and deploys. */
export class FederatedExtensionRef implements ExtensionRef {
  constructor(
    readonly displayName: string,
    readonly module: string,
    readonly path: string,
    readonly version?: string,
  ) {}

  load(): Promise<unknown> {
    return loadRemoteModule(this.module, this.path, this.version);
  }
}

/**
 * `name` stays a field of its own, so that lookups needn't take it out of the display name.
 */
class NamedStaticRef extends StaticExtensionRef {
  constructor(
    readonly name: string,
    loader: Loader,
  ) {
    super(`<no-module> | ${name}`, loader);
  }
}

/**
 * Like `NamedStaticRef`, but identified by a `type`.
 */
class TypedStaticRef extends StaticExtensionRef {
  constructor(
    readonly type: string,
    loader: Loader,
  ) {
    super(`<no-module> | ${type}`, loader);
  }
}

/**
 * The module `shop` and the name `cart` give the display name `shop | cart`.
 */
class NamedFederatedRef extends FederatedExtensionRef {
  constructor(
    readonly name: string,
    module: string,
    path: string,
    version?: string,
  ) {
    super(`${module} | ${name}`, module, path, version);
  }
}

class TypedFederatedRef extends FederatedExtensionRef {
  constructor(
    readonly type: string,
    module: string,
    path: string,
    version?: string,
  ) {
    super(`${module} | ${type}`, module, path, version);
  }
}

/**
 * These classes add no members, so TypeScript accepts one in place of another with the same base.
 * Just the class name tells them apart.
 */
export class StaticConverterRef extends NamedStaticRef {}
export class StaticLayoutRef extends TypedStaticRef {}
export class StaticExtraColumnSettingsFormsRef extends TypedStaticRef {}
export class StaticEmployeeQuickLinkActionsRef extends NamedStaticRef {}
export class StaticHRActionsRef extends NamedStaticRef {}
export class StaticPageLayoutsRef extends NamedStaticRef {}

/**
 * These take the module and path after the name or type, and the version last, which may be left
 * out.
 */
export class FederatedConverterRef extends NamedFederatedRef {}
export class FederatedLayoutRef extends TypedFederatedRef {}
export class FederatedExtraColumnSettingsFormRef extends TypedFederatedRef {}
export class FederatedQuickLinkActionRef extends NamedFederatedRef {}
export class FederatedHRActionRef extends NamedFederatedRef {}
export class FederatedMarketplaceProductRef extends NamedFederatedRef {}
