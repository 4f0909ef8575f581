import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import startTexts from '../../../../../resources/lang/en-US.json';
import { fakeShell } from '../../../core/device/fakeShell';
import { NativeAlertService } from '../../../core/device/NativeAlertService';
import { addTexts } from '../../../core/i18n/addTexts';
import type { Biometrics } from '../../../core/shell/ShellBridge';
import { StorageService } from '../../../core/storage/StorageService';
import type { UserConfig } from '../../../core/user/UserConfig';
import { shortNameFromUrl } from './companyAddresses';
import { HomeUrlBuilder } from './HomeUrlBuilder';

addTexts(startTexts);

const SITE = 'https://a.example';
const USER: UserConfig = {
  webUrl: SITE,
  company: { short_name: 'acme' },
  user: { userId: 7 },
  session: { sid: 's/1' },
  is_mobile_authentication_external: true,
};
const SESSION = '&sid=s/1&is_mobile_authentication_external=true';

const verify = vi.fn<Biometrics['verify']>();
const showAlert = vi.spyOn(NativeAlertService, 'showAlert');
const report = vi.spyOn(console, 'error');

beforeEach(() => {
  verify.mockReset().mockResolvedValue('token+1');
  showAlert.mockReset().mockResolvedValue();
  report.mockReset().mockReturnValue();
});

afterEach(() => {
  localStorage.clear();
});

const turnBiometricsOn = (supportedTypes = ['AUTHENTICATION']) =>
  StorageService.setAsync('biometrics_configuration', { enabled: true, supportedTypes });

const fakePhone = (type: string) =>
  fakeShell('ios', {
    biometrics: { getType: async () => type, verify } as Partial<Biometrics> as Biometrics,
  });

test.each<[string, UserConfig, string]>([
  ['a ticket', { ...USER, mobileToken: 't/+1' }, `acme.home?@rtm=1&MobileTicket=t/+1${SESSION}`],
  ['a session', USER, `acme.home?@rtm=1${SESSION}`],
  ['neither', { ...USER, session: {} }, 'acme.home?@rtm=1'],
  ['an odd name', { webUrl: SITE, company: { short_name: ' a/b?c ' } }, 'a%2Fb%3Fc.home?@rtm=1'],
  ['a name of blanks', { ...USER, company: { short_name: '  ' } }, 'Default.login?@rtm=1'],
  ['no company', { webUrl: SITE, mobileToken: 't' }, 'Default.login?@rtm=1'],
])('the home address with %s', async (_name, userConfig, page) => {
  await turnBiometricsOn(userConfig.mobileToken ? undefined : ['SIGNATURE']);
  fakePhone('face');
  expect(await HomeUrlBuilder.getHomeUrl(userConfig)).toBe(`${SITE}/ta/${page}`);
  expect(verify).not.toHaveBeenCalled();
});

test.each([
  ['face', 'Sign in with your face.'],
  ['touch', 'Sign in with your fingerprint.'],
])('a %s signs in where there is no ticket', async (type, prompt) => {
  await turnBiometricsOn();
  fakePhone(type);
  const signIn = await HomeUrlBuilder.getCompanyHomeUrlParams(USER);
  expect(signIn).toBe(`&TouchIdToken=token+1&BiometryType=${type}`);
  expect(verify).toHaveBeenCalledWith('7', prompt, undefined);
});

test('without the fingerprint the site asks for a password', async () => {
  await turnBiometricsOn();
  fakePhone('touch');
  verify.mockRejectedValueOnce('Cancelled');
  expect(await HomeUrlBuilder.getCompanyHomeUrlParams(USER)).toBe('');
  expect(showAlert).not.toHaveBeenCalled();

  verify.mockRejectedValueOnce('KeyPermanentlyInvalidatedException');
  showAlert.mockRejectedValueOnce('no alerts');
  expect(await HomeUrlBuilder.getCompanyHomeUrlParams(USER)).toBe('');
  expect(showAlert).toHaveBeenCalledOnce();
  expect(await StorageService.getAsync('biometrics_configuration')).toMatchObject({
    enabled: false,
  });
});

test.each([
  [`${SITE}/ta/acme.home?@rtm=1`, 'acme'],
  [`${SITE}/ta/acme.login?@rtm=1&x=/ta/b.home`, 'acme'],
  ['file:///app/www/index.html', undefined],
])('the short name in %s', (address, name) => {
  expect(shortNameFromUrl(address)).toBe(name);
});
