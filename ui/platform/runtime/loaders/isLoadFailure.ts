/** Messages of browsers and bundlers about a part of the client that failed to load. */
const WORDINGS = [
  /failed to fetch dynamically imported module/i,
  /error loading dynamically imported module/i,
  /importing a module script failed/i,
  // The service sends an HTML page instead of scripts that a new version no longer contains.
  /is not a valid JavaScript MIME type/i,
  /unable to preload CSS/i,
  // Messages of the bundler with which other teams build their modules.
  /loading (css )?chunk \S+ failed/i,
  /loading script failed/i,
  /failed to load script/i,
  /module \S+ not found in global scope/i,
];

/** Whether an error means that a part of the client failed to load, so that another try can help. */
export function isLoadFailure(error: unknown) {
  const message = getErrorMessage(error);
  return WORDINGS.some((wording) => wording.test(message));
}

export function getErrorMessage(error: unknown) {
  return error instanceof Error ? error.message : String(error);
}
