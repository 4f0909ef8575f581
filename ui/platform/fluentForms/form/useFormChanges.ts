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
  /** Gets a new tree with each change, which it stores and gives back. */
  onChangeFluentFormModel: (fluentFormModel: FormNode, diff: FluentFormChangeDiff) => void;
}

/** Turns what happens in a form into new trees for its host. */
export function useFormChanges({ fluentFormModel, onChangeFluentFormModel }: FormHost) {
  const trees = useLazyRef(() => new NewestTree(fluentFormModel)).current;
  const drawnModel = trees.take(fluentFormModel);

  const report = (next: FormNode, diff: FluentFormChangeDiff) => {
    trees.handOut(next);
    onChangeFluentFormModel(next, diff);
  };
  /** For changes that leave all values as they are. */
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
      ? change.update(findAgain(change.from, trees.getDrawn(), trees.get()))
      : newFieldModel;
    const form = getForm().setField(new FieldModel(field));
    const diff = { ...getForm().getValuesDiff(form), widgetName };
    if (isToValidate(form, diff, onChangeConfig)) form.validate();
    report(form.toPlainObject(), diff);
  };

  /** Messages that are closed at once go with one change. */
  const [dismissed, setDismissed] = useState<FormMessage['id'][]>([]);
  const removeMessages = useEvent(() => {
    const form = getForm();
    for (const id of dismissed) form.removeMessageById(id);
    report(form.toPlainObject(), getForm().getValuesDiff(form));
  });
  // The host may have stored a tree that isn't drawn yet, such as a saved one. It is by now.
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
  return { ...changes, fluentFormModel: drawnModel };
}

const isToValidate = (
  form: FormModel,
  { modifiedFields }: FluentFormChangeDiff,
  { isOnUserChange }: OnChangeConfig,
) => Boolean(modifiedFields && isOnUserChange && form.getIsValidateOnChange());

/** A field as it stands in a newer tree. Of fields that share a name, the one at the same place is meant. */
function findAgain(field: FieldNode, drawn: FormNode, newest: FormNode) {
  if (drawn === newest) return field;
  const place = listFields(drawn, field.name).indexOf(field);
  return listFields(newest, field.name)[place] ?? field;
}

function listFields(tree: FormNode, name?: string) {
  const found: FieldNode[] = [];
  new FormModel(tree).eachChildField((field) => {
    if (field.getName() === name) found.push(field.toPlainObject());
  });
  return found;
}
