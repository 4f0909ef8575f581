/*
 * Starts jobs on the service and shows their progress, in the page or in a dialog. Both ways post
 * the job's type first and hand the returned address to JobProgressBar, whose completion is then
 * turned into a line of text.
 */
import { useState } from 'react';
import { BaseService } from '../../core/http/BaseService';
import { StyledButton } from '../buttons/StyledButton';
import { jobProgressSlot } from '../modals/jobProgressSlot';
import { Modal } from '../modals/Modal';
import { type JobCompletion, JobProgressBar } from './JobProgressBar';

const service = new BaseService();

async function start(type: string) {
  const job = await service.post<{ job_url: string }>('/v2/companies/4200/system-jobs', { type });
  return job.job_url;
}

/**
 * The functions can be taken out of the completion because they close over its values and don't
 * use "this".
 */
function describe({ hasError, getError, getResultSummary }: JobCompletion) {
  return String(hasError() ? getError() : getResultSummary());
}

function Job({ type, label }: { type: string; label: string }) {
  const [jobUrl, setJobUrl] = useState<string>();
  const [result, setResult] = useState('');
  const begin = async () => {
    setResult('');
    // The address is also the bar's key, so another job gets a new bar that starts at 0% instead
    // of keeping the old figures.
    setJobUrl(await start(type));
  };
  return (
    <div style={{ display: 'grid', gap: 16, maxWidth: 420, justifyItems: 'start' }}>
      <StyledButton label={label} onClick={begin} />
      {jobUrl && (
        <div style={{ width: '100%' }}>
          <JobProgressBar
            key={jobUrl}
            jobUrl={jobUrl}
            title={label}
            onComplete={(completion) => setResult(describe(completion))}
          >
            {result && <p style={{ marginTop: 8 }}>{result}</p>}
          </JobProgressBar>
        </div>
      )}
    </div>
  );
}

export const Recalculation = () => (
  <Job type="recalculate-timesheets" label="Recalculate all timesheets" />
);

export const JobThatFails = () => <Job type="send-payslips" label="Send the payslips" />;

export const DialogWithJob = () => {
  const open = async () => {
    const jobUrl = await start('recalculate-timesheets');
    // The dialog's bar is put into the slot before the dialog is opened.
    jobProgressSlot.Bar = JobProgressBar;
    // The same id opens the dialog and lets onComplete close it before the result is shown.
    const id = 'recalculation';
    const onComplete = (completion: JobCompletion) => {
      Modal.close(id);
      Modal.success({ content: describe(completion) });
    };
    Modal.jobProgress({ id, jobUrl, title: 'Recalculating timesheets', onComplete });
  };
  return <StyledButton label="Recalculate in a dialog" onClick={open} />;
};
