import type { ComponentProps } from 'react';
import { FormModel } from '../../../../ui/platform/forms/FormModel';
import type { FormNode } from '../../../../ui/platform/forms/pageModel';
import { ReportWidgetModel } from '../../../../ui/platform/forms/ReportWidgetModel';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { deepEqual, isObject } from '../../../../ui/platform/runtime/objects/objectUtils';
import { Loaded } from '../../parts/Loaded';
import { createDepotConfig, toStoredDepots } from './depots';
import type { OwnDocuments } from './OwnDocuments';

/** Adds functions and components to the form, which the service describes as mere data. */
export function completeProfile(tree: FormNode) {
  const form = new FormModel(tree);
  for (const [name, value] of Object.entries(form.toValues())) {
    // Compares the content of objects, since each change creates a new object, even with equal content.
    if (isObject(value)) form.updateField(name, (field) => field.setOnCheckIsDirty(isOther));
  }
  form
    .updateField('depot', (field) =>
      field
        .updateUiTypeProps({ renderConfig: createDepotConfig(field.getUiTypeProps()?.depots) })
        .setOnCheckIsDirty((depots, old) => isOther(toStoredDepots(depots), toStoredDepots(old)))
        .setOnConvertToPayload((depots) => ({ depot: toStoredDepots(depots) })),
    )
    .updateField('national_id_numbers', (field) => {
      const { configSet: types = [] } = (field.getUiTypeProps() ?? {}) as { configSet?: object[] };
      // On this page, the user can also state that no identity number is needed.
      const configSet = Object.assign([...types], { isNoIdNeededEnabled: true });
      return field.updateUiTypeProps({ configSet });
    });
  const documents = form.getChild('documents');
  if (documents instanceof ReportWidgetModel) {
    const settings = { ...documents.getUiTypeProps(), embeddedReport: DocumentsOnDemand };
    form.setChild(documents.setUiTypeProps(settings));
  }
  return form.toPlainObject();
}

const isOther = (value: unknown, old: unknown) => !deepEqual(dropEmpty(value), dropEmpty(old));

/** An input that was filled in and emptied again leaves an empty text, which doesn't count as a change. */
function dropEmpty(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(dropEmpty);
  if (!isObject(value)) return value;
  const parts = Object.entries(value).filter(([, part]) => part !== '' && part !== undefined);
  return Object.fromEntries(parts.map(([name, part]) => [name, dropEmpty(part)]));
}

const loadDocuments = () => loadPart(import('./OwnDocuments'));

/** The list of documents is large and stands below all fields, so the fields don't wait for its code. */
const DocumentsOnDemand = (props: ComponentProps<typeof OwnDocuments>) => (
  <Loaded load={loadDocuments}>{(part) => <part.OwnDocuments {...props} />}</Loaded>
);
