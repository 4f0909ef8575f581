import { PopupStack } from '../../../../components/popups/stack/PopupStack';
import { getActiveElement } from '../../../../core/dom/domUtils';

/** In ms. */
const PAUSE = 1000;
const FIELDS = 'input, textarea, select, iframe, [contenteditable], [role="combobox"]';

/** Calls back once no popup or menu is open and no field has the focus, unless it is given up before. */
export function whenNobodyIsBusy(act: () => void, { signal }: { signal: AbortSignal }) {
  if (signal.aborted) return;
  if (isSomebodyBusy()) setTimeout(() => whenNobodyIsBusy(act, { signal }), PAUSE);
  else act();
}

function isSomebodyBusy() {
  const isPopupOpen = PopupStack.get()
    .getAllPopups()
    .some(({ isVisible }) => isVisible);
  return isPopupOpen || getActiveElement().closest(`${FIELDS}, [data-popover-id]`) !== null;
}
