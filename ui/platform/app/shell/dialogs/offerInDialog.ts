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
  /** Without it there is one way on, and every way out of the dialog is it. */
  canWait?: boolean;
}

/** Offers a way on, and gives whether it is taken. When the dialog itself doesn't load, the browser asks. */
export async function offerInDialog({ id, title, content, label, canWait = true }: Offer) {
  try {
    const modal = await loadModal();
    const later = canWait ? [{ label: localize('actions.notNow') }] : [];
    return await new Promise<boolean>((resolve) => {
      modal.showCustomModal({
        id,
        title,
        content,
        type: modal.TYPE.WARNING,
        buttons: [...later, { label, primary: true }],
        onClose: (button) => resolve(!canWait || Boolean(button?.primary)),
      });
    });
  } catch (error) {
    console.error(error);
    return window.confirm(`${title}. ${content}`) || !canWait;
  }
}
