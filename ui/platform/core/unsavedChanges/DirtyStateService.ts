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

/** What the plugins of the page, or of one popup, have in common. */
export type DirtyScope = Set<DirtyStatePlugin>;

/** Knows whether anything on the page, or in the popup on top of it, holds unsaved changes. */
export class DirtyStateServiceClass {
  readonly POSITIVE_CHEK_PATTERN = { PRIMARY_DISCARD: 'PRIMARY_DISCARD' } as const;

  readonly pageScope: DirtyScope = new Set();
  /** The page's scope, then one for each open popup. */
  private scopes: readonly DirtyScope[] = [this.pageScope];
  /** The scope of a popup that is being asked whether it may close. */
  private judged?: DirtyScope;
  /** The content of a closing popup goes after its scope. */
  private readonly dropped = new WeakSet<DirtyStatePlugin>();
  private overall = CLEAN;
  private readonly observer = new Observer({ events: [DIRTY_STATE_CHANGE] });

  get isDirty() {
    return this.overall.isDirty;
  }
  set isDirty(_: boolean) {
    throw new Error('Not supported!');
  }

  get isLatestDirty() {
    return this.getIsLatestDirty().isDirty;
  }
  set isLatestDirty(_: boolean) {
    throw new Error('Not supported!');
  }

  /** The state of the whole page, or that of the given plugins alone. */
  getIsDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    return plugins.length ? getState(this.listPlugins(), plugins) : this.overall;
  }

  /** The same for the latest scope, or for that of the popup that is being asked. */
  getIsLatestDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    return getState([...(this.judged ?? this.getLatestScope())], plugins);
  }

  /** Asks a popup whether it may close, which is judged by its own scope, whatever lies above it. */
  judgeBy<Answer>(scope: DirtyScope | undefined, ask: () => Answer): Answer {
    this.judged = scope;
    try {
      return ask();
    } finally {
      this.judged = undefined;
    }
  }

  onDirtyStateChange(listener: (isDirty: boolean) => void) {
    this.observer.subscribe(DIRTY_STATE_CHANGE, listener);
  }

  offDirtyStateChange(listener: (isDirty: boolean) => void) {
    this.observer.unsubscribe(DIRTY_STATE_CHANGE, listener);
  }

  /** Without a scope the plugin enters the latest, which is right for what has just opened. */
  registerPlugin(options: { pluginToReplace?: DirtyStatePlugin; scope?: DirtyScope } = {}) {
    return this.register(options);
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

  /** Opens a scope, which takes the plugins that register from now on. */
  createScope() {
    const scope: DirtyScope = new Set();
    this.scopes = [...this.scopes, scope];
    return scope;
  }

  removeLatestScope() {
    this.dropScope(this.getLatestScope());
  }

  /** For a popup that has saved its changes and is about to close. */
  forceCleanLatestScope() {
    for (const plugin of this.getLatestScope()) plugin.setDirty(false);
    this.recalculate();
  }

  /** Takes this very scope away, whichever others have opened since. The page's own stays. */
  dropScope(scope: DirtyScope) {
    if (scope === this.pageScope) return;
    for (const plugin of scope) this.dropped.add(plugin);
    this.scopes = this.scopes.filter((other) => other !== scope);
    this.recalculate();
  }

  private register({
    pluginToReplace,
    scope = this.getLatestScope(),
    ...positive
  }: {
    pluginToReplace?: DirtyStatePlugin;
    scope?: DirtyScope;
    positiveDirtyAction?: PositiveDirtyAction;
    positiveCheckPattern?: string;
  }) {
    const plugin = new DirtyStatePlugin({
      ...positive,
      onChange: () => this.recalculate(),
      onUnRegister: () => this.unRegister(plugin),
    });
    const scopeOfReplaced = pluginToReplace && this.findScope(pluginToReplace);
    if (scopeOfReplaced) {
      scopeOfReplaced.delete(pluginToReplace);
    } else if (pluginToReplace) {
      console.warn(
        '[DirtyStatePluginsList] Unable to find pluginToReplace, probably it has been already unregistered',
      );
    }
    const place = scopeOfReplaced ?? scope;
    // The popup may be on its way out.
    (this.scopes.includes(place) ? place : this.dropped).add(plugin);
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

  private getLatestScope() {
    return this.scopes.at(-1) ?? this.pageScope;
  }

  private listPlugins() {
    return this.scopes.flatMap((scope) => [...scope]);
  }

  private recalculate() {
    const wasDirty = this.isDirty;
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
