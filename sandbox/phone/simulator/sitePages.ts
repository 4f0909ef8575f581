import { DEVICE_KEYS } from '../../../ui/platform/core/user/UserConfig';
import { askUser } from './nativeDialog';
import { peek, store } from './store';

/** The user's records that the company's site stores on the phone. */
export interface PhoneRecords {
  userConfig: { user: { userId: number } };
  attendance: unknown;
  ccMru: unknown;
  logo: string;
}

/** Stores on the phone what the app needs to know about the user, even without a network. */
export async function storeRecords({ userConfig, attendance, ccMru, logo }: PhoneRecords) {
  const { userId } = userConfig.user;
  const records = {
    [DEVICE_KEYS.USER_CONFIG]: userConfig,
    [DEVICE_KEYS.ATTENDANCE]: attendance,
    [DEVICE_KEYS.USER_CC_MRU + userId]: ccMru,
    [DEVICE_KEYS.LOGO + userId]: logo,
  };
  for (const [key, record] of Object.entries(records)) await store.set(key, JSON.stringify(record));
}

/**
 * Sends the service the punches that were made without a network. The request is synchronous, since the page
 * needs to know at once whether the user is at work. Punches stay on the phone until the service confirms
 * them.
 */
export function handOverPunches() {
  const { user } = JSON.parse(peek(DEVICE_KEYS.USER_CONFIG) || '{}') ?? {};
  const key = DEVICE_KEYS.PUNCHES + user?.person_id;
  const punches = peek(key);
  if (!punches) return;
  const request = new XMLHttpRequest();
  request.open('POST', '/ta/rest/ui/time/offline-punches', false);
  request.setRequestHeader('content-type', 'application/json');
  request.setRequestHeader('X-XSRF-TOKEN', /XSRF-TOKEN=([^;]*)/.exec(document.cookie)?.[1] ?? '');
  try {
    request.send(JSON.stringify({ user_id: user.userId, punches: JSON.parse(punches) }));
    if ('clocked_in_at' in JSON.parse(request.responseText)) store.remove(key);
  } catch {
    // After a failure, the punches are sent again when the next page loads.
  }
}

/** Stores the user's records on the phone, and shows the last NFC tag, as a company's home page does. */
export async function welcomePhone() {
  const response = await fetch('/ta/rest/ui/bootstrap/mobile');
  if (!response.ok) return;
  await storeRecords(await response.json());
  await showTag();
}

/** Shows the text of the last NFC tag that the app has read and stored. */
async function showTag() {
  const event = peek(DEVICE_KEYS.NFC_EVENT);
  if (!event) return;
  await store.remove(DEVICE_KEYS.NFC_EVENT);
  const [length = 0, ...payload]: number[] = JSON.parse(event).tag?.ndefMessage?.[0]?.payload ?? [];
  // Skips the language code, such as "en", with which the text on an NFC tag begins.
  const text = new TextDecoder().decode(new Uint8Array(payload.slice(length)));
  await askUser({ title: 'Tag read', message: text, answers: { seen: 'OK' } });
}
