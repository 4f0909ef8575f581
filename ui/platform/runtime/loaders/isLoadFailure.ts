/** How browsers and bundlers say that a piece of the client did not arrive. */
const WORDINGS = [
  /failed to fetch dynamically imported module/i,
  /error loading dynamically imported module/i,
  /importing a module script failed/i,
  // A page in place of the script, which a service sends for pieces that a new version dropped.
  /is not a valid JavaScript MIME type/i,
  /unable to preload CSS/i,
  // Remote modules, which their own bundler built.
  /loading (css )?chunk \S+ failed/i,
  /loading script failed/i,
  /failed to load script/i,
  /module \S+ not found in global scope/i,
];

/** Whether an error means that a part failed to load, so that another try can help. */
export function isLoadFailure(error: unknown) {
  const message = getErrorMessage(error);
  return WORDINGS.some((wording) => wording.test(message));
}

export function getErrorMessage(error: unknown) {
  return error instanceof Error ? error.message : String(error);
}
