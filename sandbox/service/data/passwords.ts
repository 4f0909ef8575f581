import { now } from '../clock';
import type { Employee } from './employees';
import { type Text, text } from './languages';

/** An account's passwords, the latest first. */
export interface ChosenPasswords {
  passwords: string[];
  changed_at: string;
}

/** How many of the latest passwords can't be chosen again. */
const REMEMBERED = 24;

/** The rules for new passwords, as the client lists them. */
export const describePasswordRules = ({ last_name }: Employee) => ({
  lastUsedPasswordsCount: REMEMBERED,
  messages: {
    lengthRule: { min: 10, max: 64 },
    specialCharactersCountRule: { minChars: 3 },
    noRepeatableCharactersRule: { max: 3 },
    noUserNameRule: { text: last_name },
    noLeadingSpace: true,
    noTrailingSpace: true,
  },
});

/** Until an employee chooses a password, the simulated service accepts any password except "wrong". */
export const isOwnPassword = (password: string, chosen?: ChosenPasswords) =>
  chosen ? password === chosen.passwords[0] : password.trim() !== '' && password !== 'wrong';

interface Change {
  current: string;
  next: string;
}

/** Returns the passwords after the change, or the reason for which the change is refused. */
export function changePassword(
  employee: Employee,
  { current, next }: Change,
  chosen?: ChosenPasswords,
): ChosenPasswords | Text {
  const [newest, ...earlier] = chosen?.passwords ?? [];
  // The client repeats a change of the password if the response to the first request got lost.
  const isRepeated = next === newest && (earlier[0] ?? current) === current;
  if (chosen && isRepeated) return chosen;
  if (!isOwnPassword(current, chosen)) return REFUSALS.wrong;
  if (!isStrong(next, employee)) return REFUSALS.weak;
  if (next === current || chosen?.passwords.includes(next)) return REFUSALS.used;
  return {
    passwords: [next, current, ...earlier].slice(0, REMEMBERED),
    changed_at: now().toString(),
  };
}

const CHARACTERS = [/[A-Z]/, /[a-z]/, /\d/, /[^A-Za-z\d]/];

function isStrong(password: string, employee: Employee) {
  const { lengthRule, specialCharactersCountRule, noRepeatableCharactersRule, noUserNameRule } =
    describePasswordRules(employee).messages;
  return (
    password.length >= lengthRule.min &&
    password.length <= lengthRule.max &&
    password.trim() === password &&
    CHARACTERS.filter((kind) => kind.test(password)).length >=
      specialCharactersCountRule.minChars &&
    !new RegExp(`(.)\\1{${noRepeatableCharactersRule.max}}`).test(password) &&
    !password.toLowerCase().includes(noUserNameRule.text.toLowerCase())
  );
}

const REFUSALS = {
  wrong: text(
    'That isn’t your current password. Check it, then try again.',
    'Ihr bisheriges Passwort lautet anders. Bitte prüfen Sie Ihre Eingabe.',
    'Votre mot de passe actuel est différent. Vérifiez votre saisie.',
  ),
  weak: text(
    'The new password doesn’t meet all the rules.',
    'Das neue Passwort erfüllt nicht alle Regeln.',
    'Le nouveau mot de passe ne respecte pas toutes les règles.',
  ),
  used: text(
    'You’ve used this password before. Choose another one.',
    'Dieses Passwort hatten Sie schon einmal. Wählen Sie ein anderes.',
    'Vous avez déjà utilisé ce mot de passe. Choisissez-en un autre.',
  ),
};
