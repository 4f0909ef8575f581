/**
 * Limits a changed text to a maximum length. A text that was too long before can still be shortened, but
 * changes that would make it longer are undone.
 */
export function limitText(before: string, after: string, limit: number) {
  if (after.length <= limit || after.length <= before.length) return after;
  // An emoji must not be cut in half: services refuse such a text.
  return before.length > limit ? before : after.slice(0, limit).replace(/[\uD800-\uDBFF]$/, '');
}
