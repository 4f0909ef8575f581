import { localize } from '@tovu/i18n';
import { Modal } from '../../../../../components/modals/Modal';
import { isUnanswered } from '../../../../../core/http/isUnanswered';
import { isPlainObject } from '../../../../../runtime/objects/objectUtils';
import '../texts';

/**
 * Settles with the outcome of a change to a list. After a missing or empty response, `isDone` finds out
 * whether the change was made. If it wasn't, the user sees an error.
 */
export async function confirmChange(change: Promise<unknown>, isDone: () => Promise<boolean>) {
  const answer = await change.catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
  if (isPlainObject(answer) || (await isDone())) return;
  Modal.error({ content: localize('core.listNotSaved') });
  throw new Error('The list is as it was.');
}
