/*
 * Checks how `Loaded` works with data that was requested before it is rendered: data that is there
 * in time, data that comes later, and a failed request. The reads are kept by function, so each
 * test has to pass the same `load` to `readAhead` and to `Loaded`. A new mock in each test keeps
 * their entries apart.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Loaded } from './Loaded';
import { dropReads, readAhead } from './readAhead';

interface Person {
  name: string;
}

const mount = (load: () => Promise<Person>) =>
  render(<Loaded load={load}>{({ name }) => <p>{name}</p>}</Loaded>);

test('what is there before a page is drawn shows at once, and is read anew by the next page', async () => {
  const load = vi.fn(async () => ({ name: 'Ada' }));
  await readAhead([load]);
  const shown: string[] = [];
  const page = await render(
    <Loaded
      load={load}
      skeleton={
        <p
          ref={() => {
            // Records even a skeleton that is gone again before the checks below run.
            shown.push('skeleton');
          }}
        />
      }
    >
      {({ name }) => <p>{name}</p>}
    </Loaded>,
  );
  await expect.element(page.getByText('Ada')).toBeVisible();
  expect(shown).toEqual([]);
  expect(load).toHaveBeenCalledTimes(1);

  dropReads();
  await page.unmount();
  await mount(load);
  expect(load).toHaveBeenCalledTimes(2);
});

test('what comes later keeps no page waiting, and is read once', async () => {
  const answer = Promise.withResolvers<Person>();
  const load = vi.fn(() => answer.promise);
  await readAhead([load]);
  const page = await mount(load);
  await expect.element(page.getByRole('status')).toBeInTheDocument();
  answer.resolve({ name: 'Ada' });
  await expect.element(page.getByText('Ada')).toBeVisible();
  expect(load).toHaveBeenCalledTimes(1);
});

test('a failure is told in the page, which can try again', async () => {
  const load = vi.fn(async () => ({ name: 'Ada' }));
  load.mockRejectedValueOnce(new Error('Out of order'));
  await readAhead([load]);
  const page = await mount(load);
  // As long as the failed read is kept, `readOnce` returns its rejected promise. Without it, the
  // next attempt calls `load` again, which now succeeds.
  dropReads();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByText('Ada')).toBeVisible();
});
