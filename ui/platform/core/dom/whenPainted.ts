/** Fulfils once the browser has painted what was just rendered. For long work that would delay the painting. */
export const whenPainted = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
  });
