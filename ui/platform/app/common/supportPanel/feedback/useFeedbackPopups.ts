import { useEffect, useState } from 'react';
import { PopupStack } from '../../../../components/popups/stack/PopupStack';
import { createTaskQueue } from '../../../../core/async/createTaskQueue';
import { getActiveElement } from '../../../../core/dom/domUtils';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type {
  OverallFeedbackOffer,
  PageFeedbackOffer,
} from '../../../../services/productFeedback/productFeedbackRecords';

const MINUTE = 60_000;
/** The longest delay that browsers support, in ms. Timers with longer delays fire at once. */
const LONGEST_DELAY = 2 ** 31 - 1;

const loadPopups = () => loadPart(import('./feedbackPopups'));

/** Opens a popup with the service's announcement about the page, once the user pauses for a while. */
export function useFeedbackNotification(offer?: PageFeedbackOffer) {
  const id = offer?.notification_available ? offer.id : undefined;
  useEffect(() => {
    if (id === undefined) return undefined;
    const waiting = new AbortController();
    const show = async () => {
      const { findNotification, showNotification } = await loadPopups();
      const notification = await findNotification(id);
      if (notification) whenUserIsInactive(() => showNotification(notification), waiting);
    };
    show().catch(console.error);
    return () => waiting.abort();
  }, [id]);
}

/** Shows each survey after its delay. All delays restart when the page changes, and after each survey. */
export function useSurveys(surveys: readonly OverallFeedbackOffer[], offer?: PageFeedbackOffer) {
  const [round, setRound] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies(round): a new round restarts the delays.
  // biome-ignore lint/correctness/useExhaustiveDependencies(offer): another page restarts the delays.
  useEffect(() => {
    const waiting = new AbortController();
    // Surveys that are due at the same time open one after another, each once the user pauses for a while.
    const inTurn = createTaskQueue();
    const beginAnew = () => setRound((count) => count + 1);
    const show = async (survey: OverallFeedbackOffer) => {
      const { showSurvey } = await loadPopups();
      await new Promise<void>((resolve) => whenUserIsInactive(resolve, waiting));
      showSurvey(survey, beginAnew);
    };
    const timers = surveys.map((survey) =>
      setTimeout(() => inTurn(() => show(survey)).catch(console.error), getDelay(survey)),
    );
    return () => {
      waiting.abort();
      for (const timer of timers) clearTimeout(timer);
    };
  }, [surveys, offer, round]);
}

const getDelay = ({ delay_time }: OverallFeedbackOffer) =>
  Math.min((Number(delay_time) || 0) * MINUTE, LONGEST_DELAY);

/** How often the client checks whether the user has paused, in ms. */
const CHECK_INTERVAL = 1000;
/**
 * For how many intervals between checks the user must pause before a survey or announcement opens, so that it
 * doesn't interrupt the user.
 */
const REST = 10;
const FIELDS = 'input, textarea, select, iframe, [contenteditable], [role="combobox"]';

/** Calls `act` once the user hasn't typed, clicked or scrolled for a while, unless `signal` is aborted. */
function whenUserIsInactive(act: () => void, { signal }: { signal: AbortSignal }) {
  let pauses = 0;
  const stopListening = new AbortController();
  const options = { capture: true, signal: AbortSignal.any([signal, stopListening.signal]) };
  for (const event of ['pointerdown', 'keydown', 'wheel', 'touchmove']) {
    document.addEventListener(event, () => (pauses = 0), options);
  }
  const look = () => {
    if (signal.aborted) return;
    pauses = isUserBusy() ? 0 : pauses + 1;
    if (pauses <= REST) {
      setTimeout(look, CHECK_INTERVAL);
      return;
    }
    stopListening.abort();
    act();
  };
  look();
}

/**
 * The user is busy while a popup or menu is open, a field has the focus, or another window has the focus,
 * such as a file dialog.
 */
function isUserBusy() {
  const isPopupOpen = PopupStack.get()
    .getAllPopups()
    .some(({ isVisible }) => isVisible);
  return (
    isPopupOpen ||
    !document.hasFocus() ||
    getActiveElement().closest(`${FIELDS}, [data-popover-id]`) !== null
  );
}
