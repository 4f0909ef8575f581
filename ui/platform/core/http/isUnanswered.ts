import { ERROR_KEYS } from '../UiConstants';

/** Whether the service couldn't be reached, or its response got lost: a write may have been made all the same. */
export const isUnanswered = (failure: unknown) =>
  Object(failure).errors?.[0]?.key === ERROR_KEYS.CONNECTION_OFFLINE;
