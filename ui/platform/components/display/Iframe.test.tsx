/*
 * Renders Iframe in a real browser and drives it through its ref handle and callbacks. Pages come
 * either as markup or as blob addresses, whose documents the test can read. Loading is
 * asynchronous, so each test waits for a sign of the loaded page before it checks results.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Iframe, type IframeHandle } from './Iframe';

const toAddress = (html: string) => URL.createObjectURL(new Blob([html], { type: 'text/html' }));

test('a text is shown as a page whose scripts don’t run', async () => {
  const frame = createRef<IframeHandle>();
  await render(
    <Iframe
      ref={frame}
      frameType="html"
      src="<p>Hello</p><script>parent.stolen = true</script><img src=x onerror='parent.stolen = true'>"
    />,
  );
  await vi.waitFor(() => expect(frame.current?.getDocument()?.body.textContent).toMatch('Hello'));
  // The absence of an effect can't be awaited, so the script and the image's error handler get 50
  // ms in which they could have run.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(window).not.toHaveProperty('stolen');
  frame.current?.setSize(300, 200);
  expect(frame.current?.getFrame()?.style).toMatchObject({ width: '300px', height: '200px' });
});

// Without ADMIN_CHECK_PAGE_CHANGES a page counts as unchanged even if adminNeedsSaving is true.
// With it, adminNeedsSaving wins over a check that returns false.
test.each([
  ['without a check of its own', 'adminNeedsSaving = true', false],
  ['marked to be saved', 'ADMIN_CHECK_PAGE_CHANGES = () => false; adminNeedsSaving = true', true],
  ['unchanged', 'ADMIN_CHECK_PAGE_CHANGES = () => false', false],
  ['changed', 'ADMIN_CHECK_PAGE_CHANGES = (form) => form.name.value === "new"', true],
])('a classic page %s', async (_, script, isDirty) => {
  const frame = createRef<IframeHandle>();
  const page = `<form name="TheForm"><input name="name" value="new"></form><script>${script}</script>`;
  const onLoad = vi.fn();
  await render(<Iframe ref={frame} src={toAddress(page)} onLoad={onLoad} />);
  await vi.waitFor(() => expect(frame.current?.getForm()).toBeDefined());
  expect(frame.current?.isDirty()).toBe(isDirty);
});

test('its owner hears of messages and reloads of this frame alone', async () => {
  const frame = createRef<IframeHandle>();
  const [onMessage, onReload, onLoad] = [vi.fn(), vi.fn(), vi.fn()];
  const src = toAddress('<script>parent.postMessage("from the frame", "*")</script>');
  const screen = await render(
    <Iframe ref={frame} src={src} onMessage={onMessage} onReload={onReload} onLoad={onLoad} />,
  );
  // The source of this message is the test's own window, not the frame's, so it must not reach
  // onMessage.
  window.postMessage('from elsewhere', '*');
  await vi.waitFor(() => expect(onLoad).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(onMessage).toHaveBeenCalledOnce());
  expect(onMessage.mock.calls[0]?.[0].data).toBe('from the frame');
  expect(onReload).not.toHaveBeenCalled();
  // The listener for pagehide is attached on load, so the first load must be over before this
  // reload can be noticed.
  frame.current?.getWindow()?.location.reload();
  await vi.waitFor(() => expect(onLoad).toHaveBeenCalledTimes(2));
  expect(onReload).toHaveBeenCalledOnce();
  await screen.unmount();
  expect(onReload).toHaveBeenCalledOnce();
});
