/** A page that is still there after this many ms was not left. */
const TIME_TO_LEAVE = 5000;

/**
 * Knows when the page is being left, which cuts requests off. The browser asks before every leave,
 * also before one that is then cancelled, or turns out to be a download.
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

  /** Goes on once it is clear that the page stays. */
  async whenStaying() {
    while (Date.now() < this.leavingUntil) {
      await new Promise((resolve) => setTimeout(resolve, this.leavingUntil - Date.now()));
    }
  }
}

export const PageExit = new PageExitClass();
