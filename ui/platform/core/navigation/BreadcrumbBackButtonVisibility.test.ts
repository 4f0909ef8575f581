import { expect, test, vi } from 'vitest';
import { BACK_BUTTON_VISIBLITY_STATE, VisibilityState } from './BreadcrumbBackButtonVisibility';

test('the back button is announced when it changes', () => {
  const visibility = new VisibilityState();
  const handler = vi.fn();
  visibility.subscribe(BACK_BUTTON_VISIBLITY_STATE, handler);
  visibility.subscribe('BACK_BUTTON_VISIBILITY_STATE', handler);
  for (const shown of [true, false, false, undefined, true])
    visibility.publishVisibilityState(shown);
  expect(handler.mock.calls).toEqual([[false], [true]]);
});
