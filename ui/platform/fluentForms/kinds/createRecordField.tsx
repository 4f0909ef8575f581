import type { ComponentType } from 'react';
import { isEmptyValue } from '../../runtime/objects/objectUtils';
import { buildFieldComponent } from '../frame/buildFieldComponent';
import type { FieldOptions, InputSettings, RendererProps } from '../frame/fieldContract';
import { READ_ONLY_FORMATTERS } from '../frame/readOnlyFormatters';

export interface RecordFieldSettings {
  /** Limits which records the user can find with the field. */
  filter?: object;
  popupTitle?: string;
  placeholder?: string;
}

type Shared = Omit<InputSettings<unknown>, 'value' | 'onChange' | 'label'>;

/** The props of all lookups, which are components for finding records, such as employees. */
interface LookupProps<Value> extends Partial<Shared> {
  value?: Value | null;
  filter?: object;
  onChange?: (value: Value | null, name?: string) => void;
}

/** Creates a form field from a lookup, a component in which the user finds records, such as employees. */
export function createRecordField<Value>(
  name: string,
  Lookup: ComponentType<LookupProps<Value>>,
  {
    readProps,
    ...options
  }: Partial<FieldOptions<Value | null, RecordFieldSettings>> & {
    /** Returns further props for the lookup, or replacements for its common props. */
    readProps?: (renderer: RendererProps<Value | null, RecordFieldSettings>) => object;
  } = {},
) {
  return buildFieldComponent<Value | null, RecordFieldSettings>({
    formatReadOnlyValue: nameRecords,
    ...options,
    name,
    Component: (renderer) => (
      <Lookup {...renderer.input} filter={renderer.settings.filter} {...readProps?.(renderer)} />
    ),
  });
}

/** The fields that can contain the name of a record. The first one with a value counts. */
const NAMES = ['display_name', 'name', 'ein_name', 'asset_name', 'job_title'];

/** The name of a single record, or the number of several records. */
export function nameRecords(value: unknown) {
  const records = [value].flat().filter((record) => !isEmptyValue(record));
  return READ_ONLY_FORMATTERS.REPORT_BASED(
    records.map((record) => {
      const fields = Object(record) as Record<string, unknown>;
      const name = NAMES.find((field) => !isEmptyValue(fields[field]));
      return { display_name: name && fields[name] };
    }),
  );
}
