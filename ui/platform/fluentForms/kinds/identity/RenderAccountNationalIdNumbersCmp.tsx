/*
 * Connects a form field to the editor for a person's identity numbers. The settings are spread
 * first, so the state, errors and value of the field win over settings with the same names. The
 * errors are passed on without checking input.error.
 */
import { isEmptyValue } from '../../../components/formControls/control/checks';
import {
  AccountNationalIdNumbers,
  type AccountNationalIdNumbersProps,
} from '../../../components/nationalIds/AccountNationalIdNumbers';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { toErrorsMap } from '../../frame/toErrorsMap';

/**
 * Gives the editor a list to work with when the field is empty.
 */
const NO_NUMBERS: AccountNationalIdNumbersProps['value'] = { secondary_numbers: [] };

/** All identity numbers of a person. Each shows what is wrong with it as soon as that is known. */
export const RenderAccountNationalIdNumbersCmp = buildFieldComponent<
  AccountNationalIdNumbersProps['value'],
  AccountNationalIdNumbersProps
>({
  name: 'RenderAccountNationalIdNumbersCmp',
  isCustomReadOnlyView: true,
  // A disabled field is shown as read-only.
  Component: ({ input, settings, fieldModel }) => (
    <FieldParts fieldModel={fieldModel}>
      <AccountNationalIdNumbers
        {...settings}
        isRequired={input.required}
        errors={toErrorsMap(fieldModel)}
        isReadonly={input.isReadOnly || input.disabled}
        value={isEmptyValue(input.value) ? NO_NUMBERS : input.value}
        onChange={input.onChange}
      />
    </FieldParts>
  ),
});
