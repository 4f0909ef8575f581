/*
 * Checks how a field copes with a parent that stores its reports late, and what is drawn around
 * the input. `renderField` mounts a text input in a parent that only records reports, so the test
 * decides when a new node arrives, through `store` or `mount`. The first change is reported at
 * once; later ones wait until a new node arrives or the field unmounts. The last two tests pass in
 * changed nodes to check additions and error texts.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FieldModel } from '../../forms/FieldModel';
import { FluentFormBuilder } from '../../forms/FluentFormBuilder';
import type { FieldNode } from '../../forms/pageModel';
import { RenderTextInputComp } from '../kinds/plain/textKinds';
import type { ChangeFieldModel } from './useFieldChanges';

const buildField = (settings = {}) =>
  FluentFormBuilder.newTextInput(settings).setName('city').setLabel('City');

/** Renders a field in a parent component that stores reported changes only when the test says so. */
async function renderField(initial: FieldModel) {
  const onChange = vi.fn<ChangeFieldModel>();
  let mount = (_node: FieldNode) => {};
  let remove = () => {};
  function Host() {
    const [fieldModel, setFieldModel] = useState<FieldNode | null>(initial.toPlainObject());
    mount = setFieldModel;
    remove = () => setFieldModel(null);
    return (
      fieldModel && <RenderTextInputComp fieldModel={fieldModel} onChangeFieldModel={onChange} />
    );
  }
  const screen = await render(<Host />);
  // Passes the last reported node back to the field, changed first if wanted. Needs an earlier
  // report, since the node comes from the mock's last call.
  const store = (change = (node: FieldNode) => node) => {
    const next = change(onChange.mock.lastCall?.[0] as FieldNode);
    mount(next);
    return next;
  };
  return {
    ...screen,
    onChange,
    store,
    mount: (node: FieldNode) => mount(node),
    remove: () => remove(),
  };
}

test('a late host gets what was typed in one piece, and undoes none of it', async () => {
  const { onChange, store } = await renderField(buildField());
  const input = page.getByLabelText('City');
  await userEvent.type(input, 'Oslo');
  await expect.element(input).toHaveValue('Oslo');
  // Only "O" has been reported, since no new node has come back. The other three letters wait in
  // the queue, though the input shows them.
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(onChange.mock.lastCall?.slice(0, 2)).toMatchObject([
    { value: 'O' },
    { isOnUserChange: true },
  ]);

  // Storing "O" gives the field a new node, which sends the three waiting changes as one second
  // report.
  store();
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(2));
  expect(onChange.mock.lastCall?.[0].value).toBe('Oslo');
  await expect.element(input).toHaveValue('Oslo');

  // The parent component may replace the value that the user has typed.
  store((node) => ({ ...node, value: 'OSLO' }));
  await expect.element(input).toHaveValue('OSLO');
  // The queue is empty by now, so the replaced value causes no third report.
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('a field that goes away hands over what it still has', async () => {
  const { onChange, remove } = await renderField(buildField());
  await userEvent.type(page.getByLabelText('City'), 'Oslo');
  remove();
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(2));
  const [, , change] = onChange.mock.lastCall ?? [];
  // Stands for a form that hid the field meanwhile. Applying `update` to this node keeps
  // `isVisible` false, while storing the reported node as a whole would undo it.
  const hidden = buildField().setIsVisible(false).toPlainObject();
  expect(change?.update(hidden)).toMatchObject({ value: 'Oslo', _display: { isVisible: false } });
});

test('additions stand around the input in their order, and links go with what can be changed', async () => {
  const field = buildField({
    contextInfoTooltip: 'Where you live',
    colorBar: { color: 'teal' },
    contextInfoLink: 'cities',
    modifiers: 'm-title',
  });
  const { container, mount } = await renderField(field);
  const read = (selector: string) => container.querySelectorAll(selector).length;
  const inTooltip = '.c-color-bar .context-info-with-text input';
  expect(container.firstElementChild?.className).toBe('c-fluent-form-field m-text-input m-title');
  expect([read(inTooltip), read('.context-info input')]).toEqual([1, 1]);
  mount(field.setIsEditable(false).toPlainObject());
  await vi.waitFor(() => expect([read(inTooltip), read('.context-info input')]).toEqual([1, 0]));
  await expect.element(page.getByLabelText('City')).toHaveValue('--');
});

test('a wrong field says why, once the form shows errors', async () => {
  const field = buildField().setErrors([
    { errorCode: 'a', template: '{fieldLabel} is full.' },
    { errorCode: 'b', message: 'Closed since March' },
    { errorCode: 'b', message: 'Closed since March' },
  ]);
  const { mount } = await renderField(field);
  const input = page.getByLabelText('City');
  await expect.element(input).toHaveAttribute('aria-invalid', 'false');
  mount(new FieldModel(field.toPlainObject()).setIsErrorVisible().toPlainObject());
  // The template gets the label "City", and the two equal messages appear once.
  await expect.element(input).toHaveAccessibleDescription('City is full. Closed since March');
});
