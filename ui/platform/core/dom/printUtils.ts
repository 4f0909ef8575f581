/** Browsers print in their own time, and don't all say when they are done. */
const CLEAN_UP_DELAY = 60_000;

let cleanUpTimer: ReturnType<typeof setTimeout> | undefined;

/** Prints one element, which moves to the end of the page for it: hand over a copy or a wrapper. */
export function printElement({ printingArea }: { printingArea: HTMLElement }) {
  clearTimeout(cleanUpTimer);
  for (const earlier of document.querySelectorAll('.printable')) earlier.remove();
  printingArea.classList.add('printable');
  document.body.classList.add('print-active');
  document.body.append(printingArea);
  window.focus();
  window.print();

  cleanUpTimer = setTimeout(() => {
    printingArea.remove();
    document.body.classList.remove('print-active');
  }, CLEAN_UP_DELAY);
}
