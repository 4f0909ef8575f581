/*
 * Checks that the shared store ends with both steps ticked when one reading and two changes are
 * answered in reverse order. The fake service leaves each request open until the test answers it
 * by its index.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../ui/platform/core/http/fakeService';
import { loadChecklist, tickItem, useNewest } from './checklists';

const create = (...done: number[]) => ({
  id: 7,
  title: '',
  detail: '',
  note: '',
  items: [1, 2].map((id) => ({ id, title: '', detail: '', done: done.includes(id) })),
});

const Steps = () => {
  const { items } = useNewest(create());
  return items.filter(({ done }) => done).map(({ id }) => id);
};

test('ticks stay, in whatever order their answers and a reading of the list arrive', async () => {
  const answers: ((body: object) => void)[] = [];
  fakeService(
    () =>
      new Promise<Response>((resolve) => {
        answers.push((body) => resolve(Response.json(body)));
      }),
  );
  const screen = await render(<Steps />);
  const requests = [loadChecklist(7), tickItem(7, 1, true), tickItem(7, 2, true)];
  // Without this wait, `?.` could skip an answer that isn't registered yet, and its request would
  // stay pending.
  await expect.poll(() => answers.length).toBe(3);
  // The responses arrive in reverse order. The older ones don't contain the later steps yet.
  answers[2]?.(create(1, 2));
  await requests[2];
  answers[1]?.(create(1));
  await requests[1];
  // This reading shows no ticks, but both were confirmed after it was sent, so they are applied to
  // it again.
  answers[0]?.(create());
  await requests[0];
  await expect.element(screen.container).toHaveTextContent('12');
});
