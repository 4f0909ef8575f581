import { type Ref, useImperativeHandle } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { listPopups, setUpPopupPage } from './fakePage';
import { SidePanel } from './SidePanel';
import { SidePanelService } from './SidePanelService';
import { SIDE_PANEL_PORTAL_ID } from './stack/popupConstants';
import type { ShownInPopup } from './ViewPopupService';

setUpPopupPage();

interface FiltersProps extends ShownInPopup {
  title: string;
  onBeforeClose?: () => unknown;
  ref?: Ref<object>;
}

function Filters({ title, onBeforeClose, close, ref }: FiltersProps) {
  useImperativeHandle(ref, () => ({ onBeforeClose }));
  return (
    <SidePanel>
      <SidePanel.Header title={title} onClose={() => close?.()} />
      <p>Stray</p>
      <SidePanel.Body>First body</SidePanel.Body>
      <SidePanel.Body>Second body</SidePanel.Body>
      <SidePanel.Footer>Footer</SidePanel.Footer>
    </SidePanel>
  );
}

const listPanels = () => listPopups(SIDE_PANEL_PORTAL_ID);
const pressPage = () => userEvent.click(document.body, { position: { x: 5, y: 5 } });

test('one panel shows at a time, made of one part of each kind', async () => {
  SidePanelService.showSidePanel({ componentElement: <Filters title="Columns" /> });
  SidePanelService.showSidePanel({ componentElement: <Filters title="Filters" /> });
  expect(listPanels()).toEqual(['side_panel']);
  const panel = page.getByRole('dialog', { name: 'Filters' });
  await expect.element(panel).toHaveTextContent(/^FiltersFirst bodyFooter$/);
});

test('a press on the page closes it, unless it is to stay', async () => {
  const onAfterClose = vi.fn();
  const componentElement = <Filters title="Filters" />;
  SidePanelService.showSidePanel({ componentElement, onAfterClose });
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  await pressPage();
  expect(onAfterClose).toHaveBeenCalledWith({ closeReason: 'BY_OUTSIDE_CLICK' });

  SidePanelService.showSidePanel({ componentElement, isCloseOnOutsideClick: false });
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  await pressPage();
  expect(listPanels()).toEqual(['side_panel']);
});

test('what it shows may keep it open', async () => {
  const onBeforeClose = vi.fn(() => Promise.resolve(false));
  SidePanelService.showSidePanel({
    componentElement: <Filters title="Filters" onBeforeClose={onBeforeClose} />,
    onBeforeCloseCallbackName: 'onBeforeClose',
  });
  await page.getByRole('button', { name: 'Close' }).click();
  expect(onBeforeClose).toHaveBeenCalledWith({ closeReason: 'DEFAULT' });
  expect(listPanels()).toEqual(['side_panel']);
});

test('a long text can be read with the keyboard alone', async () => {
  SidePanelService.showSidePanel({
    componentElement: (
      <SidePanel ariaTitle="Rules">
        <SidePanel.Header title="Rules" />
        <SidePanel.Body>
          <p style={{ height: 4000 }}>Agree on your days by Wednesday.</p>
        </SidePanel.Body>
        <SidePanel.Footer />
      </SidePanel>
    ),
  });
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  const body = document.querySelector('.side-panel-body');
  await vi.waitFor(() => expect(body).toHaveAttribute('tabindex', '0'));
  await userEvent.tab();
  expect(document.activeElement).toBe(body);
});
