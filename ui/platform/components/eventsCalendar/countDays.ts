const DAY = 86_400_000;

/** From one day to another, both included. */
export const countDays = (from: string, to: string) =>
  Math.round((Date.parse(to) - Date.parse(from)) / DAY) + 1;
