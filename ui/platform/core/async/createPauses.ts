/** In ms. Longer, and a page seems to hang. */
const LONGEST_STRETCH = 50;

/**
 * For long work on the page: what is returned is awaited after each small piece, and now and then lets
 * clicks and drawings through.
 */
export function createPauses() {
  let begin = performance.now();
  return async () => {
    if (performance.now() - begin < LONGEST_STRETCH) return;
    await new Promise((resolve) => setTimeout(resolve));
    begin = performance.now();
  };
}
