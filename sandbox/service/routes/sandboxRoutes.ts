import express, { Router } from 'express';
import { now, setTime } from '../clock';
import { HALDEN } from '../data/companies';
import { nameOfEmployee } from '../data/employees';
import { settingsOf, users } from '../data/users';
import { getEmployee, listUsers } from '../people';
import { fail, notFound } from '../refusals';
import { outboxRoutes } from '../reports/outbox';
import type { Service } from '../Service';

/** Controls of the sandbox: faults, the log of requests, the clock, the sockets and the default user. */
export function sandboxRoutes(service: Service, reset: () => void) {
  const router = Router();
  router.use(express.json());

  router
    .route('/faults')
    .get((_request, response) => void response.json(service.faults.list()))
    .post((request, response) => {
      service.faults.add(request.body);
      response.json(service.faults.list());
    })
    .delete((_request, response) => {
      service.faults.clear();
      response.json([]);
    });

  router.get('/requests', (_request, response) => {
    response.json(service.log.list());
  });

  router.post('/reset', (_request, response) => {
    reset();
    response.json({});
  });

  /** Takes `{now}`. Without it, the clock shows the real time again. Pages read the time when they load. */
  router.post('/clock', (request, response) => {
    setTime(request.body?.now);
    response.json({ now: now().toString() });
  });

  /** Takes `{code}`, and closes all sockets with it. Without a code, the connections break off. */
  router.post('/socket', (request, response) => {
    const code = request.body?.code;
    if (code !== undefined && !(code === 1000 || (code >= 1001 && code < 5000))) {
      throw fail(400, 'INVALID_CODE', 'Sockets close with a code from 1000 to 4999.');
    }
    response.json({ closed: service.sockets.closeAll(code) });
  });

  router.get('/users', (_request, response) => {
    const chosen = getEmployee(service, service.data.defaultUserId);
    response.json(
      [...new Set([...listUsers(service, HALDEN), chosen])].map((person) => ({
        id: person.account_id,
        name: nameOfEmployee(person),
        locale: settingsOf(person).locale,
        selected: person === chosen,
      })),
    );
  });

  router.post('/user', (request, response) => {
    const id = Number(request.body?.id);
    if (!users[id]) throw notFound(`The user ${request.body?.id}`);
    service.data.defaultUserId = id;
    response.json({ id });
  });
  router.use('/outbox', outboxRoutes(service));
  return router;
}
