const LOCAL_PART = /[^\s"<>()[\]\\.,;:@]+(?:\.[^\s"<>()[\]\\.,;:@]+)*|".+"/;
const DOMAIN = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/;
const ADDRESS = new RegExp(`^(?:${LOCAL_PART.source})@(?:${DOMAIN.source})$`, 'i');

export function isValid(text: string) {
  return ADDRESS.test(text);
}
