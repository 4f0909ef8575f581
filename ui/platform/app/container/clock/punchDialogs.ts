import { localize } from '@tovu/i18n';
import { Modal } from '../../../components/modals/Modal';
import '../texts';

const PROGRESS_ID = 'OFFLINE_PUNCH_PROCESSING_MODAL_ID';

let pending = 0;

/** Shows that a punch is being saved, and what has come of it: the text that it fulfils with. */
export async function followPunch(saving: Promise<string>) {
  pending += 1;
  Modal.progress({ id: PROGRESS_ID, title: localize('core.processing'), content: '' });
  const showOutcome = await saving.then(
    (content) => () => Modal.success({ content }),
    (failure: Error) => () => Modal.error({ content: failure.message }),
  );
  pending -= 1;
  // A quick second punch may still be under way.
  if (!pending) Modal.close(PROGRESS_ID);
  showOutcome();
}
