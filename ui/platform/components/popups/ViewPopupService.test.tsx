/*
 * Drives popups in a browser page to pin down how they open, replace each other, keep what was
 * typed, move the focus and close. They come either from calls to the services or from a
 * PopupPortal that an owner component draws, and listPopups reads the resulting ids from the
 * container, lowest first. Note is the usual content: a titled dialog with a text field and a
 * componentClose method that may refuse. The services outlive a single test, so the tests depend
 * on the cleanup between them.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CompactOn } from '../density/Density';
import { listPopups, setUpPopupPage } from './fakePage';
import { PopupPortal } from './PopupPortal';
import { PopupService } from './PopupService';
import { PopupWrapper } from './PopupWrapper';
import { type ShownInPopup, ViewPopupService } from './ViewPopupService';

// Registers hooks for the tests below. Several of them end with a popup still open, which is
// closed before its container is taken off the page.
setUpPopupPage();

interface NoteProps extends ShownInPopup {
  title?: string;
  /**
   * If left out, the input is uncontrolled and keeps its own text, which lasts only as long as the
   * input stays mounted.
   */
  value?: string;
  onChange?: (value: string) => void;
  componentClose?: (record: unknown) => unknown;
  ref?: Ref<object>;
}

function Note({ title = 'Note', value, onChange, componentClose, close, ref }: NoteProps) {
  // The popup looks up componentClose by name on this handle. Without a dependency list the handle
  // is rebuilt at each rendering, so it holds the latest prop. If the prop is undefined, no method
  // is found and the popup closes without objection.
  useImperativeHandle(ref, () => ({ componentClose }));
  return (
    <PopupWrapper onClose={() => close?.('closed')} trackingIdRoot="note">
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <input
          aria-label="Text"
          value={value}
          onChange={(event) => onChange?.(event.target.value)}
        />
      </PopupWrapper.Body>
    </PopupWrapper>
  );
}

const getField = () => page.getByRole('textbox', { name: 'Text' });

test('a component is shown by id or by base id', async () => {
  ViewPopupService.show(<Note title="First" />);
  ViewPopupService.show(<Note title="Second" />);
  expect(listPopups()).toEqual(['component_popup']);
  await expect.element(page.getByRole('dialog', { name: 'Second' })).toHaveFocus();
  ViewPopupService.close();

  ViewPopupService.showPopup({ baseId: 'note', componentElement: <Note title="First" /> });
  ViewPopupService.showPopup({ baseId: 'note', componentElement: <Note title="Second" /> });
  // One counter serves every base id and isn't reset between tests, so the numbers 1 and 2 hold
  // only while no earlier test here passes a baseId.
  expect(listPopups()).toEqual(['popup_generated_id_note_1', 'popup_generated_id_note_2']);
  await expect.element(page.getByRole('dialog', { name: 'First' })).toBeInTheDocument();
  await expect.element(page.getByRole('dialog', { name: 'Second' })).toHaveFocus();
  expect(() =>
    ViewPopupService.showPopup({ id: 'a', baseId: 'b', componentElement: <Note /> }),
  ).toThrow('Please specify only one parameter: id or baseId');
});

test('the focus stays in a popup whose loading frame goes', async () => {
  let load = () => {};
  // The two returns differ in element type, so React removes the dialog that has the focus and
  // mounts a new one. The focus would be lost with it if the popup didn't take it back.
  function Loaded() {
    const [isLoaded, setIsLoaded] = useState(false);
    load = () => setIsLoaded(true);
    return isLoaded ? <Note /> : <PopupWrapper>Loading</PopupWrapper>;
  }
  ViewPopupService.showPopup({ id: 'loaded', componentElement: <Loaded /> });
  await expect.element(page.getByRole('dialog')).toHaveFocus();
  load();
  await expect.element(page.getByRole('dialog', { name: 'Note' })).toHaveFocus();
});

test('the component closes its popup, and may refuse to', async () => {
  // The cast widens the return type, so that the mock can be switched to true further down.
  const componentClose = vi.fn(() => false as unknown);
  const onAfterClose = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <CompactOn>
        <Note componentClose={componentClose} />
      </CompactOn>
    ),
    onAfterClose,
  });
  const close = page.getByRole('button', { name: 'Close' });
  await close.click();
  expect(close.element().getAttribute('data-tracking-id')).toBe('note_close');
  // Note passes 'closed' to close, which arrives as data. The reason is DEFAULT because the
  // content closes the popup itself.
  expect(componentClose).toHaveBeenLastCalledWith({ data: 'closed', closeReason: 'DEFAULT' });
  await userEvent.keyboard('{Escape}');
  // Escape has to ask the component as well: one call came from the button and one from the key.
  // After two refusals onAfterClose must not have run.
  expect(componentClose).toHaveBeenCalledTimes(2);
  expect(onAfterClose).not.toHaveBeenCalled();

  componentClose.mockReturnValue(true);
  await close.click();
  expect(onAfterClose.mock.calls).toEqual([[{ data: 'closed', closeReason: 'DEFAULT' }]]);
});

