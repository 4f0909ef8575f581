/*
 * Checks in a real browser which variant of a header pill is shown at a given width, and how empty
 * segments, links to neighbours and a pressable title behave. The variants differ only in the
 * fixed width of their one segment, so the text of the item on view tells which was chosen. Real
 * layout is needed because measured widths decide.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ObjectScrollerService } from '../objectScroller/ObjectScrollerService';
import { HeadPillComponent } from './HeadPillComponent';
import { HeadPillTitleComp } from './HeadPillTitleComp';
import { ResponsiveHeadPill } from './ResponsiveHeadPill';
import { ResponsiveHeadPillWithObjectScroller } from './ResponsiveHeadPillWithObjectScroller';

/** Variants of a pill, a bar in the page's header. The text of each variant is its width in px. */
const forms = [900, 600, 300].map((width) => ({
  title: <div style={{ width: 800 }}>A long title</div>,
  segments: [
    <div key="width" style={{ width }}>
      {width}
    </div>,
  ],
  segmentsConfig: [{ isNoPadding: true, isNoShrink: true }],
}));

// A bar is 8 px wider than its segment, so 908 px just holds the 900 variant and 907 px falls back
// to 600. At 250 px none fits and the last is shown all the same. The 800 px title has no say, as
// the measured copies get none.
test('the first form that fits is shown, however long its title is', async () => {
  const padding = 8;
  const mount = (width: number) => (
    <div style={{ width }}>
      <ResponsiveHeadPill config={forms} />
    </div>
  );
  const { container, rerender } = await render(mount(650));
  const getShown = () => container.querySelector('.c-head-pills .c-head-pills__item')?.textContent;
  expect(getShown()).toBe('600');
  for (const [width, form] of [
    [250, '300'],
    [900 + padding, '900'],
    [900 + padding - 1, '600'],
  ] as const) {
    await rerender(mount(width));
    await expect.poll(getShown).toBe(form);
  }
  expect(container.querySelectorAll('.c-head-pills')).toHaveLength(1);
});

// Settings go with a segment's original position: the null leaves no item, and 'Third' still gets
// the third entry, not the second.
test('an empty segment leaves the others what is theirs', async () => {
  const { container } = await render(
    <HeadPillComponent
      segments={['First', null, 'Third']}
      segmentsConfig={[{ isNoPadding: true }, { isNoShrink: true }, { isFullArea: true }]}
    />,
  );
  const items = [...container.querySelectorAll('li')];
  expect(items.map(({ className }) => className)).toEqual(['m-no-padding', 'm-full-area']);
});

// Only one variant is passed, so it is the last and hence the compact one. The links add an item
// before its own.
test.each([
  ['available', true, false, true],
  ['not available', false, false, false],
  ['not available, but always wanted', false, true, true],
])('the way to the neighbours, when %s', async (_, isAvailable, isAlways, isShown) => {
  vi.spyOn(ObjectScrollerService, 'isAvailable').mockReturnValue(isAvailable);
  const { container } = await render(
    <div style={{ width: 1000 }}>
      <ResponsiveHeadPillWithObjectScroller
        config={forms.slice(2)}
        isObjectScrollerAlwaysVisible={isAlways}
      />
    </div>,
  );
  const first = container.querySelector('li');
  expect(Boolean(first?.querySelector('.c-head-pill-object-scroller.m-compact'))).toBe(isShown);
  expect(container.querySelectorAll('li')).toHaveLength(isShown ? 2 : 1);
});

test('a title that can be pressed needs no tooltip', async () => {
  const open = vi.fn();
  await render(
    <HeadPillTitleComp
      title="Zoë"
      infoIconTooltip="As of last night"
      iconTitle="About Zoë"
      onInfoIconClick={open}
    />,
  );
  await page.getByRole('button').click();
  expect(open).toHaveBeenCalledOnce();
});
