/*
 * Edits conditions on custom fields, whose form depends on how the field is defined. One editor
 * loads the definition itself and shows a text input or a select. The other gets properties
 * through createEditor and chooses between the general CustomField, a combo box that accepts new
 * text, and a select. Its changes pass through toFields, which splits an employee into an id and a
 * name.
 */
import { localize } from '@tovu/i18n';
import { SimpleComboBox } from '../../comboBoxes/SimpleComboBox';
import { CustomField } from '../../customFields/CustomField';
import { Spinner } from '../../display/Spinner';
import { TextInput } from '../../formControls/inputs/TextInput';
import { SelectUnified } from '../../selection/SelectUnified';
import type { ConditionEditorProps } from '../conditions/ConditionDescriptor';
import { useConditionData } from '../conditions/conditionData';
import type { CustomFieldLeaf, HrFieldLeaf } from '../conditions/leafTypes';
import { toTextOption, withDeletedOption } from '../conditions/optionLabels';
import { Place } from './controls';
import { createEditor } from './createEditor';
import { DataFailure } from './DataFailure';
import { isWrong, useLeaf, withFields } from './LeafContext';
import '../texts';

const OPTION_FIELDS = { labelFieldName: 'display_name', valueFieldName: 'value' };

/** Only some custom fields have a list of options, so no list is required. */
const ANY = { lists: [] };

/**
 * A filter's condition on a custom field with a text or an option of a list. HR custom fields, which can have
 * any type, have their own condition.
 */
export function AccountCustomFieldCondition(props: ConditionEditorProps & CustomFieldLeaf) {
  const { type = '', type_name, value, items, is_list, onChange } = props;
  const { data, hasFailed, retry } = useConditionData(items ? undefined : type, ANY);
  // The loaded definition is spread last, so it wins over what the condition stores. While nothing
  // is loaded, the stored items and is_list remain.
  const field = { items, is_list, ...(data as CustomFieldLeaf | undefined) };
  if (hasFailed) return <DataFailure onRetry={retry} />;
  if (!items && !data) return <Spinner size={1} ariaLabel={localize('core.loading')} />;
  const common = { name: 'value', value, ariaLabel: type_name, error: isWrong(props) };
  // An emptied select arrives here as null, and withFields keeps null as the value; it would
  // remove the field for undefined.
  const store = (text: string | null) => onChange((leaf) => withFields(leaf, { value: text }));
  const options = (field.items ?? []).map(toTextOption);
  // The stored value is made into an option so that the select can still show it if the field's
  // list no longer contains it.
  const chosen = value ? toTextOption(value) : undefined;
  return (
    <Place>
      {field.is_list ? (
        <SelectUnified
          {...common}
          {...OPTION_FIELDS}
          allowEmpty
          options={withDeletedOption(options, chosen)}
          onChange={(text) => store(text || null)}
        />
      ) : (
        <TextInput {...common} onChange={store} />
      )}
    </Place>
  );
}

/** A filter's condition on an HR custom field, which can have any type. */
export const AccountHrCustomCondition = createEditor<HrFieldLeaf>(
  'AccountHrCustomCondition',
  ({ type_name, value, display_name, properties, hasFailed }) => {
    const { isError, change } = useLeaf();
    if (!properties) {
      // After a failure nothing is shown here, because createEditor already puts the message and
      // its button below the controls.
      return hasFailed ? null : <Spinner size={1} ariaLabel={localize('core.loading')} />;
    }
    const { max_length: maxLength, label, items, allow_new, ...others } = properties;
    const store = (next: unknown) => change(toFields(next));
    if (!items) {
      // The reverse of toFields: an employee's id and name, stored in two fields, are joined into
      // the object that CustomField is given. Other values are passed as they are.
      const shown = display_name ? { account_id: value, display_name } : value;
      const config = { ...others, maxLength, value: shown, ariaLabel: type_name };
      return (
        <Place>
          <CustomField customFiledCfg={config} onChange={store} />
        </Place>
      );
    }

    // An empty text can be an item of its own. With the items "North" and "South" the select
    // offers an additional empty choice, which is stored as null; with "" among the items that
    // choice isn't added, and "" is stored as a value.
    const options = items.map(toTextOption);
    const text = value === undefined || value === null ? '' : String(value);
    const common = { name: 'value', value: text, ariaLabel: type_name, ...OPTION_FIELDS };
    return (
      <Place>
        {allow_new ? (
          <SimpleComboBox
            {...common}
            isAllowNew
            maxlength={maxLength}
            isError={isError}
            options={options}
            onChange={store}
          />
        ) : (
          <SelectUnified
            {...common}
            allowEmpty={!items.includes('')}
            error={isError}
            options={withDeletedOption(options, toTextOption(text))}
            onChange={(choice) => store(choice === '' && !items.includes('') ? null : choice)}
          />
        )}
      </Place>
    );
  },
);

/** Converts a value to the condition's fields. For an employee, these are account id and name. */
function toFields(value: unknown) {
  // For a value that isn't an employee, display_name is set to undefined so that withFields
  // removes a name left from an earlier choice. Otherwise describeHrField would go on showing that
  // name.
  if (!value || typeof value !== 'object' || !('display_name' in value)) {
    return { value, display_name: undefined };
  }
  const { account_id, display_name } = value as { account_id?: unknown; display_name?: string };
  return { value: account_id, display_name };
}
