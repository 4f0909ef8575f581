/*
 * Turns descriptions of lists into form field components, one for each key. While editing,
 * `useFieldSearch` supplies the search props, and `listChosenRows` finds the row for the stored
 * value. A selection goes back through `updateField`, where `storeChoice` sets the value and also
 * keeps the row in the field's `listOptions`. The next render takes the name from there, which
 * matters most for multiple selection, where the form stores nothing but keys.
 */
import { useMemo } from 'react';
import { type ComboValue, isEmptyComboValue } from '../../../components/comboBoxes/comboBoxUtils';
import { MultiSelectLookup } from '../../../components/lookups/MultiSelectLookup';
import {
  SingleSelectLookup,
  type SingleSelectLookupProps,
} from '../../../components/lookups/SingleSelectLookup';
import { readField } from '../../../components/table/TableColumn';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { buildLookupFieldComponent } from '../../frame/buildFieldComponent';
import type { FieldComponent, RendererProps } from '../../frame/fieldContract';
import { READ_ONLY_FORMATTERS } from '../../frame/readOnlyFormatters';
import { listChosenRows, type RowFields, storeChoice } from './chosenRows';
import {
  buildTable,
  getLabelField,
  getTitle,
  getValueField,
  type LookupFieldKind,
  type LookupFieldSettings,
} from './LookupFieldKind';
import { useFieldSearch } from './useFieldSearch';

type Renderer = RendererProps<unknown, LookupFieldSettings>;
type Kinds = Record<string, LookupFieldKind>;

/** Creates fields in which the user selects one row of a list. */
export const createLookupFields = <Table extends Kinds>(kinds: Table) =>
  createFields(kinds, createLookupField);

/** Creates fields in which the user selects any number of rows. */
export const createMultiLookupFields = <Table extends Kinds>(kinds: Table) =>
  createFields(kinds, createMultiLookupField);

const createFields = <Table extends Kinds>(
  kinds: Table,
  create: (kind: LookupFieldKind) => FieldComponent,
) =>
  Object.fromEntries(Object.entries(kinds).map(([uiType, kind]) => [uiType, create(kind)])) as {
    /**
     * `Object.fromEntries` forgets the names of the keys. The cast restores them, which holds
     * because each entry keeps its key.
     */
    [UiType in keyof Table]: FieldComponent;
  };

function createLookupField(kind: LookupFieldKind) {
  // The label's field may depend on the settings, so this is called again for each render and each
  // read-only text. The key's field is the same for all settings.
  const getFields = (settings: LookupFieldSettings): RowFields => ({
    value: getValueField(kind),
    label: getLabelField(kind, settings),
  });

  function Lookup(renderer: Renderer) {
    const { input, settings, updateField } = renderer;
    const fields = getFields(settings);
    const search = useFieldSearch(kind, fields, renderer);
    const factors = useSameWhileEqual(settings.riskFactorOptions);
    // Only the risk factors are passed, so the selector is created again only when they change. If
    // it read another setting, it would keep an outdated value.
    const selector = useMemo(
      () => kind.createSelector?.({ riskFactorOptions: factors }),
      [factors],
    );
    // Undefined if the value is empty, as `listChosenRows` then returns no rows.
    const [chosen] = listChosenRows(input.value, fields, settings);

    // Without a row, the field is cleared to the kind's `emptyValue`, or to undefined if it has
    // none. With one, the full row goes into the settings as well, since `toValue` may drop the
    // field with its label.
    const choose = (row?: object) =>
      updateField((field) =>
        row
          ? storeChoice(field, fields, { value: toValue(kind, row), rows: [row] })
          : field.setValue(kind.emptyValue),
      );
    // A selected record without a name is still passed as `value`, but not as `chosenOption`.
    return (
      <SingleSelectLookup
        {...input}
        {...search}
        useNewFormat
        isDisplayLabel={input.displayLabel}
        value={chosen && (readField(chosen, fields.value) as ComboValue)}
        chosenOption={chosen && readField(chosen, fields.label) ? chosen : undefined}
        listValueFieldName={fields.value}
        listLabelFieldName={fields.label}
        popupTitle={getTitle(kind, settings)}
        tableSettings={buildTable(kind, settings)}
        selector={selector}
        customButtonsConfig={
          settings.customButtonsConfig as SingleSelectLookupProps['customButtonsConfig']
        }
        onChange={({ value, option }) => choose(isEmptyComboValue(value) ? undefined : option)}
      />
    );
  }
  return buildLookupFieldComponent<unknown, LookupFieldSettings>({
    ...getFrame(kind),
    name: `${kind.name}(Lookup)`,
    Component: Lookup,
    // Finds the row in the same way as the component, so both show the same name.
    formatReadOnlyValue(value, { _display }) {
      const settings = _display?.uiTypeProps ?? {};
      const fields = getFields(settings);
      const [chosen] = listChosenRows(value, fields, settings);
      return chosen && readField(chosen, fields.label);
    },
  });
}

