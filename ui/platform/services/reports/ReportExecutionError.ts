/** A report that ran and failed. */
export class ReportExecutionError extends Error {
  constructor(readonly messages: readonly { text: string }[]) {
    super(messages.map(({ text }) => text).join('\n'));
  }

  /** As failed requests have their reasons. */
  get errors() {
    return this.messages.map(({ text }) => ({ message: text }));
  }
}
