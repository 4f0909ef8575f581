/*
 * Runs the expand button and the real `GlobalPanel` together in a browser, along one path:
 * collapse, progress, expand, replacement by a second panel, and closing. The steps build on each
 * other, so their order matters. Progress reaches the button through `sessionStorage` and a window
 * event, as it would from the page with the checklist.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { GlobalPanel } from '../../../../components/globalPanel/GlobalPanel';
import { render } from '../../../../core/react/renderRoots';
import { CollapsiblePanelButtonContainer } from './CollapsiblePanelButtonContainer';

const Panel = ({ title }: { title: string }) => (
  <GlobalPanel title={title} isCollapsible>
    <input aria-label={title} />
  </GlobalPanel>
);

/**
 * Stores the status before the event goes out, since the listener reads the storage as soon as it
 * hears the event.
 */
function tell(status: string) {
  sessionStorage.setItem('CHECKLIST_ITEM_STATUS', status);
  window.dispatchEvent(new Event('custom-storage-event'));
}

// Keeps the stored progress from leaking into another test, which would then not start at 0/0.
afterEach(() => sessionStorage.clear());

test('a panel that waits can be brought back, and tells how far it has come', async () => {
  // Supplies the elements that the app's page would have: a place for the button and the two
  // portals for panels.
  document.body.innerHTML = `
    <div id="_app"><div id="place"></div><div id="_global-panel_portal"></div>
    <div id="_global-panel_portal_collapsible"></div></div>`;
  const place = document.getElementById('place');
  if (place) render(<CollapsiblePanelButtonContainer />, place);
  const button = page.getByRole('button', { name: 'Collapsed panel' });
  const steps = page.getByRole('textbox', { name: 'Steps' });

  GlobalPanel.open(<Panel title="Steps" />, 'steps', true);
  await userEvent.click(page.getByRole('button', { name: 'Collapse', exact: true }));
  await expect.element(button).toHaveFocus();
  // Nothing is stored yet, so the view falls back to step 0 of 0.
  await expect.element(page.getByText('0/0')).toBeVisible();
  tell('3__8');
  await expect.element(page.getByText('3/8')).toBeVisible();
  await userEvent.click(button);
  await expect.element(steps).toBeVisible();
  await expect.element(button).not.toBeInTheDocument();

  // The focus, now in the panel "Steps", moves to the panel "Chat" when that replaces it.
  await userEvent.click(steps);
  GlobalPanel.open(<Panel title="Chat" />, 'chat');
  await expect.element(button).toBeVisible();
  // The focus may move a little later, and a plain `expect` doesn't retry, hence the wait.
  await vi.waitFor(() =>
    expect(document.activeElement?.closest('[role=dialog]')).toHaveAccessibleName('Chat'),
  );
  // With both panels closed there is nothing left to expand, so the button has to go.
  GlobalPanel.close('chat');
  GlobalPanel.close('steps', true);
  await expect.element(button).not.toBeInTheDocument();
});
