/**
 * What may come of a change to a text that has a greatest length. One that was too long before can
 * still be made shorter; what would make it longer is undone.
 */
export function limitText(before: string, after: string, limit: number) {
  if (after.length <= limit || after.length <= before.length) return after;
  // Half an emoji is no character, and services refuse it.
  return before.length > limit ? before : after.slice(0, limit).replace(/[\uD800-\uDBFF]$/, '');
}
