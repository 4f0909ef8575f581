/** Returns the label in a single line. */
export const normalizeLabel = (label: unknown) =>
  typeof label === 'string' ? label.replace(/[\r\n]\s*/g, ' ') : '';
