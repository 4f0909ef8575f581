import { loadPart } from '../../../runtime/loaders/loadPart';

/** Dialogs are no part of the first page: they are loaded when there is something to say. */
export async function loadModal() {
  return (await loadPart(import('../../../components/modals/Modal'))).Modal;
}
