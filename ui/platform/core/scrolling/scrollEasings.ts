/**
 * Turns an animation's share of elapsed time into its share of distance, with curves built from a
 * power and looked up by name. An unknown name gets a warning and the linear curve, so a caller
 * can rely on getting a function back.
 */
type Easing = (progress: number) => number;

const easeIn =
  (power: number): Easing =>
  (t) =>
    t ** power;
const easeOut =
  (power: number): Easing =>
  (t) =>
    1 - (1 - t) ** power;
/**
 * The halves meet at 0.5: with power 2, 0.25 gives 0.125 and 0.75 gives 0.875.
 */
const easeInOut =
  (power: number): Easing =>
  (t) =>
    t < 0.5 ? (2 * t) ** power / 2 : 1 - (2 - 2 * t) ** power / 2;

/** Functions from an animation's progress in time to its progress in distance, both from 0 to 1. */
export const SCROLL_EASINGS = {
  linear: (t: number) => t,
  easeInQuad: easeIn(2),
  easeOutQuad: easeOut(2),
  easeInOutQuad: easeInOut(2),
  easeInCubic: easeIn(3),
  easeOutCubic: easeOut(3),
  easeInOutCubic: easeInOut(3),
  easeInQuart: easeIn(4),
  easeOutQuart: easeOut(4),
  easeInOutQuart: easeInOut(4),
  easeInQuint: easeIn(5),
  easeOutQuint: easeOut(5),
  easeInOutQuint: easeInOut(5),
};

export type ScrollEasing = keyof typeof SCROLL_EASINGS;

export function getEasing(name: string): Easing {
  // Looks at own keys only, so an inherited name such as toString falls back to linear too.
  if (Object.hasOwn(SCROLL_EASINGS, name)) return SCROLL_EASINGS[name as ScrollEasing];
  console.warn(
    `Scroll error: scroller does not support an easing option of ${name}. Using "linear" instead`,
  );
  return SCROLL_EASINGS.linear;
}
