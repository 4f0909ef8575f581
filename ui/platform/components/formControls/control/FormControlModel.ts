import type { DirtyStatePlugin } from '../../../core/unsavedChanges/DirtyStatePlugin';
import { type DirtyScope, DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import type { FormError } from '../../messages/FormError';
import type { FormItem } from './FormControlContext';
import { areErrorsEqual } from './fieldErrors';
import { aggregateFormItems } from './formErrorUtils';

interface FormListener {
  /** Called when the form's validity, its dirty flag or its errors have changed. */
  onChange(valid: boolean, dirty: boolean, errors?: FormError[]): void;
  onDirtyChange(dirty: boolean): void;
}

/** Tracks the fields of one form, and tells the page whether there are unsaved changes. */
export class FormControlModel {
  private readonly items = new Set<FormItem>();
  private valid = true;
  private errors: FormError[] = [];
  private plugin?: DirtyStatePlugin;
  private isUnmounted = false;
  /** Updates of the form's state run one after another. Each reads the fields as they are at that moment. */
  private steps: Promise<unknown> = Promise.resolve();
  private isUpdateQueued = false;

  constructor(private readonly listener: FormListener) {}

  add = (item: FormItem) => {
    this.items.add(item);
  };

  remove = (item: FormItem) => {
    this.items.delete(item);
  };

  /** Requests an update of the form's state, unless one is waiting already. */
  queueUpdate = () => {
    if (this.isUpdateQueued) return;
    this.isUpdateQueued = true;
    // Reports errors of the `onChange` callback, which must not stop the updates that follow.
    this.steps = this.steps.then(this.update).catch(reportError);
  };

  async validate(callback?: (result: { valid: boolean; errors: FormError[] }) => void) {
    await Promise.all(Array.from(this.items, (item) => item.validateValue()));
    const { isValid, errors } = aggregateFormItems(this.items);
    callback?.({ valid: isValid, errors });
  }

  focus(isOnlyInvalid = false) {
    const first = [...this.items].find(({ state }) => !isOnlyInvalid || !state.valid);
    first?.focus();
  }

  async markAsClean() {
    this.plugin?.setDirty(false);
    await this.cleanItems();
    this.listener.onChange(this.valid, false);
  }

  /** Connects the form to the given plugin for unsaved changes, or to a new one. Returns the cleanup. */
  connect(scope?: DirtyScope, ofOwner?: DirtyStatePlugin) {
    const plugin = ofOwner ?? DirtyStateService.registerPlugin({ scope });
    this.plugin = plugin;
    plugin.onDirtyStateChanged(this.handleDirtyChange);
    this.listener.onDirtyChange(plugin.isDirty());
    return () => {
      plugin.offDirtyStateChange(this.handleDirtyChange);
      // When the form unmounts, a plugin that was passed as a prop stays registered, but becomes clean.
      if (ofOwner && this.isUnmounted) plugin.setDirty(false);
      else plugin.unRegister();
    };
  }

  unmount() {
    this.isUnmounted = true;
  }

  private update = () => {
    this.isUpdateQueued = false;
    if (this.isUnmounted) return;
    const { isDirty, isValid, errors } = aggregateFormItems(this.items);
    const isSame =
      this.plugin?.isDirty() === isDirty &&
      this.valid === isValid &&
      areErrorsEqual(this.errors, errors);
    if (isSame) return;
    this.valid = isValid;
    this.errors = errors;
    this.plugin?.setDirty(isDirty);
    this.listener.onChange(isValid, isDirty, errors);
  };

  /** Called by the plugin for unsaved changes, also when the page has saved or dropped all of them. */
  private handleDirtyChange = (isDirty: boolean) => {
    this.listener.onDirtyChange(isDirty);
    if (isDirty) return;
    this.steps = Promise.all([this.steps, this.cleanItems()]);
    this.isUpdateQueued = false;
    // Queues another update, since a waiting one may run before the fields are marked as clean.
    this.queueUpdate();
  };

  private cleanItems() {
    return Promise.all(Array.from(this.items, (item) => item.markAsClean()));
  }
}
