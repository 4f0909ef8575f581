/** Browsers print in their own time, and don't all say when they are done. */
const CLEAN_UP_DELAY = 60_000;
/** Some announce a print only after they were asked for it. */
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
  // Whoever prints with the keys afterwards wants the page.
  watchTimer = setTimeout(
    () => window.addEventListener('beforeprint', cleanUp),
    ANNOUNCEMENT_DELAY,
  );
}
