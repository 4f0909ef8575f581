import { localize } from '@tovu/i18n';
import { loadModal } from './loadModal';
import '../texts';

interface Offer {
  /** A second offer under it takes the place of the first. */
  id: string;
  title: string;
  content: string;
  /** The button that accepts. */
  label: string;
  onAccept: () => void;
}

/** Offers a way on, which can wait. When the dialog itself doesn't load, the browser asks. */
export async function offerInDialog({ id, title, content, label, onAccept }: Offer) {
  try {
    const modal = await loadModal();
    modal.showCustomModal({
      ...{ id, title, content },
      type: modal.TYPE.WARNING,
      buttons: [{ label: localize('actions.notNow') }, { label, primary: true, onClick: onAccept }],
    });
  } catch (error) {
    console.error(error);
    if (window.confirm(`${title}. ${content}`)) onAccept();
  }
}
