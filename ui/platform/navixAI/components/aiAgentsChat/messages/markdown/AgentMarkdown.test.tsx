/*
 * Renders replies as markdown and checks what happens to their charts while the text grows, ends
 * or is replaced. `listCharts` takes no container, so its counts hold only if the charts of
 * earlier tests are gone.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { listCharts } from '../../../../../charts/liveCharts';
import { AgentMarkdown } from './AgentMarkdown';

/**
 * The title comes before `series` in the JSON, so a cut at `"series"` leaves a block that has
 * begun but can't be parsed yet.
 */
const toBlock = (name: string) =>
  `\`\`\`qnt-highcharts\n${JSON.stringify({ title: { text: name }, series: [{ data: [1, 2] }] }, null, 1)}\n\`\`\`\n`;
const listTitles = (container: Element) =>
  [...container.querySelectorAll('[data-chart-title]')].map(({ textContent }) => textContent);

test('while an answer grows, its finished chart and what is selected stay', async () => {
  const reply = `# Hours\n\nSo **far**:\n\n${toBlock('May')}\nMore\n\n\`\`\`js\n1\n\`\`\`\n\n${toBlock('June')}`;
  const start = reply.indexOf('More');
  const mount = (length: number) => <AgentMarkdown>{reply.slice(0, length)}</AgentMarkdown>;

  const { container, rerender } = await render(mount(reply.indexOf('"series"')));
  expect(container.querySelector('[data-test="skeleton-loader"]')).not.toBeNull();
  await rerender(mount(start));
  await vi.waitFor(() => expect(listCharts()).toHaveLength(1));
  const [chart] = listCharts();
  const heading = container.querySelector('h1') as Element;
  // A selection doesn't survive the replacement of its nodes, so it shows later whether the
  // heading's element was kept.
  getSelection()?.selectAllChildren(heading);

  // With steps of 3 characters, cuts also fall inside the fences and the second chart's JSON. The
  // steps can miss the full length, so the whole reply is rendered once more afterwards.
  for (let length = start; length <= reply.length; length += 3) await rerender(mount(length));
  await rerender(mount(reply.length));
  await vi.waitFor(() => expect(listCharts()).toHaveLength(2));
  // Compares identity: a chart that was drawn again with equal options would fail here.
  expect(listCharts()[0]).toBe(chart);
  expect(container.contains(chart?.container ?? null)).toBe(true);
  expect(getSelection()?.toString()).toBe('Hours');
  expect(listTitles(container)).toEqual(['May', 'June']);
  expect(container.querySelector('pre code')?.textContent).toBe('1\n');
});

test('a chart that can’t be read waits for the rest of the answer, and then says so', async () => {
  // The fence is closed but the JSON is cut off. The text stays the same in both renders, so
  // `isWhole` alone turns the placeholder into the note.
  const text = `Before\n\n\`\`\`qnt-highcharts\n{"series": [1,\n\`\`\`\n`;
  const { container, rerender } = await render(<AgentMarkdown>{text}</AgentMarkdown>);
  const getSkeleton = () => container.querySelector('[data-test="skeleton-loader"]');
  await vi.waitFor(() => expect(getSkeleton()).not.toBeNull());
  await rerender(<AgentMarkdown isWhole>{text}</AgentMarkdown>);
  await vi.waitFor(() => expect(container.textContent).toContain('can’t be shown'));
  expect(getSkeleton()).toBeNull();
});

test('a text with other blocks shows those, and the charts of the earlier ones end', async () => {
  const { container, rerender, unmount } = await render(
    <AgentMarkdown>{`${toBlock('May')}\n${toBlock('June')}`}</AgentMarkdown>,
  );
  await vi.waitFor(() => expect(listCharts()).toHaveLength(2));
  await rerender(<AgentMarkdown>{`Only this:\n\n${toBlock('June')}`}</AgentMarkdown>);
  // The titles change with the render itself, while a removed chart may end a little later, hence
  // the wait below.
  expect(listTitles(container)).toEqual(['June']);
  await vi.waitFor(() => expect(listCharts()).toHaveLength(1));
  await unmount();
  expect(listCharts()).toEqual([]);
});

test('a block that fails leaves the words around it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The brackets are balanced, so this is well-formed JSON; the difficulty is its depth of 50,000
  // nested arrays. The words before and after the block must still appear, with the note between
  // them.
  const endless = `{"a":${'['.repeat(50_000)}${']'.repeat(50_000)}}`;
  const broken = `\`\`\`qnt-highcharts\n${endless}\n\`\`\``;
  const { container } = await render(
    <AgentMarkdown>{`Before\n\n${broken}\n\nAfter`}</AgentMarkdown>,
  );
  await vi.waitFor(() => expect(container.textContent).toMatch(/Before.*can’t be shown.*After/s));
});
