import { messageModals } from '../../components/modals/messageModals';
import { explainFailure } from '../../core/http/explainFailure';

/** Shows the reason in a dialog if a change fails. */
export const tellFailure = (change: Promise<unknown>) =>
  change.catch((error) => messageModals.error({ content: explainFailure(error).join(' ') }));
