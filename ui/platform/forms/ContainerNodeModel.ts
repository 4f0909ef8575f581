import { readRecords } from '../core/collections/readRecords';
import { appendAtPath } from '../core/collections/recordPaths';
import type { ActionModel } from './ActionModel';
import type { FieldModel } from './FieldModel';
import { type AllMessages, type ErrorOptions, NodeModel } from './NodeModel';
import type {
  ContainerNode,
  FieldError,
  FieldGroupNode,
  FormMessage,
  FormValues,
  ModelMessages,
  PageModelNode,
} from './pageModel';

type Children = readonly PageModelNode[];
type Fields = Record<string, unknown>;
interface Named {
  getName(): string | undefined;
  toPlainObject(): PageModelNode;
}

/** Whether a search for nodes by name continues in the children of `node`. */
const isInnerContainer = (node: PageModelNode): node is ContainerNode =>
  ['widget', 'layout', 'field_group'].includes(node.type);
const isFieldOrAction = ({ type }: PageModelNode) => type === 'field' || type === 'action';

let messageCount = 0;

/** The base class for nodes that contain fields. Its methods apply to all fields below the node. */
export abstract class ContainerNodeModel<Node extends ContainerNode> extends NodeModel<Node> {
  /** Returns the model of a child node. */
  protected abstract wrap(node: PageModelNode): NodeModel;

  protected get children(): Children {
    return readRecords(this.__internalModel.children);
  }

  protected get childModels() {
    return this.children.map((node) => this.wrap(node));
  }

  /** Replaces each child by the result of `change`. If no child changes, the node stays the same object. */
  modifyChild(change: (node: PageModelNode, index: number) => PageModelNode) {
    const next = this.children.map(change);
    return next.some((node, index) => node !== this.children[index])
      ? this.setProp('children', next)
      : this;
  }

  protected changeEach(change: (model: NodeModel) => unknown) {
    return this.modifyChild((node) => {
      const model = this.wrap(node);
      change(model);
      return model.toPlainObject();
    });
  }

  protected appendChildren(models: readonly Named[]) {
    const nodes = models.map((model) => model.toPlainObject());
    this.__internalModel = appendAtPath(this.__internalModel, 'children', nodes);
    return this;
  }

  getChildren() {
    return this.childModels;
  }

  getVisibleChildren() {
    return this.childModels.filter((model) => model.getIsVisible());
  }

  eachChild(visit: (model: NodeModel, index: number) => void) {
    for (const [index, model] of this.childModels.entries()) visit(model, index);
  }

  /** Visits the fields at any depth, in the order of the tree. */
  eachChildField(visit: (field: FieldModel, index: number) => void) {
    for (const [index, model] of this.childModels.entries()) {
      if (model.getType() === 'field') visit(model as unknown as FieldModel, index);
      else if (model instanceof ContainerNodeModel) model.eachChildField(visit);
    }
  }

  /** All matching nodes of the given name, at any depth. Without a name, nothing matches. */
  protected findAll(name: string | undefined, isMatch: typeof isFieldOrAction): PageModelNode[] {
    if (!name) return [];
    return this.children.flatMap((node) => {
      if (node.name === name && isMatch(node)) return node;
      return isInnerContainer(node) ? this.wrapContainer(node).findAll(name, isMatch) : [];
    });
  }

  private wrapContainer(node: ContainerNode) {
    return this.wrap(node) as ContainerNodeModel<ContainerNode>;
  }

  /** The last field or action with the given name, at any depth. */
  getField<Model extends FieldModel | ActionModel = FieldModel>(name?: string) {
    const node = this.findAll(name, isFieldOrAction).at(-1);
    return node && (this.wrap(node) as unknown as Model);
  }

  /** The last node of the given name, of any type. The children of a matching node aren't searched. */
  getChild(name?: string): NodeModel | undefined {
    const node = this.findAll(name, () => true).at(-1);
    return node && this.wrap(node);
  }

  /** The field of each name, `undefined` for names without a field. */
  getFields(names: readonly string[]) {
    return names.map((name) => this.getField(name));
  }

  /** Replaces all fields and actions that have the name of `field`. */
  setField(field: Named) {
    return this.replaceAll(field, isFieldOrAction);
  }

  /** Replaces all nodes that have the name of `model`, whatever their type. */
  setChild(model: Named) {
    return this.replaceAll(model, () => true);
  }

  private replaceAll(model: Named, isMatch: typeof isFieldOrAction): this {
    const name = model.getName();
    if (!name) {
      console.warn('[fluent form] What has no name can’t be put back into a form.');
      return this;
    }
    return this.replaceNodes(name, model.toPlainObject(), isMatch);
  }

  protected replaceNodes(name: string, next: PageModelNode, isMatch: typeof isFieldOrAction): this {
    return this.modifyChild((node) => {
      if (node.name === name && isMatch(node)) return next;
      if (!isInnerContainer(node)) return node;
      return this.wrapContainer(node).replaceNodes(name, next, isMatch).toPlainObject();
    });
  }

  setFieldValue({ name, value }: { name: string; value: unknown }) {
    const field = this.getField(name);
    return field ? this.setField(field.setValue(value)) : this;
  }

  /** The field groups that are direct children of this node, or inside its layouts. */
  getFieldGroups(): FieldGroupNode[] {
    return this.children.flatMap((node) => {
      if (node.type === 'field_group') return node;
      return node.type === 'layout' ? this.wrapContainer(node).getFieldGroups() : [];
    });
  }

