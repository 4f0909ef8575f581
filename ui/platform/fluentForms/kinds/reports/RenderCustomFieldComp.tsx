/*
 * Draws a company custom field by gathering the state of the input and the settings into the one
 * config object that `CustomField` takes. `getFieldType` derives the type from the settings.
 * Changes go back through `input.onChange`, while internal errors use the separate callback from
 * the renderer's props.
 */
import { CustomField } from '../../../components/customFields/CustomField';
import {
  type CustomFieldConfig,
  getFieldType,
} from '../../../components/customFields/customFieldConfig';
import { getLabelText } from '../../../components/formControls/control/getLabelText';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';

interface Settings
  extends Pick<
    CustomFieldConfig,
    | 'type'
    | 'index'
    | 'currencyCode'
    | 'allowEmpty'
    | 'isFixedFraction'
    | 'isSortAscending'
    | 'isApplyChangeOnBlur'
  > {
  /**
   * In lower case here, but passed on as `maxLength`.
   */
  maxlength?: number;
  /**
   * An option has no label of its own: its value serves as both `index` and `value` of the item,
   * so `{ value: 'A' }` becomes `{ index: 'A', value: 'A' }`. Without options, `items` stays
   * undefined.
   */
  options?: readonly { value?: unknown }[];
}

/** A company custom field, whose settings define the type of its value. */
export const RenderCustomFieldComp = buildFieldComponent<unknown, Settings>({
  name: 'RenderCustomFieldComp',
  isCustomReadOnlyView: true,
  // The label is passed twice, as text from `getLabelText` inside the config and in its given form
  // as the `label` prop.
  Component: ({ input, settings, fieldModel, onInternalErrorsChange }) => (
    <FieldParts fieldModel={fieldModel}>
      <CustomField
        customFiledCfg={{
          type: getFieldType(settings),
          name: input.name,
          label: getLabelText(input.label),
          value: input.value,
          required: input.required,
          disabled: input.disabled,
          isReadOnly: input.isReadOnly,
          isErr: input.error,
          index: settings.index,
          maxLength: settings.maxlength,
          currencyCode: settings.currencyCode,
          items: settings.options?.map(({ value }) => ({ index: value, value })),
          addEmpty: settings.allowEmpty,
          isFixedFraction: settings.isFixedFraction,
          isSortAscending: settings.isSortAscending,
          isApplyChangeOnBlur: settings.isApplyChangeOnBlur,
        }}
        label={input.label}
        onInternalErrorsChange={onInternalErrorsChange}
        onChange={input.onChange}
      />
    </FieldParts>
  ),
});
