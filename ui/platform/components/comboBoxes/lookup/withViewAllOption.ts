import { wrapper } from '../../../core/react/wrapper';

/** Adds an entry that opens all results to a lookup's list, whatever the lookup's props are. */
export const withViewAllOption = () =>
  wrapper('withViewAllOption', () => ({ isViewAllButtonVisible: true, renderOption: undefined }));
