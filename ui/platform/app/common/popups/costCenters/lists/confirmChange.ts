import { localize } from '@tovu/i18n';
import { Modal } from '../../../../../components/modals/Modal';
import { isUnanswered } from '../../../../../core/http/isUnanswered';
import { isPlainObject } from '../../../../../runtime/objects/objectUtils';
import '../texts';

/**
 * Settles as the change of a list does. A lost or empty answer doesn't tell whether anything was done, so
 * `isDone` asks the service; people are told if nothing was.
 */
export async function confirmChange(change: Promise<unknown>, isDone: () => Promise<boolean>) {
  const answer = await change.catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
  if (isPlainObject(answer) || (await isDone())) return;
  Modal.error({ content: localize('core.listNotSaved') });
  throw new Error('The list is as it was.');
}
