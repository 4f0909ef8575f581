/** A report that ran and failed. */
export class ReportExecutionError extends Error {
  constructor(readonly messages: readonly { text: string }[]) {
    super(messages.map(({ text }) => text).join('\n'));
  }

  /** The report's error messages, in the same format as the errors of a failed request. */
  get errors() {
    return this.messages.map(({ text }) => ({ message: text }));
  }
}
