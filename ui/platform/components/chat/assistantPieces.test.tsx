/*
 * Tests three parts of the assistant's chat in a browser: the list of files, the button for a
 * suggested action and the loader. The first two are rendered once and then again with other
 * props, so the tests also cover how a mounted component reacts to a change.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AiAgentFileList } from './AiAgentFileList';
import { AiAgentSuggestedActionButton } from './AiAgentSuggestedActionButton';
import { AiLoader } from './AiLoader';
import { AI_AGENT_FILE_LIST_STATES } from './aiAgentFileListStates';

const { COLLAPSED_WITH_BUTTON, EXPANDED_WITHOUT_BUTTON } = AI_AGENT_FILE_LIST_STATES;

// While files are uploading, the button counts those, here 2 of 4. Equal names must not merge into
// one entry.
test('a list of files counts those on their way, then those that are there', async () => {
  const files = [
    { name: 'a.pdf', state: 'uploading' },
    { name: 'a.pdf', state: 'uploading' },
    { name: 'c.pdf', sizeLabel: 'size', typeLabel: 'pdf' },
    { name: 'd.pdf', state: 'error' },
  ] as const;
  const screen = await render(<AiAgentFileList trackingId="x" files={files} />);
  const toggle = screen.getByRole('button');
  await expect.element(toggle).toHaveTextContent('Uploading files: 2');
  await expect.element(screen.getByText('c.pdf').first()).toBeVisible();
  // The label "size" can't be shown as a size, so the entry says that it is unknown.
  expect(screen.getByRole('listitem').all()[2]?.element().textContent).toBe(
    'c.pdfSize unknown  ·  pdf',
  );

  // Leaves "c.pdf" and the failed "d.pdf"; a file with an error isn't counted as attached.
  await screen.rerender(<AiAgentFileList trackingId="x" files={files.slice(2)} />);
  await expect.element(toggle).toHaveTextContent('Attached files: 1');
  await toggle.click();
  expect(screen.getByRole('listitem').all()).toHaveLength(0);
  // The list was collapsed by the click before. A new `initialState` has to take effect although
  // the component is already mounted.
  await screen.rerender(
    <AiAgentFileList trackingId="x" files={files} initialState={EXPANDED_WITHOUT_BUTTON} />,
  );
  expect([screen.getByRole('listitem').all().length, toggle.all().length]).toEqual([4, 0]);
  await screen.rerender(
    <AiAgentFileList trackingId="x" files={files} initialState={COLLAPSED_WITH_BUTTON} />,
  );
  expect([screen.getByRole('listitem').all().length, toggle.all().length]).toEqual([0, 1]);
  // Null stands for no files and must give a count of 0.
  await screen.rerender(<AiAgentFileList trackingId="x" files={null} />);
  await expect.element(toggle).toHaveTextContent('Attached files: 0');
});

test('a suggested action is pressed by mouse, Enter and Space, until it is at work', async () => {
  const onClick = vi.fn();
  const onKeyDown = vi.fn();
  const mount = (isLoading = false) => (
    <AiAgentSuggestedActionButton
      label="Who is off?"
      onClick={onClick}
      onKeyDown={onKeyDown}
      isLoading={isLoading}
    />
  );
  const screen = await render(mount());
  const button = screen.getByRole('button', { name: 'Suggested: Who is off?' });
  await button.click();
  // The click has left the focus on the button, so both keys reach it. Each key also causes a
  // click: 1 by mouse and 2 by keys make 3.
  await userEvent.keyboard('{Enter} ');
  expect([onClick.mock.calls.length, onKeyDown.mock.calls.length]).toEqual([3, 2]);
  await screen.rerender(mount(true));
  await expect.element(button).toBeDisabled();
  // The visible label is gone while loading, yet the button is still found by its name.
  expect([button.element().ariaBusy, button.element().textContent]).toEqual(['true', '']);
});

test('of two loaders the second one draws with its own colours', async () => {
  const { container } = await render(
    <>
      <AiLoader />
      <AiLoader />
    </>,
  );
  const ids = [...container.querySelectorAll('[id]')].map(({ id }) => id);
  const [, second] = container.querySelectorAll('rect');
  // Each loader brings two ids. A reference like `url(#id)` leads to the first element with that
  // id in the page, so with shared ids the second loader would depend on the first; its own are
  // `ids[2]` and `ids[3]`.
  expect(new Set(ids).size).toBe(4);
  expect([second?.getAttribute('fill'), second?.getAttribute('mask')]).toEqual([
    `url(#${ids[2]})`,
    `url(#${ids[3]})`,
  ]);
});
