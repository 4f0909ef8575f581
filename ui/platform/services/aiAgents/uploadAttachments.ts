/*
 * Sends files to an agent's attachment address and sorts the results into successes and failures,
 * with a text for each group. Every file gets its own request, and a failed one becomes an entry
 * in `failed`, so the caller gets an outcome instead of a rejection. The error text comes from the
 * service's answer if it holds one, otherwise from the error itself.
 */
import { localize } from '@tovu/i18n';
import { get } from '../../core/collections/records';
import { BaseService } from '../../core/http/BaseService';
import { BASE_URL } from '../../core/http/serviceAddress';
import { EXPLAINED_IN_PLACE } from '../DataService';
import './texts';

/**
 * Both messages are filled whatever happened. Without failures, `failureMessage` still holds the
 * general failure text, so the lengths of the lists tell which message applies.
 */
interface UploadOutcome {
  succeeded: { file: File; attachmentId: string }[];
  failed: { file: File; error: string }[];
  successMessage: string;
  failureMessage: string;
}

const client = new BaseService();

/** Uploads files to an agent, all at the same time. If one of them fails, the others are still uploaded. */
export async function uploadAttachments(
  files: readonly File[],
  agentRemoteId: string,
  docType?: string,
): Promise<UploadOutcome> {
  const succeeded: UploadOutcome['succeeded'] = [];
  const failed: UploadOutcome['failed'] = [];
  const outcomes = await Promise.allSettled(
    files.map((file) => uploadAttachment(file, agentRemoteId, docType)),
  );
  // `allSettled` keeps the order of its input, so the index leads back to the file, and both lists
  // stay in the order of `files`.
  for (const [index, outcome] of outcomes.entries()) {
    const file = files[index] as File;
    if (outcome.status === 'fulfilled') succeeded.push({ file, attachmentId: outcome.value });
    else failed.push({ file, error: getUploadErrorText(outcome.reason) || 'Unknown error' });
  }
  const list = failed.map(({ file, error }) => `${file.name} — ${error}`).join(', ');
  return {
    succeeded,
    failed,
    successMessage: describeSuccess(succeeded.length),
    failureMessage: failed.length
      ? localize('core.failedUploadMessage', [failed.length, list])
      : localize('core.fileUploadFailed'),
  };
}

function describeSuccess(count: number) {
  if (!count) return localize('core.successUploadMessage');
  return count === 1
    ? localize('core.successFileUploadSingle', [count])
    : localize('core.successFileUploadMultiple', [count]);
}

/** The time limit for an upload in ms, which allows for slow connections. */
const UPLOAD_TIMEOUT = 600_000;

async function uploadAttachment(file: File, agentRemoteId: string, docType?: string) {
  const data = new FormData();
  data.append('file', file);
  if (docType) data.append('docType', docType);
  // A content type set by hand would lack the multipart boundary that the browser generates for
  // form data.
  const answer = await client.makeRequest(
    {
      type: 'POST',
      url: `${BASE_URL}/ui/ai/agents/${encodeURIComponent(agentRemoteId)}/attachments`,
      data,
      contentType: false,
      processData: false,
    },
    { ...EXPLAINED_IN_PLACE, fullResponse: false, answerTimeout: UPLOAD_TIMEOUT },
  );
  // The attachment's id is in the response itself, or in the response's `data`.
  const id = get(answer, ['id']) ?? get(answer, ['data', 'id']);
  // An answer with a missing, empty or zero id counts as a failure, so the file lands in `failed`
  // with this text although the request itself succeeded.
  if (!id) throw new Error(localize('core.fileUploadFailed'));
  return String(id);
}

/** The service's message about a file that it has refused. */
export function getUploadErrorText(failure: unknown): string {
  const bodies = ['response', 'responseJSON'].map((field) => get(failure, [field])).concat(failure);
  // The order decides: a user message from any of the three places beats every `errors` entry, and
  // the failure's own `message` comes last. Empty texts are passed over.
  const texts = [
    ...bodies.map((body) => get(body, ['user_messages', 0, 'text'])),
    ...bodies.map((body) => get(body, ['errors', 0, 'message'])),
    get(failure, ['message']),
  ];
  return String(texts.find(Boolean) ?? localize('core.fileUploadFailed'));
}
