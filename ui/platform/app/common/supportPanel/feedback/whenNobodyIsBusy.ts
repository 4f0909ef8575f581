import { PopupStack } from '../../../../components/popups/stack/PopupStack';
import { getActiveElement } from '../../../../core/dom/domUtils';

/** How often somebody is looked after, in ms. */
const PAUSE = 1000;
/** How many pauses in a row make a rest. What somebody has just finished needs their eyes for a while. */
const REST = 10;
const FIELDS = 'input, textarea, select, iframe, [contenteditable], [role="combobox"]';

/** Calls back once somebody takes a rest, unless it is given up before. */
export function whenNobodyIsBusy(act: () => void, { signal }: { signal: AbortSignal }) {
  let pauses = 0;
  const stopListening = new AbortController();
  const options = { capture: true, signal: AbortSignal.any([signal, stopListening.signal]) };
  for (const event of ['pointerdown', 'keydown', 'wheel', 'touchmove']) {
    document.addEventListener(event, () => (pauses = 0), options);
  }
  const look = () => {
    if (signal.aborted) return;
    pauses = isSomebodyBusy() ? 0 : pauses + 1;
    if (pauses <= REST) {
      setTimeout(look, PAUSE);
      return;
    }
    stopListening.abort();
    act();
  };
  look();
}

/** A popup or menu is open, a field has the focus, or another window has it, such as one to choose a file. */
function isSomebodyBusy() {
  const isPopupOpen = PopupStack.get()
    .getAllPopups()
    .some(({ isVisible }) => isVisible);
  return (
    isPopupOpen ||
    !document.hasFocus() ||
    getActiveElement().closest(`${FIELDS}, [data-popover-id]`) !== null
  );
}
