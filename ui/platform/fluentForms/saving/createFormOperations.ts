import { readRecords } from '../../core/collections/readRecords';
import type { DirtyStatePlugin } from '../../core/unsavedChanges/DirtyStatePlugin';
import { DIRTY_CHECK_REJECTION, LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import type { FieldModel } from '../../forms/FieldModel';
import { FormModel } from '../../forms/FormModel';
import type { FormMessage, FormNode, FormValues, PageModelNode } from '../../forms/pageModel';
import { setOwner } from '../form/NewestTree';
import {
  FormRequestHelper,
  hasUnfinishedInput,
  mapRawRequest,
  type RequestDisplay,
  showWhileRunning,
} from './FormRequestHelper';
import { FormResponseMapper } from './FormResponseMapper';

interface SuccessOptions {
  /** Whether the form returns to its initial state after a successful request. */
  isResetForm?: boolean;
  /** Shown in place of the service's success message. */
  successMessage?: string;
}

export interface FormRequestOptions extends RequestDisplay {
  success?: SuccessOptions;
  error?: object;
}

/** Removes `null` values among the service's nodes, so that the other nodes can be rendered. */
function leaveOddNodesOut<Node extends PageModelNode>(node: Node): Node {
  if (!('children' in node)) return node;
  const given: readonly (PageModelNode | null)[] = node.children ?? [];
  const children = readRecords(given).map(leaveOddNodesOut);
  const isSame = children.length === given.length && children.every((own, at) => own === given[at]);
  return isSame ? node : { ...node, children };
}

interface FormOwner {
  render(tree: FormNode): void;
  getOptions(): {
    /** Whether the user is asked before unsaved changes are lost. */
    isCheckDirtyState?: boolean;
    close?: () => void;
  };
}

/**
 * The operations that a page can apply to its form. Each operation starts from the latest tree, rendered or
 * not, so that operations at the same time don't undo each other.
 */
export function createFormOperations({ render, getOptions }: FormOwner) {
  let newest: FormNode | undefined;
  /** The form's initial tree of nodes, to which the form can be reset. */
  let initial: FormNode | undefined;
  let plugin: DirtyStatePlugin | undefined;

  const getNewest = (): FormNode | undefined => newest;
  const store = (tree: FormNode) => {
    newest = tree;
    setOwner(tree, getNewest);
    render(tree);
  };
  const change = (update: (form: FormModel) => unknown) => {
    if (!newest) return;
    const form = new FormModel(newest);
    update(form);
    store(form.toPlainObject());
  };
  const changeField = (name: string, update: (field: FieldModel) => FieldModel) =>
    change((form) => form.updateField(name, update));
  const tellDirty = () => {
    const form = newest && new FormModel(newest);
    plugin?.setDirty(Boolean(form && (form.getIsDirty() || hasUnfinishedInput(form))));
  };

  /** Makes a tree the form's initial state. From then on, only differences from it count as changes. */
  const startFrom = (tree: FormNode) => {
    const form = new FormModel(tree);
    initial = (getOptions().isCheckDirtyState ? form.resetDirty() : form).toPlainObject();
    return initial;
  };

  const succeed = (
    response: unknown,
    { isResetForm = false, ...options }: SuccessOptions = {},
    sent = newest,
  ) => {
    if (!newest || !sent) return;
    const { before, after } = getLaterChanges(sent, newest);
    const saved = putValues(newest, before);
    const fluentFormModel = (isResetForm && initial) || saved;
    const next = FormRequestHelper.handleSuccessResponse({ ...options, response, fluentFormModel });
    store(putValues(startFrom(next), after));
    tellDirty();
  };
  const fail = (response: unknown) => {
    if (!newest) return;
    store(FormRequestHelper.handleErrorResponse({ response, fluentFormModel: newest }));
  };
  const { mapResponse } = FormResponseMapper;

  const addMessages = (messages: readonly FormMessage[]) =>
    change((form) => form.addMessages(messages));

  const operations = {
    /** Makes a tree the form's initial state. Messages that are already visible stay. */
    initFluentFormModel(tree: FormNode) {
      const start = startFrom(leaveOddNodesOut(tree));
      const form = new FormModel(start);
      // The ids of messages that the form's new tree already contains, so they aren't added again.
      const own = new Set(form.getMessages().map(({ id }) => id));
      const messages = newest ? new FormModel(newest).getMessages() : [];
      store(form.addMessages(messages.filter(({ id }) => !own.has(id))).toPlainObject());
      plugin?.setDirty(false);
      return start;
    },

    /** Stores the changed tree of nodes that the rendered form reports. */
    changeFluentFormModel(tree: FormNode) {
      store(tree);
      tellDirty();
    },

    changeFieldValue(name: string, value: unknown) {
      change((form) => form.setFieldValue({ name, value }).validate());
      tellDirty();
    },
    /** Resets the field to its initial value. A passed value becomes its value and its initial value. */
    resetFieldValue(name: string, ...given: [value?: unknown]) {
      change((form) => {
        const field = form.getField(name);
        if (!field) return;
        if (given.length) field.setValue(given[0]).setInitialValue(field.getValue());
        else field.revertValueToTheInitialState();
        form.setField(field);
      });
    },
    setFieldValue: (name: string, value: unknown) =>
      change((form) => form.setFieldValue({ name, value })),
    setFieldLabel: (name: string, label: string) =>
      changeField(name, (field) => field.setLabel(label)),
    setIsEditable: (name: string, isEditable: boolean) =>
      changeField(name, (field) => field.setIsEditable(isEditable)),
    setIsEnabled: (name: string, isEnabled: boolean) =>
      changeField(name, (field) => field.setIsEnabled(isEnabled)),
    /** Shows or hides any node of the form. */
    setLayoutIsVisible: (name: string, isVisible: boolean) =>
      change((form) => {
        const child = form.getChild(name);
        if (child) form.setChild(child.setProp('_display.isVisible', isVisible));
      }),

    getFieldValue: (name: string) => newest && new FormModel(newest).getField(name)?.getValue(),
    /** The values that are sent to the service. */
    getFormData: (): FormValues => (newest ? new FormModel(newest).toPayload() : {}),

    /** Updates the form after a request that resolves with `{ messages }` for the form. Never rejects. */
    async handleRequest(
      request: PromiseLike<unknown>,
      { success, error: _, ...display }: FormRequestOptions = {},
    ): Promise<void> {
      const sent = newest;
      const outcome = Promise.resolve(request)
        .then((response) => succeed(response, success, sent))
        .catch(fail);
      await showWhileRunning(outcome, display);
    },
    /** Like `handleRequest`, but for a request that resolves with the service's unchanged response. */
    handleRawRequest: (request: PromiseLike<unknown>, options?: FormRequestOptions) =>
      operations.handleRequest(mapRawRequest(request), options),
    handleSuccessResponse: (response: unknown, options?: SuccessOptions) =>
      succeed(response, options),
    handleErrorResponse: (response: unknown) => fail(response),
    handleRawSuccessResponse: (body: unknown, options?: SuccessOptions) =>
      succeed(mapResponse(body), options),
    handleRawErrorResponse: (failure: unknown) => fail(mapResponse(failure)),

    /** Validates all fields, shows their errors, and returns whether the form can be sent. */
    validate() {
      if (!newest) return false;
      const { hasErrors, validatedFluentFormModel } = FormRequestHelper.validate({
        fluentFormModel: newest,
      });
      store(validatedFluentFormModel);
      return !hasErrors;
    },

    resetDirtyState() {
      change((form) => form.resetDirty());
      plugin?.setDirty(false);
    },

    showErrors: (errors: readonly FormMessage[] = []) =>
      change((form) => form.setIsErrorVisible(true).addMessages(errors)),
    hideErrors: () => change((form) => form.setIsErrorVisible(false)),
    addErrors: addMessages,
    addMessages,
    setMessages: (messages: readonly FormMessage[]) =>
      change((form) => form.clearMessages().addMessages(messages)),
    removeMessage: (id: FormMessage['id']) => change((form) => form.removeMessageById(id)),
    removeAllMessages: () => change((form) => form.clearMessages()),

    closeSkipDirtyCheck() {
      plugin?.setDirty(false);
      getOptions().close?.();
    },
    /** Closes the form's popup. If changes would be lost, the user is asked first. */
    handleClose() {
      LeaveGuard.leavePage({
        isDirty: Boolean(plugin?.isDirty()),
        onLeavePage: operations.closeSkipDirtyCheck,
      }).catch((reason) => {
        if (reason !== DIRTY_CHECK_REJECTION) throw reason;
      });
    },
    getDirtyCheckPlugin: () => plugin,
  };

  const setPlugin = (next?: DirtyStatePlugin) => {
    plugin = next;
    tellDirty();
  };
  return { operations, setPlugin };
}

/** The values that have changed since `sent`: `before` are those in `sent`, `after` those in `now`. */
function getLaterChanges(sent: FormNode, now: FormNode) {
  const { values, newValues, modifiedFields } = new FormModel(sent).getValuesDiff(
    new FormModel(now),
  );
  const pick = (from: FormValues) =>
    Object.fromEntries((modifiedFields ?? []).map((name) => [name, from[name]]));
  return { before: pick(values), after: pick(newValues) };
}

function putValues(tree: FormNode, values: FormValues) {
  const form = new FormModel(tree);
  for (const [name, value] of Object.entries(values)) form.setFieldValue({ name, value });
  return form.toPlainObject();
}
