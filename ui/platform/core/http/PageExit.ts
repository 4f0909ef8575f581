/** A page that is still there after this many ms was not left. */
const TIME_TO_LEAVE = 5000;

/**
 * Knows whether the user is leaving the page, which aborts pending requests. "beforeunload" also fires when
 * the user then cancels, or when the link turns out to be a download.
 */
class PageExitClass {
  private leavingUntil = 0;

  start() {
    window.addEventListener('beforeunload', this.onLeave);
  }

  stop() {
    window.removeEventListener('beforeunload', this.onLeave);
  }

  private readonly onLeave = () => {
    this.leavingUntil = Date.now() + TIME_TO_LEAVE;
  };

  /** Resolves once it is clear that the user stays on the page. */
  async whenStaying() {
    while (Date.now() < this.leavingUntil) {
      await new Promise((resolve) => setTimeout(resolve, this.leavingUntil - Date.now()));
    }
  }
}

export const PageExit = new PageExitClass();
