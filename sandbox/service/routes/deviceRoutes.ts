/*
 * Registers phones for push messages and keeps their settings for biometric sign-in. Both belong
 * to the account of the session: messaging tokens are stored by account ID, and biometric
 * configurations carry the ID of their owner. Creating and changing a configuration share
 * `readEnabled` for the input and `toRecord` for the answer.
 */
import { type Request, Router } from 'express';
import type { BiometricsConfig } from '../createData';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';
import { createTicket } from '../tickets';

/** What biometrics may be used for in this company. */
const BIOMETRIC_TYPES = ['AUTHENTICATION', 'SIGNATURE'];

/** A phone's push messages and biometric sign-in. */
export function deviceRoutes(service: Service) {
  const router = Router();

  router.post('/v1/p/fcm-token', (request, response) => {
    const token = request.body?.fcm_token;
    if (typeof token !== 'string' || !token) {
      throw fail(400, 'TOKEN_MISSING', 'Send the messaging token as "fcm_token".');
    }
    // Holds one token per account, so a newly sent token replaces the previous one.
    service.data.pushTokens.set(service.sessions.require(request).account_id, token);
    response.json({ success: true });
  });

  router.get('/ui/my-profile', (_request, response) => {
    response.json({ widgets: [{ widget_id: 'personal' }, { widget_id: 'biometrics' }] });
  });

  router.get('/ui/my-profile/widgets/biometrics/settings', (_request, response) => {
    response.json(BIOMETRIC_TYPES);
  });

  router.post('/ui/biometrics/config', (request, response) => {
    const { biometrics } = service.data;
    const { account_id } = service.sessions.require(request);
    // `readEnabled` throws before the push, so an invalid request adds nothing. The length works
    // as a source of IDs because configurations are only appended here, never removed.
    const config = {
      id: biometrics.length + 1,
      account_id,
      device_id: request.body?.device_id,
      enabled: readEnabled(request),
    };
    biometrics.push(config);
    response.json(toRecord(config));
  });

  router.put('/ui/biometrics/config/:id', (request, response) => {
    const { account_id } = service.sessions.require(request);
    const config = service.data.biometrics.find(({ id }) => id === Number(request.params.id));
    // Covers two cases at once: without a configuration, the left side is `undefined` and differs
    // from the account ID too. Another user's configuration is thus answered exactly like one that
    // doesn't exist.
    if (config?.account_id !== account_id) throw notFound(`The configuration ${request.params.id}`);
    config.enabled = readEnabled(request);
    response.json(toRecord(config));
  });
  return router;
}

function readEnabled({ body }: Request) {
  if (typeof body?.enabled === 'boolean') return body.enabled;
  throw fail(400, 'ENABLED_MISSING', 'Send true or false as "enabled".');
}

/** Describes a phone's biometric sign-in. The phone stores `token`, with which the user signs in later. */
function toRecord({ id, enabled, account_id }: BiometricsConfig) {
  // Each answer for an enabled configuration creates a ticket anew. For a disabled one, `token` is
  // `undefined`, which JSON leaves out.
  const token = enabled ? createTicket('biometric', account_id) : undefined;
  return { id, enabled, supported_types: BIOMETRIC_TYPES, token };
}
