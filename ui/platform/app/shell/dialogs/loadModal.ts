import { loadPart } from '../../../runtime/loaders/loadPart';

/** Loads the code of the dialogs when the first one is needed, to keep the first page small. */
export async function loadModal() {
  return (await loadPart(import('../../../components/modals/Modal'))).Modal;
}
