import { isPromise } from '../async/isPromise';
import { Observer } from '../collections/Observer';
import { DirtyStatePlugin, type PositiveDirtyAction } from './DirtyStatePlugin';

const DIRTY_STATE_CHANGE = 'DIRTY_STATE_CHANGE';

export interface DirtyState {
  isDirty: boolean;
  /** Holds one action, when there is something better to do than to discard. */
  positiveDirtyActions: [PositiveDirtyAction] | null;
  positiveCheckPattern?: string;
  /** What would be lost, if one alone has said it. */
  question?: string;
}

const CLEAN: DirtyState = { isDirty: false, positiveDirtyActions: null };

/** A popup, as far as its unsaved changes are concerned. */
interface ScopeOwner {
  /** Whether it may hold changes of which it tells only when it is asked to close. */
  hasOwnWord(): boolean;
  /** It has been asked, and is about to go. */
  readonly hasAgreed: boolean;
}

/** What the plugins of the page, or of one popup, have in common. */
export interface DirtyScope {
  readonly plugins: Set<DirtyStatePlugin>;
  /** The page has none. */
  readonly owner?: ScopeOwner;
}

interface PluginOptions {
  pluginToReplace?: DirtyStatePlugin;
  /** Without one the plugin enters the latest, which is right for what has just opened. */
  scope?: DirtyScope;
  question?: string;
}

/** Knows whether anything on the page, or in a popup over it, holds unsaved changes. */
export class DirtyStateServiceClass {
  readonly POSITIVE_CHEK_PATTERN = { PRIMARY_DISCARD: 'PRIMARY_DISCARD' } as const;

  /** Tell of entries that outlive their screen, and so are lost only when the browser leaves the page. */
  readonly keptEntries = new Set<() => boolean>();
  readonly pageScope: DirtyScope = { plugins: new Set() };
  /** The page's scope, then one for each open popup. */
  private scopes: readonly DirtyScope[] = [this.pageScope];
  /** Who has been asked whether it may go, and hasn't answered yet. */
  private asked: readonly { scope: DirtyScope }[] = [];
  /** Who is being asked right now. */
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

  /** Whether anything that was entered would be lost, or may be, with a reload or another sign-in. */
  get mayLoseChanges() {
    return this.mayLoseOpenChanges || [...this.keptEntries].some((hasAny) => hasAny());
  }

  /** The same when the client shows another page. */
  private get mayLoseOpenChanges() {
    return judge(this.scopes).isDirty || this.scopes.some(({ owner }) => owner?.hasOwnWord());
  }

  /** What is lost when the page is left. Its popups have answered by the time that it is asked itself. */
  getLeaveState(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    if (plugins.length) return this.getIsDirty(plugins);
    if (this.asked.some(({ scope }) => scope === this.pageScope)) return judge([this.pageScope]);
    // A popup that is being asked gives its own word.
    if (this.isDirty || this.asked.length) return this.overall;
    return { ...CLEAN, isDirty: this.mayLoseOpenChanges };
  }

