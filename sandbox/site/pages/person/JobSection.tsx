/*
 * Shows an employee's job history as a plain table or, if the service grants `can_edit`, as a
 * form. The form works on the rows of the dated-rows control: `toRows` converts what the service
 * sends, and `toJobs` converts back before saving. A refusal travels the other way, with its field
 * paths translated by `toRowErrors` into the keys of single inputs. The order of the rows must
 * survive these conversions, because both the undeletable row and the errors are found by index.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { EffectiveDatedGroupConfigFieldControl } from '../../../../ui/platform/components/datedRows/EffectiveDatedGroupConfigFieldControl';
import type { EffectiveDatedRenderConfig } from '../../../../ui/platform/components/datedRows/EffectiveDatedRenderConfig';
import type { EffectiveDatedRow } from '../../../../ui/platform/components/datedRows/EffectiveDatedRow';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { describePartErrors } from '../../../../ui/platform/components/formControls/control/formErrorUtils';
import { SelectUnified } from '../../../../ui/platform/components/selection/SelectUnified';
import { SimpleTable } from '../../../../ui/platform/components/table/SimpleTable';
import { formatDate } from '../../../../ui/platform/core/dates/dateFormatUtils';
import {
  type DatedJob,
  type Job,
  type JobHistory,
  loadJobHistory,
  saveJobHistory,
} from '../../data/jobHistory';
import type { Refusal } from '../../data/siteService';
import { FormMessages } from '../../parts/FormMessages';
import { Loaded } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { useGroupedForm } from '../../parts/useFormGroup';
import { useSavedForm } from '../../parts/useSavedForm';
import './texts';

/** An employee's jobs, with the day on which each job begins. Managers can change them. */
export const JobSection = ({ accountId }: { accountId: number }) => (
  <Loaded key={accountId} load={() => loadJobHistory(accountId)} skeleton={waiting}>
    {(history) =>
      history.can_edit ? (
        <JobForm accountId={accountId} history={history} />
      ) : (
        <JobTable jobs={history.jobs} />
      )
    }
  </Loaded>
);

function JobTable({ jobs }: { jobs: DatedJob[] }) {
  const columns = [
    { name: 'job', label: localize('site.job.job') },
    { name: 'since', label: localize('site.job.since') },
  ];
  const rows = jobs.map(({ job, effective_from }) => ({
    job: job.display_name,
    since: formatDate(effective_from),
  }));
  // The formatted day can identify a row because two jobs never begin on the same day.
  return <SimpleTable columns={columns} data={rows} rowKey="since" />;
}

interface JobFormProps {
  accountId: number;
  history: JobHistory;
}

function JobForm({ accountId, history }: JobFormProps) {
  // Takes the initial data, a function that saves and one that loads the stored state again. All
  // three yield the same shape through `toRows`, so `isDeleteDisabled` is worked out afresh from
  // the list that the service returns.
  const form = useSavedForm(
    { jobs: toRows(history.jobs) },
    async ({ jobs }, known) => {
      // The state known before the edit goes along with the new one, both in the service's format,
      // so that the two can be compared.
      const stored = await saveJobHistory(accountId, toJobs(jobs), toJobs(known.jobs));
      return { jobs: toRows(stored.jobs) };
    },
    async () => ({ jobs: toRows((await loadJobHistory(accountId)).jobs) }),
  );
  // Joins the group under the name 'job', which lets save buttons outside this form submit it.
  const save = useGroupedForm('job', form);
  const { data, refusal, change } = form;
  // Keeps one config object while the list of jobs stays the same, instead of a new one after
  // every input.
  const renderConfig = useMemo(() => getRenderConfig(history.all_jobs), [history.all_jobs]);
  // A change of `form.discards` mounts the control anew, which drops any state of its own. Errors
  // that belong to no field appear above the rows, the others beside their inputs.
  return (
    <FormControl {...form.formProps} onSubmit={save}>
      <FormMessages failures={refusal.others} />
      <EffectiveDatedGroupConfigFieldControl
        key={form.discards}
        name="jobs"
        renderConfig={renderConfig}
        isRequired
        isShouldValidateDateRange
        initialValues={NEW_ROW}
        errorsShape="MAP"
        errors={toRowErrors(refusal)}
        value={data.jobs}
        onChange={(jobs) => change({ jobs })}
      />
    </FormControl>
  );
}

/**
 * An added row starts without job and date and, unlike the earliest job, can be deleted again.
 */
const NEW_ROW: EffectiveDatedRow = { id: '', date_from: '', isDeleteDisabled: false };

/** The employee's earliest job comes last. It can't be deleted, as every employee has a job. */
const toRows = (jobs: DatedJob[]): readonly EffectiveDatedRow[] =>
  jobs.map(({ job, effective_from }, index) => ({
    id: job.id,
    date_from: effective_from,
    isDeleteDisabled: index === jobs.length - 1,
  }));

/**
 * `Number` ensures a numeric id, whether the row holds 5 or '5'. An empty id would become 0, and a
 * missing date becomes an empty string.
 */
const toJobs = (rows: readonly EffectiveDatedRow[]) =>
  rows.map(({ id, date_from }) => ({
    job: { id: Number(id) },
    effective_from: date_from ?? '',
  }));

const getRenderConfig = (jobs: Job[]): EffectiveDatedRenderConfig => ({
  Component: SelectUnified,
  // `errorProps` is spread last, so it takes precedence over the props above it.
  ComponentPropsBuilder: ({ value }, errorProps, { isDisabled, isRequired }) => ({
    fieldName: 'job',
    fieldLabel: localize('site.job.job'),
    label: localize('site.job.job'),
    options: jobs,
    labelFieldName: 'display_name',
    valueFieldName: 'id',
    isAscending: true,
    allowEmpty: true,
    hideEmpty: true,
    disabled: isDisabled,
    required: isRequired,
    value,
    ...errorProps,
  }),
  // The sole rule for the job itself is that a required one must be chosen.
  ComponentValidator: (value, _props, checkRequired, props) => checkRequired({ value, props }),
  Converters: {
    convertErrorsToProps: (errorCodes) =>
      describePartErrors({ errorCodes, fieldLabel: localize('site.job.job') }),
  },
});

/** The service's errors by field: each stands beside the job or the date that it is about. */
const toRowErrors = ({ fields }: Refusal) =>
  Object.fromEntries(
    Object.entries(fields).map(([field, errorCodes]) => {
      // For 'jobs.2.effective_from', the index is '2' and the part 'effective_from', which gives
      // the key 'effective_date__2'. 'jobs.0.job' gives 'job__0'.
      const [, index, part] = field.split('.');
      const name = part === 'job' ? 'job' : 'effective_date';
      return [`${name}__${index}`, { errorCodes, fieldLabel: '' }];
    }),
  );

const unknown = { job: { id: 0, display_name: '' }, effective_from: '' };
/**
 * The placeholder draws the real form with two blank rows, so changes to the form's layout show up
 * here too.
 */
const waiting = (
  <LoadingForm>
    <JobForm accountId={0} history={{ jobs: [unknown, unknown], all_jobs: [], can_edit: true }} />
  </LoadingForm>
);
