/** A failure with a reason of its own, in the form of the service's: `explainFailure` gives it. */
export class Complaint extends Error {
  readonly errors = [{ message: this.message }];
}
