import { Router } from 'express';
import type { Service } from '../Service';

const PARAMETERS = '/ui/screen/stack/top/parameters';

/** What the client leaves with the classic pages for the screen on top. */
export function screenRoutes(service: Service) {
  const router = Router();
  router.post(PARAMETERS, (request, response) => {
    const { screenParameters } = service.sessions.require(request);
    Object.assign(screenParameters, request.body);
    response.json({});
  });
  // Read by the classic page that hosts the client.
  router.get(PARAMETERS, (request, response) => {
    response.json(service.sessions.require(request).screenParameters);
  });
  return router;
}
