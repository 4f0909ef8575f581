/*
 * Renders `InlineMessages` in a browser and reads back the groups as short strings, such as
 * "m-error: no / nor". The table covers ordering, merging and collapsing; the later tests cover
 * what changes over time or with new props. Before each test the user's company gets the new look,
 * and after it the real timers return, so a test that fakes timers needn't clean up.
 */
import { User } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type { FormError } from './FormError';
import { InlineMessages } from './InlineMessages';
import type { InlineMessageItem } from './messageKinds';

/**
 * `Error` gets another name here so that it doesn't hide the global `Error` in this module.
 */
const { Error: Failure, Info, Success, Validation, Messages, Global } = InlineMessages;
const noop = () => {};

/**
 * The code decides more than the wording: errors with "field required" are merged when there are
 * several, while the default code keeps each error on its own line.
 */
const error = (fieldLabel: string, errorCode = 'INVALID FORMAT'): FormError => ({
  errorCode,
  template: `{fieldLabel} ${errorCode === 'field required' ? 'is required' : 'is wrong'}.`,
  parameters: [{ value: fieldLabel, isFieldLabel: true }],
});
const required = (fieldLabel: string) => error(fieldLabel, 'field required');

beforeEach(() => User.set({ company: { toggles: ['ENABLE_INLINE_MESSAGES_STYLES'] } }));
afterEach(() => void vi.useRealTimers());

/** The rendered groups of messages in their order, each with its type and its texts. */
const read = (container: Element) =>
  [...container.querySelectorAll('.c-inline-messages__group')].map((group) => {
    // The class `m-has-dismiss-button` stands before the type's modifier in the list, so the
    // pattern has to skip names that begin with "m-has-".
    const kind = [...group.classList].find((name) => /^m-(?!has-)/.test(name));
    const parts = group.querySelectorAll('.c-inline-messages__item, button');
    // The close button has only an icon and no text, so its label "Close" is read instead.
    const texts = [...parts].map((part) => part.textContent || part.ariaLabel);
    return `${kind}: ${texts.join(' / ')}`;
  });

// Each row has a name, the children and the expected groups. In the long summary, five errors and
// two messages make seven items, of which three are shown and four counted on the button. In the
// short one, the error, x and y fill the three places, which leaves one. Exactly three items need
// no button.
test.each<[string, ReactNode, string[]]>([
  [
    'groups in their order',
    [
      <Failure key="1">no</Failure>,
      false,
      'a text is no message',
      <Success key="2">yes</Success>,
      <Messages key="3" messages={[{ message: 'also' }, { type: 'error', message: 'nor' }]} />,
    ],
    ['m-success: yes / Close', 'm-error: no / nor', 'm-info: also'],
  ],
  [
    'what the service gives no known type as information',
    <Messages
      key="1"
      messages={[
        { type: null, message: 'none' },
        { type: 'notice' as 'info', message: 'new' },
      ]}
    />,
    ['m-info: none / new'],
  ],
  ['an empty summary', <Validation key="1" errors={[]} />, []],
  [
    'several empty fields as one',
    <Validation key="1" errors={[required('A'), error('B'), required('C'), required('D')]} />,
    ['m-error: 3 required fields are empty. / B is wrong.'],
  ],
  [
    'one empty field by its name',
    <Validation key="1" errors={[required('A')]} />,
    ['m-error: A is required.'],
  ],
  [
    'a long summary alone',
    [
      <Failure key="1">x</Failure>,
      <Validation key="2" errors={['A', 'B', 'C', 'D', 'E'].map((name) => error(name))} />,
      <Failure key="3">y</Failure>,
    ],
    ['m-error: A is wrong. / B is wrong. / C is wrong. / Show 4 more'],
  ],
  [
    'a short summary with what follows it',
    [
      <Validation key="1" errors={[error('A')]} />,
      ...['x', 'y', 'z'].map((text) => <Failure key={text}>{text}</Failure>),
    ],
    ['m-error: A is wrong. / x / y / Show 1 more'],
  ],
  [
    'three without a button, closed only when the first wants to know',
    ['x', 'y', 'z'].map((text) => (
      <Info key={text} onDismiss={text === 'x' ? undefined : noop}>
        {text}
      </Info>
    )),
    ['m-info: x / y / z'],
  ],
])('%s', async (_name, children, expected) => {
  const { container } = await render(<InlineMessages>{children}</InlineMessages>);
  expect(read(container)).toEqual(expected);
});

