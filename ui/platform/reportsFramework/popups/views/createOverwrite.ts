import { NewerView } from '../../model/views/newerView';

/**
 * Saves over a stored view. If it was changed elsewhere in the meantime, the first attempt fails and tells
 * the user. Only another attempt replaces those changes.
 */
export function createOverwrite(told?: NewerView) {
  let seenVersion = told?.version;
  return async <Answer>(write: (seenVersion?: string) => Promise<Answer>) => {
    try {
      return await write(seenVersion);
    } catch (error) {
      if (error instanceof NewerView) seenVersion = error.version;
      throw error;
    }
  };
}
