/*
 * Checks how form models find, change, validate and serialize the nodes of a form. The tests build
 * small trees with the builder, change them through the form's methods, and read the outcome from
 * the same model, which takes on its changes while the plain nodes are replaced by copies.
 * Comparing nodes by identity therefore shows what a call has touched. Tables of cases cover the
 * clearing of messages, dirty checks and required values.
 */
import { expect, test, vi } from 'vitest';
import { FieldModel } from './FieldModel';
import { FluentFormBuilder as build } from './FluentFormBuilder';
import {
  createModelByType,
  FieldGroupModel,
  FormModel,
  LayoutModel,
  WidgetModel,
} from './FormModel';
import type { FieldNode, FormNode, PageModelNode } from './pageModel';

const field = (name: string, value?: unknown) => build.newTextInput().setName(name).setValue(value);

/** A form with two widgets. The first one contains a field, and a layout with another field. */
const buildForm = () => {
  // Puts `b` one level deeper than `a`, so that tests of `b` also cover the way through a layout.
  const layout = build.newColumnLayout().setFields([field('b', 2)]);
  const first = build
    .newWidget()
    .setName('first')
    .setFields([field('a', 1), layout]);
  const second = build
    .newWidget()
    .setName('second')
    .setFields([field('c', 3)]);
  // Makes the present values the initial ones, so that a later revert leads back to 1, 2 and 3.
  return build.newForm().setWidgets([first, second]).resetDirty();
};

test('a change copies what lies on its way, and nothing else', () => {
  const old = buildForm().toPlainObject();
  // Wraps the same tree in another model. The change goes to this model alone, so `old` still
  // holds 2 for the comparisons below.
  const form = new FormModel(old).setFieldValue({ name: 'b', value: 5 });
  const next = form.toPlainObject();
  // The model before the change is asked, and the changed one is passed. Swapping them would swap
  // `values` and `newValues`.
  expect(new FormModel(old).getValuesDiff(form)).toEqual({
    values: { a: 1, b: 2, c: 3 },
    newValues: { a: 1, b: 5, c: 3 },
    modifiedFields: ['b'],
  });
  // `b` lies in the first widget, so that widget must be a new object, while the second is shared
  // by both trees.
  expect(next.children?.[0]).not.toBe(old.children?.[0]);
  expect(next.children?.[1]).toBe(old.children?.[1]);
  expect(new FormModel(old).getValuesDiff(new FormModel(old)).modifiedFields).toBeNull();
  // The elements are evaluated in order: the first reads the form before the revert, the second
  // after it. The revert changes `form` itself, so the next line finds 2 again, not 5.
  expect([form.getIsDirty(), form.revertAllChanges().getIsDirty()]).toEqual([true, false]);
  // An unknown name yields undefined at its own position, so the results stay in line with the
  // names.
  expect(form.getFieldValues(['b', 'none'])).toEqual([2, undefined]);
});

test('of fields that share a name the last is found, and all are replaced', () => {
  const form = build.newForm().setWidgets([
    build
      .newWidget()
      .setName('w')
      .setFields([field('a', 1), field('a', 2)]),
  ]);
  expect(form.getField('a')?.getValue()).toBe(2);
  expect(form.toValues()).toEqual({ a: 2 });
  // The new field takes the place of both fields named `a`, so neither 1 nor 2 may be left.
  form.setField(field('a', 3));
  form.getWidget('w')?.eachChildField((found) => expect(found.getValue()).toBe(3));
});

