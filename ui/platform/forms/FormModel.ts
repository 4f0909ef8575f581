/*
 * Models the parts of a form that contain others: a form holds widgets, and widgets, groups and
 * layouts hold fields or further containers. `createModelByType` picks the class for a plain node,
 * and each container uses it in `wrap` to turn its child nodes into models. Such a model is a
 * wrapper around the node, so a part that was looked up and changed has to be put back, as
 * `updateWidget` does with `getWidget` and `setWidget`. Messages travel from the form to its
 * widgets and on to the fields, and each level picks out its own.
 */
import { ActionModel } from './ActionModel';
import { ContainerNodeModel } from './ContainerNodeModel';
import { FieldModel } from './FieldModel';
import { defineAccessors, type Getters, type NodeModel, type Setters } from './NodeModel';
import {
  FIELD_GROUP_TYPE,
  type FieldGroupNode,
  type FieldGroupType,
  FLUENT_FORM_MESSAGE_TYPE,
  FORM_LAYOUT_TYPE,
  type FormLayoutType,
  type FormMessage,
  type FormNode,
  type LayoutNode,
  type ModelMessages,
  type PageModelNode,
  type WidgetNode,
  type WidgetSize,
} from './pageModel';
import { ReportWidgetModel } from './ReportWidgetModel';

/* This file holds the models of all parts of a form that have fields, since each can contain others. */

type Fields = Record<string, unknown>;
/**
 * The display data of a node is optional, so `undefined` is removed before its entries are listed.
 */
type DisplayOf<Node extends { _display?: object }> = NonNullable<Node['_display']>;
const { ERROR, SUCCESS, WARNING } = FLUENT_FORM_MESSAGE_TYPE;

/** Creates the model for a part of a form, such as a field. Returns `undefined` if there is no data. */
export function createModelByType(node: FormNode): FormModel;
export function createModelByType(node: PageModelNode): AnyModel;
/**
 * Only callers whose node may be missing get a result that can be `undefined`; the overloads above
 * spare the others a check.
 */
export function createModelByType(
  node: PageModelNode | { type?: undefined } | null | undefined,
): AnyModel | undefined;
export function createModelByType(node?: PageModelNode | { type?: undefined } | null) {
  switch (node?.type) {
    // Covers a missing node as well as a node without a type, since `node?.type` is `undefined`
    // for both.
    case undefined:
    case null:
      return undefined;
    case 'form':
      return new FormModel(node);
    case 'field':
      return new FieldModel(node);
    case 'widget':
      return new WidgetModel(node);
    case 'report_widget':
      return new ReportWidgetModel(node);
    case 'field_group':
      return new FieldGroupModel(node);
    case 'layout':
      return new LayoutModel(node);
    case 'action':
      return new ActionModel(node);
    default: {
      // The service may send parts of a form whose type this client doesn't know.
      const text = `Unknown type ${(node as { type: string }).type}`;
      // Logs before throwing, so the unknown type can still be seen if a caller catches the error.
      console.error(text);
      throw new Error(text);
    }
  }
}
export type AnyModel =
  | FormModel
  | WidgetModel
  | ReportWidgetModel
  | FieldGroupModel
  | LayoutModel
  | FieldModel
  | ActionModel;

type LayoutEntries = Omit<DisplayOf<LayoutNode>, 'isVisible' | 'isErrorVisible' | 'label'>;

/** A layout of a form, which arranges the fields and groups that it contains. */
export interface LayoutModel extends Getters<LayoutEntries>, Setters<LayoutEntries, LayoutModel> {}

export class LayoutModel extends ContainerNodeModel<LayoutNode> {
  constructor(node: LayoutNode) {
    super(node, 'layout', 'Layout');
  }

  static getEmptyModel(
    layoutType: FormLayoutType = FORM_LAYOUT_TYPE.COLUMN,
    layoutProps: Fields = {},
  ): LayoutNode {
    const _display = { layoutType, layoutProps, isVisible: true, isEnabled: true };
    return { type: 'layout', children: [], _display };
  }

