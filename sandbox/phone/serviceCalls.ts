import type { PhoneRecords } from './simulator/sitePages';

const HEALTH = '/ta/rest/v1/health';

export interface SandboxUser {
  id: number | string;
  name: string;
  selected: boolean;
}

export const getUsers = (): Promise<SandboxUser[]> => getJson('/sandbox/users');

/** Signs the chosen user in, as the site's page does in the web view. */
export async function signInOnPhone(): Promise<PhoneRecords> {
  await fetch('/ta/acme.home?demo=1');
  return getJson('/ta/rest/ui/bootstrap/mobile');
}

/** Whether a phone may sign in by fingerprint or face, with the secret for it as `token`. */
interface BiometricsRecord {
  id: number;
  enabled: boolean;
  supported_types: string[];
  token: string;
}

export const allowBiometrics = (device_id: string): Promise<BiometricsRecord> =>
  send('POST', '/ta/rest/ui/biometrics/config', { enabled: true, device_id });

export const chooseUser = (id: string) => send('POST', '/sandbox/user', { id });

export async function isServiceHealthy() {
  const response = await fetch(HEALTH);
  return response.ok && (await response.json()).healthy === true;
}

/** An unhealthy service only fails its health check, and still responds to other requests. */
export const setServiceHealthy = (isHealthy: boolean) =>
  isHealthy
    ? send('DELETE', '/sandbox/faults')
    : send('POST', '/sandbox/faults', [{ match: `GET ${HEALTH}`, status: 503 }]);

async function getJson(address: string) {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${address} answered ${response.status}`);
  return response.json();
}

async function send(method: string, address: string, body?: unknown) {
  const token = /XSRF-TOKEN=([^;]*)/.exec(document.cookie)?.[1] ?? '';
  const headers = { 'content-type': 'application/json', 'X-XSRF-TOKEN': token };
  const response = await fetch(address, { method, headers, body: JSON.stringify(body) });
  if (!response.ok) throw new Error(`${address} answered ${response.status}`);
  return response.json();
}
