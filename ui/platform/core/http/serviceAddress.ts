/** The path at which the service's REST interface begins. */
export const BASE_URL = '/ta/rest';

/** The service's addresses besides the page's own site, from the `VITE_` settings of the build. */
export const serviceAddress = {
  /** Where pages stored in the phone app send their errors, such as "https://secure.example.com". */
  secureHost: import.meta.env.VITE_SECURE_HOST ?? '',
  /**
   * Pages with this text in their address adopt a new session, such as after a login in another tab. Other
   * pages ask the user to reload.
   */
  embeddedHost: import.meta.env.VITE_EMBEDDED_HOST ?? '',
  /** Further origins of the service, which may get the session's headers. */
  origins: (import.meta.env.VITE_SERVICE_ORIGINS ?? '').split(' ').filter(Boolean) as string[],
};

/** Whether an address belongs to the service. Relative addresses do. */
export function isServiceAddress(address: string) {
  const { origin } = new URL(address, location.href);
  return (
    origin === location.origin ||
    origin === serviceAddress.secureHost ||
    serviceAddress.origins.includes(origin)
  );
}
