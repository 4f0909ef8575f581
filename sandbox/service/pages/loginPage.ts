/*
 * Renders the pages around signing in: the choice of a person with a password, the search for a
 * company, and a refusal with a way back. Each function turns its arguments into a complete HTML
 * string through renderPage and keeps no state, so the caller decides which messages appear. All
 * fixed wording comes from TEXTS, picked by the page's language, and values reach the markup
 * through html, which escapes them.
 */
import type { Company } from '../data/companies';
import { type Employee, nameOfEmployee } from '../data/employees';
import type { Language, Text } from '../data/languages';
import { settingsOf } from '../data/users';
import { initials, photoAddress } from '../people';
import { html } from './html';
import { renderPage } from './renderPage';

interface LoginPage {
  language: Language;
  company: Company;
  people: Employee[];
  /**
   * The account_id of the person whose radio button is checked at first. If it matches nobody in
   * the list, no button is checked.
   */
  chosenId: number;
  /**
   * Turns the hint below the password field into an error and marks the field as invalid.
   */
  isPasswordMissing?: boolean;
  /**
   * Shows a note above the form that the user is signed out.
   */
  isSignedOut?: boolean;
}

/**
 * The form has no action, so it posts to the address that the page was opened with. It sends the
 * chosen account_id as "user", along with "password".
 */
export function renderLoginPage({ language, company, people, ...state }: LoginPage) {
  const say = (text: Text) => text[language];
  // Names each person's locale in the language of the page, so "de" reads "German" on an English
  // page and "Deutsch" on a German one.
  const languages = new Intl.DisplayNames(language, { type: 'language' });
  // Optional parts are written as a flag followed by && and markup: if the flag is false or
  // undefined, html writes nothing. The hint and the error share one element, so aria-describedby
  // has a target in both states.
  return renderPage({
    language,
    title: company.name,
    subtitle: say(TEXTS.signInToWorvio),
    content: html`
      ${state.isSignedOut && html`<p class="note" role="status">${say(TEXTS.signedOut)}</p>`}
      <form method="post">
        <fieldset>
          <legend>${say(TEXTS.whoAreYou)}</legend>
          ${people.map(
            (person) => html`
              <label class="person">
                <input type="radio" name="user" value="${person.account_id}"
                  ${person.account_id === state.chosenId && html`checked`}>
                ${renderPicture(person)}
                <span>
                  <strong>${nameOfEmployee(person)}</strong>
                  <small>${languages.of(settingsOf(person).locale)}</small>
                </span>
              </label>`,
          )}
        </fieldset>
        <div class="field">
          <label class="name" for="password">${say(TEXTS.password)}</label>
          <input id="password" name="password" type="password" autocomplete="current-password" autofocus
            aria-describedby="hint" ${state.isPasswordMissing && html`aria-invalid="true"`}>
          <p id="hint" class="${state.isPasswordMissing ? 'error' : 'hint'}">
            ${say(state.isPasswordMissing ? TEXTS.passwordMissing : TEXTS.anyPassword)}
          </p>
        </div>
        <button>${say(TEXTS.signIn)}</button>
      </form>`,
  });
}

/**
 * Shows the photo, or the initials if there is none. Both are hidden from screen readers, by an
 * empty alt or aria-hidden, because the name stands right beside them.
 */
function renderPicture(person: Employee) {
  const photo = photoAddress(person);
  return photo
    ? html`<img class="picture" src="${photo}" alt="">`
    : html`<span class="picture" aria-hidden="true">${initials(person)}</span>`;
}

/** The page on which users enter the name of their company. */
export function renderCompanyPage(language: Language, unknownName?: string) {
  const say = (text: Text) => text[language];
  // Without an unknown name the field is empty and the neutral hint shows. With one, such as
  // "acmee", the field keeps what was typed, so that it can be corrected, and the hint becomes an
  // error. The form names no method, so the browser sends a GET with the name in the query as
  // "company".
  return renderPage({
    language,
    title: 'Worvio',
    subtitle: say(TEXTS.findCompany),
    content: html`
      <form action="/ta/Default.login">
        <div class="field">
          <label class="name" for="company">${say(TEXTS.shortName)}</label>
          <input id="company" name="company" required autofocus autocapitalize="off" spellcheck="false"
            value="${unknownName}" aria-describedby="hint" ${unknownName && html`aria-invalid="true"`}>
          <p id="hint" class="${unknownName ? 'error' : 'hint'}">
            ${say(unknownName ? TEXTS.companyUnknown : TEXTS.shortNameHint)}
          </p>
        </div>
        <button>${say(TEXTS.next)}</button>
      </form>`,
  });
}

/**
 * Explains why something was refused: the caller supplies the reason in all languages and the
 * address of the button, while the title is fixed.
 */
export function renderRefusalPage(language: Language, text: Text, backAddress: string) {
  return renderPage({
    language,
    title: TEXTS.notPossible[language],
    content: html`
      <p class="note">${text[language]}</p>
      <a class="button" href="${backAddress}">${TEXTS.back[language]}</a>`,
  });
}

/**
 * Using satisfies checks that every entry is a Text but keeps the exact keys, so a misspelt key
 * such as TEXTS.pasword doesn't compile.
 */
const TEXTS = {
  signInToWorvio: {
    en: 'Sign in to Worvio',
    de: 'Bei Worvio anmelden',
    fr: 'Connectez-vous à Worvio',
  },
  signedOut: {
    en: 'You’re signed out.',
    de: 'Sie sind abgemeldet.',
    fr: 'Vous êtes déconnecté.',
  },
  whoAreYou: { en: 'Who are you?', de: 'Wer sind Sie?', fr: 'Qui êtes-vous ?' },
  password: { en: 'Password', de: 'Passwort', fr: 'Mot de passe' },
  passwordMissing: {
    en: 'Enter a password.',
    de: 'Geben Sie ein Passwort ein.',
    fr: 'Saisissez un mot de passe.',
  },
  anyPassword: {
    en: 'Any password opens this sandbox.',
    de: 'Jedes Passwort öffnet diese Testumgebung.',
    fr: 'N’importe quel mot de passe ouvre ce bac à sable.',
  },
  signIn: { en: 'Sign in', de: 'Anmelden', fr: 'Se connecter' },
  findCompany: {
    en: 'Find your company’s site',
    de: 'Zur Seite Ihres Unternehmens',
    fr: 'Trouvez le site de votre entreprise',
  },
  shortName: {
    en: 'Company short name',
    de: 'Kurzname des Unternehmens',
    fr: 'Nom abrégé de l’entreprise',
  },
  shortNameHint: {
    en: 'It’s part of your company’s web address. In this sandbox, it’s “acme”.',
    de: 'Er steht in der Internetadresse Ihres Unternehmens. In dieser Testumgebung ist es „acme“.',
    fr: 'Il figure dans l’adresse web de votre entreprise. Dans ce bac à sable, c’est «\u00a0acme\u00a0».',
  },
  companyUnknown: {
    en: 'No company has this short name. Check the spelling.',
    de: 'Kein Unternehmen hat diesen Kurznamen. Prüfen Sie die Schreibweise.',
    fr: 'Aucune entreprise ne porte ce nom abrégé. Vérifiez l’orthographe.',
  },
  next: { en: 'Continue', de: 'Weiter', fr: 'Continuer' },
  notPossible: {
    en: 'This isn’t possible',
    de: 'Das ist nicht möglich',
    fr: 'Ce n’est pas possible',
  },
  back: { en: 'Back to the home page', de: 'Zur Startseite', fr: 'Retour à l’accueil' },
} satisfies Record<string, Text>;
