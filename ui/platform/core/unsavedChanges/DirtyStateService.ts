import { isPromise } from '../async/isPromise';
import { Observer } from '../collections/Observer';
import { DirtyStatePlugin, type PositiveDirtyAction } from './DirtyStatePlugin';

const DIRTY_STATE_CHANGE = 'DIRTY_STATE_CHANGE';

export interface DirtyState {
  isDirty: boolean;
  /** The action that saves the changes, as the only item of a list; null when they can only be discarded. */
  positiveDirtyActions: [PositiveDirtyAction] | null;
  positiveCheckPattern?: string;
  /** The leave dialog's text, which a form can define for the case that only it has unsaved changes. */
  question?: string;
}

const CLEAN: DirtyState = { isDirty: false, positiveDirtyActions: null };

/** A popup with forms or editors. Their unsaved changes are collected in a `DirtyScope`. */
interface ScopeOwner {
  /** Whether the popup decides itself if it may close, so it can have changes that no form reports. */
  hasOwnWord(): boolean;
  /** Whether the popup has decided that it may close, and is about to do so. */
  readonly hasAgreed: boolean;
}

/** The forms and editors that report unsaved changes on the page, or in one popup. */
export interface DirtyScope {
  readonly plugins: Set<DirtyStatePlugin>;
  /** The popup that contains these unsaved changes; `undefined` for changes on the page itself. */
  readonly owner?: ScopeOwner;
}

interface PluginOptions {
  pluginToReplace?: DirtyStatePlugin;
  /** The popup or page that the changes belong to; by default, the popup that opened last, or the page. */
  scope?: DirtyScope;
  question?: string;
}

/** Knows whether anything on the page, or in a popup over it, holds unsaved changes. */
export class DirtyStateServiceClass {
  readonly POSITIVE_CHEK_PATTERN = { PRIMARY_DISCARD: 'PRIMARY_DISCARD' } as const;

  /** Functions that return whether a reload would lose typed text outside of pages, such as in the chat. */
  readonly keptEntries = new Set<() => boolean>();
  readonly pageScope: DirtyScope = { plugins: new Set() };
  /** The forms that may have unsaved changes: those of the page, then those of each open popup. */
  private scopes: readonly DirtyScope[] = [this.pageScope];
  /** The forms of the page or popups that are just deciding whether they may close. */
  private asked: readonly { scope: DirtyScope }[] = [];
  /** The forms of the page or popup that is being asked whether it may close, until that call returns. */
  private judged?: DirtyScope;
  /** Forms in closed popups. They are remembered so that no warning is logged when they unregister later. */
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

  /** Whether a reload or another sign-in would lose unsaved changes, or could do so. */
  get mayLoseChanges() {
    return this.mayLoseOpenChanges || [...this.keptEntries].some((hasAny) => hasAny());
  }

  /** Whether opening another page of the client would lose unsaved changes, or could do so. */
  private get mayLoseOpenChanges() {
    return judge(this.scopes).isDirty || this.scopes.some(({ owner }) => owner?.hasOwnWord());
  }

  /** The unsaved changes that leaving would lose. Once all popups agree to close, only the page's count. */
  getLeaveState(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    if (plugins.length) return this.getIsDirty(plugins);
    if (this.asked.some(({ scope }) => scope === this.pageScope)) return judge([this.pageScope]);
    // `overall` has the changes that forms reported. A popup that is closing checks for others itself.
    if (this.isDirty || this.asked.length) return this.overall;
    return { ...CLEAN, isDirty: this.mayLoseOpenChanges };
  }

  /** The unsaved changes of all forms and editors, or only of the given ones. */
  getIsDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    return plugins.length ? getState(this.listPlugins(), plugins) : this.overall;
  }

  /** The unsaved changes in the popup that opened last, or in the page or popup that is about to close. */
  getIsLatestDirty(plugins: readonly DirtyStatePlugin[] = []): DirtyState {
    if (this.judged) return judge([this.judged], plugins);
    // The caller may be the popup on top, or any popup that is deciding whether it may close.
    const scopes = [this.getLatestScope(), ...this.asked.map(({ scope }) => scope)];
    return judge(
      scopes.filter(({ owner }) => !owner?.hasAgreed),
      plugins,
    );
  }

  /** Calls `ask`, which decides whether a page or popup may close. Only its own changes count meanwhile. */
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

  /** Registers a form that can save its changes before the user leaves the page. */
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

  /** Starts to collect the unsaved changes of a popup. Content that opens later reports to this popup. */
  createScope(owner?: ScopeOwner) {
    const scope: DirtyScope = { plugins: new Set(), owner };
    this.scopes = [...this.scopes, scope];
    return scope;
  }

  removeLatestScope() {
    this.dropScope(this.getLatestScope());
  }

  /** Marks the changes in the popup that opened last as saved, since the popup is about to close. */
  forceCleanLatestScope() {
    for (const plugin of this.getLatestScope().plugins) plugin.setDirty(false);
    this.recalculate();
  }

  /** Forgets the unsaved changes of a closed popup, even if other popups have opened since. */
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
    // A form whose popup has closed meanwhile isn't checked for unsaved changes, but only remembered.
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

/** Combines the states of forms. Saving is offered only if every form with unsaved changes can save. */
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

/** Calls several save actions one after another. The user stays on the page if one of them can't save. */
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
