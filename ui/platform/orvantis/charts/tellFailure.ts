import { messageModals } from '../../components/modals/messageModals';
import { explainFailure } from '../../core/http/explainFailure';

/** What was refused is as it was before, and here is why. */
export const tellFailure = (change: Promise<unknown>) =>
  change.catch((error) => messageModals.error({ content: explainFailure(error).join(' ') }));
