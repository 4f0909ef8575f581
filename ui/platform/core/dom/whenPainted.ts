/** Fulfils once people see what has just been rendered: for what would keep that waiting. */
export const whenPainted = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
  });
