/*
 * Checks how a user signs and turns a correct entry into a token that a later request spends. The
 * signature route stores each token with its account, and `takeSignature` looks it up from the
 * `x-signature` header and removes it. Envelopes are a second path: creating one remembers the id
 * of a form field, and the callback for a completed signing passes that field to `signField`.
 * `signField` needs a filled form for the employee in the service's data.
 */
import { randomUUID } from 'node:crypto';
import { type Request, Router } from 'express';
import { now } from '../clock';
import { type Employee, nameOfEmployee } from '../data/employees';
import { languageOf, text } from '../data/languages';
import { isOwnPassword } from '../data/passwords';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';

/** How long a signature is valid, in ms. */
const TTL = 120_000;
const FOUR_DIGITS = /^\d{4}$/;

/** The ways in which users sign, and their signatures. */
export function signatureRoutes(service: Service) {
  const router = Router();

  router.get('/ui/accounts/:id/signature/config', (request, response) => {
    const employee = findOwn(service, request);
    const { first_name, last_name } = employee;
    response.json({
      signature: settingsOf(employee).signing_method,
      first_name,
      last_name,
      full_name: nameOfEmployee(employee),
    });
  });

  router.post('/ui/accounts/:id/signature', (request, response) => {
    const employee = findOwn(service, request);
    const signature = String(request.body?.signature ?? '');
    const isBiometric = request.query.sign_method === 'BIOMETRIC';
    // The query can choose the biometric method for this one request; otherwise the method from
    // the user's settings applies.
    const method = isBiometric ? 'BIOMETRIC' : settingsOf(employee).signing_method;
    if (!isRight(service, employee, method, signature)) throw refuse(WRONG[languageOf(request)]);
    const token = randomUUID();
    // A picture is kept only for the "WET" method, where the entry itself is the drawn signature.
    // Other entries are checked and then dropped.
    service.data.signatures.set(token, {
      account_id: employee.account_id,
      picture: method === 'WET' ? signature : undefined,
    });
    response.json({ token, ttl: TTL });
  });

  router.post('/ui/docusign/envelopes', (request, response) => {
    const id = randomUUID();
    // The callback gets only the envelope's id, so the field to sign has to be remembered here.
    service.data.envelopes.set(id, Number(request.body?.linked_object?.id));
    const site = `${request.protocol}://${request.get('host')}/sandbox/signing`;
    response.status(201).json({
      id,
      integration_key: 'sandbox',
      linked_object: { is_locked: false },
      recipient: { id: '1' },
      _links: { embed_signing: `${site}/document`, js_bundle: site },
    });
  });
  router.post('/ui/docusign/envelopes/:id/recipients/:recipient/callback', (request, response) => {
    const field = service.data.envelopes.get(request.params.id);
    // Compares with `undefined` because 0 would be a falsy but existing field id.
    if (field === undefined) throw notFound(`The envelope ${request.params.id}`);
    // Other events change nothing and are just echoed back.
    if (request.body?.event_type === 'signing_complete') {
      signField(service, getSignedIn(service, request), field);
    }
    response.json({ event_type: request.body?.event_type });
  });
  return router;
}

/** Puts a signature into its box on the scanned form. */
export function signField({ data }: Service, employee: Employee, id: number, picture?: string) {
  const filled = data.filledForms.get(employee.account_id);
  if (!filled) throw notFound('The form');
  // The value and the signature share the field's id as their key, so both have to be set
  // together.
  filled.values[id] = 1;
  filled.signatures[id] = {
    signedBy: nameOfEmployee(employee),
    signedAt: now().toString(),
    ...(picture && { signatureImg: picture }),
  };
}

/** The signature that was sent with a request. Each signature is valid only once. */
export function takeSignature({ data }: Service, request: Request, account_id: number) {
  const token = request.get('x-signature') ?? '';
  const signature = data.signatures.get(token);
  // Deleting comes before the account check, so a token is used up even when it was sent for the
  // wrong account.
  data.signatures.delete(token);
  // An unknown token gives `undefined` here, which equals no account id, and so ends in the same
  // refusal as another account's token.
  if (signature?.account_id === account_id) return signature;
  throw fail(403, 'NOT_SIGNED', 'Send a fresh signature in "x-signature".');
}

/**
 * Returns the signed-in employee only if the path names their account. Another account's id gets
 * the same "not found" answer whether or not that account exists.
 */
function findOwn(service: Service, request: Request) {
  const employee = getSignedIn(service, request);
  if (employee.account_id === Number(request.params.id)) return employee;
  throw notFound(`The account ${request.params.id}`);
}

function isRight({ data }: Service, employee: Employee, method: string, signature: string) {
  if (method === 'NAME_ENTRY') return signature.trim() === nameOfEmployee(employee);
  // For these methods "4821" passes, while "482", "48211" and "0000" fail.
  if (method.startsWith('LAST_4')) return FOUR_DIGITS.test(signature) && signature !== '0000';
  // Only the "PASSWORD" method looks up the password saved for the account. Every other method
  // that gets this far passes `undefined` to `isOwnPassword`.
  const chosen = method === 'PASSWORD' ? data.passwords.get(employee.account_id) : undefined;
  return isOwnPassword(signature, chosen);
}

const WRONG = text(
  'That isn’t right. Check it, and try again.',
  'Das stimmt nicht. Bitte prüfen Sie Ihre Eingabe.',
  'Ce n’est pas correct. Vérifiez votre saisie.',
);
