/*
 * Builds a select field that fetches its own options. The component requests the employers and
 * writes them into the field's settings through `updateField`, so the select receives them from
 * `settings` on a later render. The read-only text is looked up in the same settings.
 */
import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { getLookupListLoader } from '../../../services/lookups/getLookupListLoader';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { findAnswer, type ListSettings } from '../findLabel';
import '../../../components/selection/texts';

function EinSelect({ input, settings, updateField }: RendererProps<unknown, ListSettings>) {
  const { options, allowEmpty, emptyLabel, emptyValue } = settings;
  const { value: valueFieldName = 'value', label: labelFieldName = 'label' } = settings;
  useEffectOnce(() => {
    const load = async () => {
      const employers = await getLookupListLoader('eins')();
      // Name and id are stored twice, under the fixed names and under those from the settings.
      // With `value: 'ein_id'` in the settings, an employer with id 7 gets both `value: 7` and
      // `ein_id: 7`. With the default names, the later keys just repeat the earlier ones.
      const found = employers.map(({ ein_name, id }) => ({
        label: ein_name,
        value: id,
        [labelFieldName]: ein_name,
        [valueFieldName]: id,
      }));
      // Marks the update as one that the user didn't make.
      updateField((field) => field.updateUiTypeProps({ options: found }), {
        isOnUserChange: false,
      });
    };
    // If the request fails, the field keeps the options that it has.
    load().catch((error) => console.error(error));
  });
  return (
    <SelectUnified
      {...input}
      options={options}
      allowEmpty={allowEmpty}
      emptyLabel={emptyLabel}
      emptyValue={emptyValue}
      valueFieldName={valueFieldName}
      labelFieldName={labelFieldName}
      unansweredLabel={localize('core.notAnswered')}
    />
  );
}

/** Lets the user select one of the company's employers. */
export const RenderMultiEinSingleSelectComp = buildFieldComponent<unknown, ListSettings>({
  name: 'RenderMultiEinSingleSelectComp',
  formatReadOnlyValue: (value, { _display }) => findAnswer(value, _display?.uiTypeProps ?? {}),
  Component: EinSelect,
});
