/*
 * Settles which columns a removal really takes. Without custom columns among them it answers at
 * once with the same list; otherwise a modal lets the user choose between all of them and the
 * ordinary ones.
 */
import { localize } from '@tovu/i18n';
import { MODAL_TYPE } from '../../../components/modals/modalTypes';
import { showModal } from '../../../components/modals/showModal';
import {
  DESTRUCTIVE,
  DESTRUCTIVE_SECONDARY,
  trackedButtons,
} from '../../../components/modals/trackedButtons';
import type { Items } from './columnEditorItems';
import './texts';

/** Which of these columns go. Custom ones are lost then, so people are asked about them. */
export function askWhatToRemove(removed: Items) {
  const others = removed.filter(({ isCustomColumn }) => !isCustomColumn);
  // Equal lengths mean that no custom column was filtered out, which also holds for an empty list.
  if (others.length === removed.length) return Promise.resolve(removed);
  const button = trackedButtons('delete-custom-columns');
  const text = others.length
    ? 'reports.deleteCustomColumnsWhenNotOnlyOnesSelected'
    : 'reports.deleteCustomColumnsWhenOnlyOnesSelected';
  return new Promise<Items>((resolve) => {
    // "No" and Escape resolve too, so the ordinary columns still go; with custom ones only, that
    // list is empty.
    const keepCustom = () => resolve(others);
    showModal({
      type: MODAL_TYPE.DESTRUCT,
      title: localize('reports.deleteCustomColumns'),
      content: localize(text),
      buttons: [
        button('cancel', localize('core.no'), keepCustom, DESTRUCTIVE_SECONDARY),
        button('ok', localize('core.yes'), () => resolve(removed), DESTRUCTIVE),
      ],
      onEsc: keepCustom,
    });
  });
}
