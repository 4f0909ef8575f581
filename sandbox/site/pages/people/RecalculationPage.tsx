import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { InlineMessages, StyledButton } from '../../../../ui/platform/components';
import {
  type JobCompletion,
  JobProgressBar,
} from '../../../../ui/platform/components/display/JobProgressBar';
import { cancelJob, startJob } from '../../data/jobs';
import { Card } from '../../parts/Card';
import { PageHead } from '../../parts/PageHead';
import './RecalculationPage.css';

type Job = Awaited<ReturnType<typeof startJob>>;

/** Works everybody's hours out anew: a job of the service, which goes on when the page is left. */
export function RecalculationPage() {
  const [job, setJob] = useState<Job>();
  const [completion, setCompletion] = useState<JobCompletion>();
  const [isStarting, setIsStarting] = useState(false);
  const isRunning = job !== undefined && !completion;

  const start = async () => {
    setIsStarting(true);
    try {
      const started = await startJob('recalculate-timesheets');
      setCompletion(undefined);
      setJob(started);
    } catch {
      // The client has told why.
    }
    setIsStarting(false);
  };
  return (
    <div className="site-narrow">
      <PageHead
        title={localize('site.recalculation.title')}
        subtitle={localize('site.recalculation.subtitle')}
      />
      <Card className="site-job">
        {completion && <Outcome completion={completion} />}
        {job && (
          <div className="site-job__progress">
            <JobProgressBar
              key={job.id}
              jobUrl={job.job_url}
              onComplete={setCompletion}
              modifications={{ bar: { width: 'FULL_WIDTH' } }}
            />
          </div>
        )}
        {!job && <p className="u-second">{localize('site.recalculation.hint')}</p>}
        {isRunning ? (
          <StyledButton
            label={localize('actions.cancel')}
            onClick={() => cancelJob(job.id).catch(console.error)}
          />
        ) : (
          <StyledButton
            primary
            label={localize(job ? 'site.recalculation.again' : 'site.recalculation.start')}
            disabled={isStarting}
            onClick={start}
          />
        )}
      </Card>
    </div>
  );
}

function Outcome({ completion }: { completion: JobCompletion }) {
  const { itemsDone = 0, itemsSkipped = 0 } = completion.getProgress();
  const file = completion.getResultFiles()?.[0]?.links?.download;
  const isDone = completion.getStatus() === 'DONE';
  return (
    <InlineMessages>
      {isDone && (
        <InlineMessages.SuccessPersistent>
          {localize('site.recalculation.done', { count: itemsDone - itemsSkipped })}{' '}
          {file && (
            <a href={file} download>
              {localize('site.recalculation.download')}
            </a>
          )}
        </InlineMessages.SuccessPersistent>
      )}
      {completion.getStatus() === 'CANCELED' && (
        <InlineMessages.StaticInfo>
          {localize('site.recalculation.canceled')}
        </InlineMessages.StaticInfo>
      )}
      {completion.hasError() && (
        <InlineMessages.Error>{String(completion.getError())}</InlineMessages.Error>
      )}
    </InlineMessages>
  );
}
