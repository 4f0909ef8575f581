import { wrapper } from '../../../core/react/wrapper';

/** Adds the entry for all results to a lookup's field, whatever its props are. */
export const withViewAllOption = () =>
  wrapper('withViewAllOption', () => ({ isViewAllButtonVisible: true, renderOption: undefined }));
