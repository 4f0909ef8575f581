/*
 * Connects the `Week` day picker to the form's validation, focus and error display. The selected
 * days live in the state of the base class, which `Week` changes through `onChange`. `validate`
 * and `describeErrors` adapt the inherited checks to a list of days.
 */
import { localize } from '@tovu/i18n';
import { createRef } from 'react';
import {
  FormItemControl,
  type FormItemProps,
} from '../../../components/formControls/control/FormItemControl';
import {
  type FieldErrors,
  hasFieldErrors,
} from '../../../components/formControls/control/fieldErrors';
import { focusField } from '../../../components/formControls/control/focusField';
import { ChoiceErrors } from '../../../components/formControls/inputs/ChoiceErrors';
import { Week } from '../../../components/selection/Week';
import './texts';

type WeekControlProps = FormItemProps<string[]> & { label?: string };

/** A form control for days of the week. If it is required, at least one day has to be selected. */
export class WeekControl extends FormItemControl<string[], WeekControlProps> {
  static override displayName = 'WeekControl';
  private readonly root = createRef<HTMLDivElement>();

  override validate(days: string[] | null | undefined, props: WeekControlProps) {
    // An empty array is truthy, so "no days" is passed to the inherited check as null.
    return super.validate(days?.length ? days : null, props);
  }

  protected override describeErrors(errors: FieldErrors) {
    // Whatever the errors are, the user reads a single message that asks for days.
    return hasFieldErrors(errors) ? [localize('reports.chooseDays')] : [];
  }

  override focus() {
    // Focuses the first input inside the root element, which is the first one that `Week` renders.
    focusField(this.root.current?.querySelector('input'));
  }

  override render() {
    const { label, name = '', disabled } = this.props;
    const { error, errors } = this.getInputProps();
    return (
      <div ref={this.root}>
        <Week
          label={label}
          disabled={disabled}
          error={error}
          days={this.state.value}
          onWeekDayChange={this.onChange}
        />
        <ChoiceErrors id={`${name}-errors`} errors={errors} />
      </div>
    );
  }
}
