/** An error of the client in the format of the service's errors, so that `explainFailure` returns its message. */
export class Complaint extends Error {
  readonly errors = [{ message: this.message }];
}
