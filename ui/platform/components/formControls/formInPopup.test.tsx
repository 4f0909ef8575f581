import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { LayoutColumns } from '../layout/LayoutColumns';
import { setUpPopupPage } from '../popups/fakePage';
import { PopupWrapper } from '../popups/PopupWrapper';
import { ViewPopupService } from '../popups/ViewPopupService';
import { TextInput } from './inputs/TextInput';

setUpPopupPage();

test('a form with columns fits into a popup on a phone', async () => {
  await page.viewport(360, 700);
  const componentElement = (
    <PopupWrapper>
      <PopupWrapper.Body>
        <LayoutColumns isForm layout={2}>
          <TextInput label="First name" />
          <TextInput label="Last name" />
        </LayoutColumns>
      </PopupWrapper.Body>
    </PopupWrapper>
  );
  ViewPopupService.showPopup({ componentElement });
  for (const label of ['First name', 'Last name']) {
    const field = page.getByLabelText(label);
    await expect.element(field).toBeInTheDocument();
    const { left, right } = field.element().getBoundingClientRect();
    expect(left).toBeGreaterThan(0);
    expect(right).toBeLessThan(360);
  }
  await page.viewport(1280, 800);
});