test('the rest of a long group can be shown', async () => {
  const screen = await render(
    <InlineMessages>
      <Validation errors={['A', 'B', 'C', 'D'].map((name) => error(name))} />
      <Failure>x</Failure>
    </InlineMessages>,
  );
  // Four errors and one message make five items, so two are hidden at first. Expanding must keep
  // the order and turn the button into "Show less".
  await screen.getByRole('button', { name: 'Show 2 more' }).click();
  expect(read(screen.container)).toEqual([
    'm-error: A is wrong. / B is wrong. / C is wrong. / D is wrong. / x / Show less',
  ]);
});

test('a success closes by itself, then tells the owner of every message', async () => {
  // Only these two functions are faked; the rest of the browser's clock, such as animation frames,
  // keeps running.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const onDismiss = vi.fn();
  const screen = await render(
    <InlineMessages>
      {['a', 'b', 'c', 'd'].map((text) => (
        <Success key={text} onDismiss={() => onDismiss(text)}>
          {text}
        </Success>
      ))}
    </InlineMessages>,
  );
  // Stops 10 ms before the delay of 5000 ms is over, to prove that the group doesn't begin to
  // leave too early.
  await vi.advanceTimersByTimeAsync(4990);
  expect(screen.container.querySelector('.a-inline-messages-exit')).toBeNull();
  await vi.advanceTimersByTimeAsync(10);
  await vi.waitFor(() =>
    expect(screen.container.querySelector('.a-inline-messages-exit')).not.toBeNull(),
  );
  // At this point the group is only starting its exit. Telling the owners now could remove the
  // messages before the animation has played.
  expect(onDismiss).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(500);
  // "d" is the fourth message and thus hidden behind the button, yet its owner must be told too.
  expect(onDismiss.mock.calls.flat()).toEqual(['a', 'b', 'c', 'd']);
  await vi.waitFor(() => expect(read(screen.container)).toEqual([]));
});

test('a closed group stays closed until it begins with another message', async () => {
  // Every message gets `onDismiss`, because an information group has a close button only if its
  // first message has one.
  const mount = (...messages: InlineMessageItem[]) => (
    <InlineMessages>
      <Messages messages={messages.map((item) => ({ ...item, onDismiss: noop }))} />
    </InlineMessages>
  );
  const screen = await render(mount({ message: 'x' }, { message: 'y' }));
  await screen.getByRole('button', { name: 'Close' }).click();
  // The group stays in the page during its exit animation, so the test has to wait for it to go.
  await vi.waitFor(() => expect(read(screen.container)).toEqual([]));
  // The group still begins with "x", so it keeps its key and its closed state. When "y" comes
  // first, the key changes and a new, open group is mounted. Keys made from positions would fail
  // here, as "y" would take over the place of "x".
  await screen.rerender(mount({ message: 'x' }));
  expect(read(screen.container)).toEqual([]);
  await screen.rerender(mount({ message: 'y' }));
  expect(read(screen.container)).toEqual(['m-info: y / Close']);
});

test('messages of elements, or with the same text, come and go one by one', async () => {
  const mount = (...names: string[]) => (
    <InlineMessages>
      <Messages messages={names.map((name) => ({ message: <b>{name}</b> }))} />
      <Messages messages={names.map(() => ({ type: 'error', message: 'same' }))} />
    </InlineMessages>
  );
  // React reports duplicate or missing keys through `console.error`. Equal texts and messages made
  // of elements are the cases where keys could clash.
  const warn = vi.spyOn(console, 'error');
  const screen = await render(mount('x', 'y', 'z'));
  await screen.rerender(mount('x', 'z'));
  expect(read(screen.container)).toEqual(['m-error: same / same', 'm-info: x / z']);
  expect(warn).not.toHaveBeenCalled();
});

// The global group has no icon of its own and takes the one of its first message. Without it, no
// icon element may be left behind.
test('a global message brings its icon', async () => {
  const screen = await render(
    <InlineMessages>
      <Global icon="icon-copy">x</Global>
    </InlineMessages>,
  );
  expect(screen.container.querySelector('.m-prefix-icon')).toHaveClass('icon-copy');
  await screen.rerender(
    <InlineMessages>
      <Global>x</Global>
    </InlineMessages>,
  );
  expect(screen.container.querySelector('.m-prefix-icon')).toBeNull();
});

test('companies without the new look get the older icons', async () => {
  // Replaces the user that `beforeEach` has set, and has to come before rendering, which reads the
  // look.
  User.set({ company: { toggles: [] } });
  const { container } = await render(
    <InlineMessages>
      <Success>x</Success>
      <Info>y</Info>
    </InlineMessages>,
  );
  expect(container.firstChild).toHaveClass('m-inline-messages-new-styles-disabled');
  expect(container.querySelector('.m-success > i')).toHaveClass('icon-outlined-success');
  expect(container.querySelector('.m-info > i')).toHaveClass('icon-info-announcement');
});
