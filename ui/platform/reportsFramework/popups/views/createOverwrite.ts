import { NewerView } from '../../model/views/newerView';

/**
 * Saves over a stored view. What others have changed in it meanwhile is replaced only by a further save,
 * once the user was told.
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
