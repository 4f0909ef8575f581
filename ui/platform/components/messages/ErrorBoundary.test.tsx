/*
 * Lets a part throw inside `ErrorBoundary`, and checks what replaces it and what is reported. The
 * service is faked, so that the report can be read from the recorded request.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * Kept because the first test changes the page's query, which is put back after each test.
 */
const address = location.href;
// React writes caught errors to the console. The spy keeps them out of the output, and counts
// them.
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => {
  history.replaceState(null, '', address);
  vi.restoreAllMocks();
});

/**
 * The function's name matters: the report's stack is expected to contain "at Timesheet".
 */
function Timesheet({ isBroken = true }: { isBroken?: boolean }) {
  if (isBroken) throw new Error('no entries');
  return <p>Timesheet</p>;
}

test('a failure stays in its part, and is reported once without the session', async () => {
  const requests = fakeService(() => new Response());
  const onCatch = vi.fn();
  history.replaceState(null, '', '?ActiveSessionId=abc&page=2');
  const mount = (isBroken: boolean) => (
    <>
      <ErrorBoundary onCatch={onCatch}>
        <Timesheet isBroken={isBroken} />
      </ErrorBoundary>
      <ErrorBoundary>Pay</ErrorBoundary>
    </>
  );
  const screen = await render(mount(true));
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Something went wrong.');
  await expect.element(screen.getByText('Pay')).toBeVisible();

  // The part could be rendered now, but the notice has to stay, since the boundary never resets
  // `hasFailed`.
  await screen.rerender(mount(false));
  await expect.element(screen.getByRole('alert')).toBeVisible();
  expect(onCatch).toHaveBeenCalledTimes(1);
  expect(console.error).toHaveBeenCalledTimes(1);
  // The session's id is expected as "***", while `page=2` stays readable. The stack holds the
  // component tree first, then a blank line and the error's own stack.
  expect(await Promise.all(requests.map((request) => request.json()))).toMatchObject([
    {
      messages: [
        {
          error: expect.stringMatching(/: no entries$/),
          stack: expect.stringMatching(/at Timesheet.+\n\nError: no entries\n/s),
          url: expect.stringMatching(/\?ActiveSessionId=\*\*\*&page=2$/),
        },
      ],
    },
  ]);
});

test('the owner may say something else', async () => {
  fakeService(() => new Response());
  const screen = await render(
    <>
      <ErrorBoundary renderError={() => 'This answer can’t be shown.'}>
        <Timesheet />
      </ErrorBoundary>
      <ErrorBoundary renderError={() => ''}>
        <Timesheet />
      </ErrorBoundary>
    </>,
  );
  await expect.element(screen.getByText('This answer can’t be shown.')).toBeVisible();
  // The empty string counts as no answer, so the second boundary shows the standard notice, which
  // is the one alert. The first owner's text has no such role.
  expect(screen.getByRole('alert').elements()).toHaveLength(1);
});
