/*
 * Calls the callbacks of the toast by hand, with the real toasts replaced by a spy and the service
 * by a fake that records paths.
 */
import { expect, test, vi } from 'vitest';
import { ToastMessages } from '../../../components/messages/ToastMessages';
import type { ToastMessageRequest } from '../../../components/messages/toastTypes';
import { fakeService } from '../../../core/http/fakeService';
import { NavixAIToastService } from './NavixAIToastService';

test('only a toast that was seen doesn’t come again', async () => {
  const closed: string[] = [];
  fakeService(({ url }) => {
    closed.push(new URL(url).pathname);
    return Response.json({});
  });
  const add = vi.spyOn(ToastMessages, 'addToastMessage').mockResolvedValue(1);
  await NavixAIToastService.initToast();
  const toast = add.mock.calls[0]?.[0] as ToastMessageRequest;
  toast.onRemove?.();
  // Removed before it was seen: nothing may be sent, or the user would miss the message.
  expect(closed).toEqual([]);
  toast.onView?.();
  toast.onRemove?.();
  await vi.waitFor(() => expect(closed).toEqual(['/ta/rest/ui/analytics/navix/actions/close']));
});
