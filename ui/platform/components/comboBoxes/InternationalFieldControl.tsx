import { useEffect, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { LookupsService } from '../../services/lookups/LookupsService';
import type {
  InternationalField,
  InternationalFieldType,
} from '../../services/lookups/lookupTypes';
import { LayoutColumns } from '../layout/LayoutColumns';
import type { ComboValue } from './comboBoxUtils';
import { SimpleComboBoxControl, type SimpleComboBoxControlProps } from './SimpleComboBoxControl';

type PersonCodes = Readonly<Record<string, unknown>>;

export interface InternationalFieldProps
  extends Pick<
    SimpleComboBoxControlProps,
    'name' | 'required' | 'disabled' | 'shouldValidateDisabled' | 'validate'
  > {
  /** The ids of the employee's citizenship and ethnicity. The control changes one of them. 0 is none. */
  value?: PersonCodes | null;
  /** The id of the employer that offers the options. Without an employer, there are no options. */
  einId?: string | number | null;
  accountId?: string | number | null;
  getOptions?: (
    einId: string | number,
    type: InternationalFieldType,
    accountId?: string | number | null,
  ) => Promise<{ options?: readonly InternationalField[] | null } | null | undefined>;
  /** Receives all ids in `value`, including the one that the user has changed. */
  onChange?: (value: PersonCodes, name?: string) => void;
}

/** Selects an employee's citizenship or ethnicity from the options that the employer offers. */
export function InternationalFieldControl({
  type,
  entry,
  label,
  canBeZero = true,
  value,
  einId,
  accountId,
  getOptions = LookupsService.getInternationalFieldsListOptions,
  name,
  required = false,
  disabled = false,
  onChange,
  ...others
}: InternationalFieldProps & {
  type: InternationalFieldType;
  entry: string;
  label: string;
  /** Whether an option with the id 0 can be selected. */
  canBeZero?: boolean;
}) {
  const [options, setOptions] = useState<readonly InternationalField[]>([]);
  const [newest] = useState(newestOnly);
  const load = useEvent(async (ofEin: string | number) => {
    const found = await newest(getOptions(ofEin, type, accountId));
    if (!found?.answer?.options) return;
    const codes = found.answer.options.filter(({ id }) => canBeZero || id !== 0);
    setOptions(codes.map((code) => ({ ...code, id: Number.parseInt(String(code.id), 10) })));
  });
  useEffect(() => {
    if (einId) load(einId).catch((error) => console.error(error));
    return newest.cancel;
  }, [einId, load, newest]);

  const change = (id: ComboValue) => onChange?.({ ...value, [entry]: Number(id) || 0 }, name);
  return (
    <LayoutColumns isForm>
      {value && entry in value && (
        <SimpleComboBoxControl
          {...others}
          labelFieldName="display_name"
          valueFieldName="id"
          isAllowNew={false}
          name={name}
          label={label}
          options={options}
          value={(value[entry] || '') as ComboValue}
          isDisabled={disabled || options.length === 0}
          isRequired={required}
          onChange={change}
        />
      )}
    </LayoutColumns>
  );
}
