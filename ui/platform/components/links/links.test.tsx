/*
 * Renders the links in a real browser, clicks them and compares addresses, handler calls and calls
 * of the navigators. A listener on the window notes in `isFollowed` whether the browser would have
 * followed the link, then cancels the click so that the test page isn't left. Navigators,
 * `Config`, `User` and `Device` are shared by the tests, so spies and settings are undone after
 * each one.
 */
import { Config, User } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { classicHost } from '../../core/navigation/classicHost';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { ClassicNavigator, SpaNavigator } from '../../core/navigators/navigators';
import { Device } from '../../core/shell/Device';
import { ClassicLink } from './ClassicLink';
import { ExternalLink } from './ExternalLink';
import { IconLink } from './IconLink';
import { createRouteHandler, LabelLink } from './LabelLink';
import { Link } from './Link';
import { SimpleLink } from './SimpleLink';

const SCRIPT = 'javascript:';

/** Whether the browser was left to follow the link that was clicked last. */
let isFollowed: boolean | undefined;
/**
 * The window comes last as the event bubbles, after React's handlers, so `defaultPrevented` is
 * final by then. It must be read before `preventDefault` is called here, or `isFollowed` would
 * always be false.
 */
const watch = (event: MouseEvent) => {
  isFollowed = !event.defaultPrevented;
  event.preventDefault();
};

// `undefined` means that no click has reached the window, which differs from `false`, a click that
// was cancelled.
beforeEach(() => {
  isFollowed = undefined;
  window.addEventListener('click', watch);
});
// A toggle or the phone's flag left over from one test would change how the links of the next one
// behave.
afterEach(() => {
  window.removeEventListener('click', watch);
  vi.restoreAllMocks();
  Config.set({ isBlendedUX: undefined });
  User.set({ company: undefined });
  Object.assign(Device, { hybrid: false });
});

/**
 * Searches within its own container, so two mounts in one test don't get mixed up. `find` looks
 * afresh at each call and returns the first match, or null.
 */
async function mount(content: ReactNode) {
  const { container } = await render(content);
  return {
    container,
    find: (selector: string) => container.querySelector<HTMLElement>(selector),
  };
}

// The columns are a name, the props, the expected `href` and the expected `isFollowed`. The last
// case matters because browsers drop a leading control character and line breaks within an
// address, so that text would still be read as a script.
test.each<[string, Parameters<typeof SimpleLink>[0], string, boolean | undefined]>([
  ['an address', { href: '/ta/pay' }, '/ta/pay', true],
  // A link with a handler stops the click's event, so the listener on the window isn't called.
  ['a handler', { onClick: () => {} }, '#', undefined],
  [
    'both',
    { href: '/ta/pay', onClick: () => {}, shouldHandleClickWithHref: true },
    '/ta/pay',
    true,
  ],
  ['a script', { href: `${SCRIPT}alert(1)` }, '#', false],
  ['a hidden script', { attrs: { href: `\u0001java\nscript:alert(1)` } }, '#', false],
])('a link with %s', async (_name, props, href, expected) => {
  // Cases without a handler must stay without one, since a mock would turn a plain link into an
  // action and stop its event.
  const onClick = props.onClick && vi.fn();
  const { find } = await mount(<SimpleLink {...props} onClick={onClick} />);
  expect(find('a')).toHaveAttribute('href', href);
  find('a')?.click();
  expect(isFollowed).toBe(expected);
  if (onClick) expect(onClick).toHaveBeenCalledOnce();
});

// The toggle is read while rendering, so the same element is mounted a second time after the
// toggle is set.
test('a disabled link goes on working, but where companies chose otherwise', async () => {
  const onClick = vi.fn();
  const link = <SimpleLink isDisabled href="/ta/pay" attrs={{ tabIndex: 3 }} onClick={onClick} />;
  const { find } = await mount(link);
  find('a')?.click();
  expect(onClick).toHaveBeenCalledOnce();

  User.set({ company: { toggles: ['DISABLE_ICONS_ATTENTION_ECONOMY_STYLES'] } });
  const { find: findOff } = await mount(link);
  findOff('a')?.click();
  // Still one call in total: the attributes for unreachable links replace the click handler, so
  // the second click adds none.
  expect(onClick).toHaveBeenCalledOnce();
  // The replacement handler cancels the click but doesn't stop it, so the window's listener still
  // sees it.
  expect(isFollowed).toBe(false);
  expect(findOff('a')).toHaveAttribute('aria-disabled', 'true');
  // The 3 from `attrs` loses, because the attributes for unreachable links are spread after it.
  expect(findOff('a')).toHaveAttribute('tabindex', '-1');
});