test.each([
  ['the popup holds the text', false, false],
  ['its owner holds the text', true, false],
  ['it stands in a compact place', true, true],
])(
  'typing goes on while the owner is drawn again and again: %s',
  async (_name, isHeldByOwner, isCompact) => {
    // Owner replaces this function at each rendering, so every call adds 1 to the count drawn
    // last. Four letters therefore lead to "Drawn 4 times".
    let rerenderOwner = () => {};
    const componentClose = vi.fn(() => false);
    function Owner() {
      const [text, setText] = useState('Late');
      const [count, setCount] = useState(0);
      rerenderOwner = () => setCount(count + 1);
      const held = isHeldByOwner ? { value: text, onChange: setText } : {};
      const portal = (
        <PopupPortal isOpened>
          <Note title={`Drawn ${count} times`} componentClose={componentClose} {...held} />
        </PopupPortal>
      );
      return isCompact ? <CompactOn>{portal}</CompactOn> : portal;
    }
    await render(<Owner />);
    await getField().click();
    await userEvent.keyboard('{Home}');
    for (const letter of 'Too ') {
      await userEvent.keyboard(letter);
      rerenderOwner();
    }
    await expect.element(page.getByRole('dialog', { name: 'Drawn 4 times' })).toBeVisible();
    await expect.element(getField()).toHaveFocus();
    // Typing starts before the first character. Text held by the owner begins as "Late" and
    // becomes "Too Late", while the uncontrolled field begins empty and ends as "Too ". The caret
    // is at 4 both times; a remounted field or a value written back late would move it.
    await expect.element(getField()).toHaveValue(isHeldByOwner ? 'Too Late' : 'Too ');
    expect((getField().element() as HTMLInputElement).selectionStart).toBe(4);
    await page.getByRole('button', { name: 'Close' }).click();
    // A single call shows that the popup still reaches the component's method after all the
    // redrawing, and asks it once for one click.
    expect(componentClose).toHaveBeenCalledOnce();
  },
);

/** The content of a popup, which opens a second popup for choosing a person. */
function Editor({ close }: ShownInPopup) {
  const [person, setPerson] = useState('Nobody');
  const [isOpened, setIsOpened] = useState(false);
  // Both states change together: the editor gets a new title while the lookup above it closes.
  const pick = () => {
    setPerson('Zoë Ibáñez');
    setIsOpened(false);
  };
  return (
    <>
      <Note title={person} close={close} />
      <Opener name="Choose" onOpen={() => setIsOpened(true)} />
      <PopupPortal isOpened={isOpened} onClose={() => setIsOpened(false)}>
        <Opener name="Zoë Ibáñez" onOpen={pick} />
      </PopupPortal>
    </>
  );
}

test('a lookup that an editor draws leaves it, and what was typed, as they were', async () => {
  ViewPopupService.show(<Editor />);
  await getField().fill('Late shift');
  const choose = page.getByRole('button', { name: 'Choose' });
  await choose.click();
  expect(listPopups()).toHaveLength(2);
  await page.getByRole('button', { name: 'Zoë Ibáñez' }).click();
  await expect.element(page.getByRole('dialog', { name: 'Zoë Ibáñez' })).toBeVisible();
  expect(listPopups()).toEqual(['component_popup']);
  await expect.element(choose).toHaveFocus();

  // The first lookup was closed by the editor's state, this one by Escape. Only the lookup may go,
  // and the editor's text must survive both ways.
  await choose.click();
  await userEvent.keyboard('{Escape}');
  expect(listPopups()).toEqual(['component_popup']);
  await expect.element(getField()).toHaveValue('Late shift');
});

test('a popup that shows the next record has nothing of the last one; an update keeps it', async () => {
  const show = (title: string) => ViewPopupService.show(<Note title={title} />);
  show('Monday');
  await getField().fill('Late shift');
  // An update changes the content of the same popup, so React keeps the input and its text. The
  // show call below opens a new popup under the same id, whose content is mounted afresh with an
  // empty field.
  ViewPopupService.update({ content: <Note title="Monday, March 10" /> });
  await expect.element(page.getByRole('dialog', { name: 'Monday, March 10' })).toBeVisible();
  await expect.element(getField()).toHaveValue('Late shift');
  show('Tuesday');
  await expect.element(page.getByRole('dialog', { name: 'Tuesday' })).toHaveFocus();
  await expect.element(getField()).toHaveValue('');
});