  /**
   * Lets the shared container code create child models. It is supplied by the subclass because
   * `createModelByType` itself depends on these subclasses.
   */
  protected wrap(node: PageModelNode): NodeModel {
    return createModelByType(node);
  }

  /**
   * Adds to the children despite its name: a second call keeps the fields from the first.
   */
  setFields(models: readonly NodeModel[]) {
    return this.appendChildren(models);
  }

  /** A layout without visible children isn't visible, either. */
  override getIsVisible() {
    // This also works for nested layouts: one that holds only layouts without visible children is
    // hidden, too.
    return super.getIsVisible() && this.getVisibleChildren().length > 0;
  }

  /**
   * Sets only the layout's own flag. `getIsVisible` can still return false afterwards if no child
   * is visible.
   */
  setIsVisible(isVisible: boolean) {
    return this.setProp('_display.isVisible', isVisible);
  }
}
defineAccessors(LayoutModel.prototype, {
  layoutType: '_display.layoutType',
  layoutProps: '_display.layoutProps',
  isEnabled: '_display.isEnabled',
});

type GroupEntries = Omit<DisplayOf<FieldGroupNode>, 'isVisible' | 'isErrorVisible'>;

/**
 * `setGroupTypeProps` is left out of the type, so the props of a group are meant to be given when
 * it is created.
 */
export interface FieldGroupModel
  extends Getters<GroupEntries>,
    Omit<Setters<GroupEntries, FieldGroupModel>, 'setGroupTypeProps'> {}

export class FieldGroupModel extends ContainerNodeModel<FieldGroupNode> {
  constructor(node: FieldGroupNode) {
    super(node, 'field_group', 'FieldGroupModel');
  }

  static getEmptyModel(
    groupType: FieldGroupType = FIELD_GROUP_TYPE.SECTION_GROUP,
    groupTypeProps: Fields = {},
  ): FieldGroupNode {
    return {
      type: 'field_group',
      children: [],
      _display: {
        groupType,
        groupTypeProps,
        isVisible: true,
        isEnabled: true,
        isExpandable: false,
        isExpanded: true,
        isHideWhenEmpty: false,
      },
    };
  }

  protected wrap(node: PageModelNode): NodeModel {
    return createModelByType(node);
  }

  setFields(models: readonly NodeModel[]) {
    return this.appendChildren(models);
  }

  /**
   * Replaces the children, in contrast to `setFields`, and takes plain nodes, whereas the widget's
   * method of the same name takes models.
   */
  setChildren(nodes: readonly PageModelNode[]) {
    return this.setProp('children', nodes);
  }

  override getIsVisible() {
    // An empty group stays visible by default, unlike a layout. It is left out only if
    // `isHideWhenEmpty` is set and no child is visible.
    const isLeftOut = this.getIsHideWhenEmpty() && this.getVisibleChildren().length === 0;
    return super.getIsVisible() && !isLeftOut;
  }

  setIsVisible(isVisible: boolean) {
    return this.setProp('_display.isVisible', isVisible);
  }

  override getSections(): NodeModel<FieldGroupNode>[] {
    // A section answers with itself alone, so sections nested inside it aren't listed.
    return this.getGroupType() === FIELD_GROUP_TYPE.SECTION_GROUP ? [this] : super.getSections();
  }
}
defineAccessors(FieldGroupModel.prototype, {
  groupType: '_display.groupType',
  groupTypeProps: '_display.groupTypeProps',
  label: '_display.label',
  isEnabled: '_display.isEnabled',
  isExpandable: '_display.isExpandable',
  isExpanded: '_display.isExpanded',
  isHideWhenEmpty: '_display.isHideWhenEmpty',
  selectionFieldName: '_display.selectionFieldName',
  controlFieldName: '_display.controlFieldName',
  defaultLayout: '_display.defaultLayout',
});

