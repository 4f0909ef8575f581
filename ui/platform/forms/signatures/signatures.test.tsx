/*
 * Runs the signature popup and the drawing pad in a real browser against a simulated service and
 * phone. `fakeSigning` answers the requests and records them, `openPopup` shows the popup and
 * returns the spy for success, and the shared locators find its parts. The tests then act as a
 * user and check what is shown, what was sent and what the owner was told. For drawings, `draw`
 * sends pointer events and `measureDrawing` reads the strokes back from the canvas. Settings,
 * storage and the user are global, so they are reset after each test.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { fakeShell, leaveFrame } from '../../core/device/fakeShell';
import { BaseService } from '../../core/http/BaseService';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import type { Biometrics } from '../../core/shell/ShellBridge';
import { StorageService } from '../../core/storage/StorageService';
import {
  BiometricElectronicSignaturePopup,
  type SignaturePopupProps,
} from './BiometricElectronicSignaturePopup';
import { SignatureConfigTransformer } from './SignatureConfigTransformer';
import { WetSignature } from './WetSignature';

setUpPopupPage();
// The biometric test relies on this id: its stored configuration has to name the same account.
beforeEach(() => User.set({ account_id: 7 }));
afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  globalThis.siteSettings = undefined;
  User.set({ account_id: null });
});

/**
 * The names contain markup on purpose. `warnMsg` is shown as HTML, so the table below expects them
 * escaped: `<b>Lee` has to arrive as `&lt;b&gt;Lee`.
 */
const ANN = { first_name: 'Ann', last_name: '<b>Lee', full_name: 'Ann "Lee" & <i>Co' };

// Columns: method, field name, field type, maximum length and a part of the message. The two
// methods for the last 4 characters limit the field to 4, the others to 64. An unknown method
// keeps its own type but is given the password field, and signing outside has no field at all.
test.each([
  ['LAST_4_OF_SSN', 'ssnLast4', 'password', 4, 'Social Security number'],
  ['LAST_4_OF_PRIMARY_NATIONAL_ID', 'primaryNationalIdLast4', 'password', 4, 'last 4 characters'],
  ['NAME_ENTRY', 'fullEmployeeName', 'text', 64, 'Ann &quot;Lee&quot; &amp; &lt;i&gt;Co'],
  ['WET', 'wetSignature', 'text', 64, 'Sign in the box'],
  ['DOCUSIGN', undefined, undefined, 64, 'DocuSign'],
  ['something new', 'password', 'password', 64, 'Ann &lt;b&gt;Lee, type your password'],
])('who signs by %s', (signature, fieldName, fieldType, maxLength, text) => {
  const config = SignatureConfigTransformer.signatureConfig({ signature, ...ANN });
  expect(config).toMatchObject({ type: signature, maxLength });
  expect([config.fieldName, config.fieldType]).toEqual([fieldName, fieldType]);
  expect(config.warnMsg).toContain(text);
});

/** Simulates the service. `refuse` can return a different response. */
function fakeSigning(
  method: string,
  refuse: (request: Request) => Response | undefined = () => undefined,
) {
  // The first match answers, so `refuse` can override any reply. Whatever matches nothing gets the
  // one-time token, including requests that have nothing to do with signing.
  return fakeService((request) => {
    const refusal = refuse(request);
    if (refusal) return refusal;
    if (request.url.includes('/config')) return Response.json({ signature: method, ...ANN });
    if (request.url.includes('/widgets/')) return Response.json(['SIGNATURE']);
    if (request.url.endsWith('/my-profile')) {
      return Response.json({ widgets: [{ widget_id: 'biometrics' }] });
    }
    return Response.json({ token: 'one-time', ttl: 60_000 });
  });
}
/**
 * `props` come last and can replace the defaults. The returned spy is of use only while a test
 * doesn't pass its own `successClb`.
 */
const openPopup = (props: Partial<SignaturePopupProps> = {}) => {
  const successClb = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <BiometricElectronicSignaturePopup title="Policy" successClb={successClb} {...props} />
    ),
  });
  return successClb;
};
/**
 * Locators search anew at each use, so they can be defined before a popup is open and shared by
 * the tests.
 */
