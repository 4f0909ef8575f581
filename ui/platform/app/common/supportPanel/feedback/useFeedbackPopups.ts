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
/** What browsers can count, in ms. Longer timers run at once. */
const LONGEST_DELAY = 2 ** 31 - 1;

const loadPopups = () => loadPart(import('./feedbackPopups'));

/** Shows what the service has to tell about the page. */
export function useFeedbackNotification(offer?: PageFeedbackOffer) {
  const id = offer?.notification_available ? offer.id : undefined;
  useEffect(() => {
    if (id === undefined) return undefined;
    const waiting = new AbortController();
    const show = async () => {
      const { findNotification, showNotification } = await loadPopups();
      const notification = await findNotification(id);
      if (notification) whenNobodyIsBusy(() => showNotification(notification), waiting);
    };
    show().catch(console.error);
    return () => waiting.abort();
  }, [id]);
}

/** Shows each survey when its delay is over. All delays begin anew with the page, and after each survey. */
export function useSurveys(surveys: readonly OverallFeedbackOffer[], offer?: PageFeedbackOffer) {
  const [round, setRound] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies(round): it counts how often they begin.
  // biome-ignore lint/correctness/useExhaustiveDependencies(offer): another page begins them, too.
  useEffect(() => {
    const waiting = new AbortController();
    // Those that are due together come in their order: the next one waits for a rest once this one is open.
    const inTurn = createTaskQueue();
    const beginAnew = () => setRound((count) => count + 1);
    const show = async (survey: OverallFeedbackOffer) => {
      const { showSurvey } = await loadPopups();
      await new Promise<void>((resolve) => whenNobodyIsBusy(resolve, waiting));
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

/** How often somebody is looked after, in ms. */
const PAUSE = 1000;
/** How many pauses in a row make a rest. What somebody has just finished needs their eyes for a while. */
const REST = 10;
const FIELDS = 'input, textarea, select, iframe, [contenteditable], [role="combobox"]';

/** Calls back once somebody takes a rest, unless it is given up before. */
function whenNobodyIsBusy(act: () => void, { signal }: { signal: AbortSignal }) {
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
