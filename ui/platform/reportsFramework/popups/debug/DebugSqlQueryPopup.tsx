import type { ShownInPopup } from '../../../components/popups/ViewPopupService';

export function DebugSqlQueryPopup(_: ShownInPopup & { reportId: string; settingsId: number }) {
  return null;
}
