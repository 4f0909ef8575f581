import { useLayoutEffect, useState } from 'react';
import { useEvent, useLazyRef } from '../../core/react/hooks/commonHooks';
import { FieldModel } from '../../forms/FieldModel';
import { FormModel } from '../../forms/FormModel';
import type {
  FieldNode,
  FluentFormChangeDiff,
  FormMessage,
  FormNode,
  OnChangeConfig,
} from '../../forms/pageModel';
import type { FluentFormChanges } from '../view/FluentFormView';
import type { FieldReport } from '../view/viewContract';
import { NewestTree } from './NewestTree';

export interface FormHost {
  fluentFormModel: FormNode;
  /** Gets the changed form. The parent component has to store it and pass it back as `fluentFormModel`. */
  onChangeFluentFormModel: (fluentFormModel: FormNode, diff: FluentFormChangeDiff) => void;
}

/** Turns the user's input into changed versions of the form, and passes them to the parent component. */
export function useFormChanges({ fluentFormModel, onChangeFluentFormModel }: FormHost) {
  const trees = useLazyRef(() => new NewestTree(fluentFormModel)).current;
  const renderedModel = trees.take(fluentFormModel);

  const report = (next: FormNode, diff: FluentFormChangeDiff) => {
    trees.handOut(next);
    onChangeFluentFormModel(next, diff);
  };
  /** Reports changes of the form that don't affect the values of its fields. */
  const reportLook = (form: FormModel, diff: Partial<FluentFormChangeDiff>) => {
    const values = form.toValues();
    report(form.toPlainObject(), { modifiedFields: null, values, newValues: values, ...diff });
  };
  const getForm = () => new FormModel(trees.get());

  const changeField = (
    { newFieldModel, change, onChangeConfig = { isOnUserChange: true } }: FieldReport,
    widgetName?: string,
  ) => {
    const field = change
      ? change.update(findAgain(change.from, trees.getRendered(), trees.get()))
      : newFieldModel;
    const form = getForm().setField(new FieldModel(field));
    const diff = { ...getForm().getValuesDiff(form), widgetName };
    if (isToValidate(form, diff, onChangeConfig)) form.validate();
    report(form.toPlainObject(), diff);
  };

  /** The form's messages to remove. Those that are closed at the same time are removed in one change. */
  const [dismissed, setDismissed] = useState<FormMessage['id'][]>([]);
  const removeMessages = useEvent(() => {
    const form = getForm();
    for (const id of dismissed) form.removeMessageById(id);
    report(form.toPlainObject(), getForm().getValuesDiff(form));
  });
  // Waits for the rendering, since the stored form may be newer than the one that is rendered.
  useLayoutEffect(() => {
    if (!dismissed.length) return;
    setDismissed((ids) => ids.filter((id) => !dismissed.includes(id)));
    removeMessages();
  }, [dismissed, removeMessages]);

  const changes: FluentFormChanges = {
    onChangeFieldModel: useEvent(changeField),
    onChangeIsWidgetExpanded: useEvent((isExpanded, widgetName) =>
      reportLook(getForm().setIsWidgetExpanded({ widgetName, isExpanded }), {
        expandCollapseDiff: { widget: { ...(widgetName && { widgetName }), isExpanded } },
      }),
    ),
    onChangeIsGroupExpanded: useEvent((group) =>
      reportLook(getForm().setIsGroupExpanded(group), { expandCollapseDiff: { group } }),
    ),
    onChangeWidgetSize: useEvent((sizes) => {
      const resizeWidgetDiff = sizes.map(({ name, newSize }) => ({
        widgetName: name,
        size: newSize,
      }));
      reportLook(getForm().setWidgetSize(resizeWidgetDiff), { resizeWidgetDiff });
    }),
    onDismissMessage: useEvent((id) => {
      if (id === undefined || id === null) return;
      setDismissed((ids) => [...ids, id]);
    }),
  };
  return { ...changes, fluentFormModel: renderedModel };
}

const isToValidate = (
  form: FormModel,
  { modifiedFields }: FluentFormChangeDiff,
  { isOnUserChange }: OnChangeConfig,
) => Boolean(modifiedFields && isOnUserChange && form.getIsValidateOnChange());

/** Finds a field again in a newer tree, by its name and its position among fields of that name. */
function findAgain(field: FieldNode, rendered: FormNode, newest: FormNode) {
  if (rendered === newest) return field;
  const place = listFields(rendered, field.name).indexOf(field);
  return listFields(newest, field.name)[place] ?? field;
}

function listFields(tree: FormNode, name?: string) {
  const found: FieldNode[] = [];
  new FormModel(tree).eachChildField((field) => {
    if (field.getName() === name) found.push(field.toPlainObject());
  });
  return found;
}
