/** What differs between the sites that show the client. */
export interface SiteSettings {
  /** The external service that renders maps; without it, map boxes stay empty. */
  maps?: {
    /** The address of the map service's script, without a query. */
    address: string;
    /** The global variable that contains the script's library. Dots lead into nested records. */
    library: string;
  };
  /** The external service that stores the user's files; without it, files can only come from the device. */
  cloudDrive?: {
    /** The addresses of the file service's scripts, in the order in which they have to load. */
    addresses: readonly string[];
    /** The global variable of the file service's loader; `picker` is that of its file picker. */
    loader: string;
    picker: string;
  };
  /** The external viewer that shows PDF files in a frame; without it, messages have links to the files. */
  pdfViewer?: string;
  /** The hosts of each video service, if they differ from its public ones. */
  videoHosts?: Partial<Record<'youtube' | 'vimeo' | 'dailymotion', VideoHosts>>;
  /** The external service for the support chat; without it, the chat isn't available. */
  supportChat?: {
    /** The address of the chat service's script. */
    address: string;
    /** The global variable that contains the chat's client. Dots lead into nested records. */
    library: string;
  };
  /** The hosts, each with its port, from which scripts for signing may come. */
  signingHosts?: string[];
  /** The address of a page about the guided analysis; without it, nothing leads there. */
  guidedAnalysisHelp?: string;
}

export interface VideoHosts {
  /** The domain of the video service's pages; `short` is the domain of short links to them. */
  main: string;
  short: string;
  /** The host of embedded videos. */
  embed: string;
}

declare global {
  /** Set by the site's page before the client starts. */
  var siteSettings: SiteSettings | undefined;
}

export const getSiteSettings = (): SiteSettings => globalThis.siteSettings ?? {};
