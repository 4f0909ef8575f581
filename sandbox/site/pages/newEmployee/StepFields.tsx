import { localize } from '@tovu/i18n';
import { DatePickerControl } from '../../../../ui/platform/components/formControls/dates/DatePickerControl';
import { TextInputControl } from '../../../../ui/platform/components/formControls/inputs/TextInputControl';
import { OneColumnLayout } from '../../../../ui/platform/components/landing/OneColumnLayout';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { SelectControl } from '../../../../ui/platform/components/selection/SelectUnifiedControl';
import type { NewEmployee, WorkChoices } from '../../data/newEmployee';
import type { Refusal } from '../../data/siteService';
import { formatPeriod } from '../../parts/formats';
import type { StepId } from './steps';
import './texts';

interface StepFieldsProps {
  step: StepId;
  entries: NewEmployee;
  choices: WorkChoices;
  refusal: Refusal;
  change: (part: Partial<NewEmployee>) => void;
}

/** The fields of one step of adding an employee. The last step shows the values of all other steps. */
export function StepFields({ step, entries, choices, refusal, change }: StepFieldsProps) {
  const describe = (name: keyof NewEmployee) => ({
    name,
    label: localize(`site.newEmployee.${name}`),
    errors: refusal.fields[name],
  });
  const text = (name: 'first_name' | 'last_name' | 'email' | 'phone' | 'hired_on') => ({
    ...describe(name),
    value: entries[name],
    onChange: (value: string) => change({ [name]: value }),
  });
  const choice = (name: 'ein_id' | 'job_id', options: WorkChoices['jobs']) => ({
    ...describe(name),
    value: entries[name] ?? '',
    allowEmpty: true,
    hideEmpty: true,
    emptyLabel: localize('site.newEmployee.choose'),
    options: options.map(({ id, display_name }) => ({ value: id, label: display_name })),
    onChange: (value: unknown) => change({ [name]: Number(value) || null }),
  });
  switch (step) {
    case 'person':
      return (
        <LayoutColumns isForm layout={2}>
          <TextInputControl {...text('first_name')} required />
          <TextInputControl {...text('last_name')} />
        </LayoutColumns>
      );
    case 'contact':
      return (
        <LayoutColumns isForm layout={2}>
          <TextInputControl {...text('email')} type="email" required />
          <TextInputControl {...text('phone')} type="tel" />
        </LayoutColumns>
      );
    case 'work':
      return (
        <LayoutColumns isForm layout={2}>
          <SelectControl {...choice('ein_id', choices.employers)} required />
          <SelectControl {...choice('job_id', choices.jobs)} required />
          <DatePickerControl {...text('hired_on')} required />
        </LayoutColumns>
      );
    case 'check':
      return <Summary entries={entries} choices={choices} />;
  }
}

function Summary({ entries, choices }: Pick<StepFieldsProps, 'entries' | 'choices'>) {
  const { first_name, last_name, email, phone, ein_id, job_id, hired_on } = entries;
  const findName = (options: WorkChoices['jobs'], wanted: number | null) =>
    options.find(({ id }) => id === wanted)?.display_name;
  const rows = {
    first_name,
    last_name,
    email,
    phone,
    ein_id: findName(choices.employers, ein_id),
    job_id: findName(choices.jobs, job_id),
    hired_on: hired_on && formatPeriod(hired_on, hired_on),
  };
  return (
    <OneColumnLayout
      isLabelFixedWidth
      values={Object.entries(rows)
        .filter(([, value]) => value)
        .map(([name, value]) => ({
          type: 'text',
          value,
          label: localize(`site.newEmployee.${name}`),
        }))}
    />
  );
}
