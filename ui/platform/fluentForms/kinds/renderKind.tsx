/*
 * Mounts one field in a small form for browser tests and keeps its latest model in `node`, outside
 * React. Changes by the field and by the test's `change` both go through `store`, which updates
 * `node` before it rerenders the form.
 */
import { useState } from 'react';
import { render } from 'vitest-browser-react';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import type { UiType } from '../../forms/UiType';
import type { FieldComponent } from '../frame/fieldContract';

/** For tests: renders a field of one kind in a form that stores all reported changes. */
export async function renderKind(
  renderers: Partial<Record<string, FieldComponent>>,
  uiType: UiType,
  { settings, value }: { settings?: Record<string, unknown>; value?: unknown } = {},
) {
  const Field = renderers[uiType] as FieldComponent;
  const first = new FieldModel(FieldModel.getEmptyModel(uiType, settings));
  let node = first.setName('field').setLabel('Choice').setValue(value).toPlainObject();
  // Does nothing until `Form` has rendered and put its state setter here, which lets `store` reach
  // the form from outside.
  let rerenderForm = (_node: FieldNode) => {};
  const store = (next: FieldNode) => {
    node = next;
    rerenderForm(next);
  };
  function Form() {
    const [fieldModel, setFieldModel] = useState(node);
    rerenderForm = setFieldModel;
    return <Field fieldModel={fieldModel} onChangeFieldModel={store} />;
  }
  const screen = await render(<Form />);
  return {
    ...screen,
    // A function, since a plain property would keep the value from the time of mounting.
    getValue: () => node.value,
    // Starts from the current `node`, so that earlier changes are kept.
    change: (update: (field: FieldModel) => FieldModel) =>
      store(update(new FieldModel(node)).toPlainObject()),
  };
}
