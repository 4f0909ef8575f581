/*
 * Checks how the unsaved changes of forms and popups add up to one state. Each test builds its own
 * service, so no scope or plugin carries over, then registers plugins, opens and drops scopes, and
 * reads the result back. The order of calls matters: a plugin that names neither a scope nor a
 * plugin to replace enters the scope that opened last, so moving a `createScope` call changes what
 * a test proves.
 */
import { expect, test, vi } from 'vitest';
import type { PositiveDirtyAction } from './DirtyStatePlugin';
import { DirtyStateServiceClass } from './DirtyStateService';

/**
 * No scope is named, so the plugin lands in the popup that opened last, or on the page while none
 * is open.
 */
function registerDirty(service: DirtyStateServiceClass) {
  const plugin = service.registerPlugin();
  plugin.setDirty(true);
  return plugin;
}

test('any dirty plugin makes the page dirty; some can be asked alone', () => {
  const service = new DirtyStateServiceClass();
  const clean = service.registerPlugin();
  const dirty = registerDirty(service);
  expect(service.isDirty).toBe(true);
  expect(service.getIsDirty([clean]).isDirty).toBe(false);
  expect(service.getIsDirty([clean, dirty]).isDirty).toBe(true);
  dirty.unRegister();
  expect(service.isDirty).toBe(false);
});

test('saving is offered where it saves everything', async () => {
  const service = new DirtyStateServiceClass();
  const positiveCheckPattern = service.POSITIVE_CHEK_PATTERN.PRIMARY_DISCARD;
  const register = (onDirtyActionCallback: PositiveDirtyAction) =>
    service.registerPositiveCheckPlugin({ onDirtyActionCallback, positiveCheckPattern });
  const save = vi.fn<PositiveDirtyAction>(({ onContinue }) => onContinue());
  const report = register(save);
  const form = registerDirty(service);
  expect(service.getIsDirty()).toEqual({ isDirty: true, positiveDirtyActions: null });
  report.setDirty(true);
  // Two plugins are dirty but only `report` has a save action. Running it alone would lose the
  // changes in `form`, so no saving is offered.
  expect(service.getIsDirty()).toEqual({ isDirty: true, positiveDirtyActions: null });
  const alone = { isDirty: true, positiveDirtyActions: [save], positiveCheckPattern };
  expect(service.getIsDirty([report])).toEqual(alone);
  form.setDirty(false);
  expect(service.getIsDirty()).toEqual(alone);

  const fail = vi.fn<PositiveDirtyAction>(({ onStay }) => onStay());
  register(fail).setDirty(true);
  const way = { onContinue: vi.fn(), onStay: vi.fn() };
  // With two savers the list still holds one action, which runs them in order of registration.
  // `save` continues and `fail` stays, so the whole answer is `onStay`.
  await service.getIsDirty().positiveDirtyActions?.[0](way);
  expect([save, fail, way.onStay].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  expect(way.onContinue).not.toHaveBeenCalled();
});

test('listeners hear of changes of the whole only', () => {
  const service = new DirtyStateServiceClass();
  const [listener, pluginListener] = [vi.fn(), vi.fn()];
  service.onDirtyStateChange(listener);
  const [one, other] = [service.registerPlugin(), service.registerPlugin()];
  one.onDirtyStateChanged(pluginListener);
  // The second `true` for `one` changes nothing, and `other` finds the whole already dirty, so
  // three calls give each listener one notice.
  for (const plugin of [one, one, other]) plugin.setDirty(true);
  expect(listener.mock.calls).toEqual([[true]]);
  expect(pluginListener.mock.calls).toEqual([[true]]);
  one.setDirty(false);
  expect(listener).toHaveBeenCalledTimes(1);
  service.forceCleanLatestScope();
  expect(listener).toHaveBeenLastCalledWith(false);
});

test('each popup drops its own scope, whichever closes first', () => {
  const service = new DirtyStateServiceClass();
  registerDirty(service);
  const first = service.createScope();
  expect([service.isLatestDirty, service.isDirty]).toEqual([false, true]);
  registerDirty(service);
  const second = service.createScope();
  const typed = registerDirty(service);

  service.dropScope(first);
  // Dropping the same scope twice must do nothing more, above all not remove the popup above it.
  service.dropScope(first);
  expect(service.isLatestDirty).toBe(true);
  typed.setDirty(false);
  expect([service.isLatestDirty, service.isDirty]).toEqual([false, true]);
  service.dropScope(second);
  service.removeLatestScope();
  expect([service.isLatestDirty, service.isDirty]).toEqual([true, true]);
});

test('what is left of a closed popup goes without a word', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const service = new DirtyStateServiceClass();
  const scope = service.createScope();
  const typed = registerDirty(service);
  service.dropScope(scope);
  typed.setDirty(true);
  typed.unRegister();
  expect([service.isDirty, warn.mock.calls]).toEqual([false, []]);
  // The first `unRegister` used up the remembered entry, so now the plugin is found nowhere and
  // the service warns.
  typed.unRegister();
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test('a replacement takes the place in the same scope, else it enters the latest', () => {
  const service = new DirtyStateServiceClass();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const old = registerDirty(service);
  const scope = service.createScope();
  // `old` sits on the page, below the popup. Its replacement goes there too and starts clean, so
  // the whole becomes clean.
  const replacement = service.registerPlugin({ pluginToReplace: old });
  expect(service.isDirty).toBe(false);
  replacement.setDirty(true);
  expect(service.isLatestDirty).toBe(false);
  expect(warn).not.toHaveBeenCalled();

  // `old` has already been replaced, so this logs the first warning and the new plugin falls back
  // to the popup. `old.unRegister()` then logs the second.
  service.registerPlugin({ pluginToReplace: old }).setDirty(true);
  expect(service.isLatestDirty).toBe(true);
  old.unRegister();
  expect(warn).toHaveBeenCalledTimes(2);
  service.dropScope(scope);
  warn.mockRestore();
});

test('a plugin that names its scope keeps to it, and a popup below another is judged by its own', () => {
  const service = new DirtyStateServiceClass();
  const [below, above] = [service.createScope(), service.createScope()];
  const onDirtyActionCallback = () => {};
  const { pageScope } = service;
  service.registerPositiveCheckPlugin({ onDirtyActionCallback, scope: pageScope }).setDirty(true);
  // The getter has to be read inside `judgeBy`, while `scope` is the judged one. Read outside, it
  // would look at the popup on top.
  const isDirty = (scope = above) => service.judgeBy(scope, () => service.isLatestDirty);
  expect([isDirty(below), isDirty()]).toEqual([false, false]);
  service.registerPlugin({ scope: below }).setDirty(true);
  expect([isDirty(below), isDirty(), service.isLatestDirty]).toEqual([true, false, false]);
  // A popup that never decides must not hide the unsaved changes of popups that open later.
  service.judgeBy(above, () => new Promise(() => {}));
  expect(service.isLatestDirty).toBe(false);
  const latest = service.createScope();
  registerDirty(service);
  expect(service.isLatestDirty).toBe(true);
  service.dropScope(latest);
  service.dropScope(above);
  service.dropScope(below);
  // The popups took their forms with them, but the plugin registered for `pageScope` is still
  // dirty.
  expect(service.isDirty).toBe(true);
});
