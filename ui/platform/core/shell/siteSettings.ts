/** What differs between the sites that show the client. */
export interface SiteSettings {
  /** The outside service that draws maps; without it, map boxes stay empty. */
  maps?: {
    /** Of its script, without a query. */
    address: string;
    /** The global by which the script offers its parts; dots lead into records. */
    library: string;
  };
  /** The outside service that keeps people's files; without it, files come from the device only. */
  cloudDrive?: {
    /** Of its scripts, each of which may need those before it. */
    addresses: readonly string[];
    /** The globals by which they offer the loader of their parts, and the picker. */
    loader: string;
    picker: string;
  };
  /** The outside service that shows PDF files in a frame; without it, letters have links to them. */
  pdfViewer?: string;
  /** Where the videos of a service are found, in place of its public addresses. */
  videoHosts?: Partial<Record<'youtube' | 'vimeo' | 'dailymotion', VideoHosts>>;
  /** The outside service by which people reach the support; without it, its chat can't be used. */
  supportChat?: {
    /** Of its script. */
    address: string;
    /** The global by which the script offers its client; dots lead into records. */
    library: string;
  };
  /** The hosts, each with its port, from which scripts for signing may come. */
  signingHosts?: string[];
  /** The address of a page about the guided analysis; without it, nothing leads there. */
  guidedAnalysisHelp?: string;
}

export interface VideoHosts {
  /** The domain of its pages, and that of short links to them. */
  main: string;
  short: string;
  /** The host of the frames. */
  embed: string;
}

declare global {
  /** The site's page sets these before the start. */
  var siteSettings: SiteSettings | undefined;
}

export const getSiteSettings = (): SiteSettings => globalThis.siteSettings ?? {};
