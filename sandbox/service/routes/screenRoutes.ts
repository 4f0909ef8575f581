import { Router } from 'express';
import type { Service } from '../Service';

const PARAMETERS = '/ui/screen/stack/top/parameters';

/** Parameters that the client passes to the topmost screen of the classic pages. */
export function screenRoutes(service: Service) {
  const router = Router();
  router.post(PARAMETERS, (request, response) => {
    const { screenParameters } = service.sessions.require(request);
    Object.assign(screenParameters, request.body);
    response.json({});
  });
  // The classic page that hosts the client reads the parameters here.
  router.get(PARAMETERS, (request, response) => {
    response.json(service.sessions.require(request).screenParameters);
  });
  return router;
}
