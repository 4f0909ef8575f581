/** Tells how wide a report is. */
export interface ReportResizeObserver {
  /** Returns what ends it. */
  subscribe(options: {
    /** Gets the width in px; nothing before the first measure. */
    callback: (width?: number) => void;
    debounceMs?: number;
    isInvokeImmediately?: boolean;
  }): () => void;
}