test('a popup that has refused to close is taken up again', async () => {
  const mount = (isOpened: boolean) => (
    <PopupPortal isOpened={isOpened}>
      <Note componentClose={() => false} />
    </PopupPortal>
  );
  const screen = await render(mount(true));
  await getField().fill('Late shift');
  // The owner asks for closing here and componentClose refuses. The next rendering must find that
  // same popup: a second one would make the list longer, and a new one in its place would have an
  // empty field.
  await screen.rerender(mount(false));
  await screen.rerender(mount(true));
  expect(listPopups()).toHaveLength(1);
  await expect.element(getField()).toHaveValue('Late shift');
});

test('a declarative popup follows its owner, and tells it when it has closed by itself', async () => {
  const onClose = vi.fn();
  const onAfterClose = vi.fn();
  const mount = (isOpened: boolean) => (
    <PopupPortal id="note" isOpened={isOpened} onClose={onClose} onAfterClose={onAfterClose}>
      <Note />
    </PopupPortal>
  );
  const screen = await render(mount(true));
  await expect.element(page.getByRole('dialog', { name: 'Note' })).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  // Escape closes the popup without the owner's doing, so both callbacks run.
  expect([onAfterClose.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 1]);

  await screen.rerender(mount(false));
  await screen.rerender(mount(true));
  expect(listPopups()).toEqual(['note']);
  await screen.rerender(mount(false));
  expect(listPopups()).toEqual([]);
  // This time the owner closed it. onAfterClose runs for any closing and goes from 1 to 2, but
  // onClose stays at 1, since the owner needn't be told of its own decision.
  expect([onAfterClose.mock.calls.length, onClose.mock.calls.length]).toEqual([2, 1]);

  await screen.rerender(mount(true));
  // Unmounting the owner while its popup is open must take the popup along.
  await screen.unmount();
  expect(listPopups()).toEqual([]);
});

/** The content of a popup, with a button that opens the next one. */
function Opener({ name, onOpen }: { name: string; onOpen: () => void }) {
  return (
    <button type="button" onClick={onOpen}>
      {name}
    </button>
  );
}

test('Escape closes one layer each time, and the focus lands on the button that opened it', async () => {
  const ask = () =>
    PopupService.openPopup((popup) => {
      popup.setId('question');
      popup.setIsModal(true);
      popup.setContent(<button type="button">Yes</button>);
    });
  const openB = () =>
    ViewPopupService.showPopup({
      id: 'B',
      isCloseOnOutsideClick: true,
      componentElement: <Opener name="Ask" onOpen={ask} />,
    });
  const openA = () =>
    ViewPopupService.showPopup({
      id: 'A',
      isCloseOnOutsideClick: true,
      componentElement: (
        <div style={{ width: 900, height: 500 }}>
          <Opener name="Open B" onOpen={openB} />
        </div>
      ),
    });
  await render(<Opener name="Open A" onOpen={openA} />);
  for (const name of ['Open A', 'Open B', 'Ask']) await page.getByRole('button', { name }).click();
  await expect.element(page.getByRole('button', { name: 'Yes' })).toHaveFocus();

  // Neither click may close anything. The question is on top and isn't set to close on outside
  // clicks, and A and B, which are, ignore a click while another popup is above them.
  await userEvent.click(document.body, { position: { x: 300, y: 200 } });
  await userEvent.click(document.body, { position: { x: 5, y: 5 } });
  expect(listPopups()).toEqual(['A', 'B', 'question']);

  // What remains after each Escape, paired by index with the button that gets the focus: after the
  // first one, A and B are left and "Ask" has it.
  const left = [['A', 'B'], ['A'], []];
  for (const [index, name] of ['Ask', 'Open B', 'Open A'].entries()) {
    await userEvent.keyboard('{Escape}');
    expect(listPopups()).toEqual(left[index]);
    await expect.element(page.getByRole('button', { name })).toHaveFocus();
  }
});

test('the body says when it is scrolled', async () => {
  const bodyRef = vi.fn();
  ViewPopupService.show(
    <PopupWrapper>
      <PopupWrapper.Header title="Terms" />
      <PopupWrapper.Body bodyRef={bodyRef}>
        <p style={{ height: 3000 }}>Read to the end.</p>
      </PopupWrapper.Body>
    </PopupWrapper>,
  );
  await expect.element(page.getByRole('dialog', { name: 'Terms' })).toHaveFocus();
  const body: HTMLElement = bodyRef.mock.calls[0]?.[0];
  // The paragraph of 3000 pixels makes the body overflow; otherwise scrollTop would stay at 0.
  body.scrollTop = 1;
  await vi.waitFor(() => {
    // Repeats the event, since the listener for scrolling is added after the popup gets the focus.
    body.dispatchEvent(new Event('scroll'));
    expect(body.className).toContain('m-scrolled');
  });
  // The listener is in place by now, so the browser's own scroll event is enough.
  body.scrollTop = 0;
  await vi.waitFor(() => expect(body.className).not.toContain('m-scrolled'));
});
