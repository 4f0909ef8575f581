import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { ExploreButton } from './ExploreButton';

const button = page.getByRole('button');
const open = vi.spyOn(BlendedUrl.prototype, 'routeWithSavedState').mockResolvedValue(undefined);
afterEach(() => void open.mockClear());

const createReport = (isChanged: boolean) => ({
  reportKey: 'people',
  settingsId: 7,
  hasData: true,
  onGetIsDirtyOrFilterChanged: () => isChanged,
  onCustomNavigateWithDirtyCheck: vi.fn<(way: { onProceed: () => unknown }) => void>(),
  onReset: vi.fn(async () => {}),
});

test.each([
  [{}, 'Insights Explorer', true],
  [{ hasData: false }, 'There is no data', false],
  [{ isDisabled: true }, 'This view can’t be opened in Insights Explorer', false],
])('with %o, its button is called %s', async (state, name, isEnabled) => {
  await render(<ExploreButton {...createReport(false)} {...state} />);
  await expect.element(button).toHaveAccessibleName(name);
  expect((button.element() as HTMLButtonElement).disabled).toBe(!isEnabled);
});

test('a changed report is left once the user has agreed and the changes are gone', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const report = createReport(true);
  await render(<ExploreButton {...report} />);
  await button.click();
  expect(open).not.toHaveBeenCalled();
  const [way] = report.onCustomNavigateWithDirtyCheck.mock.lastCall ?? [];
  report.onReset.mockRejectedValueOnce(new Error('offline'));
  await way?.onProceed();
  expect(open).not.toHaveBeenCalled();
  await way?.onProceed();
  expect(open).toHaveBeenCalledTimes(1);
});

test('an unchanged report is left at once', async () => {
  const report = createReport(false);
  await render(<ExploreButton {...report} />);
  await button.click();
  expect(open).toHaveBeenCalledTimes(1);
  expect(report.onReset).not.toHaveBeenCalled();
});
