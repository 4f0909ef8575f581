/*
 * Builds a gallery of form fields in which each kind appears once per state. `SAMPLES` supplies
 * the value and settings, `buildField` turns them into a plain model for one state, and
 * `SampleField` holds that model so that the field reacts to input. `renderLists` only turns the
 * keys of a map into the list of kinds for `renderKinds`.
 */
import { createElement, useState } from 'react';
import { LayoutColumns } from '../../components/layout/LayoutColumns';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import type { UiType } from '../../forms/UiType';
import { FieldOfKind } from '../view/FieldOfKind';
import { samples as dated } from './dated/samples.example';
import { samples as identity } from './identity/samples.example';
import { samples as lookups } from './lookups/samples.example';
import { samples as numbers } from './numbers/samples.example';
import { samples as plain } from './plain/samples.example';
import { samples as records } from './records/samples.example';
import { samples as reports } from './reports/samples.example';
import { samples as richText } from './richText/samples.example';
import type { Sample } from './Samples.example';

/**
 * A later group replaces an earlier one that has the same key, so a kind should have its sample in
 * one group only.
 */
export const SAMPLES: Partial<Record<string, Sample>> = {
  ...plain,
  ...numbers,
  ...identity,
  ...records,
  ...lookups,
  ...reports,
  ...dated,
  ...richText,
};

/**
 * Each function gets a filled model and returns the one to show. The order of the keys is the
 * order of the fields side by side.
 */
const STATES = {
  editable: (field: FieldModel) => field,
  'read-only': (field: FieldModel) => field.setIsEditable(false),
  disabled: (field: FieldModel) => field.setIsEnabled(false),
  wrong: (field: FieldModel) =>
    field.setIsErrorVisible().setErrors([{ message: 'This doesn’t match our records.' }]),
};

/**
 * The name joins kind and state, as in "address-disabled", so that fields of one gallery have
 * different names.
 */
function buildField(uiType: UiType, state: keyof typeof STATES, sample: Sample) {
  const field = new FieldModel(FieldModel.getEmptyModel(uiType, sample.uiTypeProps));
  field.setName(`${uiType}-${state}`).setLabel(`${uiType}, ${state}`).setValue(sample.value);
  // The result of the chain above isn't kept, so this step relies on the setters changing `field`
  // itself.
  return STATES[state](field).toPlainObject();
}

function SampleField({ initialModel }: { initialModel: FieldNode }) {
  // React uses the initial model for the first render only. After that, the state holds what the
  // user has changed.
  const [fieldModel, setFieldModel] = useState(initialModel);
  return createElement(FieldOfKind, { fieldModel, onChangeFieldModel: setFieldModel });
}

/** Renders fields of each kind in all their states side by side, for the gallery of components. */
export const renderKinds = (kinds: readonly UiType[]) =>
  kinds.map((uiType) => {
    const sample = SAMPLES[uiType];
    // A kind without a sample becomes null, which React renders as nothing, so the other kinds
    // still appear.
    if (!sample) return null;
    const fields = (Object.keys(STATES) as (keyof typeof STATES)[]).map((state) =>
      createElement(SampleField, { key: state, initialModel: buildField(uiType, state, sample) }),
    );
    return createElement(
      LayoutColumns,
      { key: uiType, isForm: true, isAutoMax4Columns: true },
      ...fields,
    );
  });

/** Renders sample fields in the gallery of components, for each kind of field that is a key of `lists`. */
export const renderLists = (lists: Partial<Record<UiType, unknown>>) =>
  renderKinds(Object.keys(lists) as UiType[]);
