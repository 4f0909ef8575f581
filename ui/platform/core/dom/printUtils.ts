/** How long a printed element stays in the page, in ms: not all browsers report the end of printing. */
const CLEAN_UP_DELAY = 60_000;
/** How long "beforeprint" events are ignored, in ms: some browsers fire them only after `print()`. */
const ANNOUNCEMENT_DELAY = 1_000;

let cleanUpTimer: ReturnType<typeof setTimeout> | undefined;
let watchTimer: ReturnType<typeof setTimeout> | undefined;
let cleanUp = () => {};

/** Prints one element, which moves to the end of the page for it: hand over a copy or a wrapper. */
export function printElement({ printingArea }: { printingArea: HTMLElement }) {
  cleanUp();
  for (const earlier of document.querySelectorAll('.printable')) earlier.remove();
  printingArea.classList.add('printable');
  document.body.classList.add('print-active');
  document.body.append(printingArea);
  cleanUp = () => {
    clearTimeout(cleanUpTimer);
    clearTimeout(watchTimer);
    window.removeEventListener('beforeprint', cleanUp);
    printingArea.remove();
    document.body.classList.remove('print-active');
    cleanUp = () => {};
  };
  window.focus();
  window.print();

  cleanUpTimer = setTimeout(cleanUp, CLEAN_UP_DELAY);
  // After this delay, a "beforeprint" event means that the user prints the page itself. The element that
  // `printElement` has added to the page is then removed first.
  watchTimer = setTimeout(
    () => window.addEventListener('beforeprint', cleanUp),
    ANNOUNCEMENT_DELAY,
  );
}
