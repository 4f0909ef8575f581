/*
 * Renders markdown and diagrams in a browser and checks what ends up on the page. The markdown
 * tests pass in a whole reply, or longer and longer beginnings of one, and look at the markup, the
 * nodes that survive and the visible text. The diagram tests poll with `vi.waitFor`, since drawing
 * is asynchronous, and read the `pre` element, where both a drawing's labels and its error appear.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { loadPart } from '../../runtime/loaders/loadPart';
import { DiagramView } from './DiagramView';
import { Markdown } from './Markdown';

// With `spy`, the real loader still runs, but a test can make a single call of it fail.
vi.mock('../../runtime/loaders/loadPart', { spy: true });

// The library is large, and a busy machine takes a while to load it.
beforeAll(() => import('mermaid'));
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/**
 * Gives the markup inside the first element that `Markdown` renders, without white space at its
 * ends.
 */
const read = async (text: string) => {
  const { container } = await render(<Markdown>{text}</Markdown>);
  return container.firstElementChild?.innerHTML.trim();
};

test('a table can be scrolled, and shows the signs of its source', async () => {
  // `<br>` has to stay an element, while the "<" in `a < b` and `i<5` begins none and is escaped.
  // In the code span even `<i>` is escaped, and the backticks stay.
  const text = '| A | **B** |\n|---|:-:|\n| 1 | x<br>y |\n| a < b, i<5 | `<i>` |';
  expect(await read(text)).toBe(
    '<div class="c-markdown__table-wrapper"><div class="c-markdown__table-scroll-container">' +
      '<table><thead><tr><th>A</th><th>**B**</th></tr></thead><tbody>' +
      '<tr><td>1</td><td>x<br>y</td></tr>' +
      '<tr><td>a &lt; b, i&lt;5</td><td>`&lt;i&gt;`</td></tr>' +
      '</tbody></table></div></div>',
  );
});

test('a reply brings neither fields nor scripts', async () => {
  // The script goes together with its content, and the typed `<input>` goes too. The task's own
  // checkbox survives because it is rendered as a symbol.
  expect(await read('- [x] **Done** <script>alert(1)</script><input>')).toBe(
    '<ul>\n<li><span class="c-markdown__tick">☑</span> <strong>Done</strong> </li>\n</ul>',
  );
});

test('while a reply grows, what is drawn stays, and each text is converted once', async () => {
  // For any language but "chart" this returns false, which leaves the block to the standard rule.
  // The reply has one code block, so the number of calls equals the number of conversions.
  const code = vi.fn(({ lang }) => lang === 'chart' && '<div id="qnt-block-0"></div>');
  const renderer = { code };
  const reply =
    '# Hours\n\nSee **this**:\n\n```chart\n{}\n```\n\n| A | B |\n|-|-|\n| 1 | 2 |\n\nMore';
  const mount = (length: number) => (
    <Markdown renderer={renderer}>{reply.slice(0, length)}</Markdown>
  );
  // Starts with the text up to "| 1 ", so that the heading, the chart's block and the table exist
  // before the text grows.
  const { container, rerender } = await render(mount(reply.indexOf('| 2')));
  const heading = container.querySelector('h1') as Element;
  const table = container.querySelector('table');
  // Adds a chart to the rendered text, as parent components do. Later renderings have to keep it.
  container.querySelector('#qnt-block-0')?.append('chart');
  // A selection is lost when its nodes are replaced, so it reveals whether the heading was kept.
  getSelection()?.selectAllChildren(heading);
  for (let length = reply.indexOf('| 2'); length <= reply.length; length++) {
    await rerender(mount(length));
    // The same text once more, which must not lead to another conversion.
    await rerender(mount(length));
  }
  // From "| 2" to the end there are 11 characters, which makes 12 different texts and 12 calls,
  // although the reply is rendered 25 times. The loop's first text is the one already mounted.
  expect(code).toHaveBeenCalledTimes(reply.length - reply.indexOf('| 2') + 1);
  expect(getSelection()?.toString()).toBe('Hours');
  expect(container.querySelector('table')).toBe(table);
  expect(container.querySelector('#qnt-block-0')?.textContent).toBe('chart');
  expect(container.textContent?.replace(/\s+/g, '')).toBe('HoursSeethis:chartAB12More');
});