  /** The state of all forms, or that of the given plugins alone. */
  getIsDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    return plugins.length ? getState(this.listPlugins(), plugins) : this.overall;
  }

  /** The same for the latest scope, or for that of who is being asked. */
  getIsLatestDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    if (this.judged) return judge([this.judged], plugins);
    // Who calls now can't be told: one that took its time to answer, or the popup on top.
    const scopes = [this.getLatestScope(), ...this.asked.map(({ scope }) => scope)];
    return judge(
      scopes.filter(({ owner }) => !owner?.hasAgreed),
      plugins,
    );
  }

  /** Asks the page or a popup whether it may go, which is judged by its own scope, whatever lies above it. */
  judgeBy<Answer>(scope = this.getLatestScope(), ask: () => Answer): Answer {
    const outer = this.judged;
    const question = { scope };
    const end = () => {
      this.asked = this.asked.filter((other) => other !== question);
    };
    this.asked = [...this.asked, question];
    this.judged = scope;
    let answer: Answer | undefined;
    try {
      answer = ask();
      return answer;
    } finally {
      this.judged = outer;
      if (isPromise(answer)) answer.then(end, end);
      else end();
    }
  }

  onDirtyStateChange(listener: (isDirty: boolean) => void) {
    this.observer.subscribe(DIRTY_STATE_CHANGE, listener);
  }

  offDirtyStateChange(listener: (isDirty: boolean) => void) {
    this.observer.unsubscribe(DIRTY_STATE_CHANGE, listener);
  }

  registerPlugin(options: PluginOptions = {}) {
    return this.register(options);
  }

  /** For a plugin that can save before the page is left. */
  registerPositiveCheckPlugin({
    onDirtyActionCallback: positiveDirtyAction,
    ...options
  }: PluginOptions & {
    onDirtyActionCallback: PositiveDirtyAction;
    positiveCheckPattern?: string;
  }) {
    if (!positiveDirtyAction) {
      throw new Error('[registerPositiveCheckPlugin] onDirtyActionCallback is required.');
    }
    return this.register({ ...options, positiveDirtyAction });
  }

  /** Opens a scope, which takes the plugins that register from now on. */
  createScope(owner?: ScopeOwner) {
    const scope: DirtyScope = { plugins: new Set(), owner };
    this.scopes = [...this.scopes, scope];
    return scope;
  }

  removeLatestScope() {
    this.dropScope(this.getLatestScope());
  }

  /** For a popup that has saved its changes and is about to close. */
  forceCleanLatestScope() {
    for (const plugin of this.getLatestScope().plugins) plugin.setDirty(false);
    this.recalculate();
  }

  /** Takes this very scope away, whichever others have opened since. The page's own stays. */
  dropScope(scope: DirtyScope) {
    if (scope === this.pageScope) return;
    for (const plugin of scope.plugins) this.dropped.add(plugin);
    this.scopes = this.scopes.filter((other) => other !== scope);
    this.asked = this.asked.filter((question) => question.scope !== scope);
    this.recalculate();
  }

  private register({
    pluginToReplace,
    scope = this.getLatestScope(),
    ...positive
  }: PluginOptions & {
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
      scopeOfReplaced.plugins.delete(pluginToReplace);
    } else if (pluginToReplace) {
      console.warn(
        '[DirtyStatePluginsList] Unable to find pluginToReplace, probably it has been already unregistered',
      );
    }
    const place = scopeOfReplaced ?? scope;
    // The popup may be on its way out.
    (this.scopes.includes(place) ? place.plugins : this.dropped).add(plugin);
    this.recalculate();
    return plugin;
  }

  private unRegister(plugin: DirtyStatePlugin) {
    const scope = this.findScope(plugin);
    if (!scope && !this.dropped.delete(plugin)) {
      console.warn("Unable to unregister plugin, because it wasn't found in any scope");
    }
    scope?.plugins.delete(plugin);
    this.recalculate();
  }

  private findScope(plugin: DirtyStatePlugin) {
    return this.scopes.find(({ plugins }) => plugins.has(plugin));
  }

  private getLatestScope() {
    return this.scopes.at(-1) ?? this.pageScope;
  }

  private listPlugins() {
    return this.scopes.flatMap(({ plugins }) => [...plugins]);
  }

  private recalculate() {
    const wasDirty = this.isDirty;
    this.overall = getState(this.listPlugins());
    if (this.isDirty !== wasDirty) this.observer.publish(DIRTY_STATE_CHANGE, this.isDirty);
  }
}

const judge = (scopes: readonly DirtyScope[], filter?: readonly DirtyStatePlugin[]) =>
  getState(
    scopes.flatMap(({ plugins }) => [...plugins]),
    filter,
  );

/** Whoever is dirty counts. Saving is offered only where it saves everything. */
function getState(
  plugins: readonly DirtyStatePlugin[],
  filter: readonly DirtyStatePlugin[] = [],
): DirtyState {
  const asked = filter.length ? plugins.filter((plugin) => filter.includes(plugin)) : plugins;
  const dirty = asked.filter((plugin) => plugin.isDirty());
  if (dirty.length === 0) return CLEAN;
  const actions = dirty.flatMap((plugin) => plugin.getPositiveDirtyAction() ?? []);
  const [first, ...others] = actions;
  const question = dirty.length === 1 ? dirty[0]?.question : undefined;
  if (!first || actions.length < dirty.length) {
    return { isDirty: true, positiveDirtyActions: null, ...(question && { question }) };
  }
  return {
    isDirty: true,
    positiveDirtyActions: [others.length ? saveAll(actions) : first],
    positiveCheckPattern: dirty[0]?.getPositiveCheckPattern(),
  };
}

/** One after the other. Who can't save keeps the user on the page. */
const saveAll =
  (actions: readonly PositiveDirtyAction[]): PositiveDirtyAction =>
  async ({ onContinue, onStay }) => {
    for (const save of actions) {
      const isSaved = await new Promise<boolean>((resolve, reject) => {
        const answer = { onContinue: () => resolve(true), onStay: () => resolve(false) };
        Promise.resolve(answer).then(save).catch(reject);
      });
      if (!isSaved) return onStay();
    }
    onContinue();
  };

export const DirtyStateService = new DirtyStateServiceClass();
