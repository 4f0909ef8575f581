type BlurHandler = (event: FocusEvent) => void;

/** Notifies subscribers when the window loses the focus, also to a frame in it. */
export class WindowBlurServiceClass {
  private readonly subscribers = new Set<BlurHandler>();

  subscribe(handler: BlurHandler) {
    this.subscribers.add(handler);
    window.addEventListener('blur', this.handleBlur);
  }

  unsubscribe(handler: BlurHandler) {
    this.subscribers.delete(handler);
    if (this.subscribers.size === 0) window.removeEventListener('blur', this.handleBlur);
  }

  private handleBlur = (event: FocusEvent) => {
    for (const handler of [...this.subscribers]) handler(event);
  };
}

export const WindowBlurService = new WindowBlurServiceClass();