/**
 * The two added entries aren't display data: their paths below lead to `_callbacks` and
 * `_customMetaData`.
 */
type WidgetEntries = Omit<
  DisplayOf<WidgetNode>,
  'messages' | 'isVisible' | 'isErrorVisible' | 'isExcludeFromPayload'
> & { onConvertToPayload?: (payload: Fields) => Fields; customMetaData?: Fields };

/** A titled part of a form, with messages of its own. */
export interface WidgetModel extends Getters<WidgetEntries>, Setters<WidgetEntries, WidgetModel> {}

export class WidgetModel extends ContainerNodeModel<WidgetNode> {
  constructor(node: WidgetNode) {
    super(node, 'widget', 'WidgetModel');
  }

  static getEmptyModel(): WidgetNode {
    return {
      type: 'widget',
      children: [],
      _display: {
        messages: [],
        isErrorVisible: false,
        isVisible: true,
        isExpanded: true,
        isCapitalizeLabel: true,
        isLoading: false,
      },
      _callbacks: {},
      _customMetaData: {},
    };
  }

  protected wrap(node: PageModelNode): NodeModel {
    return createModelByType(node);
  }

  setFields(models: readonly NodeModel[]) {
    return this.appendChildren(models);
  }

  setChildren(models: readonly NodeModel[]) {
    return this.setProp(
      'children',
      models.map((model) => model.toPlainObject()),
    );
  }

  setIsVisible(isVisible: boolean) {
    return this.setProp('_display.isVisible', isVisible);
  }

  /** If set, `onConvertToPayload` creates the widget's payload from those of its fields, by their names. */
  override toPayload() {
    const convert = this.getOnConvertToPayload();
    if (!convert) return super.toPayload();
    const payload: Fields = {};
    this.eachChildField((field) => {
      const ofField = field.toPayload();
      const name = field.getName() ?? '';
      // Takes the value out of the field's payload if it is stored under the field's name: { city:
      // 'Rome' } gives `payload.city` = "Rome". If a converter returned other keys, as { start,
      // end } for the field "period", the whole object becomes `payload.period`.
      payload[name] = Object.hasOwn(ofField, name) ? ofField[name] : ofField;
    });
    return convert(payload);
  }

  override getIsExcludeFromPayload() {
    return this.__internalModel._display?.isExcludeFromPayload;
  }

  /** Sets whether payloads leave out the widget. The fields directly in it receive the same flag. */
  override setIsExcludeFromPayload(isExcluded?: boolean) {
    return this.setProp('_display.isExcludeFromPayload', isExcluded).changeEach((model) =>
      model.setIsExcludeFromPayload(isExcluded),
    );
  }

  override getMessages() {
    return this.ownMessages;
  }

  override hasErrorModelMessages() {
    return this.ownMessages.some(({ type }) => type === ERROR) || super.hasErrorModelMessages();
  }

  /**
   * Looks at the widget's own messages only, whereas the check for errors above includes its
   * children.
   */
  override hasWarningsModelMessages() {
    return this.ownMessages.some(({ type }) => type === WARNING);
  }

  override addMessagesFromMap(messages: Readonly<Record<string, readonly FormMessage[]>>) {
    return this.addMessages(pick(messages, this.getName()));
  }

  /**
   * Adds the errors and warnings listed under the widget's name, then passes the complete set on
   * to the children, which look for theirs.
   */
  override setOnAddModelMessages(messages?: ModelMessages) {
    const name = this.getName();
    return this.addMessages(pick(messages?.errors?.widget, name))
      .addMessages(pick(messages?.warnings?.widget, name))
      .handOnMessages(messages);
  }

  /**
   * Exists because `super` can't be used in the middle of a call chain.
   */
  private handOnMessages(messages?: ModelMessages) {
    return super.setOnAddModelMessages(messages);
  }

  override clearWarnings(isAll = true) {
    this.filterMessages(
      ({ type, isServerWarning }) => type !== WARNING || (!isAll && isServerWarning),
    );
    return super.clearWarnings(isAll);
  }

