/*
 * Runs the feedback form in a browser and checks what it sends, what it keeps and where the focus
 * goes. The first test follows one form through sending, reopening, a change of mind and closing.
 * The second makes sending fail in both ways that the form knows, before it succeeds.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Feedback } from './Feedback';

test('says what was ticked and written, and keeps the choice', async () => {
  const onSend = vi.fn();
  const screen = await render(<Feedback onSend={onSend} />);
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  const comment = screen.getByRole('textbox', { name: 'Your comment' });

  // The form with the checkboxes and the comment appears only after this click.
  await button('Yes').click();
  await screen.getByRole('checkbox', { name: 'Correct', exact: true }).click();
  await screen.getByRole('checkbox', { name: 'Easy to understand' }).click();
  await comment.fill('Thank you');
  await button('Send').click();
  // The tags are sent in their own order, not in the order of the clicks.
  expect(onSend.mock.lastCall).toEqual([
    { score: true, comment: 'Thank you', tags: ['clear', 'accurate'] },
  ]);
  // After sending, the form is gone, but the choice stays pressed and has the focus.
  await expect.element(comment).not.toBeInTheDocument();
  await expect.element(button('Yes')).toHaveAttribute('aria-pressed', 'true');
  await expect.element(button('Yes')).toHaveFocus();

  // Opens the form again for the same choice; the comment that was sent must not come back.
  await button('Yes').click();
  await expect.element(comment).toHaveValue('');
  await comment.fill('Or not?');
  // This tick belongs to the positive tags. The change to "No" below drops it, hence the empty
  // `tags`, while the comment survives the change.
  await screen.getByRole('checkbox', { name: 'Correct', exact: true }).click();
  await button('No').click();
  await expect.element(comment).toHaveValue('Or not?');
  await button('Send').click();
  expect(onSend.mock.lastCall).toEqual([{ score: false, comment: 'Or not?', tags: [] }]);

  // Closing without sending also withdraws the choice, unlike sending above. The focus still
  // returns to the button that was pressed.
  await button('No').click();
  await button('Close').click();
  await expect.element(button('No')).toHaveFocus();
  await expect.element(button('No')).toHaveAttribute('aria-pressed', 'false');
});

test('what couldn’t be sent is still there', async () => {
  // The first call rejects, the second resolves with false, and the third returns `undefined`,
  // which counts as sent.
  const onSend = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(false);
  const screen = await render(<Feedback onSend={onSend} positiveTags={{ fast: 'Fast' }} />);
  await screen.getByRole('button', { name: 'Yes' }).click();
  const comment = screen.getByRole('textbox', { name: 'Your comment' });
  await comment.fill('Thank you');
  await screen.getByRole('checkbox', { name: 'Fast' }).click();
  // The same checks run after each kind of failure: the message is visible, and neither the
  // comment nor the tick is lost.
  for (const _failure of ['rejected', 'false']) {
    await screen.getByRole('button', { name: 'Send' }).click();
    await expect.element(screen.getByText('Your feedback couldn’t be sent.')).toBeVisible();
    await expect.element(comment).toHaveValue('Thank you');
    await expect.element(screen.getByRole('checkbox')).toBeChecked();
  }
  // The focus is still on "Send" after the last click, so Enter starts the third attempt.
  await userEvent.keyboard('{Enter}');
  await expect.element(comment).not.toBeInTheDocument();
});