function toValue({ keeps, toValue: convert }: LookupFieldKind, row: object) {
  if (convert) return convert(row);
  // For `keeps: ['id', 'display_name']`, the row `{ id: 4, display_name: 'Basic', description: 'x'
  // }` is stored as `{ id: 4, display_name: 'Basic' }`. Without `keeps`, the form gets a shallow
  // copy, not the row itself.
  return keeps ? Object.fromEntries(keeps.map((name) => [name, readField(row, name)])) : { ...row };
}

/**
 * `additions` is left out if the kind has none, instead of being passed as undefined. An empty
 * array is truthy, so the one in `BARE` is passed on.
 */
const getFrame = ({ additions, isReadOnlyLabelPlain }: LookupFieldKind) => ({
  ...(additions && { additions }),
  isReadOnlyLabelPlain,
});

/** The fields of an option with its key and its name. The form itself stores only the keys. */
const OPTION: RowFields = { value: 'value', label: 'label' };

function createMultiLookupField(kind: LookupFieldKind) {
  // Accepts rows of the service as well as finished options. A row `{ id: 5, display_name: 'A' }`
  // becomes `{ value: 5, label: 'A' }`, and an option that lacks the kind's fields keeps its value
  // and label.
  const toOption = (row: object) => ({
    value: readField(row, getValueField(kind)) ?? readField(row, 'value'),
    label: readField(row, getLabelField(kind, {})) ?? readField(row, 'label'),
  });

  function MultiLookup(renderer: Renderer) {
    const { input, settings, updateField } = renderer;
    const search = useFieldSearch(kind, OPTION, renderer, toOption);
    // `listChosenRows` builds new objects on every render. Keeping the earlier array while the
    // content is equal lets the two memos below work.
    const chosen = useSameWhileEqual(listChosenRows(input.value, OPTION, settings));
    const keys = useMemo(() => chosen.map((option) => readField(option, 'value')), [chosen]);
    // A key whose row isn't known yet stays in `keys` but is missing here, so it remains selected
    // without a name.
    const named = useMemo(() => chosen.filter((option) => readField(option, 'label')), [chosen]);
    return (
      <MultiSelectLookup
        {...input}
        {...search}
        isDisplayLabel={input.displayLabel}
        value={keys}
        chosenOptions={named}
        tableRowValueFieldName={getValueField(kind)}
        tableRowLabelFieldName={getLabelField(kind, settings)}
        popupTitle={getTitle(kind, settings)}
        tableSettings={buildTable(kind, settings)}
        onChange={({ value, options = [] }) => {
          // Options without a name aren't stored as rows, as they couldn't name anything later.
          // Their keys still count, since `value` is stored separately.
          const rows = options.map(toOption).filter(({ label }) => label);
          updateField((field) => storeChoice(field, OPTION, { value: value ?? undefined, rows }));
        }}
      />
    );
  }
  return buildLookupFieldComponent<unknown, LookupFieldSettings>({
    ...getFrame(kind),
    name: `${kind.name}(MultiLookup)`,
    Component: MultiLookup,
    formatReadOnlyValue: READ_ONLY_FORMATTERS.MULTI,
  });
}
