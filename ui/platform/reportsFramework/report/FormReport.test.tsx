/*
 * Renders a FormReport in a browser on top of a faked lookup report and works through it as a user
 * would. It selects rows on two pages, clicks a button that needs a selection, and checks what the
 * button's handler and the report's execution received.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ListPageActionHelper } from '../../fluentForms/listPages/ListPageActionHelper';
import { FormReport } from './FormReport';
import { fakeLookupReport } from './fakeLookupReport';

afterEach(() => vi.restoreAllMocks());

test('a button for rows waits until some are chosen, on whatever page', async () => {
  const { executions } = fakeLookupReport({
    rows: [
      ['1', 'Ann'],
      ['2', 'Bea'],
      ['3', 'Carl'],
    ],
  });
  const onClick = vi.fn();
  const component = ListPageActionHelper.buildButton({
    label: 'Edit',
    isForSelection: true,
    onClick,
  });
  const externalContext = { triggerAction: vi.fn() };
  await render(
    <FormReport
      reportURI="x"
      reportParameters={{ kind: 'it' }}
      buttons={[{ id: 'edit', isStatic: true, isIcon: false, component }]}
      externalContext={externalContext}
    />,
  );
  const edit = page.getByRole('button', { name: 'Edit' });
  await expect.element(edit).toBeDisabled();
  await page.getByRole('checkbox', { name: 'Bea' }).click();
  await page.getByRole('button', { name: 'Next page' }).click();
  await page.getByRole('checkbox', { name: 'Carl' }).click();
  await edit.click();
  // If the handler was never called, the fallback lets the destructuring pass, and the test fails
  // at the next line instead.
  const [{ reportContext, externalContextData }] = onClick.mock.lastCall ?? [{}];
  // Bea was ticked before the page changed, so 2 is only here if the selection outlives paging.
  // The rows were given with the strings '2' and '3', but their keys come back as numbers.
  expect(reportContext.getRowSelection().getSelectedRows()).toEqual([2, 3]);
  expect(externalContextData).toBe(externalContext);
  expect(executions[0]?.parameters).toEqual({ kind: 'it' });
});
