/*
 * Checks, against a fake service, what the filter's editor does when the answer to a change is
 * lost. The first attempt must leave it open with a warning, and the second, once answered, must
 * close it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../core/http/fakeService';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { setUpPopupPage } from '../../../popups/fakePage';
import { SelectionDraft } from '../selection/SelectionDraft';
import { SelectionFilter } from './SelectionFilter';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());

test('who applies a filter and gets no answer is told what became of it, and may try again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let isLost = true;
  fakeService(({ method, url }) => {
    const isFilter = url.endsWith('/filter');
    if (isFilter && method === 'GET') return Response.json({ filter: { type: 'EmplIsMale' } });
    // Fails only requests that change the filter. Loading it and all other requests still succeed,
    // so the draft can go on after the loss.
    if (isFilter && isLost) return Response.error();
    return Response.json({ id: 7, counters: {} });
  });
  const draft = new SelectionDraft({ id: 5 } as never, null);
  await draft.load();
  // Reads the selection from the draft's state, so that the filter is rendered with the new
  // version after a change.
  const Shown = () => {
    const { selection } = useObservableValue(draft.state);
    return selection && <SelectionFilter {...{ draft, selection }} />;
  };
  await render(<Shown />);
  await page.getByRole('button', { name: 'Edit the filter' }).click();
  const editor = page.getByRole('dialog');
  const apply = editor.getByRole('button', { name: 'Apply' });
  await apply.click();
  await expect.element(editor.getByText('may not have this filter yet')).toBeVisible();
  isLost = false;
  await apply.click();
  await expect.element(editor).not.toBeInTheDocument();
});
