import { localize } from '@tovu/i18n';
import { loadModal } from './loadModal';
import '../texts';

interface Offer {
  /** A second dialog with the same id replaces the first. */
  id: string;
  title: string;
  content: string;
  /** The label of the button that accepts what the dialog offers, such as to sign in again. */
  label: string;
  /** Whether the user can decline the offer. If not, the dialog accepts it however it is closed. */
  canWait?: boolean;
}

/** Resolves with whether the user accepts. If the code can't load, the browser's own dialog asks. */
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
