/*
 * Starts the job that calculates hours again and follows it to its end. Two pieces of state decide
 * what is visible: without a job there is a hint, a job without a completion shows progress and a
 * cancel button, and a completion shows the outcome. Progress reports the end through complete,
 * while giveUp drops a job that the service no longer has. A job recalled when the page opens is
 * followed in the same way as one just started.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import {
  type JobCompletion,
  JobProgressBar,
} from '../../../../ui/platform/components/display/JobProgressBar';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { companyToday } from '../../../../ui/platform/core/dates/companyNow';
import { startOfWeek } from '../../../../ui/platform/core/dates/days';
import { explainFailure } from '../../../../ui/platform/core/http/explainFailure';
import { chosenEmployeesOf } from '../../data/chosenEmployees';
import { loadCounters } from '../../data/counters';
import {
  cancelJob,
  forgetJob,
  isJobGone,
  recallJob,
  type StartedJob,
  startJob,
} from '../../data/jobs';
import { CardPage } from '../../parts/CardPage';
import { FormMessages } from '../../parts/FormMessages';
import { formatPeriod } from '../../parts/formats';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { useSaving } from '../../parts/useSaving';
import { useWho } from '../../parts/useWho';
import './RecalculationPage.css';
import '../../../../ui/platform/components/modals/texts';
import './texts';

/**
 * Created once for the module, so useWho receives the same object on each render.
 */
const choice = chosenEmployeesOf('recalculation');

/** "Dec 28, 2026 – Jan 3, 2027" for this week, whose hours the service calculates. */
function formatThisWeek() {
  // The week runs from Monday to Sunday with both ends included, hence 6 days and not 7. On a
  // Wednesday, it starts 2 days back and ends 4 days ahead.
  const monday = startOfWeek(companyToday(), 1);
  return formatPeriod(monday.toString(), monday.add({ days: 6 }).toString());
}

/** Calculates hours again. The service runs this as a job, which continues if the user leaves the page. */
export function RecalculationPage() {
  const { field, who, isChoosing } = useWho(choice);
  // Passed as a function, so the job is recalled on the first render only.
  const [job, setJob] = useState(() => recallJob('recalculate-timesheets'));
  const [completion, setCompletion] = useState<JobCompletion>();
  // Fixed at the first render, so the subtitle and the outcome name the same week even if the page
  // stays open beyond it.
  const [week] = useState(formatThisWeek);
  const [isStarting, setIsStarting] = useState(false);
  const [failures, setFailures] = useState<string[]>([]);
  // TypeScript also narrows job through this constant, which is why job.id can be read below
  // without another check.
  const isRunning = job !== undefined && !completion;

  // Leaves job set, since the completion alone ends isRunning. The main button can therefore offer
  // to run the job again.
  const complete = (outcome: JobCompletion) => {
    setCompletion(outcome);
    // Updates the number of open tasks in the menu, since the task of calculating hours again is done.
    loadCounters();
    forgetJob('recalculate-timesheets');
  };
  // Unlike complete, this clears the job, as there is no outcome to show. The page returns to its
  // hint and the user can start anew.
  const giveUp = () => {
    setJob(undefined);
    forgetJob('recalculate-timesheets');
  };
  const start = async () => {
    setIsStarting(true);
    setFailures([]);
    try {
      const started = await startJob('recalculate-timesheets', who?.selection?.id);
      // Cleared only after the start has succeeded, so a failed start leaves the previous outcome
      // visible. If the old completion stayed, isRunning would be false for the new job and its
      // progress would not appear.
      setCompletion(undefined);
      setJob(started);
    } catch (failure) {
      setFailures(explainFailure(failure));
    }
    // Reached after a failure too, because the catch above doesn't throw again.
    setIsStarting(false);
  };
  return (
    <CardPage
      title={localize('site.recalculation.title')}
      subtitle={localize('site.recalculation.subtitle', { week })}
    >
      <div className="site-job">
        {field}
        <div className="site-job__state">
          {completion && <Outcome completion={completion} week={week} />}
          {isRunning && <Progress key={job.id} job={job} onComplete={complete} onGone={giveUp} />}
          {!job && <p className="u-second">{localize('site.recalculation.hint')}</p>}
        </div>
      </div>
      <FormActions>
        <StyledButton
          primary
          label={localize(job ? 'site.recalculation.again' : 'site.recalculation.start')}
          // Without a selection, the job would run for all employees.
          disabled={!who}
          aria-busy={isChoosing || isStarting || isRunning}
          onClick={start}
        />
        {isRunning && <CancelButton job={job} onGone={giveUp} />}
      </FormActions>
      <FormMessages failures={failures} />
    </CardPage>
  );
}

interface JobProps {
  job: StartedJob;
  /** Called if the service no longer has the job, and so can't say how it ended. */
  onGone: () => void;
}

function CancelButton({ job, onGone }: JobProps) {
  const button = usePassFocusOn<HTMLButtonElement>();
  // Asks first whether the job still exists, since one that is gone can't be canceled. Canceling
  // changes no state of the page itself: Progress reports the end, and Outcome then shows the
  // canceled status.
  const [isSaving, cancel] = useSaving(async () => {
    if (await isJobGone(job)) onGone();
    else await cancelJob(job);
  });
  return (
    <StyledButton
      buttonRef={button}
      label={localize('actions.cancel')}
      aria-busy={isSaving}
      onClick={cancel}
    />
  );
}

interface ProgressProps extends JobProps {
  onComplete: (completion: JobCompletion) => void;
}

/** If the progress can't be loaded, the job continues, so the user can request the progress again. */
function Progress({ job, onComplete, onGone }: ProgressProps) {
  // Serves as the key of the progress bar. Raising it from 0 to 1 mounts a new bar, which requests
  // the progress afresh.
  const [attempt, setAttempt] = useState(0);
  const [isLost, setIsLost] = useState(false);
  return (
    <div className="site-job__progress">
      <JobProgressBar
        key={attempt}
        jobUrl={job.job_url}
        onProgress={() => setIsLost(false)}
        onComplete={(completion) => {
          setIsLost(false);
          onComplete(completion);
        }}
        onReject={async () => {
          // A rejection has two meanings. Either the job is gone and the page gives it up, or only
          // the request failed and the user is offered another attempt.
          if (await isJobGone(job)) onGone();
          else setIsLost(true);
        }}
        modifications={{ bar: { width: 'FULL_WIDTH' } }}
      />
      {isLost && (
        <p className="site-job__lost" role="status">
          {localize('site.recalculation.lost')}{' '}
          <InlineButton
            onClick={() => {
              setIsLost(false);
              setAttempt(attempt + 1);
            }}
          >
            {localize('site.recalculation.askAgain')}
          </InlineButton>
        </p>
      )}
    </div>
  );
}

function Outcome({ completion, week }: { completion: JobCompletion; week: string }) {
  // Missing counts are taken as 0. The message counts what was really calculated: 40 done with 3
  // skipped gives 37.
  const { itemsDone = 0, itemsSkipped = 0 } = completion.getProgress();
  // Offers the first file only, and no link if any step to its address is missing.
  const file = completion.getResultFiles()?.[0]?.links?.download;
  const isDone = completion.getStatus() === 'DONE';
  return (
    <InlineMessages>
      {isDone && (
        <InlineMessages.SuccessPersistent>
          {localize('site.recalculation.done', { count: itemsDone - itemsSkipped, week })}{' '}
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
