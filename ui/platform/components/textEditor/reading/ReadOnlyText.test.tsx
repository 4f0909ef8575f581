/*
 * Renders letters in the read-only editor and checks what the reader sees and where clicks lead.
 * The markup passes through `sanitizeLetter` and `prepareLinks` before it is shown, and
 * `followLetterLink` handles the clicks, so most tests compare the resulting elements or the calls
 * to the navigation functions. The menu, the support panel and the site settings are shared by all
 * tests, so they are set up or reset around each one.
 */
import { createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import type { NavItem } from '../../../core/navigation/navItems';
import { openPage } from '../../../core/navigation/openPage';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import { COLLEAGUES_LETTER } from '../exampleLetters';
import { supportPanelPort } from '../links/supportPanelPort';
import { TextEditor } from '../TextEditor';
import type { TextEditorHandle } from '../TextEditorProps';

// Records calls but keeps the real function, until a test replaces its behaviour.
vi.mock('../../../core/navigation/openPage', { spy: true });

/**
 * Read before any test sets a panel, so that `afterEach` can bring back the state without one.
 */
const NO_PANEL = supportPanelPort.value;
const item = (external_id: string, url: string) =>
  ({ external_id, url, children: [] }) as unknown as NavItem;

beforeEach(() => {
  // One address is a route within the client, the other leads outside. Its capitals check that
  // `https` is recognised in any case.
  NavigationModel.set({
    employee: [item('HOURS', 'my/Hours'), item('WIKI', 'HTTPS://wiki.example')],
  });
});
afterEach(() => {
  NavigationModel.set({ employee: [] });
  supportPanelPort.next(NO_PANEL);
  vi.restoreAllMocks();
  globalThis.siteSettings = undefined;
});

test('a letter that means harm can be read, does nothing and covers nothing', async () => {
  const press = vi.fn();
  const { container } = await render(
    <>
      <button type="button" onClick={press}>
        Sign off
      </button>
      <TextEditor isReadonly value={COLLEAGUES_LETTER} />
    </>,
  );
  const letter = container.querySelector('.mce-content-body') as HTMLElement;
  expect(letter.textContent).toContain('See you!');
  // Buttons are gone as well, since no panel is set and `prepareLinks` turns a button without an
  // available tab into text.
  expect(
    letter.querySelector(
      'script, style, form, input, button, iframe, object, [id], [name], [aria-modal]',
    ),
  ).toBeNull();
  await page.getByRole('button', { name: 'Sign off' }).click();
  expect(press).toHaveBeenCalledOnce();
  // Gives handlers that run later, such as those of failed images, time to set `harm`.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(Reflect.get(window, 'harm')).toBeUndefined();
});

test('links lead where they should, and only there', async () => {
  // Replaces the method on the prototype, so that nothing navigates and `contexts` holds the
  // `BlendedUrl` built for each click.
  const route = vi.spyOn(BlendedUrl.prototype, 'routeWithSavedState').mockResolvedValue(undefined);
  const openOutside = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  const open = vi.mocked(openPage).mockReturnValue();
  await render(
    <TextEditor
      isReadonly
      value={`
        <a href="#x" data-velqor-nav-item-external-id="HOURS">Hours</a>
        <a href="#x" data-velqor-nav-item-external-id="WIKI">Wiki</a>
        <a href="#x" data-velqor-nav-item-external-id="GONE">Gone</a>
        <a href="#my/Timesheet?week=2">Timesheet</a>
        <a href="https://example.com/here">Here</a>
        <a href="https://example.com/new" target="_blank">New</a>
        <a href="mailto:bram@example.com">Bram</a>
        <a href="javascript:alert(1)">Harm</a>`}
    />,
  );
  const press = (name: string) => page.getByText(name, { exact: true }).click();
  await press('Hours');
  await press('Timesheet');
  // The first link follows the menu item's address and not its own `#x`. The second has no menu
  // item, so its `href` counts, query included.
  expect(route.mock.contexts.map((link) => Reflect.get(link as object, 'spa'))).toEqual([
    { baseUrl: 'my/Hours' },
    { baseUrl: 'my/Timesheet?week=2' },
  ]);
  // The page around the client takes the route and its query separately.
  expect(Reflect.get(route.mock.contexts[1] as object, 'classic')).toEqual({
    baseUrl: 'my/Timesheet',
    params: { week: '2' },
  });
  // An https link without a target is the one kind here that goes to `openPage`.
  await press('Here');
  expect(open.mock.calls).toEqual([['https://example.com/here']]);
  for (const name of ['Wiki', 'New', 'Bram', 'Gone', 'Harm']) await press(name);
  // The wiki link got `_blank` from `prepareNavItemLink`, the second has it in the text, and the
  // mail address isn't https. The unknown menu item became plain text, and the script address
  // opens nothing, so neither adds a call.
  expect(openOutside.mock.calls).toEqual([
    ['HTTPS://wiki.example', '_blank'],
    ['https://example.com/new', '_blank'],
    ['mailto:bram@example.com', '_blank'],
  ]);
});

test('links to the support panel come and go with its tabs', async () => {
  const openTab = vi.fn();
  // Without both attributes, `prepareLinks` would turn the button into text even if its tab were
  // available.
  const button = (tab: string) =>
    `<button type="submit" data-panel-link="${tab}" data-velqor-nav-item-panel-id="x">${tab}</button>`;
  await render(<TextEditor isReadonly value={`${button('MY_TOPICS')} ${button('LIVE_CHAT')}`} />);
  expect(page.getByRole('button').elements()).toEqual([]);
  // A new value prepares the text again from `value`, which is how a button that had become text
  // can return.
  supportPanelPort.next({ isTabAvailable: (tab) => tab === 'MY_TOPICS', openTab });
  await page.getByRole('button', { name: 'MY_TOPICS' }).click();
  expect(openTab.mock.calls).toEqual([['MY_TOPICS']]);
  expect(page.getByRole('button').elements()).toHaveLength(1);
  await expect.element(page.getByText('LIVE_CHAT')).toBeVisible();
});

test('a file in a frame is shown by the viewer, and linked without one', async () => {
  // The link's name shows `%20` as a space, while its address keeps the code.
  const value = '<iframe src="https://files.example/Plan%20A.pdf"></iframe>';
  const screen = await render(<TextEditor isReadonly value={value} />);
  await expect
    .element(page.getByRole('link', { name: 'Plan A.pdf' }))
    .toHaveAttribute('href', 'https://files.example/Plan%20A.pdf');
  globalThis.siteSettings = { pdfViewer: 'https://viewer.example/viewer' };
  // The added space makes this another text. With the same `value`, the effect wouldn't run again
  // and the new setting would go unnoticed.
  await screen.rerender(<TextEditor isReadonly value={`${value} `} />);
  // The whole address becomes a parameter, so its `%20` is encoded once more, as `%2520`.
  expect(screen.container.querySelector('iframe')?.getAttribute('src')).toBe(
    'https://viewer.example/viewer?embedded=true&url=https%3A%2F%2Ffiles.example%2FPlan%2520A.pdf',
  );
});

test('pictures keep their shape where there is little room', async () => {
  const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400"/>')}`;
  const own = 'data-size-option="CUSTOM" data-size-utils="px" data-size-coefficient="1"';
  const { container } = await render(
    <div style={{ width: 300 }}>
      <TextEditor
        isReadonly
        value={`<img src="${picture}" width="800" height="400"><img src="${picture}" width="600px" height="600px" ${own}>`}
      />
    </div>,
  );
  const images = [...container.querySelectorAll('img')];
  // Sizes are compared only after loading, as an image may have other dimensions before.
  await vi.waitFor(() => expect(images.every((image) => image.complete)).toBe(true));
  // At a width of 300, 800 × 400 shrinks to 300 × 150. The second picture keeps the square of its
  // 600 × 600 attributes, not the 2:1 shape of the file.
  expect(images.map(({ width, height }) => [width, height])).toEqual([
    [300, 150],
    [300, 300],
  ]);
});

test('nothing can be put into a text that is read', async () => {
  const editor = createRef<TextEditorHandle>();
  const { container } = await render(<TextEditor ref={editor} isReadonly value="<p>x</p>" />);
  // The handle exists for readers too, but its `insertContent` does nothing.
  editor.current?.insertContent('<p>y</p>');
  expect(container.textContent).toBe('x');
});
