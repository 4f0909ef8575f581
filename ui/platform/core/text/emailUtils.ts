const LINK_LOCAL_PART = /[^\s"<>()[\]\\.,;:@]+(?:\.[^\s"<>()[\]\\.,;:@]+)*|".+"/;
const LINK_DOMAIN = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/;
const LINK_ADDRESS = new RegExp(`^(?:${LINK_LOCAL_PART.source})@(?:${LINK_DOMAIN.source})$`, 'i');

/** Checks an email address in link fields and lists of recipients. Accents in its domain aren't valid. */
export function isValid(text: string) {
  return LINK_ADDRESS.test(text);
}

const LOCAL_PART = /[^\s@"(),:;<>[\\\]]+/;
const DOMAIN_LABEL = /[\p{L}\d](?:[\p{L}\d-]{0,61}[\p{L}\d])?/u;
const ADDRESS = new RegExp(
  `^${LOCAL_PART.source}@(?:${DOMAIN_LABEL.source}\\.)+(?!\\d+$)${DOMAIN_LABEL.source}$`,
  'u',
);

/** Checks the address in an email field. Letters of any script are valid. */
export function isEmailCorrect(text: string | null | undefined) {
  return ADDRESS.test(text ?? '');
}
