import { Router } from 'express';
import { languageOf, type Text, text } from '../data/languages';
import { getSignedIn } from '../people';
import { refuse } from '../refusals';
import type { Service } from '../Service';

/** Proves that a phone number is the user's own. */
export function phoneRoutes(service: Service) {
  const router = Router();

  /** Takes `{phone}`, and creates a code. No phone receives the code here, so the response contains it. */
  router.post('/ui/my-profile/phone/code', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    const { phoneCodes } = service.data;
    const phone = String(request.body?.phone ?? '').trim();
    if (!phone) throw refuse(TEXTS.phoneMissing[languageOf(request)]);
    const count = (phoneCodes.get(account_id)?.count ?? 0) + 1;
    // Each request gets another code. The first one begins with a 0, which clients may lose.
    const code = (count * 48_213) % 1_000_000;
    phoneCodes.set(account_id, { phone, code, count });
    response.json({ phone, code: String(code).padStart(6, '0') });
  });

  /** Takes `{code}`: the latest code, as a number. */
  router.post('/ui/my-profile/phone/verification', (request, response) => {
    const employee = getSignedIn(service, request);
    const sent = service.data.phoneCodes.get(employee.account_id);
    const say = (text: Text) => text[languageOf(request)];
    if (!sent || Number(request.body?.code) !== sent.code) throw refuse(say(TEXTS.wrongCode));
    const isShared = service.data.employees.some(
      (other) => other !== employee && other.phone === sent.phone,
    );
    response.json(
      isShared ? { status: 'WARN', message: say(TEXTS.shared) } : { status: 'SUCCESS' },
    );
  });
  return router;
}

const TEXTS = {
  phoneMissing: text(
    'Enter a phone number.',
    'Geben Sie eine Telefonnummer ein.',
    'Saisissez un numéro de téléphone.',
  ),
  wrongCode: text(
    'This isn’t the latest code we sent.',
    'Das ist nicht der Code, den wir zuletzt gesendet haben.',
    'Ce n’est pas le dernier code que nous avons envoyé.',
  ),
  shared: text(
    'Your number is verified. A colleague uses it, too.',
    'Ihre Nummer ist bestätigt. Noch jemand im Team benutzt sie.',
    'Votre numéro est vérifié. Un collègue l’utilise aussi.',
  ),
} satisfies Record<string, Text>;
