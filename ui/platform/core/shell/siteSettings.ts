/** What differs between the sites that show the client. */
export interface SiteSettings {
  /** The outside service that draws maps; without it, map boxes stay empty. */
  maps?: {
    /** Of its script, without a query. */
    address: string;
    /** The global by which the script offers its parts; dots lead into records. */
    library: string;
  };
}

declare global {
  /** The site's page sets these before the start. */
  var siteSettings: SiteSettings | undefined;
}

export const getSiteSettings = (): SiteSettings => globalThis.siteSettings ?? {};
