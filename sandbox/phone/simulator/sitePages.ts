import { DEVICE_KEYS } from '../../../ui/platform/core/user/UserConfig';
import { askUser } from './nativeDialog';
import { peek, store } from './store';

/** By the keys of the phone's store; some get the user's id behind theirs. */
export interface PhoneRecords {
  userConfig: { user: { userId: number } };
  attendance: unknown;
  ccMru: unknown;
  logo: string;
}

/** Leaves on the phone what the app needs of the user, now and without a network. */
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
 * Gives the company the punches that were made without a network. The page waits for it, since it asks
 * at once whether somebody is at work. What the service hasn't confirmed stays on the phone.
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
    // The next page tries it again.
  }
}

/** What the home page of a real company's site does when the app has opened it. */
export async function welcomePhone() {
  const response = await fetch('/ta/rest/ui/bootstrap/mobile');
  if (!response.ok) return;
  await storeRecords(await response.json());
  await showTag();
}

/** The app has kept the tag that was read last. */
async function showTag() {
  const event = peek(DEVICE_KEYS.NFC_EVENT);
  if (!event) return;
  await store.remove(DEVICE_KEYS.NFC_EVENT);
  const [length = 0, ...payload]: number[] = JSON.parse(event).tag?.ndefMessage?.[0]?.payload ?? [];
  // The text comes after the code of its language.
  const text = new TextDecoder().decode(new Uint8Array(payload.slice(length)));
  await askUser({ title: 'Tag read', message: text, answers: { seen: 'OK' } });
}
