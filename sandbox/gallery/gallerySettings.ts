/** Settings of the component gallery. They are in its address, so that tests can open any look. */
export interface GallerySettings {
  page?: string;
  theme?: string;
  surface?: string;
  density?: string;
  buttons?: string;
  lang?: string;
  /** Set if the page shows only the examples of a component, without the gallery's menu and toolbar. */
  bare?: string;
}

export const settings: GallerySettings = Object.fromEntries(new URLSearchParams(location.search));

/** The address of the component gallery with some settings changed. Empty settings are left out. */
export function galleryAddress(changes: GallerySettings) {
  const entries = Object.entries({ ...settings, ...changes }).filter(([, value]) => value);
  return `?${new URLSearchParams(entries)}`;
}
