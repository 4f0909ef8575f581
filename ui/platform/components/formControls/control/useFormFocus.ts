import type { RefObject } from 'react';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import type { FormControlHandle } from './FormControl';

/** Whoever opens the form can type at once. On phones, the keyboard would cover what the form is about. */
export const useFormFocus = (form: RefObject<FormControlHandle | null>) =>
  useEffectOnce(() => {
    if (!Device.mobile) form.current?.focus();
  });
