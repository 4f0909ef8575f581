import { localize } from '@tovu/i18n';
import type { FieldModel } from '../../../../../../forms/FieldModel';
import { FluentFormBuilder as build } from '../../../../../../forms/FluentFormBuilder';
import { isDefined, isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import { listRecords, toCellText } from '../table/agentTable';
import { QuickFormNavLink } from './QuickFormNavLink';
import type { QuickFormValues } from './quickFormFields';
import './texts';

/** A type of field that AI agents can use in the forms that they show in the chat. */
interface QuickFormType {
  createField(config: QuickFormValues): FieldModel;
  /** Converts a value from an agent to the value that the form stores. */
  read?(value: unknown, config: QuickFormValues): unknown;
  /** Whether `read` also converts the values that the user enters. */
  isReadAgain?: boolean;
  /** Returns the text that replaces the field once the form is answered. */
  toText?(value: unknown, config: QuickFormValues): string;
  /** The value of an empty field. */
  defaultValue?: unknown;
}

const readText = (value: unknown) => toCellText(value) || undefined;
const plain = (createField: (settings: QuickFormValues) => FieldModel): QuickFormType => ({
  createField: (config) => createField(pickPlain(config)),
  read: readText,
});

/** Leaves out objects in a chat agent's settings, which could make a field render foreign content. */
const pickPlain = (config: QuickFormValues) =>
  Object.fromEntries(
    Object.entries(config).filter(([, value]) =>
      ['string', 'number', 'boolean'].includes(typeof value),
    ),
  );

/** The types of fields in AI agents' forms, by the names that agents use. Other fields are left out. */
export const QUICK_FORM_TYPES = new Map<string, QuickFormType>([
  ['static', plain((settings) => build.newTextInput(settings).setIsEditable(false))],
  ['text', plain(build.newTextInput)],
  ['textarea', plain(build.newTextArea)],
  ['date', plain(build.newDatePicker)],
  ['time', plain(build.newTimeInput)],
  [
    'number',
    {
      ...plain((settings) => build.newNumberInput({ isFixedFraction: false, ...settings })),
      read(value) {
        const number = isDefined(value) && value !== '' ? Number(value) : Number.NaN;
        return Number.isNaN(number) ? undefined : number;
      },
    },
  ],
  [
    'checkbox',
    {
      ...plain(build.newCheckBox),
      read: (value) => value === true || value === 'true',
      defaultValue: false,
    },
  ],
  [
    'select',
    {
      createField: (config) =>
        build.newSingleSelectInput({
          ...pickPlain(config),
          options: readOptions(config.options),
          allowEmpty: true,
          emptyLabel: localize('navixAI.quickForm.choose'),
        }),
      // The select element returns texts, so `read` has to find the option's value.
      isReadAgain: true,
      read: (value, { options }) =>
        readOptions(options).find((option) => String(option.value) === toCellText(value))?.value ??
        null,
    },
  ],
  [
    'multiSelect',
    {
      createField: (config) => build.newMultiSelectLookup(buildQuickFormLookupProps(config)),
      isReadAgain: true,
      read: (value) => {
        const values = [value].flat().filter(isDefined);
        return values.length ? values : null;
      },
      toText: (value, { options }) =>
        readOptions(options)
          .filter((option) => [value].flat().map(String).includes(String(option.value)))
          .map(({ label }) => label)
          .join(', '),
    },
  ],
  [
    'profileLookup',
    {
      createField: createProfileLookup,
      read: (value) => (isPlainObject(value) ? value : undefined),
    },
  ],
  [
    'navigationLink',
    { createField: () => build.newCustomComponent({ component: QuickFormNavLink }) },
  ],
]);

function readOptions(options: unknown) {
  const items = Array.isArray(options) ? options : [];
  return items.filter(isDefined).map((item: unknown) => {
    if (!isPlainObject(item)) return { label: toCellText(item), value: item };
    const value = item.id ?? item.value;
    return { ...item, label: toCellText(item.displayName ?? item.label ?? value), value };
  });
}

/** From a chat agent's names for the fields of an option to the names that the client uses. */
const OPTION_FIELDS = new Map([
  ['displayName', 'label'],
  ['id', 'value'],
]);

/** Settings of a field in which the user browses options that the agent has sent. */
export function buildQuickFormLookupProps(config: QuickFormValues) {
  const { columns, highlightColumns } = readTable(config.tableSettings);
  const shown = columns.map(({ name, label, isSortable, isWidthByContent }) => ({
    name: OPTION_FIELDS.get(String(name)) ?? String(name),
    label: toCellText(label),
    isSortable: Boolean(isSortable),
    isWidthByContent: Boolean(isWidthByContent),
  }));
  const options = readOptions(config.options);
  return {
    ...(shown.length && {
      tableSettings: { columns: shown, rowKey: 'value', highlightColumns },
      searchColumns: shown.map(({ name }) => name),
    }),
    options,
    listOptions: options,
    placeholder: toCellText(config.placeholder) || localize('navixAI.quickForm.choose'),
    popupTitle: toCellText(config.popupTitle) || localize('navixAI.quickForm.browse'),
    tableRowValueFieldName: 'value',
    tableRowLabelFieldName: 'label',
  };
}

function readTable(given: unknown) {
  const settings = isPlainObject(given) ? given : {};
  const { highlightColumns } = settings;
  return {
    settings,
    columns: listRecords(settings.columns),
    highlightColumns: Array.isArray(highlightColumns) ? highlightColumns.map(String) : [],
  };
}

/** A field in which the user selects a record from a list of the service. */
function createProfileLookup(config: QuickFormValues) {
  const { settings } = readTable(config.tableSettings);
  const all = { ...config, ...settings };
  const { columns, highlightColumns } = readTable(all);
  const listLabelFieldName = String(all.listLabelFieldName ?? 'display_name');
  const listValueFieldName = String(all.listValueFieldName ?? 'id');
  const properties = isPlainObject(config.properties) ? config.properties : config;
  // A lookup without a label uses the label of its field.
  const label = toCellText(properties.label) || undefined;
  const popupTitle = toCellText(properties.popupTitle) || localize('core.select');
  const lookup = isPlainObject(config.lookupParams) ? config.lookupParams : config;
  return build.newSingleSelectProfilesLookup({
    lookupProperties: {
      properties: { label, popupTitle },
      tableSettings: {
        columns: columns.length
          ? columns
          : [{ name: listLabelFieldName, label: label ?? popupTitle }],
        rowKey: String(all.rowKey ?? listValueFieldName),
        highlightColumns,
        sorting: listRecords(all.sorting),
      },
      lookupParams: {
        path: toCellText(lookup.path),
        param: isPlainObject(lookup.param) ? lookup.param : {},
      },
    },
    listLabelFieldName,
    listValueFieldName,
    useNewFormat: Boolean(config.useNewFormat),
  });
}
