/*
 * Renders small components through the wrappers and the unload guard, and checks what reaches the
 * wrapped component. The leave guard, the full-screen service and the console are watched by
 * spies, while the list of skip links is followed through the service's own update event. Because
 * those objects are shared by the tests, spies are restored after each test and the subscription
 * is ended by hand.
 */
import { createRef, type Ref } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { FullscreenService } from '../../core/dom/FullscreenService';
import { DIRTY_CHECK_REJECTION, LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { SKIP_TO_CONTENT_LIST_UPDATE, SkipToContentService } from './SkipToContentService';
import { WithSearchNoDataMessage } from './WithSearchNoDataMessage';
import { WithSkipToContent } from './WithSkipToContent';
import { type UnloadablePage, withDirtyStateWarning } from './withDirtyStateWarning';
import { withForwardRef } from './withForwardRef';
import { withPropsConversion } from './withPropsConversion';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a page asks before it goes, and leaves full screen either way', async () => {
  // The guard refuses here, so the first unload has to reject with that very value, not with a
  // copy or a wrapped error.
  const leavePage = vi.spyOn(LeaveGuard, 'leavePage').mockRejectedValue(DIRTY_CHECK_REJECTION);
  const close = vi.spyOn(FullscreenService, 'close');
  let isChecked = true;
  // The option is a function, so flipping `isChecked` later changes the answer without wrapping or
  // rendering the page again.
  const Page = withDirtyStateWarning({ isDirtyCheckEnabled: () => isChecked })(() => 'Report');
  const page = createRef<UnloadablePage>();
  await render(<Page ref={page} />);

  await expect(page.current?.componentUnload()).rejects.toBe(DIRTY_CHECK_REJECTION);
  await page.current?.componentUnload({ isSkipDirtyCheck: true });
  isChecked = false;
  await page.current?.componentUnload({});
  // The guard was asked once, without arguments: neither the skipped check nor the disabled one
  // reached it. Full screen was closed on all three unloads, the refused one included.
  expect([leavePage.mock.calls, close.mock.calls.length]).toEqual([[[]], 3]);
});

test('props are derived anew only when those that count have changed', async () => {
  interface Props {
    value: number;
    other?: number;
    double?: number;
    odd?: string;
  }
  const View = ({ double, odd, other }: Props) => `${double} ${odd} ${other}`;
  // For an even value the result has no `odd` key at all, which is what lets an earlier `odd`
  // survive the merge.
  const convert = vi.fn(({ value }: Props) => ({
    double: 2 * value,
    ...(value % 2 ? { odd: `odd ${value}` } : {}),
  }));
  const Wrapped = withPropsConversion<Props, object>(['value'], convert)(View);
  const screen = await render(<Wrapped value={3} double={0} />);
  const text = () => screen.container.textContent;
  // The derived 6 wins over the `double={0}` that was passed in.
  expect(text()).toBe('6 odd 3 undefined');
  await screen.rerender(<Wrapped value={3} other={1} />);
  // `other` is not among the named props, so its new value gets through while `convert` isn't
  // called a second time.
  expect([text(), convert.mock.calls.length]).toEqual(['6 odd 3 1', 1]);
  await screen.rerender(<Wrapped value={4} other={1} />);
  // The conversion of 4 gives only `double: 8`; merged over the last result, it leaves "odd 3"
  // standing.
  expect([text(), convert.mock.calls.length]).toEqual(['8 odd 3 1', 2]);

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const Careless = withPropsConversion<Props, object>([], convert)(View);
  const careless = await render(<Careless value={1} />);
  // The first render has no earlier props to compare, so the missing names go unnoticed until a
  // rerender.
  expect(warn).not.toHaveBeenCalled();
  await careless.rerender(<Careless value={1} />);
  // With no names, even an equal `value` counts as a change. `convert` ran twice for the first
  // component and twice here, which makes 4.
  expect([warn.mock.calls.length, convert.mock.calls.length]).toEqual([1, 4]);
});

test('a reference arrives as the named prop', async () => {
  const Field = ({ inputRef }: { inputRef?: Ref<HTMLInputElement>; label?: string }) => (
    <input ref={inputRef} />
  );
  const Wrapped = withForwardRef('inputRef')(Field);
  // One reference goes in as `ref`, the other directly as the named prop; both must end up at the
  // input.
  const [outer, named] = [createRef<HTMLInputElement>(), createRef<HTMLInputElement>()];
  await render(
    <>
      <Wrapped ref={outer} label="Name" />
      <Wrapped inputRef={named} />
    </>,
  );
  expect([outer.current?.localName, named.current?.localName]).toEqual(['input', 'input']);
  expect(Wrapped.displayName).toBe('withForwardRef(Field)');
});

test('an empty list says whether something was searched', async () => {
  const List = WithSearchNoDataMessage()(({ noDataMessage }: { noDataMessage?: string }) => (
    <p>{noDataMessage}</p>
  ));
  const { container } = await render(
    <>
      <List />
      <List isSearched />
      <List noDataMessage="No shifts yet" searchNoDataMessage="No such shift" />
      <List isSearched noDataMessage="No shifts yet" searchNoDataMessage="No such shift" />
    </>,
  );
  // The rows cover both states, first with the default texts and then with the component's own.
  expect([...container.children].map(({ textContent }) => textContent)).toEqual([
    'No data to display',
    'Nothing matches your search. Try other words.',
    'No shifts yet',
    'No such shift',
  ]);
});

test('regions can be jumped to while they are there', async () => {
  const lists: string[][] = [];
  // Copies titles and ids into strings at once, so that later changes to the links can't alter
  // what was recorded.
  const record = (links: typeof SkipToContentService.contentLinksList) =>
    lists.push(links.map(({ title, containerElem }) => `${title}: ${containerElem.id}`));
  SkipToContentService.subscribe(SKIP_TO_CONTENT_LIST_UPDATE, record);
  const Region = ({
    id,
    setSkipToContentRef,
  }: {
    /**
     * The key makes React replace the element when the id changes, so the ref is handed a new
     * element instead of keeping the old one.
     */
    id: string;
    setSkipToContentRef: Ref<Element>;
  }) => <div key={id} id={id} ref={setSkipToContentRef as Ref<HTMLDivElement>} />;
  const Tabs = WithSkipToContent({ title: () => 'Tabs' })(Region);
  const Table = WithSkipToContent({ title: 'Table' })(Region);
  // The keys keep the table mounted when the tabs before it are removed later, so its link stays
  // registered.
  const screen = await render([<Tabs key="tabs" id="a" />, <Table key="table" id="b" />]);
  await screen.rerender([<Tabs key="tabs" id="c" />, <Table key="table" id="b" />]);
  // The link now points to the new element, although the swap sends no update: no entry with "c"
  // appears in the recorded lists below.
  expect(SkipToContentService.contentLinksList[0]?.containerElem.id).toBe('c');
  await screen.rerender([<Table key="table" id="b" />]);
  await screen.unmount();
  SkipToContentService.unsubscribe(SKIP_TO_CONTENT_LIST_UPDATE, record);
  expect(lists).toEqual([['Tabs: a'], ['Tabs: a', 'Table: b'], ['Table: b'], []]);
});
