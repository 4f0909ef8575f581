/** Notifies subscribers of a report's width. */
export interface ReportResizeObserver {
  /** Returns a function that ends the subscription. */
  subscribe(options: {
    /** Called with the width in px, or with `undefined` before the first measurement. */
    callback: (width?: number) => void;
    debounceMs?: number;
    isInvokeImmediately?: boolean;
  }): () => void;
}