  toggleExpandFieldGroup(groupName: string | undefined, isExpanded: boolean): this {
    return this.modifyChild((node) => {
      if (node.type === 'layout') {
        return this.wrapContainer(node)
          .toggleExpandFieldGroup(groupName, isExpanded)
          .toPlainObject();
      }
      const isMeant = node.type === 'field_group' && groupName && node.name === groupName;
      return isMeant
        ? this.wrap(node).setProp('_display.isExpanded', isExpanded).toPlainObject()
        : node;
    });
  }

  /** The section groups below this node, without those inside another section group. */
  getSections(): NodeModel<FieldGroupNode>[] {
    return this.childModels.flatMap((model) =>
      model instanceof ContainerNodeModel ? model.getSections() : [],
    );
  }

  /** The values of all fields by name. If two fields share a name, the later one counts. */
  override toValues(): FormValues {
    return Object.assign({}, ...this.childModels.map((model) => model.toValues()));
  }

  override toPayload(): Fields {
    const included = this.childModels.filter((model) => !model.getIsExcludeFromPayload());
    return Object.assign({}, ...included.map((model) => model.toPayload()));
  }

  override getIsDirty() {
    return this.childModels.some((model) => model.getIsDirty());
  }

  override resetDirty() {
    return this.changeEach((model) => model.resetDirty());
  }

  override revertValueToTheInitialState() {
    return this.changeEach((model) => model.revertValueToTheInitialState());
  }

  setIsEditable(isEditable: boolean): this {
    return this.changeEach((model) => {
      if (model instanceof ContainerNodeModel) model.setIsEditable(isEditable);
      else if (model.getType() === 'field') model.setProp('_display.isEditable', isEditable);
    });
  }

  override setIsErrorVisible(isErrorVisible = true) {
    return this.changeEach((model) => model.setIsErrorVisible(isErrorVisible)).setProp(
      '_display.isErrorVisible',
      isErrorVisible,
    );
  }

  override getErrors(options?: ErrorOptions): FieldError[] {
    return this.childModels.flatMap((model) => model.getErrors(options));
  }

  override getInternalErrors() {
    return this.childModels.flatMap((model) => model.getInternalErrors());
  }

  override hasErrorModelMessages() {
    return this.childModels.some((model) => model.hasErrorModelMessages());
  }

  /** The messages of this container and of those below it, and the errors of all fields. */
  override getAllMessages(): AllMessages {
    const ofChildren = this.childModels.map((model) => model.getAllMessages());
    return {
      global: [...this.ownMessages, ...ofChildren.flatMap(({ global }) => global)],
      fieldErrors: ofChildren.flatMap(({ fieldErrors }) => fieldErrors),
      internalFieldErrors: ofChildren.flatMap(({ internalFieldErrors }) => internalFieldErrors),
    };
  }

  /** The container's own messages, which only forms and widgets have. */
  protected get ownMessages(): readonly FormMessage[] {
    const { _display } = this.__internalModel;
    return (_display && 'messages' in _display && _display.messages) || [];
  }

  hasMessages() {
    return this.getMessages().length > 0;
  }

  /** Adds messages, with defaults for missing properties. A message can be removed by its id. */
  addMessages(messages: readonly FormMessage[]) {
    if (!messages.length) return this;
    const complete = messages.map((given) => ({
      message: given.message ?? 'unknown message',
      type: given.type ?? 'error',
      id: given.id ?? `message-${++messageCount}`,
      isServerError: given.isServerError ?? false,
      canDismiss: given.canDismiss ?? false,
      template: given.template ?? '',
      parameters: given.parameters ?? [],
      errorCode: given.errorCode ?? '',
    }));
    this.__internalModel = appendAtPath(this.__internalModel, '_display.messages', complete);
    return this;
  }

  override filterMessages(isKept: (message: FormMessage) => unknown) {
    const kept = this.ownMessages.filter(isKept);
    return kept.length === this.ownMessages.length ? this : this.setProp('_display.messages', kept);
  }

  override addErrorsFromMap(errors: Readonly<Record<string, readonly FieldError[]>>) {
    return this.changeEach((model) => model.addErrorsFromMap(errors));
  }

  override addMessagesFromMap(messages: Readonly<Record<string, readonly FormMessage[]>>) {
    return this.changeEach((model) => model.addMessagesFromMap(messages));
  }

  override setOnAddModelMessages(messages?: ModelMessages) {
    return messages ? this.changeEach((model) => model.setOnAddModelMessages(messages)) : this;
  }

  /** Removes the errors of all fields in this container. `isAll` includes errors from the service. */
  override clearErrors(isAll = true) {
    return this.changeEach((model) => {
      model.clearErrors(isAll);
      if (isAll) model.filterMessages(({ isServerError }) => !isServerError);
    });
  }

  override clearWarnings(isAll = true) {
    return this.changeEach((model) => {
      model.clearWarnings(isAll);
      if (isAll) model.filterMessages(({ isServerWarning }) => !isServerWarning);
    });
  }

  /**
   * Validates all fields with the values of the whole form. The results replace earlier errors, also those
   * from the service. Nodes without changes stay the same objects, so they aren't rendered again.
   */
  validate({ allValues = this.toValues() }: { allValues?: FormValues } = {}): this {
    return this.clearOwnMessages().changeEach((model) =>
      model
        .filterMessages((message) => !message.isServerError && !message.isServerWarning)
        .revalidate({ allValues }),
    );
  }

  override revalidate(values: { allValues: FormValues }) {
    return this.validate(values);
  }

  /** Removes the container's own messages that a new validation replaces. */
  protected clearOwnMessages() {
    return this;
  }
}