test('what has no name is neither found nor replaced', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const nameless = build.newTextInput().setValue('kept');
  const form = build
    .newForm()
    .setWidgets([build.newWidget().setName('w').setFields([nameless, build.newBasicAction()])]);
  const node = form.toPlainObject();
  expect(form.getField(undefined)).toBeUndefined();
  // Identity proves that nothing was copied: without a name, no field can be matched, and the tree
  // stays as it was.
  expect(form.setField(build.newTextInput()).toPlainObject()).toBe(node);
  // The spy was set before the form was built, so one warning is the total for building, looking
  // up and replacing.
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test('a check that finds the same again leaves the fields as they are', () => {
  // `a` holds only a space, which counts as empty. `b` holds 2 and has just an error of the
  // service, which the check drops.
  const form = buildForm()
    .updateField('a', (found) => found.setIsRequired(true).setValue(' '))
    .updateField('b', (found) => found.setIsRequired(true).setErrors([{ isServerError: true }]));
  form.validate();
  expect(form.getErrors()).toMatchObject([{ errorCode: 'field required', fieldName: 'a' }]);
  const checked = form.toPlainObject();
  // The second check finds the same error for `a`, so it must keep even the form's node.
  expect(form.validate().toPlainObject()).toBe(checked);
});

test('a check finds what a host’s rule thinks by now, and forgets what the service had said', () => {
  let isTaken = false;
  const form = build.newForm().setWidgets([
    build
      .newWidget()
      .setName('main')
      .setFields([
        field('free').addValidation(() => isTaken && [{ message: 'Taken' }]),
        field('plain').setIsRequired(true),
      ]),
  ]);
  // Each call runs a new check before it lists the names, so the order of the calls below matters.
  const list = () =>
    form
      .validate()
      .getErrors()
      .map(({ fieldName }) => fieldName);
  // The rule returns false here, which counts as no error. Only the empty required field is left.
  expect(list()).toEqual(['plain']);
  isTaken = true;
  expect(list()).toEqual(['free', 'plain']);
  form.addErrorsFromMap({ plain: [{ message: 'Refused' }] });
  // The service's error is added to the two that the last check found. It doesn't replace the one
  // that `plain` already has.
  expect(form.getErrors()).toHaveLength(3);
  expect(list()).toEqual(['free', 'plain']);
});

test.each<[string, boolean | undefined, unknown[], string[]]>([
  ['all', undefined, [], ['info']],
  ['those of the client', false, [{ isServerError: true }], ['error', 'info']],
])('clearing %s', (_, isAll, errors, types) => {
  // Gives the form one error and one message of each origin. Messages without a type count as
  // errors, and the one of type `info` survives both ways of clearing.
  const form = buildForm()
    .updateField('a', (found) => found.setErrors([{ isServerError: true }, { errorCode: 'x' }]))
    .addMessages([{ message: 'Taken', isServerError: true }, { message: 'Empty' }])
    .addMessages([{ message: 'Saved at 8', type: 'info' }]);
  form.clearErrors(isAll);
  expect(form.getErrors()).toMatchObject(errors);
  expect(form.getMessages().map(({ type }) => type)).toEqual(types);
});

test('the service’s messages reach the form, its widgets and its fields', () => {
  const address = build
    .newAddress()
    .setName('home')
    .setOnErrorAliases(() => ({ zip: 'home_zip' }));
  // The widget is added beside `first` and `second`, as the messages for `second` and `a` below
  // still reach their targets.
  const form = buildForm().setWidgets([build.newWidget().setName('third').setFields([address])]);
  // `home_zip` names no field. The alias leads it to the address, whose part `zip` it stands for.
  // `toString` names no widget either, but a method that plain objects inherit, and must add
  // nothing.
  form.setOnAddModelMessages({
    errors: {
      form: [{ message: 'Not saved' }],
      widget: { second: [{ message: 'Wrong' }], toString: [] },
      field: { a: [{ message: 'Too long' }], home_zip: [{ message: 'No such code' }] },
    },
    warnings: { widget: { second: [{ message: 'Old', type: 'warning' }] } },
  });
  const { global, fieldErrors } = form.getAllMessages();
  // The form's errors come first, then those of the widgets, then the warnings.
  expect(global.map(({ message }) => message)).toEqual(['Not saved', 'Wrong', 'Old']);
  expect(fieldErrors.map(({ message, fieldName }) => [fieldName, message])).toEqual([
    ['a', 'Too long'],
    ['home', 'No such code'],
  ]);
  expect(address.getValue()).toEqual({ country: 'USA' });

  const [first, second] = global;
  // The messages came without ids and were given some. The removed one belongs to the widget
  // `second`, so removal through the form reaches its widgets, too.
  form.removeMessageById(second?.id);
  expect(form.getMessages().map(({ id }) => id)).toEqual([first?.id, global[2]?.id]);
});

test('a widget may convert what goes to the service, and excluded fields stay out', () => {
  const form = buildForm().updateField('a', (found) => found.setIsExcludeFromPayload(true));
  expect(form.toPayload()).toEqual({ b: 2, c: 3 });
  form.updateWidget('first', (widget) =>
    widget.setOnConvertToPayload((payload) => ({ first: payload })),
  );
  // The converter receives the excluded `a` as an empty object. Without a converter, as above, the
  // key is missing altogether.
  expect(form.toPayload()).toEqual({ first: { a: {}, b: 2 }, c: 3 });
  form.updateWidget('first', (widget) => widget.setIsExcludeFromPayload(true));
  expect(form.toPayload()).toEqual({ c: 3 });
});

test('what holds nothing to see isn’t there', () => {
  const hidden = () => field('a').setIsVisible(false);
  const layout = () => build.newColumnLayout().setFields([hidden()]);
  const group = build.newSection().setFields([layout()]);
  // A layout is hidden as soon as none of its fields can be seen. A section stays visible unless
  // it is told to hide when empty.
  expect([layout().getIsVisible(), group.getIsVisible()]).toEqual([false, true]);
  expect(group.setIsHideWhenEmpty(true).getIsVisible()).toBe(false);
});

test('a tree of the service may hold little more than names', () => {
  const form = new FormModel({
    type: 'form',
    children: [{ type: 'widget', name: 'w', children: [{ type: 'field', name: 'a' }] }],
  } as FormNode);
  // These nodes have neither `_display` nor `_callbacks`. The calls pass if none of them throws.
  form
    .addMessages([{ message: 'x' }])
    .setIsErrorVisible()
    .validate();
  const added = form.updateField('a', (found) =>
    found
      .updateUiTypeProps({ x: 1 })
      .addErrors([{ message: 'y' }])
      .addValidation(() => null),
  );
  expect(added.getField('a')?.getUiTypeProps()).toEqual({ x: 1 });
  // Visibility has to be set: a missing `isVisible` counts as false.
  expect(added.getField('a')?.getIsVisible()).toBe(false);
});

test.each<[string, unknown, unknown, boolean]>([
  ['text-input', undefined, '', false],
  ['text-input', 'abc', undefined, true],
  ['text-input', { a: 1 }, { a: 1 }, true],
  ['text-editor', '<span style="color:red">x</span>', '<span style="color: red;">x</span>', false],
  ['text-area', '<span style="color:red">x</span>', '<span style="color: red;">x</span>', true],
])('a %s with %j in place of %j is dirty: %s', (uiType, value, initialValue, isDirty) => {
  const model = new FieldModel(FieldModel.getEmptyModel(uiType as 'text-input'));
  model.setValue(value).setInitialValue(initialValue);
  // No value equals an empty text. Two records with equal content still differ, as they are
  // separate objects. Spaces in styles are ignored for the editor, but not for a plain text area.
  expect(model.getIsDirty()).toBe(isDirty);
  expect(model.setIsExcludedFromDirtyCheck(true).getIsDirty()).toBe(false);
});

test.each<[string, unknown, number]>([
  ['text-input', '  ', 1],
  ['text-input', 0, 0],
  ['check-box', false, 0],
  ['multi-select-lookup', [], 0],
  ['hcm_profile_field_lookup', { id: '' }, 1],
  ['date-time-input', {}, 1],
  ['date-time-input', { time: '08:00' }, 0],
  ['ssn', '', 2],
  ['simple-effective-dated-field', [{ id: '', date_from: '2026-01-01' }], 1],
])('a required %s that holds %j has %i errors', (uiType, value, count) => {
  const model = new FieldModel(FieldModel.getEmptyModel(uiType as 'text-input'));
  model.setName('x').setLabel('X').setValue(value).setIsRequired(true).validate({ allValues: {} });
  // Zero and false are values, while a record with an empty id is not. A date in a row doesn't
  // make up for its empty id. The `ssn` field reports two errors for an empty text.
  expect(model.getErrors()).toHaveLength(count);
});

test('rules answer at once, and know their field', () => {
  // The cast is needed because the type of a rule doesn't allow promises.
  const model = field('a').addValidation((() => Promise.resolve([])) as never);
  expect(() => model.validate({ allValues: {} })).toThrow(
    'Synchronous validation rules should not return a promise',
  );
});

test.each<[string, (node: PageModelNode) => unknown]>([
  ['Unable to create FieldModel', (node) => new FieldModel(node as FieldNode)],
  ['Unable to create WidgetModel', (node) => new WidgetModel(node as never)],
  ['Unable to create Layout', (node) => new LayoutModel(node as never)],
  ['Unable to create FieldGroupModel', (node) => new FieldGroupModel(node as never)],
  ['Unable to create form model', (node) => new FormModel(node as never)],
])('%s of another node', (message, create) => {
  // An action is a valid node, but none of these models accepts it. `toThrow` looks for the text
  // within the error's message.
  expect(() => create(build.newBasicAction().toPlainObject())).toThrow(message);
});

test('a type that nobody knows is told', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  expect(() => createModelByType({ type: 'page' } as never)).toThrow('Unknown type page');
  // Null is no unknown type: it yields no model, and doesn't throw.
  expect(createModelByType(null)).toBeUndefined();
  expect(log).toHaveBeenCalledWith('Unknown type page');
  log.mockRestore();
});

test('each kind of field has its builder', () => {
  expect(build.newTTOCLookup().getUiType()).toBe('ttoc_lookup');
  expect(build.newHidden().getIsVisible()).toBe(false);
  expect(build.newCheckBox().getItemClass()).toBe('m-item-bottom');
  expect(() => build.newCustomComponent()).toThrow('specify the custom component');
  expect(build.newColumnLayout({ isForm: false }).getLayoutProps()).toEqual({ isForm: false });
  // The builder can also be called itself, which gives a form.
  expect(build()).toBeInstanceOf(FormModel);
});