test('classes come from the modifiers, and a wrong place for them is reported', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // With this toggle on, no further class is expected, so the whole attribute can be compared.
  User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } });
  const { find } = await mount(
    <SimpleLink modifiers={{ 'm-box': true, 'm-icon': false }} classNames="own" isSelected />,
  );
  // The order follows the arguments of `join` in `SimpleLink`: base class, modifiers, own classes,
  // state. `m-icon` is missing because its value is false.
  expect(find('a')).toHaveAttribute('class', 'c-link m-box own m-selected');
  expect(warn).not.toHaveBeenCalled();
  // `m-box` is a modifier, so passing it through `classNames` logs a warning from the component's
  // effect.
  await mount(<SimpleLink classNames="own m-box" />);
  expect(warn).toHaveBeenCalledOnce();
});

// The links stand for the plain case, a broken link with a label, a state that overrides
// `isBreakLinking`, and a page whose state is saved.
test('a link within the client says to the next page where it came from', async () => {
  const navigate = vi.spyOn(SpaNavigator, 'navigate').mockImplementation(() => {});
  const saved = vi.spyOn(SpaNavigator, 'navigateWithSavedState').mockResolvedValue();
  const { container, find } = await mount(
    <>
      <Link to="pay/slip?name=José Ruiz">Pay</Link>
      <Link to="pay" isBreakLinking nextPageBackButtonLabel="Home" />
      <Link to="pay" isBreakLinking nextPageState={{ isLinked: true, tab: 2 }} />
      <Link to="pay" isSavePageStateBeforeNavigate />
    </>,
  );
  // `encodeURI` turns "é" into "%C3%A9" and the space into "%20" but keeps "/", "?" and "=". The
  // navigator below gets the route unencoded.
  expect(find('a')).toHaveAttribute('href', '#pay/slip?name=Jos%C3%A9%20Ruiz');
  for (const link of container.querySelectorAll('a')) link.click();
  const backButtonLabel = undefined;
  const plain = { isLinked: true, backButtonLabel };
  // In the third call `isLinked` is true despite `isBreakLinking`, because `nextPageState` is
  // spread last. The fourth link is absent here, as it uses the other method.
  expect(navigate.mock.calls).toEqual([
    [{ spaUrl: 'pay/slip?name=José Ruiz', nextPageState: plain }],
    [{ spaUrl: 'pay', nextPageState: { isLinked: false, backButtonLabel: 'Home' } }],
    [{ spaUrl: 'pay', nextPageState: { isLinked: true, backButtonLabel, tab: 2 } }],
  ]);
  expect(saved.mock.calls).toEqual([[{ spaUrl: 'pay', nextPageState: plain }]]);
  // `Link` cancels the click itself and leaves the navigation to the navigator. With a non-empty
  // address the event isn't stopped, so this is false and not `undefined`.
  expect(isFollowed).toBe(false);
});

// The third column is the outcome of a click: an address that the navigator opens, "script" if
// `onclick` is run, or "refused" if an error is logged. Without it, the second column is the whole
// markup instead of a selector. Where both `uri` and `onclick` are given, `onclick` wins.
test.each<[Parameters<typeof ClassicLink>[0], string, string?]>([
  [{}, 'Taxes'],
  [{ uri: '/ta/tax', linkClass: 'c-link', isTruncated: true }, 'a.c-link.u-truncated', '/ta/tax'],
  [{ uri: '/ta/tax', type: 'box' }, 'a.btn-inline.m-box.ignore-paddings', '/ta/tax'],
  [{ uri: `${SCRIPT}alert(1)`, linkClass: 'c-link' }, 'a.c-link[href="#"]', 'refused'],
  [{ uri: SCRIPT, onclick: 'openTaxes()', type: 'box' }, 'a.btn-inline.m-box[href="#"]', 'script'],
  [{ uri: '/ta/tax', onclick: 'openTaxes()', linkClass: 'own' }, 'button.own', 'script'],
  [{ uri: '/ta/tax', iconClass: 'icon-print', tooltip: 'Print' }, 'button[title=Print]', '/ta/tax'],
  [{ onclick: 'openTaxes()', iconClass: 'icon-print' }, 'button.c-icon-button', 'script'],
])('%o in a classic page', async (props, selector, outcome) => {
  // This one is merely watched and still runs, whereas the navigator is replaced so that no page
  // is opened.
  const run = vi.spyOn(classicHost, 'runClassicJS');
  const navigate = vi.spyOn(ClassicNavigator, 'navigate').mockImplementation(() => {});
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Before the setting is made, the same props give the bare text.
  const outside = await mount(<ClassicLink {...props}>Taxes</ClassicLink>);
  expect(outside.container.innerHTML).toBe('Taxes');

  Config.set({ isBlendedUX: true });
  const { container, find } = await mount(<ClassicLink {...props}>Taxes</ClassicLink>);
  if (!outcome) {
    expect(container.innerHTML).toBe(selector);
    return;
  }
  find(selector)?.click();
  expect(isFollowed).toBe(false);
  const isAddress = outcome.startsWith('/');
  // Comparing the complete lists of calls also proves that the other way of opening wasn't taken.
  expect(run.mock.calls).toEqual(outcome === 'script' ? [['openTaxes()']] : []);
  expect(navigate.mock.calls).toEqual(isAddress ? [[{ classicUrl: outcome }]] : []);
  expect(error).toHaveBeenCalledTimes(outcome === 'refused' ? 1 : 0);
});

