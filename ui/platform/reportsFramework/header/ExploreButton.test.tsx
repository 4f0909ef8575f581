/*
 * Tests when the button to the explorer is enabled, what it is called, and how it leaves a report
 * with or without changes. The report's actions are mocks and the navigation is a spy, so no page
 * is left. The tests play the user's part in the confirmation by calling `onProceed` themselves.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { INITIAL_REPORT_STATE } from '../model/ReportState';
import { ReportOfState } from '../reportTable/ReportOfState.example';
import { ExploreButton } from './ExploreButton';

const button = page.getByRole('button');
const open = vi.spyOn(BlendedUrl.prototype, 'routeWithSavedState').mockResolvedValue(undefined);
// Clears the recorded calls but keeps the mocked result, so each test counts its own navigations
// from zero.
afterEach(() => void open.mockClear());

const links = { insight_explorer_view: '/explore' };
const explorable = { currentSettingsLinks: links, data: [{ row_id: 1 }] };

/** Renders a report with the button that opens the pivot explorer. */
async function openReport(state: object, isChanged = false) {
  // Returned to the tests, so that they can inspect calls and make an action fail.
  const actions = {
    onGetIsDirtyOrFilterChanged: () => isChanged,
    onCustomNavigateWithDirtyCheck: vi.fn<(way: { onProceed: () => unknown }) => void>(),
    onReset: vi.fn(async () => {}),
  };
  await render(
    <ReportOfState
      state={{ ...INITIAL_REPORT_STATE, settingsId: 7, ...state }}
      getActions={() => actions}
    >
      <ExploreButton />
    </ReportOfState>,
  );
  return actions;
}

// The last case has rows but no link: a missing link disables the button whatever the data.
test.each([
  [explorable, 'Insights Explorer', true],
  [{ currentSettingsLinks: links }, 'There is no data', false],
  [{ data: explorable.data }, 'This view can’t be opened in Insights Explorer', false],
])('with %o, its button is called %s', async (state, name, isEnabled) => {
  await openReport(state);
  await expect.element(button).toHaveAccessibleName(name);
  expect((button.element() as HTMLButtonElement).disabled).toBe(!isEnabled);
});

test('a changed report is left once the user has agreed and the changes are gone', async () => {
  // Keeps the expected message about the failed reset out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const report = await openReport(explorable, true);
  await button.click();
  expect(open).not.toHaveBeenCalled();
  const [way] = report.onCustomNavigateWithDirtyCheck.mock.lastCall ?? [];
  // Only the first reset fails. The second falls back to the mock's default, which succeeds, so
  // the same `onProceed` can be tried again.
  report.onReset.mockRejectedValueOnce(new Error('offline'));
  // Resolves in spite of the failed reset, because the button catches the error and stays on the
  // report.
  await way?.onProceed();
  expect(open).not.toHaveBeenCalled();
  await way?.onProceed();
  expect(open).toHaveBeenCalledTimes(1);
});

test('an unchanged report is left at once', async () => {
  const report = await openReport(explorable);
  await button.click();
  expect(open).toHaveBeenCalledTimes(1);
  expect(report.onReset).not.toHaveBeenCalled();
});
