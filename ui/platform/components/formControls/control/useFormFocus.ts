import type { RefObject } from 'react';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';

/** Focuses a form or one of its fields on mount. Not on phones and tablets: their keyboard covers it. */
export const useFormFocus = (target: RefObject<{ focus(): void } | null>) =>
  useEffectOnce(() => {
    if (!Device.mobile) target.current?.focus();
  });
