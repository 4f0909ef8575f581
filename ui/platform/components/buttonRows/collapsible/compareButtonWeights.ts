/*
 * Compares two weights by category, and by value only if both are numbers.
 */
import { type ItemWeight, WEIGHTS } from './collapsibleConstants';

const { MOST_SIGNIFICANT_MOBILE_ONLY, ICONS_DEFAULT, LINKS_DEFAULT } = WEIGHTS;
/**
 * The position is the rank: any number outranks a missing weight, but even 1000 stays below
 * ICONS_DEFAULT.
 */
const CATEGORIES = [
  'DEFAULT',
  'NUMBER',
  ICONS_DEFAULT,
  LINKS_DEFAULT,
  MOST_SIGNIFICANT_MOBILE_ONLY,
] as const;

/** Sorts the items of a button row from the least significant to the most significant weight. */
export function compareButtonWeights(
  first: ItemWeight | undefined,
  second: ItemWeight | undefined,
  isMobile = false,
) {
  if (typeof first === 'number' && typeof second === 'number') return first - second;
  return getCategory(first, isMobile) - getCategory(second, isMobile);
}

function getCategory(weight: ItemWeight | undefined, isMobile: boolean) {
  if (typeof weight === 'number') return CATEGORIES.indexOf('NUMBER');
  // Off phones, the mobile-only weight counts as no weight at all.
  if (!weight || (weight === MOST_SIGNIFICANT_MOBILE_ONLY && !isMobile)) return 0;
  return Math.max(CATEGORIES.indexOf(weight), 0);
}
