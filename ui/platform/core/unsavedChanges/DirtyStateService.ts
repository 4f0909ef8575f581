import { Observer } from '../collections/Observer';
import { DirtyStatePlugin, type PositiveDirtyAction } from './DirtyStatePlugin';

const DIRTY_STATE_CHANGE = 'DIRTY_STATE_CHANGE';

export interface DirtyState {
  isDirty: boolean;
  /** Holds one action, when there is something better to do than to discard. */
  positiveDirtyActions: [PositiveDirtyAction] | null;
  positiveCheckPattern?: string;
}

const CLEAN: DirtyState = { isDirty: false, positiveDirtyActions: null };
type Scope = Set<DirtyStatePlugin>;

/** Knows whether anything on the page, or in the popup on top of it, holds unsaved changes. */
export class DirtyStateServiceClass {
  readonly POSITIVE_CHEK_PATTERN = { PRIMARY_DISCARD: 'PRIMARY_DISCARD' } as const;

  /** The page's scope, then one for each open popup. */
  private scopes: [Scope, ...Scope[]] = [new Set()];
  /** The content of a closing popup goes after its scope. */
  private readonly dropped = new WeakSet<DirtyStatePlugin>();
  private overall = CLEAN;
  private latest = CLEAN;
  private readonly observer = new Observer({ events: [DIRTY_STATE_CHANGE] });

  get isDirty() {
    return this.overall.isDirty;
  }
  set isDirty(_: boolean) {
    throw new Error('Not supported!');
  }

  get isLatestDirty() {
    return this.latest.isDirty;
  }
  set isLatestDirty(_: boolean) {
    throw new Error('Not supported!');
  }

  /** The state of the whole page, or that of the given plugins alone. */
  getIsDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    return plugins.length ? getState(this.listPlugins(), plugins) : this.overall;
  }

  /** The same for the latest scope. */
  getIsLatestDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    return plugins.length ? getState([...this.getLatestScope()], plugins) : this.latest;
  }

  onDirtyStateChange(listener: (isDirty: boolean) => void) {
    this.observer.subscribe(DIRTY_STATE_CHANGE, listener);
  }

  offDirtyStateChange(listener: (isDirty: boolean) => void) {
    this.observer.unsubscribe(DIRTY_STATE_CHANGE, listener);
  }

  registerPlugin({ pluginToReplace }: { pluginToReplace?: DirtyStatePlugin } = {}) {
    return this.register({ pluginToReplace });
  }

  /** For a plugin that can save before the page is left. It decides alone whether the page is dirty. */
  registerPositiveCheckPlugin({
    onDirtyActionCallback,
    positiveCheckPattern,
    pluginToReplace,
  }: {
    onDirtyActionCallback: PositiveDirtyAction;
    positiveCheckPattern?: string;
    pluginToReplace?: DirtyStatePlugin;
  }) {
    if (!onDirtyActionCallback) {
      throw new Error('[registerPositiveCheckPlugin] onDirtyActionCallback is required.');
    }
    const positiveDirtyAction = onDirtyActionCallback;
    return this.register({ pluginToReplace, positiveDirtyAction, positiveCheckPattern });
  }

  /**
   * Opens a scope, which takes the plugins that register from now on. Returns what drops this very
   * scope, whichever others have opened since.
   */
  createScope() {
    const scope: Scope = new Set();
    this.scopes.push(scope);
    this.recalculate();
    return () => this.dropScope(scope);
  }

  /** The page's own scope stays. */
  removeLatestScope() {
    this.dropScope(this.getLatestScope());
  }

  /** For a popup that has saved its changes and is about to close. */
  forceCleanLatestScope() {
    for (const plugin of this.getLatestScope()) plugin.setDirty(false);
    this.recalculate();
  }

  private dropScope(scope: Scope) {
    const [page, ...others] = this.scopes;
    if (scope === page) return;
    for (const plugin of scope) this.dropped.add(plugin);
    this.scopes = [page, ...others.filter((other) => other !== scope)];
    this.recalculate();
  }

  private register({
    pluginToReplace,
    ...positive
  }: {
    pluginToReplace?: DirtyStatePlugin;
    positiveDirtyAction?: PositiveDirtyAction;
    positiveCheckPattern?: string;
  }) {
    const plugin = new DirtyStatePlugin({
      ...positive,
      onChange: () => this.recalculate(),
      onUnRegister: () => this.unRegister(plugin),
    });
    const scope = pluginToReplace && this.findScope(pluginToReplace);
    if (scope) {
      scope.delete(pluginToReplace);
    } else if (pluginToReplace) {
      console.warn(
        '[DirtyStatePluginsList] Unable to find pluginToReplace, probably it has been already unregistered',
      );
    }
    (scope ?? this.getLatestScope()).add(plugin);
    this.recalculate();
    return plugin;
  }

  private unRegister(plugin: DirtyStatePlugin) {
    const scope = this.findScope(plugin);
    if (!scope && !this.dropped.delete(plugin)) {
      console.warn("Unable to unregister plugin, because it wasn't found in any scope");
    }
    scope?.delete(plugin);
    this.recalculate();
  }

  private findScope(plugin: DirtyStatePlugin) {
    return this.scopes.find((scope) => scope.has(plugin));
  }

  private getLatestScope(): Scope {
    return this.scopes.at(-1) ?? this.scopes[0];
  }

  private listPlugins() {
    return this.scopes.flatMap((scope) => [...scope]);
  }

  private recalculate() {
    const wasDirty = this.isDirty;
    this.latest = getState([...this.getLatestScope()]);
    this.overall = getState(this.listPlugins());
    if (this.isDirty !== wasDirty) this.observer.publish(DIRTY_STATE_CHANGE, this.isDirty);
  }
}

function getState(
  plugins: readonly DirtyStatePlugin[],
  filter: readonly DirtyStatePlugin[] = [],
): DirtyState {
  for (const plugin of plugins) {
    const action = plugin.getPositiveDirtyAction();
    if (typeof action !== 'function') continue;
    return {
      isDirty: plugin.isDirty(),
      positiveDirtyActions: [action],
      positiveCheckPattern: plugin.getPositiveCheckPattern(),
    };
  }
  const asked = filter.length ? plugins.filter((plugin) => filter.includes(plugin)) : plugins;
  return { isDirty: asked.some((plugin) => plugin.isDirty()), positiveDirtyActions: null };
}

export const DirtyStateService = new DirtyStateServiceClass();
