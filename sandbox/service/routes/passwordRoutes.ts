/*
 * Describes the form for a new password and carries out the change. GET builds the form's fields,
 * including the rules that `describePasswordRules` gives for this employee. PUT hands the entries
 * and the stored record to `changePassword`, and its result is either a new record or a refusal in
 * several languages. Records are kept per account in `service.data.passwords`, of which clients
 * see just the time of the last change.
 */
import { Router } from 'express';
import { describeForms } from '../data/describedForms';
import { languageOf, text } from '../data/languages';
import { changePassword, describePasswordRules } from '../data/passwords';
import { getSignedIn } from '../people';
import { refuse } from '../refusals';
import type { Service } from '../Service';

/** The form for changing the user's password, and the change itself. Passwords are never sent to clients. */
export function passwordRoutes(service: Service) {
  const router = Router();
  router
    .route('/ui/settings/me/password')
    .get((request, response) => {
      const employee = getSignedIn(service, request);
      const { field, widget, form } = describeForms(request);
      const isRequired = true;
      // A user without a stored record gets an empty `changed_at`, not an error.
      response.json({
        changed_at: service.data.passwords.get(employee.account_id)?.changed_at ?? '',
        form: form([
          widget('password', LABELS.password, [
            field('current-password-input', 'current_password', LABELS.current, { isRequired }),
            field('new-password-input', 'new_password', LABELS.next, {
              isRequired,
              uiTypeProps: describePasswordRules(employee),
            }),
            field('confirm-password-input', 'repeated_password', LABELS.repeated, { isRequired }),
          ]),
        ]),
      });
    })
    .put((request, response) => {
      const employee = getSignedIn(service, request);
      const { passwords } = service.data;
      // A missing body gives two empty texts, which `changePassword` then judges like other input.
      const { current_password, new_password } = request.body ?? {};
      // The third argument is undefined for users who haven't changed their password yet.
      const changed = changePassword(
        employee,
        { current: String(current_password ?? ''), next: String(new_password ?? '') },
        passwords.get(employee.account_id),
      );
      // The key `passwords` tells the two results apart. Without it, `changed` holds the reason
      // for the refusal by language.
      if (!('passwords' in changed)) throw refuse(changed[languageOf(request)]);
      // Stored only after the refusal above, so a failed attempt leaves the old record untouched.
      passwords.set(employee.account_id, changed);
      response.json({ changed_at: changed.changed_at });
    });
  return router;
}

/**
 * Each label is given in English, German and French.
 */
const LABELS = {
  password: text('Password', 'Passwort', 'Mot de passe'),
  current: text('Current password', 'Bisheriges Passwort', 'Mot de passe actuel'),
  next: text('New password', 'Neues Passwort', 'Nouveau mot de passe'),
  repeated: text('New password again', 'Neues Passwort wiederholen', 'Répéter le nouveau'),
};
