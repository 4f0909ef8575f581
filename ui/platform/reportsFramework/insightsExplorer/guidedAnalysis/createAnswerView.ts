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
  /** The title of a guided analysis question, which becomes the name of the view that answers it. */
  title: string;
}

interface Attempt {
  /** The user's input for the guided analysis question, as the JSON text that was sent. */
  answers: string;
  create: ReturnType<typeof createViewOnce>;
}

/**
 * The last failed attempt to answer each guided analysis question with a new view of the report. The service
 * may have created the view nevertheless.
 */
const attempts = new Map<string, Attempt>();

/**
 * Creates the view of a report that answers a guided analysis question, and resolves with the view's id. If
 * the response was lost, a second attempt with the same input returns the existing view.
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
  // Has its own `AbortableCollection`, so that the requests continue while other panels are open.
  const requests = new ReportViewRequests({ abortableContext: new AbortableCollection() });
  return { answers, create: createViewOnce(reportKey, requests) };
}