  override clearMessages() {
    return this.filterMessages(() => false);
  }

  /**
   * Keeps warnings but drops all other types, success messages included. The form's version drops
   * errors and warnings and keeps the rest.
   */
  protected override clearOwnMessages() {
    return this.filterMessages(({ type }) => type !== WARNING);
  }
}
defineAccessors(WidgetModel.prototype, {
  label: '_display.label',
  isExpanded: '_display.isExpanded',
  size: '_display.size',
  isCapitalizeLabel: '_display.isCapitalizeLabel',
  isLoading: '_display.isLoading',
  controlFieldName: '_display.controlFieldName',
  onConvertToPayload: '_callbacks.onConvertToPayload',
  customMetaData: '_customMetaData',
});

/** The model of a whole form, which consists of widgets: titled sections with fields. */
export class FormModel extends ContainerNodeModel<FormNode> {
  constructor(node: FormNode) {
    super(node, 'form', 'form model');
  }

  static getEmptyModel(): FormNode {
    return {
      type: 'form',
      children: [],
      isValidateOnChange: true,
      _display: { messages: [], isErrorVisible: false },
    };
  }

  protected wrap(node: PageModelNode): NodeModel {
    return createModelByType(node);
  }

  /** Adds widgets, which are titled sections, to those that the form already contains. */
  setWidgets(widgets: readonly NodeModel[]) {
    return this.appendChildren(widgets);
  }

  getWidgets() {
    return this.childModels;
  }

  /** The data of the form's first widget (a titled section) with this name. */
  getRawWidget(name?: string) {
    // Without a name nothing is looked up, so a widget that has no name can't be returned by
    // accident.
    return name ? this.children.find((node) => node.name === name) : undefined;
  }

  /**
   * Creates a new model on each call. Changes to it reach the form only through `setWidget`.
   */
  getWidget(name?: string) {
    return createModelByType(this.getRawWidget(name)) as WidgetModel | undefined;
  }

  setWidget(widget: NodeModel) {
    const name = widget.getName();
    // Replaces children that have the same name and never adds one. If the widget has no name, or
    // the form has no such widget, the children stay as they are.
    return this.modifyChild((node) => (name && node.name === name ? widget.toPlainObject() : node));
  }

  updateWidget(name: string, update: (widget: WidgetModel) => NodeModel) {
    const widget = this.getWidget(name);
    // `update` has to return the widget, since its result is what gets stored.
    return widget ? this.setWidget(update(widget)) : this;
  }

  /** Expands or collapses one widget (a titled section) of the form, or all if no name is given. */
  setIsWidgetExpanded({ widgetName, isExpanded }: { widgetName?: string; isExpanded: boolean }) {
    return this.changeEach((model) => {
      const isMeant = !widgetName || model.getName() === widgetName;
      if (isMeant) model.setProp('_display.isExpanded', isExpanded);
    });
  }

  setIsGroupExpanded({
    widgetName,
    groupName,
    isExpanded,
  }: {
    widgetName?: string;
    groupName?: string;
    isExpanded: boolean;
  }) {
    // Needs a widget name: without one no widget is found and nothing changes, whereas
    // `setIsWidgetExpanded` then applies to all.
    const widget = this.getWidget(widgetName);
    return widget ? this.setWidget(widget.toggleExpandFieldGroup(groupName, isExpanded)) : this;
  }

  setWidgetSize(sizes: readonly { widgetName?: string; size?: WidgetSize | null }[]) {
    return this.changeEach((model) => {
      const name = model.getName();
      // If a name is listed twice, the last entry counts. If that one has no size, the widget
      // keeps its present size, even if an earlier entry had one.
      const size = name && sizes.findLast(({ widgetName }) => widgetName === name)?.size;
      if (size) model.setProp('_display.size', size);
    });
  }

