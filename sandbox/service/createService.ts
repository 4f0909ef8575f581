import type { Server } from 'node:http';
import { Router } from 'express';

/** All that the client talks to: the REST interface, the socket and the classic pages. */
export function createService(_server: Server) {
  const router = Router();
  router.get('/ta/rest/v1/health', (_request, response) => {
    response.json({ healthy: true });
  });
  return router;
}
