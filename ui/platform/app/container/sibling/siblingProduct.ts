/** An option in the list of regions for users of another product, who sign in through its own app. */
export const SIBLING_PRODUCT = {
  key: 'Morvane Pro',
  name: 'Morvane Pro',
  value: 'sarnix',
} as const;
