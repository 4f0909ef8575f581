import { localize } from '@tovu/i18n';
import { AbortableCollection } from '../../../core/http/AbortableCollection';
import { Complaint } from '../../../core/http/Complaint';
import { generateReportView } from '../../../orvantis/contract/InsightExplorerApi';
import { ReportViewRequests } from '../../../services/reports/ReportViewRequests';
import { createViewOnce } from '../../popups/views/createViewOnce';
import './texts';

interface AskedQuestion {
  reportKey: string;
  name: string;
  /** Its view is called like it. */
  title: string;
}

interface Attempt {
  /** As they were sent. */
  answers: string;
  create: ReturnType<typeof createViewOnce>;
}

/** The newest of each question that has failed: its view may be there all the same. */
const attempts = new Map<string, Attempt>();

/**
 * Makes the view that answers a question, and resolves with its id. When its answer was lost, whoever asks
 * the same once more gets the view that is there.
 */
export async function createAnswerView(
  { reportKey, name, title }: AskedQuestion,
  answers: Readonly<Record<string, string>>,
) {
  const key = JSON.stringify([reportKey, name]);
  const sent = JSON.stringify(answers);
  const last = attempts.get(key);
  const attempt = last?.answers === sent ? last : startAttempt(reportKey, sent);
  attempts.set(key, attempt);
  try {
    const id = await attempt.create(
      title,
      async (madeId) => madeId ?? (await generateReportView(reportKey, name, answers)),
    );
    attempts.delete(key);
    return Number(id);
  } catch (error) {
    if (!(error instanceof Complaint)) throw error;
    throw new Complaint(localize('reports.guidedAnalysis.answerLost'), { cause: error });
  }
}

function startAttempt(reportKey: string, answers: string): Attempt {
  // The question goes on while other panels are open, so nothing ends its requests.
  const requests = new ReportViewRequests({ abortableContext: new AbortableCollection() });
  return { answers, create: createViewOnce(reportKey, requests) };
}
