const LINK_LOCAL_PART = /[^\s"<>()[\]\\.,;:@]+(?:\.[^\s"<>()[\]\\.,;:@]+)*|".+"/;
const LINK_DOMAIN = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/;
const LINK_ADDRESS = new RegExp(`^(?:${LINK_LOCAL_PART.source})@(?:${LINK_DOMAIN.source})$`, 'i');

/** The check of link fields; it takes quoted names and numbered hosts, but no accents in a domain. */
export function isValid(text: string) {
  return LINK_ADDRESS.test(text);
}

const LOCAL_PART = /[^\s@"(),:;<>[\\\]]+/;
const DOMAIN_LABEL = /[\p{L}\d](?:[\p{L}\d-]{0,61}[\p{L}\d])?/u;
const ADDRESS = new RegExp(
  `^${LOCAL_PART.source}@(?:${DOMAIN_LABEL.source}\\.)+(?!\\d+$)${DOMAIN_LABEL.source}$`,
  'u',
);

/** The check of e-mail fields; it takes what people write, letters of any script included. */
export function isEmailCorrect(text: string | null | undefined) {
  return ADDRESS.test(text ?? '');
}