const dialog = page.getByRole('dialog', { name: 'Policy' });
const agree = dialog.getByRole('button', { name: 'I agree' });

test('a refused secret can be corrected, and only the next request is signed', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let isWrong = true;
  const requests = fakeSigning('PASSWORD', ({ method }) => {
    // Loading the configuration is a GET and passes. The first POST is refused and flips the flag,
    // so the second one succeeds.
    if (method !== 'POST' || !isWrong) return undefined;
    isWrong = false;
    const messages = [{ severity: 'ERROR', text: 'Wrong password.' }];
    return Response.json({ user_messages: messages }, { status: 400 });
  });
  const onSigned = openPopup({ checkboxMessage: 'I have read it', signkey: 'k', objectId: 3 });
  const field = dialog.getByLabelText('Password');
  await expect.element(field).toHaveAttribute('type', 'password');
  await agree.click();
  // The second click checks that the error isn't added twice: the locator below has to match a
  // single element.
  await agree.click();
  await expect.element(dialog.getByText('Check the box to agree.')).toBeVisible();
  await dialog.getByRole('checkbox').click();
  await expect.element(dialog.getByText('Check the box to agree.')).not.toBeInTheDocument();
  await userEvent.fill(field, 'secret');
  await agree.click();
  await expect.element(dialog.getByText('Wrong password.')).toBeVisible();
  expect(onSigned).not.toHaveBeenCalled();
  await expect.element(field).toHaveValue('secret');
  await agree.click();
  await vi.waitFor(() => expect(onSigned).toHaveBeenCalledWith({ token: 'one-time', ttl: 60_000 }));
  await expect.element(dialog).not.toBeInTheDocument();
  // Has to be read before the requests below, which would otherwise be the last ones in the list.
  expect(await requests.at(-1)?.json()).toEqual({ signature: 'secret', key: 'k' });
  expect(requests.at(-1)?.headers.get('X-SIGNABLE-OBJECT')).toBe('3');

  // The token belongs to the next request that changes something. The GET neither carries it nor
  // uses it up, the first PUT takes it and the second goes without, hence `[null, 'one-time',
  // null]`.
  const service = new BaseService();
  const sign = '/ui/forms/custom/1/actions/sign/3';
  await service.get(sign);
  await service.put(sign);
  await service.put(sign);
  const tokens = requests.slice(-3).map(({ headers }) => headers.get('x-signature'));
  expect(tokens).toEqual([null, 'one-time', null]);
  // Neither the typed secret nor the token may remain in the browser's storage or show up in a
  // logged warning.
  const left = JSON.stringify([localStorage, sessionStorage, vi.mocked(console.warn).mock.calls]);
  expect(left).not.toMatch(/secret|one-time/);
});

test('a signature that gets no answer stays where it was typed', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // `Response.error()` stands for a network failure, unlike the refusal with status 400 in the
  // test above.
  fakeSigning('PASSWORD', ({ method }) => (method === 'POST' ? Response.error() : undefined));
  openPopup();
  const field = dialog.getByLabelText('Password');
  await userEvent.fill(field, 'secret');
  await agree.click();
  await expect.element(dialog.getByText('can’t be reached')).toBeVisible();
  // Searches the whole page and not just the dialog, so a second report of the same failure
  // elsewhere would be found.
  expect(page.getByText('can’t be reached').elements()).toHaveLength(1);
  await expect.element(field).toHaveValue('secret');
});

test('who can’t be told how they sign may try again', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let isDown = true;
  // While `isDown` is set, every request fails, so the popup can't learn the method and offers to
  // load it again.
  fakeSigning('NAME_ENTRY', () => (isDown ? Response.json({}, { status: 500 }) : undefined));
  const onCancel = vi.fn();
  openPopup({ onCancel });
  await expect.element(dialog.getByRole('alert')).toHaveTextContent('signature settings');
  isDown = false;
  await dialog.getByRole('button', { name: 'Try again' }).click();
  await expect.element(dialog.getByLabelText('Full name')).toBeVisible();
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  expect(onCancel).toHaveBeenCalledOnce();
});

