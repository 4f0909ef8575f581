import type { RefObject } from 'react';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import type { FormControlHandle } from './FormControl';

/** Focuses a form's first field on mount, except on phones, whose keyboard would cover the form. */
export const useFormFocus = (form: RefObject<FormControlHandle | null>) =>
  useEffectOnce(() => {
    if (!Device.mobile) form.current?.focus();
  });
