/*
 * Binds `SelectUnified` to a form with two fixed options. The select reports texts, which
 * `onChange` turns into true, false or null on request before the base class handles them.
 */
import { localize } from '@tovu/i18n';
import { checkSelect } from '../formControls/control/checks';
import { FormItemControl, type FormItemProps } from '../formControls/control/FormItemControl';
import { SelectUnified, type SelectUnifiedProps } from './SelectUnified';
import './texts';

type Answer = string | boolean | null;

type YesNoControlProps = Omit<SelectUnifiedProps, 'options' | keyof FormItemProps<Answer>> &
  FormItemProps<Answer> & {
    /** Whether `onChange` gets true, false and null instead of texts. */
    hasBoolValues?: boolean;
  };

/**
 * Translates the select's texts. Both "null" and the empty text stand for a missing answer.
 */
const ANSWERS: Readonly<Record<string, Answer>> = {
  true: true,
  false: false,
  null: null,
  '': null,
};

/** A select with the options "Yes" and "No" that is bound to a form. */
export class YesNoControl extends FormItemControl<Answer, YesNoControlProps> {
  static override displayName = 'YesNoControl';

  static override validate = checkSelect;

  override validate(value: Answer | undefined, props: object) {
    return checkSelect({ value, props });
  }

  override onChange(text: Answer) {
    const { hasBoolValues } = this.props;
    // `Object.hasOwn` keeps inherited names such as "toString" from counting as answers. With
    // `hasBoolValues`, "false" becomes false; without it, and for texts outside the table, the
    // value passes unchanged.
    const isAnswer = hasBoolValues && typeof text === 'string' && Object.hasOwn(ANSWERS, text);
    super.onChange(isAnswer ? (ANSWERS[text] ?? null) : text);
  }

  override render() {
    // `hasBoolValues` is taken out because the select hands props it doesn't know on to its input.
    // In the element below, callers can replace `unansweredLabel`, but not `options`, which come
    // last.
    const { hasBoolValues: _, ...props } = this.props;
    return (
      <SelectUnified
        unansweredLabel={localize('core.notAnswered')}
        {...props}
        {...this.getInputProps()}
        options={getAnswers()}
      />
    );
  }
}

/**
 * A function, so that the labels are localized on each render and not once when the module loads.
 */
const getAnswers = () => [
  { label: localize('core.no'), value: false },
  { label: localize('core.yes'), value: true },
];
