import { wrapper } from '../../../core/react/wrapper';

/** Makes a lookup's field lead to all results, whatever its owner says of that. */
export const withViewAllOption = () =>
  wrapper('withViewAllOption', () => ({ isViewAllButtonVisible: true, renderOption: undefined }));
