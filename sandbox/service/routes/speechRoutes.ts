import { Router } from 'express';

/** Whether dictation is enabled, and the length of the audio segments that clients send, in ms. */
export function speechRoutes() {
  const router = Router();
  router.get('/ui/speech/info', (_request, response) => {
    response.json({ transcription_properties: { enabled: true, rate: 150 } });
  });
  return router;
}
