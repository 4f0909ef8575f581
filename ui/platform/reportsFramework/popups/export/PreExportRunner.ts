type RunPreExport<Job> = (request: { isAbortedFn: () => boolean }) => Promise<Job>;

/** Has the service prepare a view for export. The promise of an aborted or replaced run never settles. */
export class PreExportRunner<Job> {
  private newest = { isAborted: false };

  constructor(private readonly settings: { onRunPreExport: RunPreExport<Job> }) {}

  runPreExport() {
    this.abortPreExport();
    const run = { isAborted: false };
    this.newest = run;
    const running = this.settings.onRunPreExport({ isAbortedFn: () => run.isAborted });
    return new Promise<Job>((resolve, reject) => {
      running.then(
        (job) => run.isAborted || resolve(job),
        (error) => run.isAborted || reject(error),
      );
    });
  }

  abortPreExport() {
    this.newest.isAborted = true;
  }
}
