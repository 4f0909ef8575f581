/** Stands in the region list for another product, whose users sign in through its own app. */
export const SIBLING_PRODUCT = {
  key: 'Morvane Pro',
  name: 'Morvane Pro',
  value: 'sarnix',
} as const;
