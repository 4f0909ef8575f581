import { toCsvLine } from '../../ui/platform/core/text/csv';
import { type Employee, nameOfEmployee } from './data/employees';
import { notFound } from './refusals';

export interface JobStatus {
  id: number;
  status: 'STARTED' | 'RUNNING' | 'DONE' | 'FAILED' | 'CANCELED';
  progress: { num_done: number; num_to_do: number; num_skipped: number };
  error?: string;
  result_summary?: string;
  result_files?: { name: string; links: { download: string } }[];
}

interface Job {
  /** What the job does: one of `KINDS`, such as "send-payslips". */
  kind: string;
  company_id: number;
  /** Identifies the request that started the job, so that a repeated request doesn't start another one. */
  key?: string;
  /** Whether the job is split into several parallel ones. Its status then has another WebSocket topic. */
  isMaster: boolean;
  status: JobStatus;
  lines: string[];
  timer: NodeJS.Timeout;
}

/** Does a job for one employee. Returns the cells of a result row, or `undefined` if nothing was done. */
type Work = (employee: Employee) => (string | number)[] | undefined;

/** The kinds of jobs that can be started, with what each of them does for an employee. */
const KINDS: Record<string, Work> = {
  'recalculate-timesheets': (employee) => {
    if (employee.isTerminated) return undefined;
    const minutes = employee.workedMinutes.reduce((sum, worked) => sum + worked, 0);
    employee.total_hours = Math.round((minutes / 60) * 100) / 100;
    return [nameOfEmployee(employee), employee.total_hours];
  },
  'send-payslips': (employee) => {
    if (employee.isTerminated) throw new Error(`${nameOfEmployee(employee)} has left the company.`);
    return [nameOfEmployee(employee), employee.email];
  },
};

/** The time between two steps of a job. After `MOST_TICKS` steps, even a job for a long list ends. */
const TICK_MS = 200;
const MOST_TICKS = 30;

export class Jobs {
  private readonly jobs = new Map<number, Job>();
  private lastId = 700;

  constructor(private readonly publish: (topic: string, status: JobStatus) => void) {}

  findStarted(key?: string) {
    return key ? [...this.jobs.values()].find((job) => job.key === key)?.status : undefined;
  }

  /** Whether the company has finished a job of this kind. */
  hasFinished(kind: string, company_id: number) {
    return [...this.jobs.values()].some(
      (job) => job.kind === kind && job.company_id === company_id && job.status.status === 'DONE',
    );
  }

  start(kind: string, company_id: number, employees: Employee[], isMaster: boolean, key?: string) {
    const work = Object.hasOwn(KINDS, kind) ? KINDS[kind] : undefined;
    if (!work) throw notFound(`The job "${kind}"`);
    const id = ++this.lastId;
    const waiting = [...employees];
    const portion = Math.ceil(waiting.length / MOST_TICKS);
    const job: Job = {
      kind,
      company_id,
      key,
      isMaster,
      lines: [],
      status: {
        id,
        status: 'STARTED',
        progress: { num_done: 0, num_to_do: waiting.length, num_skipped: 0 },
      },
      timer: setInterval(() => this.advance(job, work, waiting.splice(0, portion)), TICK_MS),
    };
    this.jobs.set(id, job);
    return job.status;
  }

  private advance(job: Job, work: Work, employees: Employee[]) {
    const { status, lines } = job;
    const { progress } = status;
    status.status = 'RUNNING';
    try {
      for (const employee of employees) {
        const cells = work(employee);
        if (cells) lines.push(toCsvLine(cells));
        else progress.num_skipped++;
        progress.num_done++;
      }
    } catch (error) {
      status.error = error instanceof Error ? error.message : String(error);
      return this.end(job, 'FAILED');
    }
    if (progress.num_done < progress.num_to_do) return this.tell(job);
    status.result_summary = `${lines.length} done, ${progress.num_skipped} skipped`;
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