test('a finger signs, until the phone has forgotten it', async () => {
  const verify = vi.fn<Biometrics['verify']>().mockResolvedValueOnce('from the phone');
  const biometrics = { getType: async () => 'touch', verify } as unknown as Biometrics;
  const alert = vi.fn(async () => {});
  leaveFrame();
  fakeShell('android', { biometrics, alert }, '1.60');
  // `findBiometricKind` compares the id as text, so `'7'` fits the user's number 7. With another
  // account or `enabled: false`, the popup would ask for the password at once.
  const config = { id: 1, enabled: true, accountId: '7' };
  await StorageService.setAsync('biometrics_configuration', config);
  const requests = fakeSigning('PASSWORD');
  const onSigned = openPopup();
  // The link to the password shows that the popup has begun with biometrics.
  await expect.element(dialog.getByText('Sign with your password')).toBeVisible();
  await agree.click();
  await vi.waitFor(() => expect(onSigned).toHaveBeenCalledOnce());
  expect(requests.at(-1)?.url).toContain('sign_method=BIOMETRIC');
  expect(await requests.at(-1)?.json()).toMatchObject({ signature: 'from the phone' });

  // This failure makes `explainBiometricFailure` return `off`. The user gets one alert and the
  // password field, and the last line checks that no link leads back to the fingerprint.
  verify.mockRejectedValueOnce('KeyPermanentlyInvalidatedException');
  openPopup();
  await expect.element(dialog.getByText('Sign with your password')).toBeVisible();
  await agree.click();
  await expect.element(dialog.getByLabelText('Password')).toBeVisible();
  expect(alert).toHaveBeenCalledOnce();
  expect(dialog.getByText('Sign with your fingerprint').query()).toBeNull();
});

/** Draws as slowly as a user, since the pad ignores points that follow each other too quickly. */
const draw = async (canvas: Element, points: [number, number][]) => {
  // Points are given relative to the canvas, while pointer events need positions in the window.
  const { left, top } = canvas.getBoundingClientRect();
  const send = (target: EventTarget, type: string, [x, y]: [number, number]) =>
    target.dispatchEvent(
      new PointerEvent(type, {
        clientX: left + x,
        clientY: top + y,
        pointerId: 1,
        isPrimary: true,
        bubbles: true,
        cancelable: true,
        pressure: 0.5,
        pointerType: 'mouse',
        buttons: type === 'pointerup' ? 0 : 1,
      }),
    );
  const [first, ...rest] = points;
  if (!first) return;
  send(canvas, 'pointerdown', first);
  for (const point of rest) {
    // The pause is longer than the 16 ms for which `signature_pad` holds back moves by default.
    await new Promise((resolve) => setTimeout(resolve, 30));
    send(canvas, 'pointermove', point);
  }
  await new Promise((resolve) => setTimeout(resolve, 30));
  // A single point counts as a tap and ends where it began.
  send(canvas, 'pointerup', rest.at(-1) ?? first);
};

/** The width and height of the strokes that the user has drawn as a signature, in CSS px. */
function measureDrawing() {
  const canvas = document.querySelector('canvas') as HTMLCanvasElement;
  const { data } = canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height) ?? {};
  // Keeps the index of each dot that isn't fully transparent: the fourth of its four bytes is the
  // alpha value.
  const drawn = Array.from({ length: canvas.width * canvas.height }, (_, dot) => dot).filter(
    (dot) => data?.[dot * 4 + 3],
  );
  // `reduce` copes with lists too long to be spread into the arguments of `Math.max`. An empty
  // list gives 0 − 1e9, so a negative size means that nothing is drawn.
  const span = (list: number[]) =>
    list.reduce((a, b) => Math.max(a, b), 0) - list.reduce((a, b) => Math.min(a, b), 1e9);
  const ratio = canvas.width / canvas.clientWidth;
  // An index holds both positions: on a canvas 700 dots wide, dot 1500 is in column 100 of row 2.
  return {
    width: span(drawn.map((dot) => dot % canvas.width)) / ratio,
    height: span(drawn.map((dot) => Math.floor(dot / canvas.width))) / ratio,
  };
}

