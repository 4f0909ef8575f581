export const nextFrame = () =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

export const round = (time: number) => `${Math.round(time)} ms`;

/** How long the page works in the frame that shows a change, in ms. */
export function time(act: () => void) {
  return new Promise<number>((resolve) => {
    const { port1, port2 } = new MessageChannel();
    requestAnimationFrame(() => {
      const start = performance.now();
      port1.onmessage = () => resolve(performance.now() - start);
      act();
      port2.postMessage(null);
    });
  });
}

/** The median and the longest time of several changes, which run one after the other. */
export async function timeEach(acts: readonly (() => void)[]) {
  const times: number[] = [];
  for (const act of acts) times.push(await time(act));
  times.sort((a, b) => a - b);
  return `${round(times[times.length >> 1] ?? 0)}, ${round(times.at(-1) ?? 0)} the slowest`;
}