  getIsValidateOnChange() {
    // A form whose data lacks the flag counts as not validated on change, although new forms start
    // with true.
    return Boolean(this.__internalModel.isValidateOnChange);
  }

  setIsValidateOnChange(isValidateOnChange: boolean) {
    return this.setProp('isValidateOnChange', isValidateOnChange);
  }

  /** The messages of the form itself and of its widgets. */
  override getMessages() {
    return [...this.ownMessages, ...this.childModels.flatMap((model) => model.getMessages())];
  }

  removeMessageById(id: FormMessage['id']) {
    const isOther = (message: FormMessage) => message.id !== id;
    // Searches the widgets, too, because `getMessages` shows their messages together with the
    // form's.
    return this.filterMessages(isOther).changeEach((model) => model.filterMessages(isOther));
  }

  /** Removes messages of the form itself. Those of its widgets stay. */
  removeMessageByType(type: FormMessage['type'] = SUCCESS) {
    return this.filterMessages((message) => message.type !== type);
  }

  removeSuccessMessages() {
    return this.removeMessageByType();
  }

  override clearMessages() {
    return this.filterMessages(() => false).changeEach((model) => model.clearMessages());
  }

  /**
   * Removes service errors by default, unlike the field's method, whose `isAll` starts as false.
   * The flag is handed on, so the form and its children follow the same choice.
   */
  override clearErrors(isAll = true) {
    this.filterMessages(({ type, isServerError }) => type !== ERROR || (!isAll && isServerError));
    return super.clearErrors(isAll);
  }

  override clearWarnings(isAll = true) {
    this.filterMessages(
      ({ type, isServerWarning }) => type !== WARNING || (!isAll && isServerWarning),
    );
    return super.clearWarnings(isAll);
  }

  protected override clearOwnMessages() {
    return this.filterMessages(({ type }) => type !== ERROR && type !== WARNING);
  }

  override setOnAddModelMessages(messages?: ModelMessages) {
    this.addMessages(messages?.errors?.form ?? []).addMessages(messages?.warnings?.form ?? []);
    return super.setOnAddModelMessages(messages);
  }

  override hasErrorModelMessages() {
    // `getMessages` already includes the widgets' messages.
    return this.getMessages().some(({ type }) => type === ERROR) || super.hasErrorModelMessages();
  }

  updateField(name: string, update: (field: FieldModel) => FieldModel) {
    const field = this.getField(name);
    // Stores what `update` returns, so the function must return the field.
    // `FieldModel.updateField` ignores the result instead.
    if (field) return this.setField(update(field));
    console.warn(`[updateField] Field not found ${name}`);
    return this;
  }

  /** The value of each named field, `undefined` for names without a field. */
  getFieldValues(names: readonly string[]) {
    return this.getFields(names).map((field) => field?.getValue());
  }

  /** Compares the values with those of another version of the form. Only identical objects are equal. */
  getValuesDiff(next: FormModel) {
    const [values, newValues] = [this.toValues(), next.toValues()];
    // Joins the names of both versions, so added and removed fields are found. { a: 1, b: 2 }
    // against { a: 1, c: 3 } gives "b" and "c" as modified. With no difference, `modifiedFields`
    // is null and not an empty list.
    const names = Object.keys({ ...values, ...newValues });
    const modified = names.filter((name) => !Object.is(values[name], newValues[name]));
    return { values, newValues, modifiedFields: modified.length ? modified : null };
  }

  /** Every field gets back the value that it started with. */
  revertAllChanges() {
    // The order matters: `resetDirty` makes the current values the initial ones, so running it
    // first would lose the values to go back to.
    return this.revertValueToTheInitialState().resetDirty();
  }
}

/**
 * Returns the list stored under a name, or an empty one if there are no lists or no such name.
 * Only own properties count, so a name such as "toString" doesn't yield an inherited function.
 */
const pick = <Item>(lists: Readonly<Record<string, readonly Item[]>> | undefined, name = '') =>
  (lists && Object.hasOwn(lists, name) && lists[name]) || [];
