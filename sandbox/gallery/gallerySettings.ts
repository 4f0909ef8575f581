/** How the examples are rendered. All settings are in the address, so a test can open any look. */
export interface GallerySettings {
  page?: string;
  theme?: string;
  surface?: string;
  density?: string;
  buttons?: string;
  lang?: string;
  /** Renders the examples alone, without the gallery around them. */
  bare?: string;
}

export const settings: GallerySettings = Object.fromEntries(new URLSearchParams(location.search));

/** The gallery's address with some settings changed. Empty settings are left out. */
export function galleryAddress(changes: GallerySettings) {
  const entries = Object.entries({ ...settings, ...changes }).filter(([, value]) => value);
  return `?${new URLSearchParams(entries)}`;
}