test('a drawing keeps its shape when the phone is turned, and is sent without its edges', async () => {
  const values: (string | null)[] = [];
  // Passes each value back as a form would, which must not make the pad draw the picture a second
  // time.
  function Owner() {
    const [value, setValue] = useState<string | null>(null);
    const handleChange = (next: string | null) => {
      values.push(next);
      setValue(next);
    };
    return <WetSignature label="Signature" value={value} onChange={handleChange} />;
  }
  await page.viewport(700, 400);
  await render(<Owner />);
  const canvas = page.getByRole('img', { name: 'Signature' });
  // The pad sets the width once its `ResizeObserver` has run. Strokes drawn before that would be
  // fitted to the new size and measured wrongly.
  await vi.waitFor(() => expect(canvas.element()).toHaveProperty('width', 700));
  await draw(canvas.element(), [
    [100, 50],
    [200, 120],
    [300, 150],
    [450, 120],
    [600, 50],
  ]);
  const wide = measureDrawing();
  // The points reach from 100 to 600, about 500 px. The limit leaves some room for how the curve
  // is drawn.
  expect(wide.width).toBeGreaterThan(480);
  const picture = new Image();
  picture.src = `data:image/png;base64,${values[0]}`;
  await picture.decode();
  // A precision of -1 allows a difference of less than 5. The picture is as wide as the strokes
  // and not 700, so the empty edge is gone.
  expect(picture.width).toBeCloseTo(wide.width, -1);

  await page.viewport(350, 700);
  await vi.waitFor(() => expect(canvas.element()).toHaveProperty('width', 350));
  // The rightmost point at 600 has to fit into 350 less the margin of 8, so the factor is at most
  // 342 / 600 = 0.57 and 500 px shrink to 285 or less.
  const narrow = measureDrawing();
  expect(narrow.width).toBeLessThan(350);
  expect(narrow.height / narrow.width).toBeCloseTo(wide.height / wide.width, 1);
  await page.getByText('Clear').click();
  // One stroke and one click give exactly two reports: turning the phone must not report a picture
  // again.
  expect(values).toEqual([expect.any(String), null]);
  expect(measureDrawing().width).toBeLessThan(0);

  // Simulates that the user leaves the page and returns: the previous signature is visible again.
  document.body.replaceChildren();
  await render(<WetSignature label="Signature" value={values[0]} />);
  // The saved picture is about 500 px wide and has to fit between two margins: 350 − 16 = 334 px.
  // It is decoded first, so it appears with a delay.
  await vi.waitFor(() => expect(measureDrawing().width).toBeGreaterThan(300));
  expect(measureDrawing().height / measureDrawing().width).toBeCloseTo(
    narrow.height / narrow.width,
    1,
  );
  // The size of the viewport outlasts this test, so the later ones get a wide page again.
  await page.viewport(1280, 800);
});

/**
 * The service's answer when a document is prepared for signing. The ids 5 and 1 return in the
 * address of the callback, and `/bundle.js` is added to `js_bundle` to get the script.
 */
const toEnvelope = (bundle: string) => ({
  id: '5',
  integration_key: 'key',
  recipient: { id: '1' },
  _links: { embed_signing: `${location.origin}/sign`, js_bundle: bundle },
});

