import type { ShownInPopup } from '../../../components/popups/ViewPopupService';

export function DebugInfoPopup(_: ShownInPopup & { reportId: string }) {
  return null;
}
