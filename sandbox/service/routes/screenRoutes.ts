import { Router } from 'express';
import type { Service } from '../Service';

const PARAMETERS = '/ui/screen/stack/top/parameters';

/** Stores the state of the client's pages for the classic site around the client. */
export function screenRoutes(service: Service) {
  const router = Router();
  router.post(PARAMETERS, (request, response) => {
    const { screenParameters } = service.sessions.require(request);
    Object.assign(screenParameters, request.body);
    response.json({});
  });
  // The classic site around the client reads the parameters here that store the state of a page.
  router.get(PARAMETERS, (request, response) => {
    response.json(service.sessions.require(request).screenParameters);
  });
  return router;
}
