/*
 * Checks which links the browser follows itself and which are handed to the phone shell or the
 * system browser. Each test clicks a real link first as a plain browser page and then under
 * simulated shells, where the latest `fakeShell` call decides the platform and the native
 * functions.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SystemBrowser } from '../navigation/SystemBrowser';
import { EmailOpener } from './EmailOpener';
import { ExternalLinkOpener } from './ExternalLinkOpener';
import { fakeShell, leaveFrame } from './fakeShell';

const compose = vi.fn();

beforeEach(() => {
  compose.mockReset();
  vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  leaveFrame();
});

afterEach(() => {
  vi.restoreAllMocks();
});

/** Clicks a link that has the handler, and returns whether the browser would have followed the link. */
function clickLink(href: string, handleClick: (event: MouseEvent) => unknown) {
  const link = document.createElement('a');
  link.href = href;
  // The click starts on this child, as on a link with formatted content, so handlers get an event
  // whose target isn't the link itself.
  link.append(document.createElement('span'));
  let isFollowed = false;
  link.addEventListener('click', handleClick);
  // Added after the handler under test, so it runs second and sees that handler's decision. It
  // then cancels the click itself, or the test page would navigate away.
  link.addEventListener('click', (event) => {
    isFollowed = !event.defaultPrevented;
    event.preventDefault();
  });
  link.firstElementChild?.dispatchEvent(
    new MouseEvent('click', { bubbles: true, cancelable: true }),
  );
  return isFollowed;
}

test('an e-mail link opens by itself, but for the shell on Android', async () => {
  const click = () =>
    clickLink('mailto:zoe@a.example', (event) => EmailOpener.open('mailto:zoe@a.example', event));
  expect(click()).toBe(true);
  fakeShell('ios', { email: { compose } });
  expect(click()).toBe(true);
  expect(compose).not.toHaveBeenCalled();

  fakeShell('android', { email: { compose } });
  expect(click()).toBe(false);
  await vi.waitFor(() => expect(compose).toHaveBeenCalledWith({ to: 'zoe@a.example' }));
  // Without a native e-mail function the system browser takes over, and the bare address gets its
  // `mailto:` prefix.
  fakeShell('android');
  await EmailOpener.open('zoe@a.example');
  expect(SystemBrowser.open).toHaveBeenCalledWith('mailto:zoe@a.example');
});

test('a link out of the client opens in the system browser of a phone', () => {
  const click = () => clickLink('https://files.example/a.pdf', ExternalLinkOpener.open);
  expect(click()).toBe(true);
  expect(SystemBrowser.open).not.toHaveBeenCalled();
  fakeShell('ios');
  expect(click()).toBe(false);
  expect(SystemBrowser.open).toHaveBeenCalledWith('https://files.example/a.pdf');
});
