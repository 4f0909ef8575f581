import type { Employee } from './data/employees';
import { notFound } from './refusals';

export interface JobStatus {
  id: number;
  status: 'STARTED' | 'RUNNING' | 'DONE' | 'FAILED' | 'CANCELED';
  progress: { num_done: number; num_to_do: number; num_skipped: number };
  error?: string;
  result_summary?: string;
  result_files?: { name: string; links: { download: string } }[];
}

export interface JobSettings {
  /** What the job does, such as "send-payslips". */
  type: string;
  company_id: number;
  employees: readonly Employee[];
  /** The column names of the CSV file with a background job's results. */
  columns: string[];
  /** Does the job for one employee. Returns a row of the result file, or `undefined` if nothing was done. */
  work: (employee: Employee) => string[] | undefined;
  /** Whether the job is split into several parallel ones. Its status then has another WebSocket topic. */
  isMaster?: boolean;
  /** Identifies the request that started the job, so that a repeated request doesn't start another one. */
  key?: string;
}

interface Job extends JobSettings {
  status: JobStatus;
  /** The rows of the CSV file with the background job's results, below the column names. */
  rows: string[][];
  timer: NodeJS.Timeout;
}

/** Background jobs advance in steps, this many ms apart, and take at most `MOST_TICKS` steps. */
const TICK_MS = 200;
const MOST_TICKS = 30;

export class Jobs {
  private readonly jobs = new Map<number, Job>();
  private lastId = 700;

  constructor(private readonly publish: (topic: string, status: JobStatus) => void) {}

  findStarted(key?: string) {
    return key ? [...this.jobs.values()].find((job) => job.key === key)?.status : undefined;
  }

  /** Whether the company has finished a background job of this type, such as "send-payslips". */
  hasFinished(type: string, company_id: number) {
    return [...this.jobs.values()].some(
      (job) => job.type === type && job.company_id === company_id && job.status.status === 'DONE',
    );
  }

  start(settings: JobSettings) {
    const id = ++this.lastId;
    const waiting = [...settings.employees];
    const portion = Math.ceil(waiting.length / MOST_TICKS);
    const job: Job = {
      ...settings,
      rows: [],
      status: {
        id,
        status: 'STARTED',
        progress: { num_done: 0, num_to_do: waiting.length, num_skipped: 0 },
      },
      timer: setInterval(() => this.advance(job, waiting.splice(0, portion)), TICK_MS),
    };
    this.jobs.set(id, job);
    return job.status;
  }

  private advance(job: Job, employees: Employee[]) {
    const { status, rows } = job;
    const { progress } = status;
    status.status = 'RUNNING';
    try {
      for (const employee of employees) {
        const cells = job.work(employee);
        if (cells) rows.push(cells);
        else progress.num_skipped++;
        progress.num_done++;
      }
    } catch (error) {
      status.error = error instanceof Error ? error.message : String(error);
      return this.end(job, 'FAILED');
    }
    if (progress.num_done < progress.num_to_do) return this.tell(job);
    status.result_summary = `${rows.length} done, ${progress.num_skipped} skipped`;
    const download = `/ta/rest/v2/companies/${job.company_id}/system-jobs/${status.id}/result.csv`;
    status.result_files = [{ name: 'result.csv', links: { download } }];
    this.end(job, 'DONE');
  }

  private end(job: Job, status: JobStatus['status']) {
    clearInterval(job.timer);
    job.status.status = status;
    this.tell(job);
  }

  private tell({ isMaster, status }: Job) {
    this.publish(`/${isMaster ? 'master-jobs' : 'jobs'}/${status.id}/status`, status);
  }

  get(id: number, company_id: number) {
    const job = this.jobs.get(id);
    if (job?.company_id !== company_id) throw notFound(`The job ${id}`);
    return job;
  }

  cancel(id: number, company_id: number) {
    const job = this.get(id, company_id);
    if (['STARTED', 'RUNNING'].includes(job.status.status)) this.end(job, 'CANCELED');
    return job.status;
  }

  stopAll() {
    for (const { timer } of this.jobs.values()) clearInterval(timer);
    this.jobs.clear();
  }
}