test.each([
  ['halden-voss.example/help', 'https://halden-voss.example/help'],
  ['HTTPS://halden-voss.example', 'HTTPS://halden-voss.example'],
  [`${SCRIPT}alert(1)`, `https://${SCRIPT}alert(1)`],
  ['', '#'],
])('the outside link "%s" leads to %s', async (link, href) => {
  const { find } = await mount(<ExternalLink link={link} label="Help" />);
  expect(find('a[target=_blank][rel="noopener noreferrer"][aria-label=Help]')).toHaveAttribute(
    'href',
    href,
  );
});

test('on phones the system’s browser opens other sites', async () => {
  const open = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  const onClick = vi.fn();
  const { container, find } = await mount(
    <>
      <ExternalLink link="halden-voss.example" label="Site" />
      <ExternalLink link="halden-voss.example" label="Site" onClick={onClick} />
      <ExternalLink label="Nowhere" />
    </>,
  );
  // Outside the phone app the default handler leaves the click to the browser.
  find('a')?.click();
  expect([isFollowed, open.mock.calls.length]).toEqual([true, 0]);
  // The links aren't rendered again, so this works because the default handler checks the device
  // at the time of the click.
  Object.assign(Device, { hybrid: true });
  for (const link of container.querySelectorAll('a')) link.click();
  // One call for three clicks: the second link has a handler of its own, and the third has no
  // address but "#".
  expect(open.mock.calls).toEqual([['https://halden-voss.example/']]);
  expect(onClick).toHaveBeenCalledOnce();
});

test('an icon link without an address is a button of sorts', async () => {
  const onClick = vi.fn();
  const screen = await render(
    <>
      <IconLink iconClasses="icon-print" onClick={onClick} badgeProps={{ modifiers: 'm-small' }}>
        Print
      </IconLink>
      <IconLink iconClasses="icon-print" ariaLabel="Print all" />
    </>,
  );
  // The link can be focused by keyboard because `SimpleLink` still gives it the `href` "#".
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  expect(onClick).toHaveBeenCalledOnce();
  // This link has no text, so its accessible name comes from the label of its icon.
  await screen.getByRole('link', { name: 'Print all' }).click();
  // The first link stopped its event, so this value stems from the second, which is cancelled even
  // without a handler because its address is empty.
  expect(isFollowed).toBe(false);
});

test('a label is a link to its screen wherever there is one', async () => {
  const navigate = vi.spyOn(SpaNavigator, 'navigate').mockImplementation(() => {});
  // `LabelLink` is called as a function and returns content to render. The extra parameter is
  // appended to the existing query, with "&" encoded as "%26" so that it doesn't start another
  // parameter.
  const { find } = await mount(LabelLink('Taxes', 'tax?year=2027', { id: 'a&b' }));
  find('a')?.click();
  createRouteHandler('tax')?.();
  expect(navigate.mock.calls).toEqual([
    [{ spaUrl: 'tax?year=2027&id=a%26b' }],
    [{ spaUrl: 'tax' }],
  ]);

  Config.set({ isBlendedUX: true });
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  const getLink = vi.spyOn(classicHost, 'getUiControlLink').mockReturnValue('/ta/tax');
  // The text is split into screen and parameters. "id=1=2" is cut at each "=" and keeps the first
  // two parts, so `id` is "1" until the extra parameter replaces it with "a".
  const inHost = await mount(LabelLink('Taxes', 'TaxScreen?year=2027&id=1=2', { id: 'a' }));
  expect(inHost.find('a.c-link')).toHaveAttribute('href', '/ta/tax');
  expect(getLink.mock.calls).toEqual([[{ impl: 'TaxScreen', params: { year: '2027', id: 'a' } }]]);
  // The second "?" makes the parser return `undefined`, and the label comes back as it was.
  expect(LabelLink('Taxes', 'Tax?a=1?b=2')).toBe('Taxes');

  // In the phone app there are no such links: labels stay plain and the handlers are null.
  Object.assign(Device, { hybrid: true });
  expect([LabelLink('Taxes', 'tax'), createRouteHandler('tax'), createRouteHandler('')]).toEqual([
    'Taxes',
    null,
    null,
  ]);
});
