/** The longest time, in ms, that work may block the page before it seems to hang. */
const LONGEST_STRETCH = 50;

/**
 * For long work on the page: await the returned function after each small step. Now and then it lets the
 * browser handle clicks and paint.
 */
export function createPauses() {
  let begin = performance.now();
  return async () => {
    if (performance.now() - begin < LONGEST_STRETCH) return;
    await new Promise((resolve) => setTimeout(resolve));
    begin = performance.now();
  };
}
