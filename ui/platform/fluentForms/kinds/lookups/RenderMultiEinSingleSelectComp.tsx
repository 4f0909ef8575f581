import {
  SelectUnified,
  type SelectUnifiedProps,
} from '../../../components/selection/SelectUnified';
import { findShownEntry } from '../../../components/selection/selectEntries';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { getLookupListLoader } from '../../../services/lookups/getLookupListLoader';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';

interface Settings
  extends Pick<SelectUnifiedProps, 'options' | 'allowEmpty' | 'emptyLabel' | 'emptyValue'> {
  /** The fields of an option that hold its value and its label. */
  value?: string;
  label?: string;
}

function EinSelect({ input, settings, updateField }: RendererProps<unknown, Settings>) {
  const { options, allowEmpty, emptyLabel, emptyValue } = settings;
  const { value: valueFieldName = 'value', label: labelFieldName = 'label' } = settings;
  useEffectOnce(() => {
    const load = async () => {
      const employers = await getLookupListLoader('eins')();
      const found = employers.map(({ ein_name, id }) => ({
        ...{ label: ein_name, value: id },
        ...{ [labelFieldName]: ein_name, [valueFieldName]: id },
      }));
      updateField((field) => field.updateUiTypeProps({ options: found }), {
        isOnUserChange: false,
      });
    };
    // The field keeps the options that it has.
    load().catch((error) => console.error(error));
  });
  return (
    <SelectUnified
      {...input}
      {...{ options, allowEmpty, emptyLabel, emptyValue, valueFieldName, labelFieldName }}
    />
  );
}

/** One of the company's employers. */
export const RenderMultiEinSingleSelectComp = buildFieldComponent<unknown, Settings>({
  name: 'RenderMultiEinSingleSelectComp',
  formatReadOnlyValue(value, { _display }) {
    const { options = [], ...names }: Settings = _display?.uiTypeProps ?? {};
    const { label, isMissing } = findShownEntry(options, value, {
      valueFieldName: names.value ?? 'value',
      labelFieldName: names.label ?? 'label',
    });
    return isMissing ? '' : label;
  },
  Component: EinSelect,
});
