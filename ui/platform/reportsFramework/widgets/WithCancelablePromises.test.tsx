/*
 * Checks that promises pass through unchanged while the component is mounted, and reject as
 * canceled once it has gone.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { WithCancelablePromises } from './WithCancelablePromises';

type Register = <Value>(promise: PromiseLike<Value>) => Promise<Value>;

test('what settles after its component has gone counts as canceled', async () => {
  let register: Register = async (promise) => promise;
  const Owner = WithCancelablePromises(
    ({ registerCancelablePromise }: { registerCancelablePromise: Register }) => {
      // Takes the function out of the component, so the test can call it after unmounting too.
      register = registerCancelablePromise;
      return null;
    },
  );
  const screen = await render(<Owner />);
  expect(await register(Promise.resolve('done'))).toBe('done');
  await expect(register(Promise.reject('no'))).rejects.toBe('no');
  // Both are still pending at the unmount. Even the one that is then resolved has to reject.
  const late = [Promise.withResolvers<string>(), Promise.withResolvers<string>()] as const;
  const heard = late.map(({ promise }) => register(promise));
  await screen.unmount();
  late[0].resolve('late');
  late[1].reject('late');
  for (const promise of heard) await expect(promise).rejects.toEqual({ isCanceled: true });
});
