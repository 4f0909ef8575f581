import { type Request, Router } from 'express';
import { toCsvFile, toCsvLine } from '../../../ui/platform/core/text/csv';
import { employeesOf } from '../people';
import type { Service } from '../Service';
import { getSelection, resolveSelection } from '../selections';
import { startJob } from '../startJob';

const JOBS = '/v2/companies/:companyId/system-jobs';

/** Jobs in the background. Clients follow a job by its status address, or by its topic on the socket. */
export function jobRoutes(service: Service) {
  const router = Router();

  const readCompany = (request: Request) => service.sessions.require(request).company_id;

  /**
   * Takes `{type, account_ids?, selection_id?, parallel_master?, request_key?}`. Without accounts, the job is
   * about all employees. `parallel_master` is set for a job that is split into parallel ones. A repeated
   * request with the same `request_key` doesn't start another job.
   */
  router.post(JOBS, (request, response) => {
    const company_id = readCompany(request);
    const { type, account_ids, selection_id, parallel_master, request_key } = request.body ?? {};
    const session = service.sessions.require(request);
    const all = selection_id
      ? resolveSelection(service, session, getSelection(service, selection_id))
      : employeesOf(service, session);
    const employees = all.filter(
      ({ account_id }) => !Array.isArray(account_ids) || account_ids.includes(account_id),
    );
    const isMaster = parallel_master === true;
    const key = request_key && `${company_id} ${request_key}`;
    const { id } =
      service.jobs.findStarted(key) ??
      startJob(service, request, String(type), { employees, isMaster, key });
    const query = isMaster ? '?parallel_master=true' : '';
    const job_url = `/v2/companies/${company_id}/system-jobs/${id}/status${query}`;
    response.json({ id, job_url });
  });

  router.get(`${JOBS}/:id/status`, (request, response) => {
    response.json(service.jobs.get(Number(request.params.id), readCompany(request)).status);
  });

  router.delete(`${JOBS}/:id`, (request, response) => {
    response.json(service.jobs.cancel(Number(request.params.id), readCompany(request)));
  });

  router.get(`${JOBS}/:id/result.csv`, (request, response) => {
    const { columns, rows } = service.jobs.get(Number(request.params.id), readCompany(request));
    const lines = [columns, ...rows].map((cells) => toCsvLine(cells));
    response.attachment('result.csv').send(toCsvFile(lines));
  });
  return router;
}
