/*
 * Tests the audit controls in a real browser, from the toggle and the popup to the list that
 * `onApply` receives. The mock only records calls and never feeds a result back, so the component
 * keeps its old selectors until a test rerenders it. Expected parameters therefore build on the
 * last rendered ones.
 */
import { User } from '@tovu/runtime';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ValidationSelectors } from './ValidationSelectors';

setUpPopupPage();

const audit = (type: string, parameters: ReportSelector['parameters']): ReportSelector => ({
  name: 'Audit',
  type,
  is_visible: true,
  parameters,
});
const other: ReportSelector = { name: 'Year', type: 'Year', parameters: {} };

test('the audit applies at once, with the figures that the report has now', async () => {
  const onApply = vi.fn();
  // The figure 9 is outdated on purpose: if the toggle kept parameters from the first render, 9
  // would turn up in the call instead of 0.062.
  const before = audit('W2Audit', { AuditEnabled: '0', AuditOption: '1', Box3Box4_Mult: '9' });
  const { rerender } = await render(
    <ValidationSelectors selectors={[before, other]} onApply={onApply} />,
  );
  const figures = { AuditOption: '1', Box3Box4_Mult: '0.062' };
  const reset = audit('W2Audit', { AuditEnabled: '0', ...figures });
  await rerender(<ValidationSelectors selectors={[reset, other]} onApply={onApply} />);
  await page.getByRole('checkbox', { name: 'Audit' }).click({ force: true });
  expect(onApply).toHaveBeenLastCalledWith([
    other,
    audit('W2Audit', { AuditEnabled: '1', ...figures }),
  ]);

  await page.getByRole('button', { name: 'Audit' }).click();
  // Names match by substring, so this finds the label "Box 1 <> Box 16 within $".
  await page.getByRole('radio', { name: 'Box 1 <>' }).click();
  await page.getByRole('textbox', { name: 'Box 1 <>' }).fill('5');
  await page.getByRole('button', { name: 'Apply' }).click();
  // `AuditEnabled` is still '0' because the toggle's result was never rendered. The audit is at
  // index 1, after `other`, and the figure of the first check stays although the third is now
  // selected.
  expect(onApply.mock.lastCall?.[0][1].parameters).toEqual({
    AuditEnabled: '0',
    AuditOption: '3',
    Box3Box4_Mult: '0.062',
    Box1Box16_Variance: '5',
  });

  await rerender(<ValidationSelectors selectors={[audit('T4Audit', {})]} onApply={onApply} />);
  await page.getByRole('button', { name: 'Audit' }).click();
  await expect.element(page.getByRole('radio', { name: 'Box 18 <>' })).toBeVisible();
  // The T4 form has two checks and the W-2 form four, so the count shows that the type selects the
  // form.
  expect(page.getByRole('radio').elements()).toHaveLength(2);
});

test('figures are shown and typed in the notation of the user, and the service gets points', async () => {
  // Set before rendering, since the fields format their figures while they render.
  User.set({ locale: { decimal_separator: ',' } });
  const onApply = vi.fn();
  const selector = audit('W2Audit', { AuditOption: '3', Box1Box16_Variance: '0.05' });
  await render(<ValidationSelectors selectors={[selector]} onApply={onApply} />);
  await page.getByRole('button', { name: 'Audit' }).click();
  const figure = page.getByRole('textbox', { name: 'Box 1 <>' });
  await expect.element(figure).toHaveValue('0,05');
  await figure.fill('1,5');
  await page.getByRole('button', { name: 'Apply' }).click();
  // The typed '1,5' arrives as '1.5'. The audit is the only selector here, hence index 0.
  expect(onApply.mock.lastCall?.[0][0].parameters.Box1Box16_Variance).toBe('1.5');
});
