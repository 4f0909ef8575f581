/** Endpoints that need the user's electronic signature, by method and path. ".*" stands for anything. */
const SIGNING_ENDPOINTS = [
  ['PUT', '/ui/recruitment/applicants/.*/action/sign'],
  ['PUT', '/v1/p/benefit/change-requests/.*/actions/modify'],
  ['PUT', '/v1/p/benefit/change-requests/.*/actions/submit'],
  ['PUT', '/ui/checklists/.*/items/.*/status'],
  ['PUT', '/ui/forms/custom/.*/actions/sign/.*'],
  ['PUT', '/ui/forms/custom/.*/actions/submit'],
  ['PUT', '/ui/employees/.*/pay/e-consent'],
  ['DELETE', '/ui/employees/.*'],
  ['PUT', '/ui/recruitment/applicants/job-applications/.*/actions/submit'],
  ['PUT', '/ui/forms/W4/.*/actions/submit'],
  ['PUT', '/ui/forms/I9/.*/actions/submit'],
  ['PUT', '/ui/hr-actions/requests/.*/items/.*/fields/.*/sign'],
  ['PUT', '/ui/forms/withholding/actions/mass-process'],
  ['PUT', '/ui/forms/canadian-withholding/actions/mass-process'],
] as const;

/** The token of the user's electronic signature. There is only one, and it serves a single request. */
let token: string | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Keeps an electronic signature's token for the next request that needs it, for at most `ttl` ms. */
export function keepSignature(signature: { token: string; ttl: number }) {
  clearTimeout(timer);
  token = signature.token;
  timer = setTimeout(dropSignature, signature.ttl);
}

/** Drops the given token of a signature, but not a newer one, which belongs to the next request. */
export function dropSignature(used = token) {
  if (used !== token) return;
  clearTimeout(timer);
  token = undefined;
}

/** The token of the user's electronic signature, if there is one and the endpoint needs it. */
export function getSignatureFor(method: string, url: string) {
  const isSigned = SIGNING_ENDPOINTS.some(
    ([signedMethod, pattern]) => signedMethod === method && new RegExp(pattern, 'i').test(url),
  );
  return isSigned ? token : undefined;
}
