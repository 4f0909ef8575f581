import { Router } from 'express';

/** Whether people may dictate, and how long the segments are in ms that the socket gets. */
export function speechRoutes() {
  const router = Router();
  router.get('/ui/speech/info', (_request, response) => {
    response.json({ transcription_properties: { enabled: true, rate: 150 } });
  });
  return router;
}
