import { mergeAtPath, setAtPath } from '../core/collections/recordPaths';
import { getByPath } from '../runtime/objects/objectUtils';
import type {
  FieldError,
  FormMessage,
  FormValues,
  ModelMessages,
  PageModelNode,
} from './pageModel';

type Fields = Record<string, unknown>;

/** The types of accessors: `getLabel` and `setLabel` for a property `label`, and so on. */
export type Getters<Source> = {
  [Name in keyof Source as `get${Capitalize<Name & string>}`]-?: () => Source[Name];
};
export type Setters<Source, Model> = {
  [Name in keyof Source as `set${Capitalize<Name & string>}`]-?: (value: Source[Name]) => Model;
};

export interface AllMessages {
  global: readonly FormMessage[];
  fieldErrors: readonly FieldError[];
  internalFieldErrors: readonly FieldError[];
}

/**
 * The base class of all models. A model wraps a node: each setter replaces the node by a changed copy and
 * returns the model, so that calls can be chained. The default methods do nothing, so that containers can
 * call every method on all children.
 */
export abstract class NodeModel<Node extends PageModelNode = PageModelNode> {
  protected __internalModel: Node;

  constructor(node: Node, type: Node['type'], name: string) {
    if (node?.type !== type) throw new Error(`Unable to create ${name}`);
    this.__internalModel = node;
  }

  /** The plain object that the model wraps, with all changes made so far. */
  toPlainObject() {
    return this.__internalModel;
  }

  getType(): Node['type'] {
    return this.__internalModel.type;
  }

  getName(): string | undefined {
    return this.__internalModel.name ?? undefined;
  }

  setName(name: string) {
    return this.setProp('name', name);
  }

  /** Reads the property at a dotted path of the node, such as `_display.label`. */
  getProp<T = unknown>(path: string) {
    return getByPath<T>(this.__internalModel, path);
  }

  setProp(path: string, value: unknown) {
    this.__internalModel = setAtPath(this.__internalModel, path, value);
    return this;
  }

  protected mergeProp(path: string, fields: object) {
    this.__internalModel = mergeAtPath(this.__internalModel, path, fields);
    return this;
  }

  getIsVisible() {
    return Boolean(this.getProp('_display.isVisible'));
  }

  getIsErrorVisible() {
    return Boolean(this.getProp('_display.isErrorVisible'));
  }

  getIsExcludeFromPayload(): boolean | undefined {
    return undefined;
  }

  getIsDirty() {
    return false;
  }

  getErrors(_options?: ErrorOptions): FieldError[] {
    return [];
  }

  getInternalErrors(): readonly FieldError[] {
    return [];
  }

  hasErrors(options?: ErrorOptions) {
    return this.getErrors(options).length > 0;
  }

  getMessages(): readonly FormMessage[] {
    return [];
  }

  hasErrorModelMessages() {
    return false;
  }

  hasWarningsModelMessages() {
    return false;
  }

  getAllMessages(): AllMessages {
    return { global: [], fieldErrors: [], internalFieldErrors: [] };
  }

  toValues(): FormValues {
    return {};
  }

  toPayload(): Fields {
    return {};
  }

  setIsErrorVisible(_isErrorVisible?: boolean) {
    return this;
  }

  setIsExcludeFromPayload(_isExcluded?: boolean) {
    return this;
  }

  resetDirty() {
    return this;
  }

  revertValueToTheInitialState() {
    return this;
  }

  addErrorsFromMap(_errors: Readonly<Record<string, readonly FieldError[]>>) {
    return this;
  }

  addMessagesFromMap(_messages: Readonly<Record<string, readonly FormMessage[]>>) {
    return this;
  }

  setOnAddModelMessages(_messages?: ModelMessages) {
    return this;
  }

  clearErrors(_isAll?: boolean) {
    return this;
  }

  clearWarnings(_isAll?: boolean) {
    return this;
  }

  clearMessages() {
    return this;
  }

  /** Removes the node's own messages for which the callback returns false. */
  filterMessages(_isKept: (message: FormMessage) => unknown) {
    return this;
  }

  /** Validates the node again. If its errors stay the same, the node stays the same object. */
  revalidate(_values: { allValues: FormValues }) {
    return this;
  }
}

export interface ErrorOptions {
  skipDisabled?: boolean;
}

/** Defines a getter and a setter for each name. They read and change the node at the given path. */
export function defineAccessors(prototype: NodeModel, paths: Readonly<Record<string, string>>) {
  for (const [name, path] of Object.entries(paths)) {
    const suffix = name.charAt(0).toUpperCase() + name.slice(1);
    const accessors = {
      [`get${suffix}`](this: NodeModel) {
        return this.getProp(path);
      },
      [`set${suffix}`](this: NodeModel, value: unknown) {
        return this.setProp(path, value);
      },
    };
    for (const [key, value] of Object.entries(accessors)) {
      if (!Object.hasOwn(prototype, key)) Object.defineProperty(prototype, key, { value });
    }
  }
}
