/*
 * Tests how list items check, order and label their parts. The first test goes through wrong
 * compositions and their messages, the second reads order and label from the rendered page, and
 * the third follows the accordion through several renders.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { FatItem } from './FatItem';
import { FatList } from './FatList';

const title = <FatItem.Title key="title" title="Hours" />;
const action = (iconName: string) => ({ iconName, ariaLabel: iconName });

// An item with only an icon has no unexpected children, so the missing title is what gets
// reported.
test.each([
  [<FatItem.Icon key="1" icon="icon-reports" />, 'FatItem.Content does not contain title children'],
  [<p key="1">x</p>, 'FatItem contains unexpected children'],
  [
    <FatItem.Content key="1">
      {title}
      <FatItem.Actions actions={['a', 'b', 'c', 'd'].map(action)} />
    </FatItem.Content>,
    'FatItemActionButtons contains more then three actions',
  ],
  [
    [
      <FatItem.Avatar key="1" />,
      <FatItem.Icon key="2" icon="icon-reports" />,
      <FatItem.Content key="3">{title}</FatItem.Content>,
    ],
    'FatItem contains both FatItemAvatar and FatItemIcon',
  ],
  [
    <FatItem.Content key="1">
      {title}
      <FatItem.Body>
        <FatItem.Body.NameValuePairs />
        <FatItem.Body.Metadata />
      </FatItem.Body>
    </FatItem.Content>,
    'Incorrect order of FatItem.Body children',
  ],
])('what does not belong together is reported: %#', async (children, message) => {
  // Sets the debug flag under which a wrong composition is expected to throw.
  vi.stubGlobal('__TOVU_DEBUG__', true);
  // React logs errors thrown while rendering, which would clutter the output of tests that expect
  // them.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(render(<FatItem>{children}</FatItem>)).rejects.toThrow(message);
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('parts stand in their order, and the check box is named by the item', async () => {
  const onChange = vi.fn();
  const screen = await render(
    <FatItem>
      <FatItem.Content>
        <FatItem.Actions actions={[action('icon-email')]} />
        {title}
        <FatItem.Body>since Monday</FatItem.Body>
      </FatItem.Content>
      <FatItem.CheckBox name="row" onChange={onChange} />
    </FatItem>,
  );
  const box = screen.getByRole('checkbox', { name: 'Hours since Monday' });
  // The result is a bit mask, so the flag is tested bitwise: an element that follows gives 4, one
  // that also lies inside the first gives 20, and both contain the flag 4.
  const isBefore = (one: Element, other: Element) =>
    Boolean(one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING);
  expect(isBefore(box.element(), screen.getByRole('heading').element())).toBe(true);
  expect(
    isBefore(screen.getByRole('heading').element(), screen.getByRole('button').element()),
  ).toBe(true);
  await box.click();
  expect(onChange).toHaveBeenCalledWith(true, 'row');
});

test('details are made once, when they are first wanted', async () => {
  const content = vi.fn(() => 'All hours');
  const show = (isExpanded: boolean) => (
    <FatList>
      text
      <FatItem>
        <FatItem.Content>
          {title}
          <FatItem.Accordion itemTitle="Hours" isExpanded={isExpanded} content={content} />
        </FatItem.Content>
      </FatItem>
    </FatList>
  );
  const screen = await render(show(false));
  // The bare text beside the item gets no list item, hence one and not two.
  expect(screen.getByRole('listitem').elements()).toHaveLength(1);
  expect(content).not.toHaveBeenCalled();
  // Expands, collapses and expands again; the first of these renders calls content and the last
  // reuses its result.
  for (const isExpanded of [true, false, true]) await screen.rerender(show(isExpanded));
  expect(content).toHaveBeenCalledTimes(1);
  await expect.element(screen.getByText('All hours')).toBeVisible();
});
