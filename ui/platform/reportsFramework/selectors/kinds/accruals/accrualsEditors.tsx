import { localize } from '@tovu/i18n';
import { TextInput } from '../../../../components/formControls/inputs/TextInput';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { AccrualMultiplier } from './AccrualMultiplier';
import { Accruals2Period } from './Accruals2Period';
import './texts';

const VarianceAccount = ({ parameters, onChange }: SelectorProps) => (
  <TextInput
    ariaLabel={localize('core.varianceAccount')}
    value={readText(parameters.VarianceAccount)}
    onChange={(account) => onChange({ VarianceAccount: account })}
  />
);

const categories = { valueField: 'id', labelField: 'display_name', allowEmpty: true };

export const accrualsEditors: Editors = {
  VarianceAccount,
  AccrualMultiplier,
  Accruals2BankCategory: createOptionsEditor('Accruals2BankCategory', {
    ...categories,
    parameter: 'BankCategoryId',
    list: 'bankCategories',
  }),
  Accruals2Category: createOptionsEditor('Accruals2Category', {
    ...categories,
    parameter: 'CategoryId',
    list: 'categories',
  }),
  Accruals2Period,
};