test.each([
  ['one that the site doesn’t know', [], false],
  ['one that it does', [location.host], true],
])('the script for signing comes from %s', async (_name, signingHosts, isLoaded) => {
  vi.spyOn(console, 'error').mockReturnValue();
  globalThis.siteSettings = { signingHosts };
  // Nothing usable is found at this address, so both rows end with the same message. They differ
  // in whether a script was added to the page at all.
  const bundle = `${location.origin}/no-such-script`;
  fakeSigning('DOCUSIGN', ({ url }) =>
    url.endsWith('/envelopes') ? Response.json(toEnvelope(bundle), { status: 201 }) : undefined,
  );
  const onCancel = vi.fn();
  openPopup({ onCancel });
  await agree.click();
  await expect.element(dialog.getByText('Check the box to agree.')).toBeVisible();
  await dialog.getByRole('checkbox').click();
  // The spy still calls the real `append`. It starts just before signing, so scripts added earlier
  // don't count.
  const append = vi.spyOn(document.head, 'append');
  await agree.click();
  await expect.element(page.getByText('The document can’t be shown')).toBeVisible();
  const scripts = append.mock.calls.flat().filter((node) => node instanceof HTMLScriptElement);
  expect(scripts.map(({ src }) => src)).toEqual(isLoaded ? [`${bundle}/bundle.js`] : []);
});

test.each([
  ['signing_complete', 'success', true],
  ['decline', 'warning', true],
  ['cancel', 'warning', false],
] as const)(
  'a document that is signed or refused outside is reported, not one that waits: %s',
  async (end, status, isTold) => {
    globalThis.siteSettings = { signingHosts: [location.host] };
    const bundle = `${location.origin}/signing`;
    // Stands for the outside script, as if it had been loaded already.
    const script = Object.assign(document.createElement('script'), { type: 'text/plain' });
    // The address has to equal the one that signing asks for. With the type `text/plain`, the
    // browser doesn't fetch it.
    script.src = `${bundle}/bundle.js`;
    script.dataset.loaded = 'true';
    document.head.append(script);
    // `on` reports the end from a timer, so `openOutsideSigning` can still call `mount` before the
    // handler runs.
    const signing = () => ({
      on: (_event: string, tell: (result: { sessionEndType: typeof end }) => void) =>
        setTimeout(tell, 0, { sessionEndType: end }),
      mount: () => {},
    });
    globalThis.DocuSign = { loadDocuSign: async () => ({ signing }) };
    const requests = fakeSigning('DOCUSIGN', ({ url }) =>
      url.endsWith('/envelopes') ? Response.json(toEnvelope(bundle), { status: 201 }) : undefined,
    );
    const onSigningSessionEnd = vi.fn();
    openPopup({ docusignConfig: { onSigningSessionEnd } });
    await dialog.getByRole('checkbox').click();
    await agree.click();
    await vi.waitFor(() => expect(onSigningSessionEnd).toHaveBeenCalledWith(status, end));
    await expect.element(dialog).not.toBeInTheDocument();
    // The service hears of a signed or declined document through this callback. After `cancel` the
    // list has to be empty, since the document still waits for a signature.
    const told = requests.filter(({ url }) => url.endsWith('/envelopes/5/recipients/1/callback'));
    expect(await Promise.all(told.map((request) => request.json()))).toEqual(
      isTold ? [{ event_type: end }] : [],
    );
    // `afterEach` doesn't reset this global, so the test does it itself.
    globalThis.DocuSign = undefined;
  },
);

test.each([
  [{ user_messages: [{ severity: 'ERROR', text: 'It is <b>locked</b>.' }] }, 'It is locked.'],
  [undefined, 'The service can’t be reached'],
])('who signs outside is told once why the document isn’t there: %j', async (body, reason) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const warn = vi.spyOn(messagePort, 'warning');
  const tell = vi.spyOn(messagePort, 'error');
  fakeSigning('DOCUSIGN', ({ url }) => {
    // Only preparing the document fails; the configuration still loads, so the popup can open.
    if (!url.endsWith('/envelopes')) return undefined;
    return body ? Response.json(body, { status: 400 }) : Response.error();
  });
  openPopup();
  await dialog.getByRole('checkbox').click();
  await agree.click();
  await expect.element(page.getByText(reason)).toBeVisible();
  // The reason is already on the page, so the general message port must not have been given it as
  // well.
  expect([...warn.mock.calls, ...tell.mock.calls]).toEqual([]);
});