test('a growing text never shows the signs of what it is going to be', async () => {
  const reply = 'So **far**:\n\n| Name | Hours |\n|---|---|\n| Zoë | 12 |\n\nSee [it](#a).';
  const { container, rerender } = await render(<Markdown />);
  // The text is cut after each character, so it also ends in places such as "So **fa" or "| Name |
  // Ho", where signs are still open.
  for (let length = 1; length <= reply.length; length++) {
    await rerender(<Markdown>{reply.slice(0, length)}</Markdown>);
    expect(container.textContent).not.toMatch(/[*|]|--|\(#/);
  }
});

const FLOW = 'flowchart LR\n  A[Request] --> B[Manager]';
/**
 * Undefined means that there is no `pre` yet, and an empty string that it has nothing to show.
 */
const getText = (container: Element) => container.querySelector('pre')?.textContent;

test('a diagram is drawn when its text pauses; until then the last drawing stays', async () => {
  const { container, rerender } = await render(<DiagramView text={FLOW} />);
  await vi.waitFor(() => expect(getText(container)).toBe('RequestManager'));
  // Two of these endings can't be drawn: an arrow without a target, and a label whose bracket is
  // still open. The old drawing has to stay through all four.
  for (const end of ['\n  B', '\n  B -->', '\n  B --> C[Cale', '\n  B --> C[Calendar]']) {
    await rerender(<DiagramView text={FLOW + end} />);
    expect(getText(container)).toBe('RequestManager');
  }
  await vi.waitFor(() => expect(getText(container)).toBe('RequestManagerCalendar'));
});

test('half a diagram is no error yet; a wrong one is, until it is mended', async () => {
  const { container, rerender } = await render(<DiagramView text="flowch" />);
  // Real time passes here: after half a second the unfinished source must still show nothing, and
  // the error may only come later.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(getText(container)).toBe('');
  await vi.waitFor(() => expect(getText(container)).toMatch(/^Diagram error: No diagram type/));
  await rerender(<DiagramView text={FLOW} />);
  await vi.waitFor(() => expect(getText(container)).toBe('RequestManager'));
});

test('a diagram whose code did not arrive says so in plain words, and comes with another try', async () => {
  const address = 'http://localhost/diagrams.js';
  // Only the first load fails, so "Try again" reaches the real library.
  vi.mocked(loadPart).mockRejectedValueOnce(
    new TypeError(`Failed to fetch dynamically imported module: ${address}`),
  );
  const { container } = await render(<DiagramView text={FLOW} />);
  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('The diagram couldn’t be loaded.');
  // The error's own message contains the address, so it must not be shown as it is.
  expect(container.textContent).not.toContain(address);
  await page.getByRole('button', { name: 'Try again' }).click();
  await vi.waitFor(() => expect(getText(container)).toBe('RequestManager'));
  expect(page.getByRole('alert').elements()).toHaveLength(0);
});

test('a diagram fetches no outside picture, and two have their own ids', async () => {
  // This node's picture lies on another host. Its label has to remain, but no `image` element.
  const text = `${FLOW}\n  B --> C@{ img: "https://example.com/1.png", label: "Plan", w: 60, h: 60 }`;
  const { container } = await render(
    <>
      <DiagramView text={text} />
      <DiagramView text={text} />
    </>,
  );
  await vi.waitFor(() => expect(container.querySelectorAll('svg')).toHaveLength(2));
  expect(container.querySelector('svg')?.textContent).toContain('Plan');
  expect(container.querySelector('image')).toBeNull();
  // Both diagrams have the same source, so their ids differ only if each drawing gets its own.
  const ids = [...container.querySelectorAll('svg')].map(({ id }) => id);
  expect(new Set(ids).size).toBe(2);
});
