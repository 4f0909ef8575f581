/*
 * Draws sample fields in four states, with one export for each part of the code that it shows.
 * `drawKinds` goes through the part's kinds, `buildField` makes a node from the kind's sample and
 * a state, and `SampleField` keeps that node in its own state, so that the fields can be edited
 * independently.
 */
import { useState } from 'react';
import { LayoutColumns } from '../../components/layout/LayoutColumns';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import type { UiType } from '../../forms/UiType';
import { FieldOfKind } from '../view/FieldOfKind';
import { samples as dated } from './dated/samples.example';
import { FIELD_KINDS, type KindsPart } from './fieldKinds';
import { samples as identity } from './identity/samples.example';
import { samples as lookups } from './lookups/samples.example';
import { samples as plain } from './plain/samples.example';
import { samples as records } from './records/samples.example';
import { samples as reports } from './reports/samples.example';
import { samples as richText } from './richText/samples.example';
import type { Sample } from './Samples.example';

const SAMPLES: Record<KindsPart, Partial<Record<string, Sample>>> = {
  plain,
  identity,
  records,
  lookups,
  reports,
  dated,
  richText,
};

/**
 * The order of the keys is the order of the fields within a row.
 */
const STATES = {
  editable: (field: FieldModel) => field,
  'read-only': (field: FieldModel) => field.setIsEditable(false),
  disabled: (field: FieldModel) => field.setIsEnabled(false),
  // Needs both calls, since error texts stay hidden until the field's errors are visible.
  wrong: (field: FieldModel) =>
    field.setIsErrorVisible().setErrors([{ message: 'This doesn’t match our records.' }]),
};

function buildField(uiType: UiType, state: keyof typeof STATES, sample: Sample = {}) {
  const field = new FieldModel(FieldModel.getEmptyModel(uiType, sample.uiTypeProps));
  // The result of this chain isn't used, so the setters have to change `field` itself. The state
  // in the name keeps the four fields of a kind apart.
  field.setName(`${uiType}-${state}`).setLabel(`${uiType}, ${state}`).setValue(sample.value);
  return STATES[state](field).toPlainObject();
}

function SampleField({ initialModel }: { initialModel: FieldNode }) {
  // Stores each report at once. Later values of `initialModel` are ignored, so rendering the
  // gallery again keeps what was typed.
  const [fieldModel, setFieldModel] = useState(initialModel);
  return <FieldOfKind fieldModel={fieldModel} onChangeFieldModel={setFieldModel} />;
}

/**
 * Leaves out kinds without a sample; an empty object is enough to include one.
 */
const drawKinds = (part: KindsPart) =>
  FIELD_KINDS[part]
    .filter((uiType) => SAMPLES[part][uiType])
    .map((uiType) => (
      <LayoutColumns key={uiType} isForm isAutoMax4Columns>
        {(Object.keys(STATES) as (keyof typeof STATES)[]).map((state) => (
          <SampleField
            key={state}
            initialModel={buildField(uiType, state, SAMPLES[part][uiType])}
          />
        ))}
      </LayoutColumns>
    ));

export const PlainFields = () => drawKinds('plain');
export const IdentityNumbersAndPasswords = () => drawKinds('identity');
export const ValuesOfSeveralParts = () => drawKinds('records');
export const Lookups = () => drawKinds('lookups');
export const ReportsCostCentersAndPeople = () => drawKinds('reports');
export const DatedValues = () => drawKinds('dated');
export const Letters = () => drawKinds('richText');
