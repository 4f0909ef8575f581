/*
 * Connects the row of digit boxes to the form as one field whose value is an array of digits. The
 * view reports a change as a box index with one or more digits; the container merges them into a
 * copy of the array and hands the whole code to the form control. Validation goes the other way,
 * from the array to a map of errors by box index, which the view uses to mark single boxes.
 */
import { localize } from '@tovu/i18n';
import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';
import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import { type FieldErrorsMap, isCodeList } from '../formControls/control/fieldErrors';
import type { CodeDigit } from './SingleCharInputComp';
import {
  type SingleCharInputsGroupProps,
  SingleCharInputsGroupView,
} from './SingleCharInputsGroupView';
import './texts';

type CodeDigits = readonly CodeDigit[];

interface SingleCharInputsGroupControlProps extends FormItemProps<CodeDigits> {
  charInputsNumber: number;
  /** Whether boxes for digits are marked if they have errors. */
  isDisplayErrors?: boolean;
}

/** A code that is typed into a row of boxes, a digit in each. The value has an entry for each box. */
export class SingleCharInputsGroupControl extends FormItemControl<
  CodeDigits,
  SingleCharInputsGroupControlProps
> {
  static override displayName = 'SingleCharInputsGroupControl';

  static override validate(candidate: Candidate<RequiredProps & { name?: string }>) {
    return checkDigits(candidate);
  }

  override validate(value: CodeDigits | null | undefined, props: object) {
    return checkDigits({ value, props });
  }

  override render() {
    const { charInputsNumber, isRequired, isDisplayErrors } = this.props;
    // Errors may also come as a plain list of codes, which can't be assigned to boxes, so just a
    // map is passed on.
    const errors = this.getErrors();
    return (
      <SingleCharInputsGroupContainer
        charInputsNumber={charInputsNumber}
        isRequired={isRequired}
        isDisplayErrors={isDisplayErrors}
        value={this.state.value ?? []}
        errors={isCodeList(errors) ? null : errors}
        inputRef={this.setInput}
        onChange={this.onChange}
      />
    );
  }
}

/** Empty boxes after the last filled one don't count as errors yet. */
function checkDigits({ value, props }: Candidate<RequiredProps & { name?: string }>) {
  // A missing value or an empty array yields no errors, so this check doesn't prove that the code
  // is complete. The popup's view counts the filled boxes for that.
  const digits: CodeDigit[] = Array.isArray(value) ? Array.from(value) : [];
  const errors = digits.map((digit) => checkRequired({ value: digit, props }));
  const first = errors.find((codes) => codes !== null);
  if (!isCodeList(first)) return null;
  // The field as a whole gets the codes of its first failing box. If just the middle entry of [0,
  // '', 8] fails, the map has one entry under the field's name and one under 1.
  const map: Record<string, FieldErrorsMap[string]> = {
    [props.name ?? '']: { errorCodes: first, fieldLabel: localize('core.enterSecurityCode') },
  };
  for (const [index, errorCodes] of errors.entries()) {
    if (isCodeList(errorCodes)) map[index] = { errorCodes, fieldLabel: String(index) };
  }
  return map;
}

interface SingleCharInputsGroupContainerProps extends Omit<SingleCharInputsGroupProps, 'onChange'> {
  onChange: (digits: CodeDigits) => void;
}

/** Applies the change of a single digit to the value of the whole code. */
export function SingleCharInputsGroupContainer({
  value,
  onChange,
  ...props
}: SingleCharInputsGroupContainerProps) {
  const change = (index: number, ...digits: CodeDigit[]) => {
    // Pads the copy up to the index, since splice would otherwise move the digit forward. Putting
    // 8 into box 4 of [0, 4] first gives four entries, then [0, 4, undefined, undefined, 8].
    const changed = Array.from({ length: Math.max(value.length, index) }, (_, at) => value[at]);
    // Replaces as many entries as it inserts, so a deletion leaves an empty entry and later digits
    // keep their boxes.
    changed.splice(index, digits.length, ...digits);
    onChange(changed);
  };
  return <SingleCharInputsGroupView {...props} value={value} onChange={change} />;
}
SingleCharInputsGroupContainer.displayName = 'SingleCharInputsGroupContainer';
